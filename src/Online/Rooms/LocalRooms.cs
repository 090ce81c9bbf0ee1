using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Gridlume.Online;

/// <summary>
/// Rooms inside the program, where a packet arrives in the call that sends it. A game alone in them has the computer
/// opponent's room; two games that share them meet.
/// </summary>
/// <param name="clock">Seconds, read in each call of a link.</param>
public sealed class LocalRooms(Func<double> clock) : IRooms
{
    readonly Lock gate = new();
    readonly Dictionary<Guid, Room> rooms = [];

    public IRoomLink Open(Packet hello)
    {
        lock (gate)
        {
            ForgetEnded();
            var room = hello.Kind == Kind.Seek ? Waiting() : Ticket.Of(hello) is { } ticket ? rooms.GetValueOrDefault(ticket.Room) : null;
            var link = new Link(this, room);
            if (room is null)
                link.Dismiss(Dismissal.NoRoom);
            else if (Packet.Read(hello.ToBytes()) is not { } sound)
                link.Dismiss(Dismissal.PutOut);
            else if (!room.Join(link, sound, clock()))
                link.Dismiss(Dismissal.NoSeat);
            return link;
        }
    }

    public void Dispose()
    {
    }

    void ForgetEnded()
    {
        foreach (var (id, room) in rooms)
        {
            room.Tick(clock());
            if (room.IsOver)
                rooms.Remove(id);
        }
    }

    Room Waiting()
    {
        if (rooms.Values.FirstOrDefault(room => room.IsOpen) is { } open)
            return open;

        var id = Guid.NewGuid();
        return rooms[id] = new(id, clock());
    }

    void Call(Room? room, Action<Room, double> call)
    {
        lock (gate)
        {
            if (room is not null)
                call(room, clock());
        }
    }

    sealed class Link(LocalRooms rooms, Room? room) : IRoomLink, IPeer
    {
        readonly ConcurrentQueue<byte[]> inbox = [];
        volatile bool hasEnded;

        public bool IsLost => hasEnded && inbox.IsEmpty;

        public void Send(Packet packet) => rooms.Call(room, (room, now) => room.Receive(this, packet.ToBytes(), now));

        public bool TryReceive([NotNullWhen(true)] out Packet? packet)
        {
            rooms.Call(room, static (room, now) => room.Tick(now));
            packet = inbox.TryDequeue(out var bytes) ? Packet.Read(bytes) : null;
            return packet is not null;
        }

        public void Dispose()
        {
            rooms.Call(room, (room, now) => room.Lose(this, now));
            inbox.Clear();
        }

        public void Deliver(byte[] packet) => inbox.Enqueue(packet);

        public void HangUp() => hasEnded = true;

        public void Dismiss(Dismissal why)
        {
            Deliver(Packet.Dismiss(why).ToBytes());
            HangUp();
        }
    }
}
