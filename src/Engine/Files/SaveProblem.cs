namespace Gridlume.Engine;

/// <summary>Why progress can't be saved.</summary>
public enum SaveProblem
{
    /// <summary>Another game has the folder. What this one has read goes stale, so it never writes.</summary>
    UsedElsewhere,

    /// <summary>A file is there and can't be read. This game is built on less than the player has, so it writes no more.</summary>
    Unreadable,

    // With these the game goes on in memory and keeps trying.
    DiskFull,
    NotAllowed,
    Unknown,
}
