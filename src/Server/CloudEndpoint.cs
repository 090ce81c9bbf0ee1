using System.Data.Common;
using System.Net;
using Microsoft.AspNetCore.Http;

namespace Gridlume.Server;

/// <summary>Takes a request from a post and hands it to the cloud. Nothing of a request is logged: it holds the player's code.</summary>
sealed class CloudEndpoint(Cloud cloud, AddressLimits limits, ILogger<CloudEndpoint> log)
{
    /// <summary>By then the game has given up, even on an object.</summary>
    static readonly TimeSpan LongestReading = TimeSpan.FromSeconds(60);

    public async Task Serve(HttpContext context)
    {
        var address = context.Connection.RemoteIpAddress;
        if (!limits.TryRequest(address))
        {
            context.Response.StatusCode = StatusCodes.Status429TooManyRequests;
            return;
        }

        var request = await ReadRequest(context.Request);
        var body = CloudJson.Write(request is null ? Outcome.Invalid : await AnswerTo(request, address));
        context.Response.ContentType = CloudJson.MediaType;
        context.Response.ContentLength = body.Length;

        // Who never reads the answer would else keep it in memory for as long as they like.
        using var patience = new CancellationTokenSource(LongestReading);
        using var end = patience.Token.Register(context.Abort);
        await context.Response.Body.WriteAsync(body);
    }

    static async Task<Request?> ReadRequest(HttpRequest post)
    {
        using var body = new MemoryStream();
        try
        {
            await post.Body.CopyToAsync(body);
        }
        catch (Exception error) when (error is IOException or OperationCanceledException)
        {
            // Too long, too slow, or broken off.
            return null;
        }
        return CloudJson.ReadRequest(body.GetBuffer().AsMemory(0, (int)body.Length));
    }

    async Task<Answer> AnswerTo(Request request, IPAddress? address)
    {
        if (request is { Op: Op.Put, Table: Tables.Slots } && !limits.TryJoin(address))
            return Outcome.Busy;

        try
        {
            return await cloud.Handle(request, DateTime.UtcNow);
        }
        catch (Exception error) when (error is DbException or IOException or UnauthorizedAccessException)
        {
            log.LogError("A request failed: {Reason}", error.Message);
            return Outcome.Failed;
        }
    }
}
