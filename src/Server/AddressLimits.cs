using System.Net;
using System.Net.Sockets;

namespace Gridlume.Server;

/// <summary>What one network address may ask of this server. Codes cost nothing, so limits for each player would hold nobody back.</summary>
public sealed class AddressLimits(Options options, TimeProvider clock)
{
    /// <summary>A game that starts asks many things in a row, and later one each half minute.</summary>
    const double BurstSeconds = 5;
    const double SecondsOfADay = 24 * 60 * 60;

    /// <summary>For each socket that an address may have. A game in a match holds two: that socket, and one for the cloud.</summary>
    const long Connections = 3;

    /// <summary>
    /// For each socket that an address may have, so often may one be opened within the time for which a dropped seat is held. Else who drops
    /// full seats fills the memory, though few sockets are open. A school whose lines all break still comes back seven times within a minute.
    /// </summary>
    const long Openings = 7;

    readonly Lock gate = new();
    readonly Dictionary<IPAddress, Usage> usages = [];
    readonly long startedAt = clock.GetTimestamp();

    double Now => clock.GetElapsedTime(startedAt).TotalSeconds;

    public bool TryRequest(IPAddress? address) => With(address, usage => usage.Requests.TrySpend(1, Now));

    public bool TryJoin(IPAddress? address) => With(address, usage => usage.Joins.TrySpend(1, Now));

    /// <summary>Null if the address has all the sockets it may have, or has opened too many. Disposing gives this one back.</summary>
    public IDisposable? TryOpenSocket(IPAddress? address) => With(address, usage =>
    {
        if (usage.CountOpenings(Now) >= Openings * options.Sockets || usage.Sockets.TryTake(gate, options.Sockets) is not { } socket)
            return null;

        usage.Openings.Enqueue(Now);
        return socket;
    });

    /// <summary>The same for connections of any kind.</summary>
    public IDisposable? TryConnect(IPAddress? address) => With(address, usage => usage.Connections.TryTake(gate, Connections * options.Sockets));

    /// <summary>Forgets the addresses that are no different from one never seen.</summary>
    public void Sweep()
    {
        lock (gate)
        {
            foreach (var (address, usage) in usages)
            {
                if (usage.IsUntouched(Now))
                    usages.Remove(address);
            }
        }
    }

    T With<T>(IPAddress? address, Func<Usage, T> use)
    {
        var household = HouseholdOf(address ?? IPAddress.None);
        lock (gate)
        {
            if (!usages.TryGetValue(household, out var usage))
                usages[household] = usage = NewUsage();
            return use(usage);
        }
    }

    Usage NewUsage() => new(
        Requests: new(options.Requests * BurstSeconds, options.Requests),
        Joins: new(options.Joins, options.Joins / SecondsOfADay));

    /// <summary>With IPv6 everybody can choose the second half of their address.</summary>
    static IPAddress HouseholdOf(IPAddress address) => address switch
    {
        { IsIPv4MappedToIPv6: true } => address.MapToIPv4(),
        { AddressFamily: AddressFamily.InterNetworkV6 } => new([.. address.GetAddressBytes()[..8], .. new byte[8]]),
        _ => address,
    };

    sealed record Usage(Allowance Requests, Allowance Joins)
    {
        /// <summary>When the latest sockets were opened.</summary>
        public Queue<double> Openings { get; } = [];

        public Holding Sockets { get; } = new();

        public Holding Connections { get; } = new();

        public bool IsUntouched(double now) => Sockets.Count == 0 && Connections.Count == 0
            && Requests.IsWhole(now) && Joins.IsWhole(now) && CountOpenings(now) == 0;

        /// <summary>Of those whose seats may still be held.</summary>
        public int CountOpenings(double now)
        {
            while (Openings.TryPeek(out var first) && now - first >= Room.HoldSeconds)
                Openings.Dequeue();
            return Openings.Count;
        }
    }

    /// <summary>How many of something are held just now.</summary>
    sealed class Holding
    {
        public int Count { get; private set; }

        public IDisposable? TryTake(Lock gate, long most)
        {
            if (Count >= most)
                return null;

            Count++;
            return new Lease(gate, this);
        }

        sealed class Lease(Lock gate, Holding holding) : IDisposable
        {
            public void Dispose()
            {
                lock (gate)
                    holding.Count--;
            }
        }
    }
}
