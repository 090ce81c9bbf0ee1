namespace Gridlume;

/// <summary>What a won level or a match does for the play-games achievements. The text "txtFeat" and a number says what each asks for.</summary>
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
    public static int AskedFor(Feat feat) => feat.Number == 10 ? ManyCategories : feat.Steps;

    /// <summary>Called when the level has been counted.</summary>
    public static void Report()
    {
        var (mode, words) = (UserProfile.CurrentGameMode, Profile.TournamentScore);
        Report(
        [
            (1, true, 1),
            (2, true, words),
            (3, Profile.isModeComplete, 1),
            (4, Profile.powerUsedCount == 0 && Stored.GetInt(WithoutPowerKey, 1) > LevelsWithoutPower, 1),
            (7, HasTriedEveryMode, 1),
            (9, true, words),
            (10, mode.IsClassic && HasBegunManyCategories(), 1),
            (11, mode.IsRising, words),
            (12, mode == GameMode.Casual, 1),
            (18, Profile.isCategoryComplete || Profile.isModeComplete, 1),
            (19, mode is GameMode.ExtraMode or GameMode.RushMode, 1),
            (20, mode == GameMode.RushMode, words),
        ]);
    }

    /// <summary>A match brings its words whoever has won it.</summary>
    public static void ReportMatch(int words, bool isWon) =>
        Report([(2, true, words), (7, HasTriedEveryMode, 1), (9, true, words), (15, isWon, 1), (16, isWon, 1)]);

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
