using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A won level: a moment of joy, then the progress, the record, and the screen that follows.</summary>
public sealed class LevelEnd : Component
{
    /// <summary>The last word is still coming together.</summary>
    const float LastWord = .9f;

    /// <summary>The screen that is closing hides the change.</summary>
    const float UntilNextLevel = .15f;

    public required PuzzleBoard Board { get; init; }
    public required LevelSetup Setup { get; init; }
    public required LevelSpentTimeController SpentTime { get; init; }
    public required Victory Victory { get; init; }

    /// <summary>The level adds to the gift that follows it. Those that have given theirs don't.</summary>
    public bool isGotInGameGift { get; set; }

    static UserDataManager Store => UserDataManager.instance;
    static UserProfile Profile => UserProfile.Instance;

    public void Win()
    {
        Profile.isLevelComplete = true;
        InputController.Instance.DisableInput();
        TimerController.Instance.StopTimer();
        SpentTime.Report();
        DynamicDifficulty.Rate(Board.Grid.filledWords.Count, SpentTime.TotalLevelSpentTime);
        // Before the celebration: who closes the game now has won all the same.
        Note();
        Start(Celebrate());
    }

    /// <summary>Goes on with the level after this one.</summary>
    public void GoOn()
    {
        switch (UserProfile.CurrentGameMode)
        {
            case GameMode.Classic_WithoutTimer:
                UserProfile.CurrentLevel = UserProfile.LastUnlockLevelClassicWOT;
                BeginClassicRecord();
                break;
            case GameMode.Classic_WithTimer:
                UserProfile.CurrentLevel = UserProfile.LastUnlockLevelClassicWT;
                BeginClassicRecord();
                break;
            case GameMode.Casual:
                Profile.LoadCasualLevel(UserProfile.LastUnlockLevelCasual, isFromLevelComplete: true, isNormalLevel: false);
                break;
        }
        Setup.Clear();
        After(UntilNextLevel, Setup.Load);
    }

    static void BeginClassicRecord() => Store.ClassicLevels.Begin(new()
    {
        LevelNo = UserProfile.CurrentLevel,
        type = Profile.isSpecialLevel ? LevelType.Special : LevelType.Normal,
        Slot = UserProfile.slotno,
    });

    IEnumerator<Wait> Celebrate()
    {
        StackManager.Instance.Prepare("LevelComplete");
        yield return Wait.Seconds(LastWord);
        UIAudioController.Instance.DisableBGSoundForUI();
        yield return Wait.Until(Victory.Play());
        LevelEvents.SendEnd();
        ShowResult();
    }

    void Note()
    {
        if (UserProfile.CurrentGameMode is GameMode.Classic_WithTimer or GameMode.Classic_WithoutTimer)
            Store.FoundWords.Add(CSVManager.LanguageCode, UserProfile.category, Board.Grid.filledWords.Select(word => word.Text));
        var isFurther = false;
        if (LevelProgress.Note() is { } progress)
            (isFurther, isGotInGameGift) = progress;
        Profile.UserProfileData_.UpdateTotalPlayedGamesInDatabase(isFurther);
        if (!Profile.IsCurrentSpecialLevel)
            WonLevel.Settle(isGotInGameGift);
    }

    void ShowResult()
    {
        var screen = !Profile.IsCurrentSpecialLevel ? "LevelComplete"
            : Profile.isLevelCompleted ? "SpecialLevelCompleteWOR"
            : "SpecialLevelComplete";
        if (screen == "SpecialLevelComplete" && UserProfile.CurrentGameMode == GameMode.Casual)
            Run.Preferences.SetInt("ExtraModeToLoad_Casual", 1 - Run.Preferences.GetInt("ExtraModeToLoad_Casual"));
        InputController.Instance.DisableInputForDelay(1);
        if (StackManager.Instance.SpawnUIScreen(screen) is null)
            GoOn();
        if (UserProfile.CurrentGameMode != GameMode.Casual)
            Profile.IsCurrentSpecialLevel = false;
    }
}
