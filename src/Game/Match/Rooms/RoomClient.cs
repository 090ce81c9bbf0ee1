using Gridlume;
using Gridlume.Online;

namespace MULTI_PLAYER;

/// <summary>
/// The game's seat in a room, and the only class of the match that knows packets. What has arrived is handed out at the start of a
/// frame, in the room's order; nothing comes back within the call that sends it.
/// </summary>
public sealed class RoomClient : MatchService<RoomClient>, IUpdate
{
    const string CodeKey = "c", ContentKey = "d";

    static readonly RoomMember Nobody = new(0, "", new Dictionary<string, object>());

    Seat? seat;

    /// <summary>How far the room's clock is ahead of the own one, at the least: packets only ever come late.</summary>
    double clockLead;

    /// <summary>The latest time that the room has told. A packet may have come after this frame began, so only the next one measures by it.</summary>
    double toldTime;

    /// <summary>The player has a seat; true if the room was made for them.</summary>
    public event Action<bool>? Joined;

    /// <summary>The seat is theirs again. What they have missed follows.</summary>
    public event Action? OnRejoined;

    /// <summary>There is no seat, and asking again won't help.</summary>
    public event Action<Dismissal>? OnRejoinFailed;

    public event Action<RoomMember>? OnOtherPlayerJoinRoom;

    /// <summary>The other player has lost the connection, and may come back.</summary>
    public event Action<RoomMember>? Dropped;

    public event Action<RoomMember>? Left;

    public event Action<RoomEvent>? Heard;

    /// <summary>Somebody has written properties of the room, perhaps the player.</summary>
    public event Action<IReadOnlyDictionary<string, object>>? Written;

    public event Action? OnMasterChange;

    /// <summary>What the next room is told of the player.</summary>
    public IReadOnlyDictionary<string, object> OwnProperties { get; set; } = Nobody.Properties;

    public RoomMember Me { get; private set; } = Nobody;

    /// <summary>None before they come and after they have left for good.</summary>
    public RoomMember? Other { get; private set; }

    /// <summary>The room is one inside this game, for a match against the computer.</summary>
    public bool IsOffline { get; private set; }

    /// <summary>A seat is had or sought.</summary>
    public bool IsOpen => seat is not null;

    /// <summary>Stays true while the connection is lost.</summary>
    public bool InRoom => Me != Nobody;

    public bool IsLinked => seat is { IsJoined: true };

    public bool IsLost => seat is { IsLost: true };

    public bool IsMaster => InRoom && seat!.Master == Me.Actor;

    /// <summary>The room's clock, which both players go by.</summary>
    public double Time => Math.Max(Now + clockLead, toldTime);

    /// <summary>The room's time on the last packet. Nothing that is still to come happened before it.</summary>
    public double Stamp { get; private set; }

    /// <summary>The room's time when the later of the two was seated, or an earlier one if the player missed that.</summary>
    public double SeatedAt { get; private set; }

    /// <summary>The longest time for which the room has heard nothing from this player, as far as they can know.</summary>
    public double LongestAbsence { get; set; }

    public void Seek(IRooms rooms, bool isOffline)
    {
        Leave();
        (IsOffline, Stamp, LongestAbsence) = (isOffline, 0, 0);
        clockLead = toldTime = double.NegativeInfinity;
        seat = new(rooms, Encode(OwnProperties));
    }

    /// <summary>Asks for the seat again, unless that is under way.</summary>
    public void Rejoin()
    {
        if (seat is { CanRejoin: true }) seat.Rejoin();
    }

    public void Leave()
    {
        seat?.Dispose();
        (seat, Me, Other) = (null, Nobody, null);
    }

    /// <param name="isKept">It reaches the other player even if either loses the connection meanwhile.</param>
    public void Raise(byte code, byte[] content, bool toAll, bool isKept) => seat?.Send(new(Kind.Event)
    {
        Flags = (toAll ? Marks.ToAll : Marks.None) | (isKept ? Marks.Kept : Marks.None),
        Values = new Dictionary<string, byte[]> { [CodeKey] = [code], [ContentKey] = content },
    });

