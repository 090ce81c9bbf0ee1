using Gridlume;
using Gridlume.Online;

namespace MULTI_PLAYER;

/// <summary>Takes the player to the rooms and away again, and tells the opponent when the game is minimised, back, or closed.</summary>
public sealed class ConnectionManager : MatchService<ConnectionManager>
{
    const float connecTimeout = 20, BetweenTries = 1, LongestPauseOnAScreen = 70;

    IRooms? rooms;
    Routine? connecting;
    double appPausedTime;
    bool hasPausedInRoom;

    /// <summary>A room is about to be sought.</summary>
    public event Action? OnConnectToMaster;

    public event Action? OnPreDisconnect;

    public event Action? OnDisconnect;

    /// <summary>The server didn't answer.</summary>
    public event Action? OnConnectTimout;

    /// <summary>The other player has said that they leave, or is gone for good.</summary>
    public event Action? OnOtherPlayerExitFromGame;

    /// <summary>Where people meet: the server of the settings. Without one there is only the computer to play against.</summary>
    public IRooms? Rooms
    {
        get => rooms ??= ServerAddress.Read(Settings.Get("server")) is { } address ? new ServerRooms(address) : null;
        set => rooms = value;
    }

    /// <summary>True also for an address that can't be read: that is an error to be shown, and no reason to seat the computer.</summary>
    public bool HasServer => Rooms is not null || Settings.Get("server") != "";

    public bool IsOfflineMode => Client.IsOffline;

    public bool IsConnected => Client.IsOpen;

    public bool IsConnectedInRoom => Client.IsLinked;

    /// <summary>The other player had the right to end the match. Who has minimised the game is given less time.</summary>
    public bool WasAwayTooLong => Client.LongestAbsence >= (hasPausedInRoom ? TestSettings.instance.backgroundTimeout : TestSettings.instance.opponentTimeout);

    /// <summary>Seeks a person to play against.</summary>
    public void Connect(Action? onSuccess = null)
    {
        if (!NativeConnectivity.IsInternetAvailable()) return;
        Disconnect();
        onSuccess?.Invoke();
        connecting = Start(ConnectEnum());
    }

    /// <summary>Takes a seat in a room inside the game, which needs no network.</summary>
    public void ConnectOffline()
    {
        Disconnect();
        var clock = Run.Clock;
        Seek(new LocalRooms(() => clock.RealTime), isOffline: true);
    }

    public void Disconnect()
    {
        connecting?.Stop();
        if (!Client.IsOpen) return;
        if (Client.Other is not null) MyPhotonEvents.SendToOthers(PhotonSubEventCode.PlayerLeft, addToCache: false, "leavG", Client.Me.Actor, Client.Me.UserId);
        OnPreDisconnect.Raise();
        Client.Leave();
        OnDisconnect.Raise();
    }

    protected override void OnWake()
    {
        Run.Paused += OnPaused;
        Client.Left += _ => OnOtherPlayerExitFromGame.Raise();
    }

    // The window is being closed: the opponent needn't wait for a time-out.
    protected override void OnDestroy()
    {
        Disconnect();
        rooms?.Dispose();
    }

    protected override void OnState(States entered)
    {
        if (entered is States.OnHomeScreen or States.OpponentSearchStarted or States.Aborted_OnOpponentSearchScreen or States.ExitFromRunningGame) Disconnect();
    }

    protected override void OnEvent(PhotonSubEventCode code, PhotonEventData record)
    {
        var hasLeft = code switch
        {
            // Players speak for themselves only. The own game may say it of an opponent whom it has timed out.
            PhotonSubEventCode.PlayerLeft => record["leavG0"] is int actor && record.Sender_IsMe != (actor == record.senderActor),
            // Whoever puts out a player who was there all the time has ended the match alone.
            PhotonSubEventCode.I_M_KickedOut => !record.Sender_IsMe && !MyPhotonEvents.instance.isKickedout && !WasAwayTooLong,
            _ => false,
        };
        if (hasLeft) OnOtherPlayerExitFromGame.Raise();
    }

    IEnumerator<Wait> ConnectEnum()
    {
        var end = Now + connecTimeout;
        while (Rooms is { } server && Now < end && NativeConnectivity.IsInternetAvailable())
        {
            Seek(server, isOffline: false);
            yield return Within(end - Now, () => Client.InRoom || Client.IsLost);
            if (Client.InRoom) yield break;
            yield return RealSeconds(BetweenTries);
        }
        // Also when there was no address to try: the search screen hears of it after it has started.
        yield return Wait.Frame;
        Client.Leave();
        OnConnectTimout.Raise();
    }

    void Seek(IRooms where, bool isOffline)
    {
        hasPausedInRoom = false;
        OnConnectToMaster.Raise();
        LobbyManager.instance.Join(where, isOffline);
    }

    void OnPaused(bool paused)
    {
        if (paused) (appPausedTime, hasPausedInRoom) = (Now, Client.InRoom);
        if (Client.IsLinked)
        {
            var (code, prefix) = paused ? (PhotonSubEventCode.PlayerPaused, "plrpaused") : (PhotonSubEventCode.PlayerUnPaused, "plrunpaus");
            MyPhotonEvents.SendToOthers(code, addToCache: false, prefix, Client.Me.UserId, Client.Me.Actor, Client.IsMaster);
        }
        if (paused || Now - appPausedTime <= LongestPauseOnAScreen) return;
        if (StatesManager.IsFinderScreen) StatesManager.currentState = States.Aborted_OnOpponentSearchScreen;
        else if (StatesManager.IsWinnerScreen) StatesManager.currentState = States.ExitFromWinnerScreen;
    }
}
