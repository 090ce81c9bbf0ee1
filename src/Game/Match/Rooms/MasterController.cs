namespace MULTI_PLAYER;

/// <summary>Keeps the master's role with a player who is there. The master goes first where either of the two could act.</summary>
public sealed class MasterController : MatchService<MasterController>
{
    const float SilenceBeforeTakeOver = 5;

    /// <summary>Else an opponent who keeps taking the role back could make this game flood the room, and be put out for it.</summary>
    const float BetweenTakeOvers = 1;

    double nextTakeOverAt;

    public bool changingMaster { get; private set; }

    /// <summary>Asks for the role; ends when the room has said who has it.</summary>
    public Routine GetMasterControlls() => Start(GetMasterControllEnum());

    protected override void OnWake()
    {
        Client.OnMasterChange += () => changingMaster = false;
        Client.OnRejoined += () => changingMaster = false;
        ConnectionManager.instance.OnDisconnect += () => changingMaster = false;
        RoomManager.instance.OnOtherPlayerLeftRoom += TakeOver;
        NPlayerManager.instance.OnOtherPlayerInactiveState += OnOtherPlayerInactive;
        Run.Left += ChangeMaster;
    }

    protected override void OnEvent(PhotonSubEventCode code, PhotonEventData record)
    {
        if (code == PhotonSubEventCode.MasterPaused && record["0"] is int next && next == Client.Me.Actor) TakeOver();
    }

    void OnOtherPlayerInactive(NPlayer player, double seconds)
    {
        if (seconds >= SilenceBeforeTakeOver) TakeOver();
    }

    void TakeOver()
    {
        if (changingMaster || Client.IsMaster || !Client.IsLinked || Now < nextTakeOverAt) return;
        nextTakeOverAt = Now + BetweenTakeOvers;
        GetMasterControlls();
    }

    IEnumerator<Wait> GetMasterControllEnum()
    {
        if (!Client.IsLinked || Client.IsMaster) yield break;
        changingMaster = true;
        Client.SetMaster(Client.Me);
        yield return Wait.Until(() => !changingMaster);
    }

    void ChangeMaster(bool paused)
    {
        if (!paused || !Client.IsMaster || Client.Other is not { } next) return;
        Client.SetMaster(next);
        MyPhotonEvents.SendToOthers(PhotonSubEventCode.MasterPaused, addToCache: false, "", next.Actor);
    }
}
