using Gridlume.Online;

namespace MULTI_PLAYER;

/// <summary>What a new room begins with: "C0" is how many players it takes, "C1" and so on are the values.</summary>
public sealed record RoomProps(int MaxPlayers, params IReadOnlyList<object> Values)
{
    public static RoomProps ForTwo => new(2, 2);

    public Dictionary<string, object> AssignProperties() => Values.Prepend(MaxPlayers).Index().ToDictionary(value => $"C{value.Index}", value => value.Item);
}

/// <summary>The way into a room. Joining a waiting one or making one is a single step, so two who search at the same moment meet.</summary>
public sealed class LobbyManager : MatchService<LobbyManager>
{
    Action? once;

    public event Action? OnLobbyJoined;

    /// <summary>Is called the next time only.</summary>
    public void LobbyJoinListener(Action listener) => once += listener;

    public void Join(IRooms rooms, bool isOffline)
    {
        Client.Seek(rooms, isOffline);
        Interlocked.Exchange(ref once, null).Raise();
        OnLobbyJoined.Raise();
    }
}
