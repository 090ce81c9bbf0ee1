namespace Gridlume;

/// <summary>
/// One of the twenty achievements of the play-games layer. They pay nothing and follow the player's code; the game's own achievements,
/// with stars and rewards, are another matter.
/// </summary>
/// <param name="Steps">1 for one that is unlocked outright.</param>
public sealed record Feat(int Number, int Steps = 1)
{
    /// <summary>Each id begins with this. The number follows, in two digits.</summary>
    const string Project = "GridlumeFeats_v1";

    public static readonly IReadOnlyList<Feat> All =
    [
        new(FeatIds.LevelWon),
        new(FeatIds.WordsFound, 500),
        new(FeatIds.DifficultyFinished),
        new(FeatIds.LevelsWonWithoutPower),
        new(FeatIds.GiftsOpened, 10),
        new(FeatIds.LooksBought, 5),
        new(FeatIds.EveryModeTried),
        new(FeatIds.DailyRewardsPicked, 7),
        new(FeatIds.ManyWordsFound, 5000),
        new(FeatIds.ManyThemesBegun),
        new(FeatIds.RisingWordsFound, 300),
        new(FeatIds.CasualLevelsWon, 50),
        new(FeatIds.DailyPuzzlesSolved),
        new(FeatIds.ManyDaysSolved, 30),
        new(FeatIds.MatchWon),
        new(FeatIds.ManyMatchesWon, 25),
        new(FeatIds.TopThreeReached),
        new(FeatIds.ThemesFinished, 10),
        new(FeatIds.ExtraAndRushLevelsWon, 25),
        new(FeatIds.RushWordsFound, 300),
    ];

    public string Id => $"{Project}{Number:00}";

    public int Progress => Run.Current.Preferences.GetInt(Id);

    public bool IsUnlocked => Progress >= Steps;

    public static Feat? Find(int number) => All.ElementAtOrDefault(number - 1);

    /// <summary>Progress never goes back, nor beyond the goal.</summary>
    public void RaiseTo(long steps)
    {
        if (Math.Min(steps, Steps) > Progress) Run.Current.Preferences.SetInt(Id, (int)Math.Min(steps, Steps));
    }
}
