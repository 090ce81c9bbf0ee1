using Microsoft.AspNetCore.Http;

namespace Gridlume.Server;

/// <summary>Takes a WebSocket, if its address may have another, and leaves it to a <see cref="RoomSocket"/>.</summary>
sealed class RoomEndpoint(IGrainFactory grains, AddressLimits limits, IHostApplicationLifetime lifetime, ILogger<RoomEndpoint> log)
{
    /// <summary>Hundreds of players ask for a dead server's rooms, again and again. One line in this time speaks for them all.</summary>
    const long QuietMilliseconds = 60_000;

    long quietUntil;

    public async Task Serve(HttpContext context)
    {
        if (!context.WebSockets.IsWebSocketRequest)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }

        var address = context.Connection.RemoteIpAddress;
        using var lease = limits.TryRequest(address) ? limits.TryOpenSocket(address) : null;
        if (lease is null)
        {
            context.Response.StatusCode = StatusCodes.Status429TooManyRequests;
            return;
        }

        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        using var end = CancellationTokenSource.CreateLinkedTokenSource(lifetime.ApplicationStopping);
        try
        {
            await new RoomSocket(new(socket), grains, end).Serve();
        }
        catch (Exception error) when (PacketSocket.IsEnd(error))
        {
            // Players come and go.
        }
        catch (Exception error) when (Cluster.IsUnreachable(error))
        {
            Warn(error);
        }
    }

    void Warn(Exception error)
    {
        var now = Environment.TickCount64;
        if (now < quietUntil)
            return;

        quietUntil = now + QuietMilliseconds;
        log.LogWarning("Players' rooms can't be reached: {Reason}", error.GetType().Name);
    }
}