    /// <summary>Only what has changed.</summary>
    public void Write(Dictionary<string, object> properties) => seat?.Send(new(Kind.RoomProps) { Values = Encode(properties) });

    public void SetMaster(RoomMember member) => seat?.Send(new(Kind.Master) { Actor = member.Actor });

    /// <summary>Lets nobody else in.</summary>
    public void Close() => seat?.Send(new(Kind.Close));

    public void Update()
    {
        clockLead = Math.Max(clockLead, toldTime - Now);
        // A listener may leave the room, or seek another.
        for (var read = seat; read is not null && read == seat && read.TryReceive(out var packet);) Take(packet);
    }

    static Dictionary<string, byte[]> Encode(IReadOnlyDictionary<string, object> table) =>
        table.ToDictionary(entry => entry.Key, entry => MySerializer.GetDataBytes(entry.Value));

    /// <summary>What can't be read is left out.</summary>
    static Dictionary<string, object> Decode(IReadOnlyDictionary<string, byte[]> table) =>
        table.Select(entry => (entry.Key, Value: MySerializer.GetObjFromBytes(entry.Value)))
            .Where(entry => entry.Value is not null)
            .ToDictionary(entry => entry.Key, entry => entry.Value!);

    void Take(Packet packet)
    {
        if (packet.Kind == Kind.Close)
        {
            OnRejoinFailed.Raise(seat!.Dismissed!.Value);
            return;
        }
        toldTime = Math.Max(toldTime, packet.Time);
        switch (packet.Kind)
        {
            case Kind.Joined: TakeJoined(packet); break;
            case Kind.Entered: TakeEntered(packet); break;
            case Kind.Left: TakeLeft(packet); break;
            case Kind.Master: OnMasterChange.Raise(); break;
            case Kind.Event or Kind.RoomProps: TakeSent(packet); break;
        }
    }

    void TakeJoined(Packet packet)
    {
        if (InRoom)
        {
            // What the other player said meanwhile was not all kept, so their silence counts from now.
            Other?.LastHeard = packet.Time;
            OnRejoined.Raise();
            return;
        }
        SeatedAt = packet.Time;
        Me = new(packet.Actor, seat!.UserId(packet.Actor), OwnProperties) { LastHeard = packet.Time };
        Other = seat.Players.Keys.Where(actor => actor != Me.Actor).Select(actor => Meet(actor, packet.Time)).FirstOrDefault();
        Joined.Raise(Other is null);
    }

    void TakeEntered(Packet packet)
    {
        if (Other is not null)
        {
            (Other.IsAway, Other.LastHeard) = (false, packet.Time);
            return;
        }
        // During a rejoin this is old news with a new time.
        if (IsLinked) SeatedAt = packet.Time;
        OnOtherPlayerJoinRoom.Raise(Other = Meet(packet.Actor, packet.Time));
    }

    void TakeLeft(Packet packet)
    {
        if (Other is not { } other) return;
        (Stamp, other.IsAway) = (packet.Time, true);
        if (packet.Flags.HasFlag(Marks.Held))
        {
            Dropped.Raise(other);
            return;
        }
        Other = null;
        Left.Raise(other);
    }

    void TakeSent(Packet packet)
    {
        Stamp = packet.Time;
        LongestAbsence = Math.Max(LongestAbsence, Stamp - Me.LastHeard);
        if ((packet.Actor == Me.Actor ? Me : Other) is { } sender) sender.LastHeard = Math.Max(sender.LastHeard, Stamp);
        if (packet.Kind == Kind.RoomProps) Written.Raise(Decode(packet.Values));
        else if (packet.Values.GetValueOrDefault(CodeKey) is [var code] && packet.Values.GetValueOrDefault(ContentKey) is { } content)
            Heard.Raise(new(packet.Actor, Stamp, code, content));
    }

    RoomMember Meet(int actor, double time) => new(actor, seat!.UserId(actor), Decode(seat.Players[actor].Properties)) { LastHeard = time };
}
