using System.Net.WebSockets;

namespace Gridlume.Online;

/// <summary>Packets over a WebSocket, one in each message. For both ends.</summary>
public sealed class PacketSocket(WebSocket socket)
{
    /// <summary>How often each end asks whether the other is there, and how long it waits to hear.</summary>
    public static readonly TimeSpan PingTime = TimeSpan.FromSeconds(5);

    /// <summary>How long each end waits for the other's first packet.</summary>
    public static readonly TimeSpan FirstPacketTime = TimeSpan.FromSeconds(10);

    readonly byte[] buffer = new byte[1024];

    /// <summary>Whether this is one of the ways in which a socket says that its connection has ended.</summary>
    public static bool IsEnd(Exception error) => error is WebSocketException or OperationCanceledException or IOException or ObjectDisposedException;

    public ValueTask Send(byte[] packet, CancellationToken stop) =>
        socket.SendAsync(packet.AsMemory(), WebSocketMessageType.Binary, endOfMessage: true, stop);

    /// <summary>Null when the other end has closed. A message that is too long is cut off soon after the limit, and so is no packet.</summary>
    public async ValueTask<byte[]?> Receive(CancellationToken stop)
    {
        MemoryStream? pieces = null;
        while (true)
        {
            var piece = await socket.ReceiveAsync(buffer.AsMemory(), stop);
            if (piece.MessageType == WebSocketMessageType.Close)
                return null;
            if (piece.EndOfMessage && pieces is null)
                return buffer[..piece.Count];

            pieces ??= new();
            pieces.Write(buffer, 0, piece.Count);
            if (piece.EndOfMessage || pieces.Length > Packet.MaxBytes)
                return pieces.ToArray();
        }
    }

    /// <summary>Says that nothing more will be sent. What has been sent still arrives.</summary>
    public Task Close(CancellationToken stop) => socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, stop);
}
