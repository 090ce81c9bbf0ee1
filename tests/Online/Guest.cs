using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Gridlume.Tests;

/// <summary>A player in a room, who tells what they hear in short lines, and whose connection can fail.</summary>
sealed class Guest : IRooms
{
    readonly List<string> unread = [];
    Wire wire = null!;

    public Guest(IRooms rooms, string name)
    {
        Rooms = rooms;
        Seat = new(this, Values("name", name));
    }

    public IRooms Rooms { get; set; }

    public Seat Seat { get; }

    public Packet? Last { get; private set; }

    public static Dictionary<string, byte[]> Values(string name, string text) => new() { [name] = Encoding.UTF8.GetBytes(text) };

    public void Say(string text, Marks flags = Marks.None) => Seat.Send(new(Kind.Event) { Flags = flags, Values = Values("say", text) });

    public void Write(string name, string text) => Seat.Send(new(Kind.RoomProps) { Values = Values(name, text) });

    /// <summary>From now on nothing passes, and neither end knows.</summary>
    public void FallSilent() => wire.IsSilent = true;

    public void Drop() => wire.Link.Dispose();

    /// <summary>What has come since the last time.</summary>
    public string[] Heard()
    {
        Listen();
        var lines = unread.ToArray();
        unread.Clear();
        return lines;
    }

    /// <summary>Waits for as many lines as are expected next.</summary>
    public async Task Hears(params string[] expected)
    {
        await Until(() => unread.Count >= expected.Length || Seat.IsLost);
        Assert.Equal(expected, unread.Take(expected.Length));
        unread.RemoveRange(0, expected.Length);
    }

    public async Task Until(Func<bool> holds)
    {
        var giveUp = DateTime.UtcNow.AddSeconds(60);
        for (Listen(); !holds(); Listen())
        {
            Assert.True(DateTime.UtcNow < giveUp, $"Waited in vain, and heard: {string.Join(", ", unread.TakeLast(10))}");
            await Task.Delay(5);
        }
    }

    public IRoomLink Open(Packet hello) => wire = new(Rooms.Open(hello));

    public void Dispose() => Seat.Dispose();

    void Listen()
    {
        while (Seat.TryReceive(out var packet))
            unread.Add(Line(Last = packet));
    }

    static string Line(Packet packet) => packet.Kind switch
    {
        Kind.Event => $"{packet.Actor}: {Text(packet.Values.GetValueOrDefault("say", []))}",
        Kind.RoomProps => $"{packet.Actor} sets {string.Join(", ", packet.Values.Select(value => $"{value.Key}={Text(value.Value)}"))}",
        Kind.Close => $"{(Dismissal)packet.Number}",
        _ => $"{packet.Kind} {packet.Actor}" + (packet.Flags == Marks.None ? "" : $" {packet.Flags}"),
    };

    static string Text(byte[] bytes) => Encoding.UTF8.GetString(bytes, 0, Math.Min(bytes.Length, 20)).TrimEnd();

    sealed class Wire(IRoomLink link) : IRoomLink
    {
        public IRoomLink Link => link;

        public bool IsSilent { get; set; }

        public bool IsLost => !IsSilent && link.IsLost;

        public void Send(Packet packet)
        {
            if (!IsSilent)
                link.Send(packet);
        }

        public bool TryReceive([NotNullWhen(true)] out Packet? packet)
        {
            packet = null;
            return !IsSilent && link.TryReceive(out packet);
        }

        public void Dispose()
        {
            if (!IsSilent)
                link.Dispose();
        }
    }
}
