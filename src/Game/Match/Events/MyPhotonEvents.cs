using Gridlume;

namespace MULTI_PLAYER;

/// <summary>Sends and delivers the events of a match, and asks the room every so often whether it still answers.</summary>
public sealed class MyPhotonEvents : MatchService<MyPhotonEvents>, IUpdate
{
    const float BetweenProbes = 1.5f, BetweenUnanswered = .75f, LongestSilence = 4;

    sealed class Listeners
    {
        public Action<PhotonSubEventCode, PhotonEventData>? Event;
    }

    double probedAt, answeredAt;

    /// <summary>Every event that is meant for this player, in the room's order and each once.</summary>
    public static event Action<PhotonSubEventCode, PhotonEventData>? OnPhotonEvent { add => Events.Event += value; remove => Events.Event -= value; }

    /// <summary>An own event that asked for an acknowledgement has come back.</summary>
    public event Action<PhotonEventData>? OnAcknowledged;

    /// <summary>This player was away too long, and the other one has ended the match. Nothing more is heard of it.</summary>
    public bool isKickedout { get; private set; }

    public bool isReady => Client.IsLinked;

    public double timeSinceLastResponse => Now - answeredAt;

    public bool IsResponsive => Client.IsOffline || timeSinceLastResponse <= LongestSilence;

    static Listeners Events => Run.Current.State<Listeners>();

    public static void SendToOthers(PhotonEventData record) => Send(record, Receivers.Others);

    /// <summary>The sender hears it too, when the room has given it its place.</summary>
    public static void SendToAll(PhotonEventData record) => Send(record, Receivers.All);

    public static void SendToOthers(PhotonSubEventCode code, bool addToCache, string prefix = "", params ReadOnlySpan<object> values) =>
        SendToOthers(new(code, addToCache, prefix, values));

    public static void SendToAll(PhotonSubEventCode code, bool addToCache, string prefix = "", params ReadOnlySpan<object> values) =>
        SendToAll(new(code, addToCache, prefix, values));

    public void Update()
    {
        var pause = answeredAt > probedAt ? BetweenProbes : BetweenUnanswered;
        if (isReady && !Client.IsOffline && Now - probedAt >= pause) Probe();
    }

    internal static void Send(PhotonEventData record, Receivers receivers, PhotonEventCode kind = PhotonEventCode.NormalEvent)
    {
        record.targetReceivers = receivers;
        Client.Raise((byte)kind, MySerializer.GetDataBytes(record), toAll: receivers != Receivers.Others, isKept: record.catched == 1);
    }

    protected override void OnWake()
    {
        Client.Heard += OnEventReceived;
        Client.Joined += _ => answeredAt = Now;
        Client.OnRejoined += () => answeredAt = Now;
        // While the game stood still it asked nothing.
        Run.Left += _ => answeredAt = Now;
    }

    protected override void OnState(States entered)
    {
        if (entered is States.OpponentSearchStarted or States.OnHomeScreen) isKickedout = false;
    }

    protected override void OnEvent(PhotonSubEventCode code, PhotonEventData record)
    {
        if (code == PhotonSubEventCode.MyResponseChecker) answeredAt = Now;
        if (code == PhotonSubEventCode.I_M_KickedOut && !record.Sender_IsMe && ConnectionManager.instance.WasAwayTooLong) OnKickedOut();
    }

    void OnKickedOut()
    {
        // The room's order has settled the match before: there is nothing left to be put out of.
        if (RoomManager.instance.IsMatchOver) return;
        isKickedout = true;
        Rejoinmanager.instance.CallTimeout();
    }

    void Probe()
    {
        probedAt = Now;
        SendToAll(PhotonSubEventCode.MyResponseChecker, addToCache: false);
    }

    void OnEventReceived(RoomEvent heard)
    {
        var kind = (PhotonEventCode)heard.Code;
        if (isKickedout || kind is not (PhotonEventCode.NormalEvent or PhotonEventCode.EventToOthersWithAck)) return;
        if (MySerializer.GetObjFromBytes(heard.Content) is not PhotonEventData { data: not null } record)
        {
            Run.Log.Warning($"Player {heard.Sender} sent an event that can't be read.");
            return;
        }
        (record.senderActor, record.Sender_IsMe) = (heard.Sender, heard.Sender == Client.Me.Actor);
        if (kind == PhotonEventCode.EventToOthersWithAck && record.Sender_IsMe)
        {
            OnAcknowledged.Raise(record);
            return;
        }
        record.sentTime = heard.Time;
        if (IsForMe(record)) Events.Event.Raise(record.eCode, record);
    }

    static bool IsForMe(PhotonEventData record) => record.targetReceivers switch
    {
        Receivers.Others => !record.Sender_IsMe,
        Receivers.All => true,
        Receivers.Master => Client.IsMaster,
        Receivers.Sender => record.Sender_IsMe,
        _ => false,
    };
}
