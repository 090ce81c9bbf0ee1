using System.Diagnostics.CodeAnalysis;

namespace Gridlume.Online;

/// <summary>
/// A game's place in one room, over as many links as that takes. It knows the room as far as packets have been received,
/// and sees to it that across a drop no kept packet is lost or comes twice, in either direction. For one thread.
/// </summary>
public sealed class Seat : IDisposable
{
    readonly IRooms rooms;
    readonly List<Packet> keptSent = [];
    readonly CatchedEvents keptReceived = new();
    readonly Dictionary<int, RoomPlayer> players = [];
    readonly IReadOnlyDictionary<string, byte[]> ownProperties;
    IRoomLink link;
    Ticket? ticket;
    bool isWelcomed;
    bool hasLeft;

    /// <summary>Starts to seek a room.</summary>
    public Seat(IRooms rooms, IReadOnlyDictionary<string, byte[]> playerProperties)
    {
        (this.rooms, ownProperties) = (rooms, playerProperties);
        link = rooms.Open(new(Kind.Seek) { Values = playerProperties });
    }

    /// <summary>0 until the first Joined.</summary>
    public int Actor { get; private set; }

    public int Master { get; private set; }

    /// <summary>All who have ever been in the room, oneself too, by actor.</summary>
    public IReadOnlyDictionary<int, RoomPlayer> Players => players;

    /// <summary>Seated, and connected as far as is known.</summary>
    public bool IsJoined => isWelcomed && !link.IsLost;

    /// <summary>Neither connected nor trying to be.</summary>
    public bool IsLost => link.IsLost;

    /// <summary>Set once the room has said that there is no seat.</summary>
    public Dismissal? Dismissed { get; private set; }

    public bool CanRejoin => IsLost && ticket is not null && Dismissed is null && !hasLeft;

    public string UserId(int actor) => ticket is null ? "" : $"{ticket.Room:N}-{actor}";

    /// <summary>While there is no connection, kept events and properties wait for the rejoin, and all else is dropped.</summary>
    public void Send(Packet packet)
    {
        if (packet.IsKept)
            keptSent.Add(packet);
        if (isWelcomed)
            link.Send(packet);
    }

    /// <summary>
    /// The next piece of news. Joined comes first, when players and master are known already;
    /// an Entered has <see cref="Marks.Again"/> just when the player was known.
    /// </summary>
    public bool TryReceive([NotNullWhen(true)] out Packet? packet)
    {
        while (link.TryReceive(out var received))
        {
            packet = Note(received);
            if (packet is not null && (ticket is not null || packet.Kind == Kind.Close))
                return true;
        }
        packet = null;
        return false;
    }

    /// <summary>Gives up the present link, lost or just silent, and asks for the seat over a new one.</summary>
    public void Rejoin()
    {
        if (ticket is null || hasLeft)
            return;

        link.Dispose();
        isWelcomed = false;
        link = rooms.Open(new(Kind.Rejoin) { Number = keptReceived.LastNumber, Values = ticket.Values });
    }

    /// <summary>Leaves for good, after what has been sent.</summary>
    public void Dispose()
    {
        hasLeft = true;
        link.Send(new(Kind.Leave));
        link.Dispose();
    }

    /// <summary>Null for a packet that is no news.</summary>
    Packet? Note(Packet packet)
    {
        switch (packet.Kind)
        {
            case Kind.Joined:
                return NoteJoined(packet);
            case Kind.Entered:
                return NoteEntered(packet);
            case Kind.Left:
                return NoteLeft(packet);
            case Kind.Event or Kind.RoomProps:
                return packet.IsKept ? NoteKept(packet) : packet;
            case Kind.Master:
                var isRepeat = !isWelcomed && Master == packet.Actor;
                Master = packet.Actor;
                return isRepeat ? null : packet;
            case Kind.Close:
                Dismissed = (Dismissal)packet.Number;
                return packet;
            default:
                return null;
        }
    }

    Packet? NoteJoined(Packet packet)
    {
        if (isWelcomed || Ticket.Of(packet) is not { } given)
            return null;

        (ticket, Actor, isWelcomed) = (given, packet.Actor, true);
        players[Actor] = new(Actor, ownProperties, Presence.Here);
        foreach (var unheard in keptSent.Skip(packet.Number))
            link.Send(unheard);
        return packet;
    }

    Packet? NoteEntered(Packet packet)
    {
        if (players.TryAdd(packet.Actor, new(packet.Actor, packet.Values, Presence.Here)))
            return packet with { Flags = Marks.None };
        if (players[packet.Actor] is not { Presence: Presence.Held } known)
            return null;

        players[packet.Actor] = known with { Presence = Presence.Here };
        return packet with { Flags = Marks.Again };
    }

    Packet? NoteLeft(Packet packet)
    {
        if (players.GetValueOrDefault(packet.Actor) is not { Presence: not Presence.Gone } known)
            return null;

        players[packet.Actor] = known with { Presence = packet.Flags.HasFlag(Marks.Held) ? Presence.Held : Presence.Gone };
        return packet;
    }

    Packet? NoteKept(Packet packet)
    {
        if (keptReceived.IsCatched(packet))
            return null;

        keptReceived.AddToCatch(packet);
        return packet;
    }
}
