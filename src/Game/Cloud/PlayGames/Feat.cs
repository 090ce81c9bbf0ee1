namespace Gridlume;

/// <summary>
/// One of the twenty achievements of the play-games layer. They pay nothing and follow the player's code; the game's own achievements,
/// with stars and rewards, are another matter.
/// </summary>
/// <param name="Steps">1 for one that is unlocked outright.</param>
public sealed record Feat(int Number, int Steps = 1)
{
    /// <summary>With two digits, an id.</summary>
    const string Project = "GridlumeFeats_v1";

    public static readonly IReadOnlyList<Feat> All =
    [
        new(1), new(2, 500), new(3), new(4), new(5, 10), new(6, 5), new(7), new(8, 7), new(9, 5000), new(10),
        new(11, 300), new(12, 50), new(13), new(14, 30), new(15), new(16, 25), new(17), new(18, 10), new(19, 25), new(20, 300),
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
