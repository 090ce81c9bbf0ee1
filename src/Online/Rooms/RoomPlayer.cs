namespace Gridlume.Online;

public sealed record RoomPlayer(int Actor, IReadOnlyDictionary<string, byte[]> Properties, Presence Presence);

public enum Presence
{
    Here,

    /// <summary>The connection is lost, and the seat waits.</summary>
    Held,

    Gone,
}
