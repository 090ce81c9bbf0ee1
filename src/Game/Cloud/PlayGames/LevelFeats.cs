namespace Gridlume;

/// <summary>What a won level or a match does for the play-games achievements.</summary>
public static class LevelFeats
{
    internal const string ExploredKey = "ModeExplorer";
    internal const string WithoutPowerKey = "LC_WithoutPower";

    const int LevelsWithoutPower = 4;

    /// <summary>The mode of hidden words, whose card <see cref="ExtraModeUiSetter_OtherLanguage"/> shows in English only.</summary>
    const string OnlyInEnglish = "ExtraFTW";

    static readonly IReadOnlyList<string> Explored = ["Classic", "Casual", "UpWord", "Rush", "ExtraUL", "ExtraFTB", OnlyInEnglish, "Multiplayer"];

    static Preferences Stored => Run.Current.Preferences;

    static UserProfile Profile => UserProfile.Instance;

    public static bool HasTriedEveryMode => Explored.All(mode =>
        Stored.GetInt(ExploredKey + mode) == 1 || mode == OnlyInEnglish && CSVManager.LanguageCode != "EN");

    /// <summary>Not every language has fifty themes.</summary>
    static int ManyCategories => Math.Min(50, CSVManager.Instance.AllFilesData.Count(theme => CSVManager.Instance.IsPlayable(theme.Name)));

    /// <summary>The number in its text.</summary>
    public static int AskedFor(Feat feat) => feat.Number == FeatIds.ManyThemesBegun ? ManyCategories : feat.Steps;

    /// <summary>Called when the level has been counted.</summary>
    public static void Report()
    {
        var (mode, words) = (UserProfile.CurrentGameMode, Profile.TournamentScore);
        Report(
        [
            (FeatIds.LevelWon, true, 1),
            (FeatIds.WordsFound, true, words),
            (FeatIds.DifficultyFinished, Profile.isModeComplete, 1),
            (FeatIds.LevelsWonWithoutPower, Profile.powerUsedCount == 0 && Stored.GetInt(WithoutPowerKey, 1) > LevelsWithoutPower, 1),
            (FeatIds.EveryModeTried, HasTriedEveryMode, 1),
            (FeatIds.ManyWordsFound, true, words),
            (FeatIds.ManyThemesBegun, mode.IsClassic && HasBegunManyCategories(), 1),
            (FeatIds.RisingWordsFound, mode.IsRising, words),
            (FeatIds.CasualLevelsWon, mode == GameMode.Casual, 1),
            (FeatIds.ThemesFinished, Profile.isCategoryComplete || Profile.isModeComplete, 1),
            (FeatIds.ExtraAndRushLevelsWon, mode is GameMode.ExtraMode or GameMode.RushMode, 1),
            (FeatIds.RushWordsFound, mode == GameMode.RushMode, words),
        ]);
    }

    /// <summary>The words of a special level, which doesn't count as a won one, and of a daily puzzle that is left in the middle.</summary>
    public static void ReportWords(int words) => Report([(FeatIds.WordsFound, true, words), (FeatIds.ManyWordsFound, true, words)]);

    /// <summary>A match brings its words whoever has won it.</summary>
    public static void ReportMatch(int words, bool isWon) =>
        Report(
        [
            (FeatIds.WordsFound, true, words),
            (FeatIds.EveryModeTried, HasTriedEveryMode, 1),
            (FeatIds.ManyWordsFound, true, words),
            (FeatIds.MatchWon, isWon, 1),
            (FeatIds.ManyMatchesWon, isWon, 1),
        ]);

    static void Report((int Feat, bool IsEarned, int Steps)[] feats)
    {
        foreach (var (feat, _, steps) in feats.Where(feat => feat.IsEarned)) GPGSHelper.Instance.UpdateAchievementsProgress(feat, steps);
    }

    static bool HasBegunManyCategories()
    {
        var begun = Profile.CatDetailsList_WithTimer.Zip(Profile.CatDetailsList_WithoutTimer).Count(both =>
            both.First.categoryLastUnlockedLevels > 1
            || CategoryDetails_WithoutTimer.Difficulties.Any(difficulty => both.Second.LastUnlockedLevel(difficulty) > 1));
        return begun >= ManyCategories;
    }
}
