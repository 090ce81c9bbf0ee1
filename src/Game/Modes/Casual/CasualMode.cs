namespace Gridlume;

/// <summary>One long road of levels without a clock, each with the words of another theme.</summary>
public sealed class CasualMode : PuzzleMode
{
    internal static readonly ModeRow Row = new()
    {
        Make = () => new CasualMode(),
        Face = new("btnCasual", IconKind.Cup, 0xFFFF86B8, "txtCasual"),
        Level = number => LevelReader.OnRoad(LevelSlotsManager.Instance.GetLevelDetailsForCasual(number), LevelReader.IsFirst(number)),
        SpecialLevel = number =>
            LevelReader.Twisted(LevelSlotsManager.Instance.GetLevelDetailsForCasual_Special(number), LevelTwist, LevelReader.IsFirst(number)),
        BoardSizes = () => ["5X5 5X7", "6X6 6X8", "7X7 7X9", "8X8 9X9"],
        Gift = () => new(Profile.Casual_InGameGiftBarAmount, Profile.UpdateCasual_InGameGiftBarAmount, "coin-25,hint-1"),
        Pay = () => default,
        Explored = () => "Casual",
        LeaveCategoryBehind = () => CSVManager.Instance.MarkCategoryAsUsedForCasual(),
        Report = new("casual", "Level") { Counter = "CasualLevelLogged_" },
        Chooser = "EpisodeScreenCasual",
        Road = ModeLevel.Casual,
    };

    /// <summary>The preference that holds the last open level.</summary>
    public const string Unlocked = "CasualLastUnlockedLevel";

    const string NextTwist = "ExtraModeToLoad_Casual";

    public override ModeFacts Facts => new() { Icon = IconKind.Cup, HasSpecialLevels = true };

    public override bool HasNext => UserProfile.CurrentLevel < Constants.CasualEpisodeTotalLevels;

    public override bool IsReplay => Store.CheckIfLevelCompleted_casual(UserProfile.CurrentLevel, LevelProgress.CurrentType);

    /// <summary>A level that was won before keeps its twist. The level end chooses the one for the next.</summary>
    static SubExtraMode LevelTwist
    {
        get
        {
            var kept = Store.CheckIfSpecialLevelCompleted_casual(UserProfile.CurrentLevel)
                ? Store.GetCasualExtraModeForPlayedLevels_spceial(UserProfile.CurrentLevel)
                : null;
            return LevelReader.InLanguage((SubExtraMode)(kept ?? Stored.GetInt(NextTwist)));
        }
    }

    public override void Next() => Profile.LoadCasualLevel(UserProfile.LastUnlockLevelCasual, isFromLevelComplete: true, isNormalLevel: false);

    protected override LevelProgress Advance() => LevelResultForCasual();

    static LevelProgress LevelResultForCasual()
    {
        Profile.PlayedLevelsList[2]++;
        var addsToGift = !IsSpecial && UserProfile.CurrentLevel >= Stored.GetInt(Unlocked, 1);
        UpdateXmlDataForCasualMode(addsToGift);
        if (IsSpecial && !Profile.isLevelCompleted) Stored.SetInt(NextTwist, 1 - Stored.GetInt(NextTwist));
        UserProfile.LastUnlockLevelCasual = IsSpecial ? UserProfile.CurrentLevel : Math.Min(UserProfile.CurrentLevel + 1, UserProfile.TotalCasualLevels);
        return new(LevelProgress.Unlock(Unlocked, UserProfile.LastUnlockLevelCasual), addsToGift);
    }

    static void UpdateXmlDataForCasualMode(bool addsToGift) =>
        LevelProgress.Record(Store.GetCasualLevelData(UserProfile.CurrentLevel, LevelProgress.CurrentType), Store.UpdateXMlDataforCasualLevelData, addsToGift);
}
