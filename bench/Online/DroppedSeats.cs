/*
 * Check starts a server and a child process that runs Play, where 32 loops open, fill and drop
 * seats until the time is up. Meanwhile Ask sends ordinary requests from another address, and ends
 * when the child does. The result is good if the server's memory stays below its limit, the 99th
 * percentile of the answers is soon enough and none was refused.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using Gridlume.Online;

namespace Gridlume.Bench;

/// <summary>One address opens seats, fills them and drops them, as fast as the server's limits let it. Others play meanwhile.</summary>
static class DroppedSeats
{
    const int Sockets = 32;
    const int MaxMegabytes = 600;
    const int MaxMilliseconds = 100;

    static readonly TimeSpan Pause = TimeSpan.FromSeconds(.1);

    /// <summary>As much as a seat may hold, which is kept for whoever rejoins.</summary>
    static readonly Packet[] Filling =
    [
        new(Kind.Seek) { Values = Bytes(310) },
        new(Kind.RoomProps) { Values = Bytes(295) },
        new(Kind.Event) { Flags = Marks.Kept | Marks.ToAll, Values = Bytes(250) },
    ];

    public static async Task<int> Check(int seconds)
    {
        using var folder = new TemporaryFolder();
        using var server = await ServerProcess.Start(folder.Path);
        using var stranger = ChildProcess.Start("seats-drop", $"{server.Address}", $"{seconds}");
        var delays = new Delays();
        // The child's exit is what ends the asking, so requests are measured for as long as seats
        // are being dropped.
        var refused = await Ask(server.Address, delays, stranger.WaitForExitAsync());
        var dropped = (await stranger.StandardOutput.ReadToEndAsync()).Trim();

        // Read while the server still runs and after the last drop, so it shows what the dropped
        // seats have left behind.
        var megabytes = server.Used.Memory / 1_000_000;
        var isGood = megabytes < MaxMegabytes && delays.Percentile(99) < MaxMilliseconds && refused == 0;
        Console.WriteLine($"{(isGood ? "" : "FAILED ")}{dropped} seats dropped: {megabytes} MB, others: {delays}, {refused} of {delays.Count} refused");
        return isGood ? 0 : 1;
    }

    /// <summary>The child process, whose work isn't to be taken for the server's.</summary>
    public static async Task<int> Play(string server, int seconds)
    {
        using var end = new CancellationTokenSource(TimeSpan.FromSeconds(seconds));
        var dropped = await Task.WhenAll(Enumerable.Range(0, Sockets).Select(_ => Drop(ServerAddress.Read(server)!, end.Token)));
        Console.WriteLine(dropped.Sum());
        return 0;
    }

    static Dictionary<string, byte[]> Bytes(int kilobytes) => new() { ["x"] = new byte[kilobytes * 1024] };

    /// <summary>Gives how many seats were filled.</summary>
    static async Task<int> Drop(ServerAddress address, CancellationToken stop)
    {
        // Shared by all sockets of this loop, while each seat gets a socket of its own.
        using var connector = new HttpMessageInvoker(address.NewHandler());
        // Has no end of its own: only the first catch leaves it, once the time is up.
        for (var dropped = 0; ;)
        {
            try
            {
                // Disposed at the end of the block without a closing handshake, which is what
                // drops the seat.
                using var socket = new ClientWebSocket();
                await socket.ConnectAsync(address.Room, connector, stop);
                var packets = new PacketSocket(socket);
                foreach (var packet in Filling)
                    await packets.Send(packet.ToBytes(), stop);

                // It comes back once the room has taken all.
                while (await packets.Receive(stop) is { } bytes && Packet.Read(bytes)?.Kind != Kind.Event)
                {
                }
                dropped++;
            }
            catch (Exception) when (stop.IsCancellationRequested)
            {
                // Tried before the other catch, because a cancelled send or connect can fail in
                // several ways, and here the count must be returned whatever the error.
                return dropped;
            }
            catch (Exception error) when (PacketSocket.IsEnd(error))
            {
                // The server has ended the connection, so the loop tries again after a pause. The
                // pause takes no stop token: a cancellation thrown inside this catch would escape
                // the method and lose the count.
                await Task.Delay(Pause, CancellationToken.None);
            }
        }
    }

    /// <summary>Another address, whose requests have to be answered. Gives how many weren't.</summary>
    static async Task<int> Ask(ServerAddress address, Delays delays, Task end)
    {
        using var handler = address.NewHandler();
        handler.ConnectCallback = async (_, stop) =>
        {
            var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
            // The child connects from the usual loopback address. Another one makes these requests
            // a different caller to limits that go by address; port 0 lets the system choose.
            socket.Bind(new IPEndPoint(IPAddress.Parse("127.0.0.2"), 0));
            await socket.ConnectAsync(IPAddress.Loopback, address.Cloud.Port, stop);
            return new NetworkStream(socket, ownsSocket: true);
        };
        using var http = new HttpClient(handler);
        var question = CloudJson.Write(new Request(PlayerCode.New(), Op.Read, Tables.Profile));
        var refused = 0;
        while (!end.IsCompleted)
        {
            await Task.Delay(Pause);
            var asked = Stopwatch.GetTimestamp();
            using var answer = await http.PostAsync(address.Cloud, new ByteArrayContent(question));
            refused += answer.IsSuccessStatusCode ? 0 : 1;
            // Refused requests are timed too, and PostAsync returns only when the whole body is
            // there, so the delay covers the full answer.
            delays.NoteSince(asked);
        }
        return refused;
    }
}
