namespace Gridlume.Online;

/// <summary>How a request ended. Only after <see cref="Failed"/> is it unknown whether anything was written.</summary>
public enum Outcome
{
    Ok,

    /// <summary>The cloud itself failed, or no answer came that makes sense.</summary>
    Failed,

    /// <summary>Too many requests from this address. Later it may work.</summary>
    Busy,

    /// <summary>The request makes no sense, or breaks a limit.</summary>
    Invalid,

    /// <summary>No player may do that with this table.</summary>
    Forbidden,

    /// <summary>There is no such object, or the player isn't in this tournament.</summary>
    Missing,

    /// <summary>The player's share of the table is used up, or the tournament takes nobody more.</summary>
    Full,

    /// <summary>A claim before the tournament's end.</summary>
    TooEarly,

    /// <summary>A score for a tournament that has ended, a join to one that isn't running, or a wallet that has to give way to the one that is there.</summary>
    TooLate,

    AlreadyClaimed,
}
