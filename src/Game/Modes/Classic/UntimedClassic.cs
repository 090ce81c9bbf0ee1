using GamePlayLogic;

namespace Gridlume;

/// <summary>Classic levels without a clock, in four difficulties. One that is open when the game is closed can be taken up again.</summary>
public sealed class UntimedClassic : ClassicMode
{
    internal static readonly ModeRow Row = new()
    {
        Make = () => new UntimedClassic(),
        Face = new("Btn_NoTimer", IconKind.Moon, 0xFFFFB45A, "txt_withouttimer"),
        Level = number => LevelReader.Classic(number, LevelReader.Difficulty),
        SpecialLevel = number => LevelReader.ClassicSpecial(number, LevelReader.Difficulty),
        BoardSizes = () => ["5X7", "7X9", "9X11", "11X13"],
        Gift = () => new(Profile.GetCWOT_InGameGiftBarAmount(UserProfile.mode, Theme), step => Profile.UpdateCWOT_InGameGiftBarAmount(step, Theme), Prize),
        Pay = TimedClassic.Row.Pay,
        Explored = TimedClassic.Row.Explored,
        LeaveCategoryBehind = null,
        Report = new("classicwithout_timer", "DifficultyMode") { NameAtStart = "clasicwithout_timer" },
        Chooser = TimedClassic.Row.Chooser,
        Road = null,
    };

    const string SavedGrid = "LastGameProgress.xml";

    /// <summary>The board as it was left.</summary>
    Grid? left;
    bool isSaved;

    public override ModeFacts Facts => base.Facts with { Sky = SkyColor.Of(UserProfile.mode), AllowsBanner = Career.LevelsWon > 0 };

    public override bool HasNext =>
        Store.UntimedCategories.Current is { isCategoryCompleted: false } category && UserProfile.CurrentLevel < category.LevelsOfDifficulty;

    static string Prize => UserProfile.mode switch
    {
        DifficultyType.Medium => "coin-75",
        DifficultyType.Hard => "coin-100,hint-1",
        DifficultyType.Extreme => "coin-125,hint-2",
        _ => "coin-50",
    };

    protected override int NextLevel => UserProfile.LastUnlockLevelClassicWOT;

    /// <summary>Makes the level that was left in the middle the current one.</summary>
    /// <returns>None when there is none, or it is damaged and has to begin anew.</returns>
    public static UntimedClassic? TakeUp()
    {
        if (Store.SavedGame.Classic is not { } stored) return null;
        (UserProfile.CurrentGameMode, UserProfile.mode, UserProfile.category) = (stored.OtherMode, stored.Mode, stored.Category);
        (UserProfile.CurrentLevel, UserProfile.slotno) = (stored.Levelno, stored.SlotNo);
        var grid = StoredBoard.Restore(stored) ?? StoredBoard.Restore(stored, XMLParser.Read(SavedGrid, isEncrypted: true, Grid.LoadLastGameProgress));
        if (grid is null) return null;
        var level = new UntimedClassic { left = grid, isSaved = true };
        level.FindWord_Dictionary.AddRange(stored.Found);
        return level;
    }

    public override void Prepare()
    {
        base.Prepare();
        // A level that was left in the middle hasn't handed over the points of its words yet.
        Profile.TournamentScore = FoundBefore;
        Profile.DD_Instance.StarTimer();
    }

    public override void Found(WORD word, Finder by)
    {
        if (isSaved) Store.SavedGame.FindWord(word.Text);
        base.Found(word, by);
    }

    public override LevelResult Settle()
    {
        var result = base.Settle();
        Profile.DD_Instance.StopTimer(Goal, Screen.SpentTime.TotalLevelSpentTime);
        return result;
    }

    protected override Grid? MakeGrid()
    {
        if (left is not null) return left;
        if (UserProfile.mode == DifficultyType.Easy && !IsSpecial && Profile.isResouceLevel && LevelSetup.ReadyMade() is { } starter)
        {
            Profile.isResourceLevel = true;
            return starter;
        }
        if (base.MakeGrid() is not { } grid) return null;
        isSaved = !IsSpecial && GamePlayData.thisLevelData!.IsSaved;
        if (isSaved)
        {
            Store.SavedGame.ClassicProgressAddInXml(StoredBoard.Store(grid));
            XMLParser.SaveXML(grid.GridToXml(), SavedGrid, doEncrypt: true);
        }
        return grid;
    }

    protected override LevelProgress Advance() => LevelResultForClassicWithOutTimer();

    static LevelProgress LevelResultForClassicWithOutTimer()
    {
        Profile.PlayedLevelsList[1]++;
        var addsToGift = !IsSpecial && Store.GetClassicLevelData(UserProfile.CurrentLevel) is not { rewardGiven: > 0 };
        UpdateXmlDataForClassicMode(addsToGift);
        Store.SavedGame.removeCurrentXmlProgress();
        var isFurther = OpenNextLevel(Store.UntimedCategories);
        UserProfile.LastUnlockLevelClassicWOT = IsSpecial ? UserProfile.CurrentLevel
            : UserProfile.CurrentLevel < UserProfile.TotalLevel ? UserProfile.CurrentLevel + 1
            : Math.Min(Store.GetLastUnlockLevelOfClassic(UserProfile.mode), UserProfile.TotalLevel);
        return new(isFurther, addsToGift);
    }
}
