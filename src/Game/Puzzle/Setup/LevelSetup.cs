using System.Xml.Linq;
using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Sets up the level that the player chose, with a new mode that says what it is made of.</summary>
public sealed class LevelSetup : Component
{
    /// <summary>The id of a colour that never marks a word of level 1.</summary>
    const int NotInFirstLevel = 9;

    /// <summary>How often words are drawn when none of them fits on the board.</summary>
    const int Draws = 5;

    /// <summary>The ad that may follow the level is fetched when the letters have arrived.</summary>
    const float UntilAdLoads = 1.5f;

    bool isResumed;

    public required PuzzleBoard Board { get; init; }
    public required WordLineCreater Lines { get; init; }
    public required GamePlayLayoutSetter Layout { get; init; }
    public required BoardLook Look { get; init; }
    public required WordCounter Counter { get; init; }
    public required CategoryBanner Banner { get; init; }
    public required LevelClock Clock { get; init; }
    public required LevelEntrance Entrance { get; init; }
    public required LevelSpentTimeController SpentTime { get; init; }

    /// <summary>Holds the mode of each level.</summary>
    public required Node Modes { get; init; }

    /// <summary>The rules of the level.</summary>
    public PuzzleMode Mode { get; private set; } = null!;

    /// <summary>A new board stands. Whatever belongs to one level begins anew.</summary>
    public event Action? Built;

    static UserProfile Profile => UserProfile.Instance;

    /// <summary>Loads the profile's current level. Whatever was left in the middle is given up for it.</summary>
    public void Load()
    {
        UserDataManager.instance.SavedGame.removeCurrentXmlProgress();
        isResumed = false;
        Load(PuzzleModes.Of(UserProfile.CurrentGameMode).Make());
    }

    /// <summary>Goes on with a level that was left in the middle.</summary>
    public void Resume(PuzzleMode left)
    {
        (isResumed, Profile.isSpecialLevel) = (true, false);
        Load(left);
    }

    /// <summary>The same level from the start, on another board.</summary>
    public void Restart()
    {
        Profile.isSpecialLevel = Profile.IsCurrentSpecialLevel;
        Load();
    }

    /// <summary>Plays the ordinary level in place of the special one.</summary>
    public void SkipSpecial()
    {
        Profile.isSpecialLevel = false;
        Load();
    }

    public void clearGridData()
    {
        Entrance.Stop();
        Board.Clear();
        Lines.Clear();
        Mode.Targets.Clear();
    }

    /// <summary>Puts a board and its words on the screen.</summary>
    public void GamePlayArrangement(Grid grid)
    {
        clearGridData();
        Board.Show(grid);
        Mode.Screen.DisplayTargetWords();
        Lines.Colors.Shuffle(UserProfile.CurrentLevel == 1 ? Profile.customiseData.ColorDataList[NotInFirstLevel].Colour : null);
        save_xml_lines(grid);
        ForgetLastLevel();
        Profile.CurrentGridSize = $"{grid.cols}X{grid.rows}";
        SetHudStats();
        SpentTime.Prepare(isResumed);
        Mode.Prepare();
        Built.Raise();
        After(UntilAdLoads, InterstitalAdListener.Instance.CheckAndLoadInterstitalAds);
    }

    /// <summary>Lets the letters arrive; then the level begins.</summary>
    public void Reveal()
    {
        Entrance.Play(Mode, isResumed);
        LevelEvents.LogLevelStartEventsToFirebase();
    }

    /// <summary>There is nothing to play: leads back to where levels are chosen.</summary>
    public void GiveUp()
    {
        Run.Log.Error($"No board can be made of the words for level {UserProfile.CurrentLevel} of {UserProfile.category}.");
        Start(LeaveWhenInFront());
    }

    /// <param name="read">Draws the level's words.</param>
    public static Grid? LayOut(Func<LevelDetail> read)
    {
        for (var i = 0; i < Draws; i++)
        {
            var level = read();
            GamePlayData.thisLevelData = level;
            if (Grid.PrepareGrid(level.Request, Run.Current.Random) is { } grid)
                return grid;
        }
        return null;
    }

    /// <summary>The first levels of some themes have a board of their own.</summary>
    public static Grid? ReadyMade()
    {
        var path = ReadyMadePath(UserProfile.category, UserProfile.CurrentLevel);
        return Run.Current.Resources.Has(path)
            && StoredPuzzle.Read(XDocument.Parse(Run.Current.Resources.Text(path)!).Root?.Element(StoredPuzzle.ElementName)) is { } stored
            ? StoredBoard.Restore(stored)
            : null;
    }

    public static bool HasReadyMade(string category, int level) => Run.Current.Resources.Has(ReadyMadePath(category, level));

    static string ReadyMadePath(string category, int level)
    {
        var folder = CSVManager.LanguageCode == "EN" ? "Levels" : $"{CSVManager.LanguageCode}-Levels";
        return $"Xmls/{folder}/{category}/{level}";
    }

    void Load(PuzzleMode mode)
    {
        if (Mode is not null)
        {
            clearGridData();
            Mode.Node.Active = false;
            Mode.Node.Destroy();
        }
        (Mode, mode.Screen) = (mode, Node.Get<GamePlay>()!);
        Profile.IsCurrentSpecialLevel = Profile.isSpecialLevel && mode.Facts.HasSpecialLevels;
        Profile.isSpecialLevel = Profile.isResourceLevel = false;
        LevelHelps.RemoveHelpFbSync();
        Clock.ResetClock(mode.Facts.HasClockInBanner);
        var node = new Node("Mode").Fill();
        node.Add(mode);
        mode.Slots = new(node);
        mode.Targets = mode.AddHud(mode.Slots);
        Layout.Arrange(mode.Facts, mode.Slots);
        Modes.Add(node);
        mode.Screen.setDefaultNightModeUI();
        mode.Screen.SetNightModeUI();
        mode.Load();
    }

    /// <summary>Marks the words that were found before the level was left.</summary>
    void save_xml_lines(Grid grid)
    {
        foreach (var word in grid.filledWords.Where(word => word.isCompleted))
        {
            var color = Lines.Colors.Next();
            Lines.CreateLineBetween_2Cells(CellRun.Of(word), color, glows: false);
            Mode.Targets.Strike(word, color, 0);
        }
    }

    void ForgetLastLevel()
    {
        Profile.TournamentScore = Profile.powerUsedCount = Profile.RescueCount = 0;
        Profile.isLevelComplete = Profile.isAdSeenOnRescue = Mode.Screen.isGotInGameGift = false;
        Profile.isProgressSave = true;
        Run.Preferences.Delete(Rescue.PaidKey);
    }

    /// <summary>The header: theme, level, and how many of its words are found.</summary>
    void SetHudStats()
    {
        (Profile.CompleteLevelSpelCnt, Profile.TotalLevelSpelCnt) = (Mode.FoundBefore, Mode.Goal);
        Banner.SetCategoryUI(Mode.Facts);
        Counter.Show(Mode.FoundBefore, Mode.Goal);
    }

    /// <summary>A screen that is only just opening isn't on the stack yet.</summary>
    IEnumerator<Wait> LeaveWhenInFront()
    {
        yield return Wait.Until(() => StackManager.Instance.PeekScreenName() == "GamePlay");
        LevelExit.Leave();
        StackManager.Instance.DeSpawnUIScreen();
    }
}
