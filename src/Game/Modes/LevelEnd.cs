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
        var isFurther = UserProfile.CurrentGameMode switch
        {
            GameMode.Classic_WithoutTimer => WinUntimed(),
            GameMode.Classic_WithTimer => WinTimed(),
            GameMode.Casual => WinCasual(),
            _ => false,
        };
        Profile.UserProfileData_.UpdateTotalPlayedGamesInDatabase(isFurther);
        if (!Profile.IsCurrentSpecialLevel)
            WonLevel.Settle(isGotInGameGift);
    }

    bool WinUntimed()
    {
        Profile.PlayedLevelsList[1]++;
        isGotInGameGift = !Profile.IsCurrentSpecialLevel && Store.ClassicLevels.Find(UserProfile.CurrentLevel) is not { rewardGiven: > 0 };
        Record(Store.ClassicLevels);
        Store.SavedGame.RemoveClassic();
        var isFurther = !Profile.IsCurrentSpecialLevel && Advance(Store.UntimedCategories);
        UserProfile.LastUnlockLevelClassicWOT = UserProfile.CurrentLevel < UserProfile.TotalLevel
            ? UserProfile.CurrentLevel + 1
            : Math.Min(Store.GetLastUnlockLevelOfClassic(UserProfile.mode), UserProfile.TotalLevel);
        return isFurther;
    }

    bool WinTimed()
    {
        Profile.PlayedLevelsList[0]++;
        Profile.DoShow_NeedExtraTimePopup |= ++Profile.Counter_NeedExtraTimePoup > 2;
        isGotInGameGift = true;
        Record(Store.ClassicLevels);
        var isFurther = !Profile.IsCurrentSpecialLevel && Advance(Store.TimedCategories);
        UserProfile.LastUnlockLevelClassicWT = UserProfile.CurrentLevel < UserProfile.TotalLevelClassicWT ? UserProfile.CurrentLevel + 1 : 1;
        return isFurther;
    }

    bool WinCasual()
    {
        const string unlocked = "CasualLastUnlockedLevel";
        Profile.PlayedLevelsList[2]++;
        var isSpecial = Profile.IsCurrentSpecialLevel;
        isGotInGameGift = !isSpecial && UserProfile.CurrentLevel >= Run.Preferences.GetInt(unlocked, 1);
        Record(Store.CasualLevels);
        UserProfile.LastUnlockLevelCasual = isSpecial ? UserProfile.CurrentLevel : Math.Min(UserProfile.CurrentLevel + 1, UserProfile.TotalCasualLevels);
        if (UserProfile.LastUnlockLevelCasual < Run.Preferences.GetInt(unlocked, 1))
            return false;
        Run.Preferences.SetInt(unlocked, UserProfile.LastUnlockLevelCasual);
        return true;
    }

    /// <summary>Notes that the level is won. One whose gift was collected stays as it is.</summary>
    void Record(LevelRecords records)
    {
        var type = Profile.IsCurrentSpecialLevel ? LevelType.Special : LevelType.Normal;
        var stored = records.Find(UserProfile.CurrentLevel, type);
        Profile.isLevelCompleted = stored is { IsWon: true };
        if (stored is { IsWon: true, rewardGiven: > 0 })
            return;
        records.Store(new()
        {
            LevelNo = UserProfile.CurrentLevel,
            type = type,
            Status = 1,
            retryCount = stored?.retryCount ?? 0,
            rewardGiven = isGotInGameGift ? 1 : 0,
            Slot = UserProfile.slotno,
            categoryName = UserProfile.category,
            ExtraModeIndex = GamePlayData.thisLevelData?.SpecialModeId ?? 0,
        });
    }

    /// <summary>Opens the category's next level, if this was the last open one.</summary>
    static bool Advance<T>(CategoryFile<T> file) where T : CategoryDetails, new()
    {
        if (file.Categories.Find(category => category.categoryName == UserProfile.category)?.Advance(UserProfile.mode, UserProfile.CurrentLevel) != true)
            return false;
        file.Save();
        return true;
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
