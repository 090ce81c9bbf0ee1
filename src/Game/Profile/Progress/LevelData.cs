namespace Gridlume;

/// <summary>
/// Whose levels: classic ones are counted by language, category and difficulty, those of all other modes by
/// language alone.
/// </summary>
public readonly record struct LevelGroup(Language language, string categoryName = "", DifficultyType mode = DifficultyType.None);

/// <summary>One level that the player has begun.</summary>
public sealed class LevelData
{
    public int LevelNo;
    public LevelType type;

    /// <summary>1 once it is won.</summary>
    public int Status;

    /// <summary>Lost tries before it was won.</summary>
    public int retryCount;

    /// <summary>1 once it has brought a gift nearer.</summary>
    public int rewardGiven;

    /// <summary>The level table that a classic level came from.</summary>
    public int Slot;

    /// <summary>The words it was played with, where the level doesn't tell.</summary>
    public string categoryName = "";

    /// <summary>The extra mode in which a special casual level was played.</summary>
    public int ExtraModeIndex;

    public bool IsWon => Status > 0;
}
