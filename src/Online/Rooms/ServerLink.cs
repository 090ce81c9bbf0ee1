using System.Diagnostics.CodeAnalysis;
using System.Net.WebSockets;
using System.Threading.Channels;

namespace Gridlume.Online;

/// <summary>One WebSocket, worked on the pool: it sends at once, also while the game stands still, and queues what arrives.</summary>
sealed class ServerLink : IRoomLink
{
    /// <summary>Many minutes of a match. A game that reads nothing for longer loses the link, and with it no kept packet.</summary>
    const int MaxWaitingPackets = 16 * 1024;
    const int MaxWaitingBytes = 16 * 1024 * 1024;

    /// <summary>How long the last packets get to leave after the link has been disposed.</summary>
    static readonly TimeSpan PartingTime = TimeSpan.FromSeconds(1);

    readonly Channel<byte[]> outbox = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });
    readonly Channel<(Packet Packet, int Size)> inbox = Channel.CreateBounded<(Packet, int)>(MaxWaitingPackets);
    readonly CancellationTokenSource stop = new();
    int waitingBytes;
    bool isDisposed;

    public ServerLink(Uri room, Lazy<HttpMessageInvoker> connector, Packet hello)
    {
        Send(hello);
        Ended = Task.Run(() => Work(room, connector.Value));
    }

    public Task Ended { get; }

    public bool IsLost => isDisposed || inbox.Reader.Completion.IsCompleted;

    public void Send(Packet packet) => outbox.Writer.TryWrite(packet.ToBytes());

    public bool TryReceive([NotNullWhen(true)] out Packet? packet)
    {
        packet = null;
        if (isDisposed || !inbox.Reader.TryRead(out var waiting))
            return false;

        Interlocked.Add(ref waitingBytes, -waiting.Size);
        packet = waiting.Packet;
        return true;
    }

    public void Dispose()
    {
        isDisposed = true;
        if (outbox.Writer.TryComplete())
            stop.CancelAfter(PartingTime);
    }

    async Task Work(Uri room, HttpMessageInvoker connector)
    {
        using var socket = new ClientWebSocket { Options = { KeepAliveInterval = PacketSocket.PingTime, KeepAliveTimeout = PacketSocket.PingTime } };
        using var firstPacket = CancellationTokenSource.CreateLinkedTokenSource(stop.Token);
        firstPacket.CancelAfter(PacketSocket.FirstPacketTime);
        try
        {
            await socket.ConnectAsync(room, connector, firstPacket.Token);
            var packets = new PacketSocket(socket);
            _ = SendAll(packets);
            var bytes = await packets.Receive(firstPacket.Token);
            while (bytes is not null && Queue(bytes))
                bytes = await packets.Receive(stop.Token);
        }
        catch (Exception error) when (PacketSocket.IsEnd(error))
        {
            // The game learns of it by IsLost.
        }
        finally
        {
            outbox.Writer.TryComplete();
            inbox.Writer.Complete();
        }
    }

    bool Queue(byte[] bytes) => Packet.Read(bytes) is { } packet
        && Interlocked.Add(ref waitingBytes, bytes.Length) <= MaxWaitingBytes
        && inbox.Writer.TryWrite((packet, bytes.Length));

    async Task SendAll(PacketSocket packets)
    {
        try
        {
            await foreach (var bytes in outbox.Reader.ReadAllAsync())
                await packets.Send(bytes, stop.Token);
            await packets.Close(stop.Token);
        }
        catch (Exception error) when (PacketSocket.IsEnd(error))
        {
            // Receiving ends for the same reason, after what had arrived before.
        }
    }
}
