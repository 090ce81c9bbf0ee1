/*
 * Measures how long packets take between players on real servers, and whether they all come in
 * order. Check times a first join in its own process, then starts a child process, where Play
 * measures each goal that has no more rooms than asked for. Measure starts the servers, joins two
 * players for each room, and lets all of them send and listen at the same time. The players share
 * one collection of delays and one time limit, and what they heard is compared with the goal.
 */
using System.Diagnostics;
using System.Net.WebSockets;
using Gridlume.Online;

namespace Gridlume.Bench;

/// <summary>How soon a packet gets from one player to the other, over TLS, when every player of many rooms sends four a second.</summary>
static class RoomLoad
{
    const int PacketsPerSecond = 4;
    const int WarmUpPackets = 10 * PacketsPerSecond;
    /// <summary>
    /// 40 packets to warm up and 80 that are timed make 120, which is 30 seconds of sending.
    /// </summary>
    const int Packets = WarmUpPackets + 20 * PacketsPerSecond;
    const int MaxFirstJoinMilliseconds = 400;

    /// <summary>
    /// One limit for the joining and the playing of a goal together; the token made from it stops
    /// each wait of the players.
    /// </summary>
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(3);

    static readonly Goal[] Goals =
    [
        new(Rooms: 1000, Processes: 1, Milliseconds: 25, Megabytes: 700),
        new(Rooms: 4000, Processes: 1, Milliseconds: 200, Megabytes: 2000),
        new(Rooms: 1000, Processes: 2, Milliseconds: 80, Megabytes: 1400),
    ];

    public static async Task<int> Check(int maxRooms)
    {
        var failures = await FirstJoin() ? 0 : 1;

        // Real players have a computer each. Here thousands share a heap, and its collector's pauses would be taken for the server's.
        return failures + ChildProcess.RunWithServerCollector("rooms-play", $"{maxRooms}");
    }

    /// <summary>The child process: all the players.</summary>
    public static async Task<int> Play(int maxRooms)
    {
        var isGood = true;
        // The operator &= doesn't short-circuit, so the goals after a failed one are still
        // measured.
        foreach (var goal in Goals.Where(goal => goal.Rooms <= maxRooms))
            isGood &= await Measure(goal);
        return isGood ? 0 : 1;
    }

    /// <summary>Neither this program nor the server has done it before.</summary>
    static async Task<bool> FirstJoin()
    {
        // Start gives null only when more than one process is wanted, so one server is always
        // there. The clock starts after it, which leaves the server's own start out of the figure.
        using var servers = await Servers.Start(1);
        var clock = Stopwatch.StartNew();
        using var rooms = new ServerRooms(servers!.For(0));
        using var seat = new Seat(rooms, new Dictionary<string, byte[]>());
        while (!seat.TryReceive(out _) && !seat.IsLost)
            await Task.Delay(1);
        return Report(seat.IsJoined && clock.ElapsedMilliseconds < MaxFirstJoinMilliseconds, $"first join: {clock.ElapsedMilliseconds} ms");
    }

    static async Task<bool> Measure(Goal goal)
    {
        using var servers = await Servers.Start(goal.Processes);
        // A goal that can't be measured without the databases counts as met; Start has already
        // said that it was skipped.
        if (servers is null)
            return true;

        using var patience = new CancellationTokenSource(Patience);
        var players = Enumerable.Range(0, 2 * goal.Rooms).Select(n => new Player(servers.For(n), patience.Token)).ToList();
        await Parallel.ForEachAsync(players, new ParallelOptions { MaxDegreeOfParallelism = 16 }, (player, _) => player.Join());

        var delays = new Delays();
        var workBefore = servers.WorkSeconds;
        // The phases spread the players over one sending interval of 250 ms. Of 2000 players,
        // number 500 begins 62.5 ms late, so the servers don't get everything in one burst.
        var inOrder = await Task.WhenAll(players.Select((player, n) => player.Play(phase: (double)n / players.Count, delays)));
        var missed = players.Count * Packets - inOrder.Sum();
        // Processor seconds divided by the 30 seconds of sending: 60 seconds of work are 2.0
        // cores.
        var cores = (servers.WorkSeconds - workBefore) * PacketsPerSecond / Packets;
        var megabytes = servers.PeakMegabytes;
        players.ForEach(player => player.Dispose());
        return Report(
            missed == 0 && delays.Percentile(99) < goal.Milliseconds && megabytes < goal.Megabytes,
            $"{goal.Rooms} rooms on {goal.Processes} process(es): {delays}, {megabytes} MB, {cores:F1} cores, {missed} lost or out of order");
    }

