namespace Gridlume.Online;

/// <summary>The flags of a packet.</summary>
[Flags]
public enum Marks : byte
{
    None = 0,

    /// <summary>The event comes back to its sender too, at its place in the room's order.</summary>
    ToAll = 1,

    /// <summary>The room numbers and keeps the event, for whoever joins or rejoins later.</summary>
    Kept = 2,

    /// <summary>The player who joined or entered had this seat before.</summary>
    Again = 4,

    /// <summary>The player who left has only lost the connection, and the seat waits.</summary>
    Held = 8,
}
