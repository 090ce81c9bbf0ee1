namespace Gridlume;

/// <summary>
/// What a won level changes besides its own record. All of it is settled in the step in which the level is won, and the screen that
/// follows only shows it: who closes the game early loses nothing, and nothing is given twice.
/// </summary>
static class WonLevel
{
    /// <summary>Levels after which a newcomer knows the game.</summary>
    const int Lessons = 5;

    static Preferences Stored => Run.Current.Preferences;

    static UserProfile Profile => UserProfile.Instance;

    static ModeRow Mode => PuzzleModes.Of(UserProfile.CurrentGameMode);

    /// <param name="addsToGift">The level brings the next gift nearer.</param>
    public static void Settle(bool addsToGift)
    {
        CountWin();
        Mode.LeaveCategoryBehind?.Invoke();
        NoteCompletion();
        LevelGains.Give(addsToGift);
        LevelFeats.Report();
        if (Profile.isCategoryComplete) DataBaseManager.Instance.UpdateAggregatedCompletedCatagoryInXML(UserProfile.CurrentGameMode);
        GPGSHelper.Instance.UpdateCurrentGPGSData();
    }

    static void CountWin()
    {
        Count(Career.LevelsWonKey);
        Profile.Playedlevelcount();
        if (Mode.Explored() is { } mode) Stored.SetInt(LevelFeats.ExploredKey + mode, 1);
        if (ModeGift.Current is not null) Count(ModeGift.LevelKey, first: 1);
        if (UserProfile.CurrentGameMode is GameMode.ExtraMode or GameMode.RushMode)
        {
            Count(Career.ExtraLevelsWonKey);
            Achieve(AchievementIds.ExtraAndRushLevelsWon);
        }
        if (UserProfile.CurrentGameMode == GameMode.Casual) Achieve(AchievementIds.CasualLevelsWon);
        if (Profile.powerUsedCount == 0) Count(LevelFeats.WithoutPowerKey, first: 1);
        if (Count(GamePlayHintIndicator.LevelsKey, first: 1) == Lessons && Count("fbase_end_tut") == 0) Analytics.EndTutorial();
    }

    static void Achieve(int id) => UserDataManager.instance.UpdateAchievementsProgress(id);

    /// <param name="first">Where a counter stands that has never counted.</param>
    /// <returns>The number before.</returns>
    static int Count(string key, int first = 0)
    {
        var before = Math.Max(first, Stored.GetInt(key));
        Stored.SetInt(key, before + 1);
        return before;
    }

    /// <summary>With this level the player may have finished a category, or one of its difficulties.</summary>
    static void NoteCompletion()
    {
        var store = UserDataManager.instance;
        (Profile.isCategoryComplete, Profile.isModeComplete) = UserProfile.CurrentGameMode switch
        {
            GameMode.Classic_WithTimer => Note(store.TimedCategories),
            GameMode.Classic_WithoutTimer => Note(store.UntimedCategories),
            _ => (false, false),
        };
        if (Profile.isCategoryComplete)
            Achieve(UserProfile.CurrentGameMode == GameMode.Classic_WithTimer ? AchievementIds.TimedThemesFinished : AchievementIds.UntimedThemesFinished);

        static (bool Category, bool Difficulty) Note<T>(CategoryFile<T> file) where T : CategoryDetails, new()
        {
            if (file.Current is not { } played) return default;
            var news = (played.Complete(), played.Complete(UserProfile.mode));
            if (news != default) file.Save();
            return news;
        }
    }
}
