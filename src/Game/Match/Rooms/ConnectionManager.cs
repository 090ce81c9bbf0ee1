using Gridlume;
using Gridlume.Online;
using PlayerSearch;

namespace MULTI_PLAYER;

/// <summary>Takes the player to the rooms and away again, and tells the opponent when the game is minimised, back, or closed.</summary>
public sealed class ConnectionManager : Data_ConnectionManager
{
    const float connecTimeout = 20, BetweenTries = 1, LongestPauseOnAScreen = 70;

    Routine? connecting;
    double appPausedTime;

    /// <summary>By the room's clock.</summary>
    double resumedAt;

    /// <summary>A room is about to be sought.</summary>
    public event Action? OnConnectToMaster;

    public event Action? OnPreDisconnect;

    public event Action? OnDisconnect;

    /// <summary>The server didn't answer.</summary>
    public event Action? OnConnectTimout;

    /// <summary>The other player has said that they leave, or is gone for good.</summary>
    public event Action? OnOtherPlayerExitFromGame;

    /// <summary>Seeks a person to play against.</summary>
    public void Connect(Action? onSuccess = null)
    {
        if (ConnectAndWait() is not null) onSuccess?.Invoke();
    }

    /// <summary>The same, and what ends with a seat or without an answer. None when there is no internet.</summary>
    public Routine? ConnectAndWait()
    {
        if (!hasInterNet) return null;
        Disconnect();
        return connecting = Start(ConnectEnum());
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
        Run.Left += OnPaused;
        Client.Left += _ => OnOtherPlayerExitFromGame.Raise();
    }

    // The window is being closed: the opponent needn't wait for a time-out.
    protected override void OnDestroy()
    {
        Disconnect();
        base.OnDestroy();
    }

    protected override void OnState(States entered)
    {
        if (entered is States.OnHomeScreen or States.OpponentSearchStarted or States.Aborted_OnOpponentSearchScreen or States.ExitFromRunningGame) Disconnect();
    }

    protected override void OnEvent(PhotonSubEventCode code, PhotonEventData record)
    {
        if (code == PhotonSubEventCode.MyResponseChecker && record.Sender_IsMe && record.sentTime > resumedAt) ForgetAbsence();
        var hasLeft = code switch
        {
            // Players speak for themselves only. The own game may say it of an opponent whom it has timed out.
            PhotonSubEventCode.PlayerLeft when record["leavG0"] is int actor => record.Sender_IsMe ? actor != Client.Me.Actor : actor == record.senderActor,
            // Whoever puts out a player who was there all the time has ended the match alone.
            PhotonSubEventCode.I_M_KickedOut => !record.Sender_IsMe && !MyPhotonEvents.instance.isKickedout && !WasAwayTooLong,
            _ => false,
        };
        if (hasLeft) OnOtherPlayerExitFromGame.Raise();
    }

    IEnumerator<Wait> ConnectEnum()
    {
        var end = Now + connecTimeout;
        while (Rooms is { } server && Now < end && hasInterNet)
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
        (hasPausedInRoom, resumedAt) = (false, 0);
        OnConnectToMaster.Raise();
        LobbyManager.instance.Join(where, isOffline);
    }

    /// <summary>The room has heard the player again in time: a short pause and a drop at another time never add up to a time-out.</summary>
    void ForgetAbsence()
    {
        if (!WasAwayTooLong) (hasPausedInRoom, Client.LongestAbsence) = (false, 0);
    }

    void OnPaused(bool paused)
    {
        if (paused) (appPausedTime, hasPausedInRoom) = (Now, Client.InRoom);
        else resumedAt = Client.Time;
        if (Client.IsLinked)
        {
            var (code, prefix) = paused ? (PhotonSubEventCode.PlayerPaused, "plrpaused") : (PhotonSubEventCode.PlayerUnPaused, "plrunpaus");
            MyPhotonEvents.SendToOthers(code, addToCache: false, prefix, Client.Me.UserId, Client.Me.Actor, Client.IsMaster);
        }
        if (paused || Now - appPausedTime <= LongestPauseOnAScreen) return;
        if (StatesManager.IsFinderScreen) opponentFindScreen.Leave();
        else if (StatesManager.IsWinnerScreen) StatesManager.currentState = States.ExitFromWinnerScreen;
    }
}
