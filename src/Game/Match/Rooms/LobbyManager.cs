using Gridlume.Online;

namespace MULTI_PLAYER;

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
        (var listeners, once) = (once, null);
        listeners.Raise();
        OnLobbyJoined.Raise();
    }
}
