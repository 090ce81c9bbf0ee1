using System.Diagnostics.CodeAnalysis;
using Gridlume.Online;

namespace Gridlume;

/// <summary>One player's way to the rooms, as bad as a test wants it: packets take their time, and the line can be cut.</summary>
public sealed class BadLine(IRooms rooms, Func<double> clock) : IRooms
{
    readonly List<Link> links = [];
    double cutUntil;

    /// <summary>Seconds that the next packet takes, in either direction. None overtakes another.</summary>
    public Func<double> Delay { get; set; } = () => 0;

    /// <summary>What the game sends, and the server then forgets.</summary>
    public Predicate<Packet> Loses { get; set; } = _ => false;

    public IRoomLink Open(Packet hello)
    {
        var link = new Link(this, clock() < cutUntil ? null : rooms.Open(hello));
        links.Add(link);
        return link;
    }

    /// <summary>What is on its way is lost, and for so many seconds no new link comes about.</summary>
    /// <param name="unnoticed">For so long the game hears nothing, without knowing why.</param>
    public void Cut(double seconds, double unnoticed = 0)
    {
        cutUntil = clock() + seconds;
        foreach (var link in links) link.Cut(clock() + unnoticed);
    }

    /// <summary>Moves the packets on. A line works also while its game stands still.</summary>
    public void Carry() => links.RemoveAll(link => !link.Carry());

    public void Dispose() { }

    double Now => clock();

    sealed class Link(BadLine line, IRoomLink? far) : IRoomLink
    {
        readonly Queue<(double Due, Packet Packet)> up = [], down = [];
        double lostAt;
        bool isDisposed;

        public bool IsLost => far is null && down.Count == 0 && line.Now >= lostAt;

        public void Send(Packet packet) => up.Enqueue((line.Now + line.Delay(), packet));

        public bool TryReceive([NotNullWhen(true)] out Packet? packet)
        {
            packet = down.TryPeek(out var next) && next.Due <= line.Now ? down.Dequeue().Packet : null;
            return packet is not null;
        }

        public void Dispose() => isDisposed = true;

        public void Cut(double noticedAt)
        {
            lostAt = noticedAt;
            down.Clear();
            End();
        }

        /// <returns>Whether it still leads anywhere.</returns>
        public bool Carry()
        {
            if (far is null) return false;
            while (up.TryPeek(out var next) && next.Due <= line.Now)
                if (!line.Loses(up.Dequeue().Packet)) far.Send(next.Packet);
            while (far.TryReceive(out var packet)) down.Enqueue((line.Now + line.Delay(), packet));
            if (far.IsLost || isDisposed && up.Count == 0) End();
            return true;
        }

        void End()
        {
            far?.Dispose();
            far = null;
        }
    }
}