    static bool Report(bool isGood, string line)
    {
        Console.WriteLine(isGood ? line : "FAILED " + line);
        return isGood;
    }

    sealed record Goal(int Rooms, int Processes, int Milliseconds, int Megabytes);

    /// <summary>Reads its socket itself: the game's link is asked once a frame, which would be measured too.</summary>
    sealed class Player(ServerAddress address, CancellationToken stop) : IDisposable
    {
        readonly ClientWebSocket socket = new();
        /// <summary>
        /// Both are set by Join, which has to be finished before Play.
        /// </summary>
        PacketSocket packets = null!;
        Task<Packet?> firstEvent = null!;

        public async ValueTask Join()
        {
            using var connector = new HttpMessageInvoker(address.NewHandler());
            await socket.ConnectAsync(address.Room, connector, stop);
            packets = new(socket);
            await packets.Send(new Packet(Kind.Seek).ToBytes(), stop);
            await Next(Kind.Joined);

            // A socket answers pings only while it is read.
            firstEvent = Next(Kind.Event);
        }

        /// <summary>Gives how many of the other player's packets came, each in its turn.</summary>
        public async Task<int> Play(double phase, Delays delays)
        {
            var heard = 0;
            var talking = Talk(phase);
            try
            {
                // Counting stops at the first gap. If number 50 is lost and 51 comes, heard stays
                // at 50 and 70 packets are reported as missed.
                for (var next = firstEvent; await next is { } packet && BitConverter.ToInt32(packet.Values["n"]) == heard; next = Next(Kind.Event))
                {
                    if (heard >= WarmUpPackets)
                        delays.NoteSince(BitConverter.ToInt64(packet.Values["sent"]));
                    // Without the break, another Next would wait for a packet that nobody sends.
                    if (++heard == Packets)
                        break;
                }
                // The other player still counts on the rest of these packets, so a player who has
                // heard enough finishes sending first.
                await talking;
            }
            catch (Exception error) when (PacketSocket.IsEnd(error))
            {
                // What didn't come is counted.
            }
            return heard;
        }

        public void Dispose() => socket.Dispose();

        async Task Talk(double phase)
        {
            var pause = TimeSpan.FromSeconds(1.0 / PacketsPerSecond);
            await Task.Delay(pause * phase, stop);
            using var beat = new PeriodicTimer(pause);
            for (var n = 0; n < Packets && await beat.WaitForNextTickAsync(stop); n++)
            {
                // All players live in this process, so the sender's timestamp and the receiver's
                // clock can be compared.
                var values = new Dictionary<string, byte[]>
                {
                    ["n"] = BitConverter.GetBytes(n),
                    ["sent"] = BitConverter.GetBytes(Stopwatch.GetTimestamp()),
                    ["payload"] = new byte[100],
                };

                // One in eight is kept: a found word every two seconds.
                await packets.Send(new Packet(Kind.Event) { Flags = n % 8 == 0 ? Marks.Kept : Marks.None, Values = values }.ToBytes(), stop);
            }
        }

        /// <summary>
        /// Passes over packets of other kinds and bytes that Packet.Read can't read. Null means
        /// that the socket gives nothing more.
        /// </summary>
        async Task<Packet?> Next(Kind kind)
        {
            while (await packets.Receive(stop) is { } bytes)
            {
                if (Packet.Read(bytes) is { } packet && packet.Kind == kind)
                    return packet;
            }
            return null;
        }
    }
}
