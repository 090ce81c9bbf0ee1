namespace Gridlume.Online;

/// <summary>Why a player has no seat, and needn't try again.</summary>
public enum Dismissal
{
    /// <summary>The room has ended, or the machine that had it has.</summary>
    NoRoom = 1,

    /// <summary>The room is there, but the seat was given up or held for too long.</summary>
    NoSeat,

    /// <summary>The player broke a limit or sent nonsense.</summary>
    PutOut,
}
