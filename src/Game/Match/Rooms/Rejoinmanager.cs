using Gridlume;
using Gridlume.Online;

namespace MULTI_PLAYER;

/// <summary>Lets a match survive a lost connection: asks for the seat again once a second, and gives up after a minute.</summary>
public sealed class Rejoinmanager : MatchService<Rejoinmanager>, IUpdate
{
    /// <summary>Seconds that a player has to come back in.</summary>
    public const int Window = 60;

    const float BetweenAttempts = 1;

    double pauseTime, checkedAt;
    bool hasInternet = true, isAnnounced;

    /// <summary>True when play is held up by a lost connection; false when the connection is back.</summary>
    public event Action<bool>? OnConnectionInterrupted;

    /// <summary>The player was away too long: they have left the match, and lost it.</summary>
    public event Action? OnPlayerTimeout;

    /// <summary>The server no longer has the room, through no fault of this player.</summary>
    public event Action? OnRoomLost;

    public bool isInterrupted { get; private set; }

    public double interruptedTime { get; private set; }

    /// <summary>Whole seconds that are left to come back in.</summary>
    public int countDownTimer => Window - (int)Math.Ceiling(Now - interruptedTime);

    public bool Is_ConnectedAndOK => Client.IsLinked && !isInterrupted;

    public void Update()
    {
        if (!Client.InRoom || Client.IsOffline) return;
        if (Now - checkedAt >= BetweenAttempts) RejoinAtempt();
        SetInterrupted(!hasInternet || !Client.IsLinked || !MyPhotonEvents.instance.IsResponsive);
        ShowTimeUpPopUp();
    }

    /// <summary>Gives up, if the time to come back in is over.</summary>
    public void ShowTimeUpPopUp()
    {
        if (isInterrupted && countDownTimer <= 0) CallTimeout();
    }

    /// <summary>Ends the match for this player.</summary>
    public void CallTimeout()
    {
        if (!Client.InRoom) return;
        ConnectionManager.instance.Disconnect();
        OnPlayerTimeout.Raise();
    }

    protected override void OnWake()
    {
        Run.Left += OnPaused;
        Client.OnRejoinFailed += OnDismissed;
        ConnectionManager.instance.OnDisconnect += () => (isInterrupted, isAnnounced, hasInternet) = (false, false, true);
    }

    void RejoinAtempt()
    {
        (checkedAt, hasInternet) = (Now, NativeConnectivity.IsInternetAvailable());
        if (hasInternet) Client.Rejoin();
    }

    void SetInterrupted(bool interrupted)
    {
        if (interrupted && !isInterrupted)
        {
            interruptedTime = Now;
            RejoinAtempt();
        }
        isInterrupted = interrupted;
        var holdsUpPlay = interrupted && (isAnnounced || StatesManager.IsUndecided);
        if (holdsUpPlay != isAnnounced) OnConnectionInterrupted.Raise(isAnnounced = holdsUpPlay);
    }

    void OnDismissed(Dismissal why)
    {
        if (!Client.InRoom) return;
        // After a long absence the room may have ended just because the other player has won and gone.
        if (why == Dismissal.NoRoom && Client.Time - Client.Me.LastHeard < TestSettings.instance.opponentTimeout) OnRoomLost.Raise();
        else CallTimeout();
    }

    void OnPaused(bool paused)
    {
        if (paused) pauseTime = Now;
        else if (Now - pauseTime >= TestSettings.instance.backgroundTimeout) CallTimeout();
    }
}
