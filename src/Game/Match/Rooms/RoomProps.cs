using Gridlume.Online;

namespace MULTI_PLAYER;

/// <summary>What a new room begins with: "C0" is how many players it takes, "C1" and so on are the values.</summary>
public sealed record RoomProps(int MaxPlayers, params IReadOnlyList<object> Values)
{
    public static RoomProps ForTwo => new(2, 2);

    public Dictionary<string, object> AssignProperties() => Values.Prepend(MaxPlayers).Index().ToDictionary(value => $"C{value.Index}", value => value.Item);
}
