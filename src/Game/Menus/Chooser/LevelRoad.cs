namespace Gridlume;

/// <summary>The levels of a category in a difficulty, and how far the player is on them.</summary>
/// <param name="Unlocked">Number of the furthest level that can be played; beyond the last when all are won.</param>
public readonly record struct LevelRoad(int Unlocked, int Count)
{
    /// <summary>The one to play next. After the last one it stays there.</summary>
    public int Next => Math.Clamp(Unlocked, 1, Count);

    /// <summary>Share of its levels that are won.</summary>
    public float Done => Math.Clamp((Unlocked - 1f) / Count, 0, 1);

    /// <summary>"Random" takes the levels with a clock, which have no difficulty.</summary>
    public static LevelRoad Of(int category, DifficultyType difficulty)
    {
        if (difficulty is DifficultyType.WithTimer or DifficultyType.Random)
        {
            var timed = UserProfile.Instance.CatDetailsList_WithTimer[category - 1];
            return new(timed.categoryLastUnlockedLevels, timed.categoryTotalLevels);
        }
        var untimed = UserProfile.Instance.CatDetailsList_WithoutTimer[category - 1];
        return new(untimed.LastUnlockedLevel(difficulty), untimed.LevelsOfDifficulty);
    }
}
