/*
 * Posts each request as JSON to the server's address and reads the reply. Send queues the work in
 * Turns, AskPatiently sets the deadline and repeats while the server is busy, and Ask makes a
 * single exchange. Network errors, timeouts and closing all come out as Outcome.Failed.
 */
using System.Net;
using System.Net.Http.Headers;

namespace Gridlume.Online;

/// <summary>The cloud of a server. Nothing is connected before the first request.</summary>
public sealed class ServerCloud(ServerAddress address) : ICloud
{
    const int MaxTries = 5;

    static readonly TimeSpan BusyPause = TimeSpan.FromSeconds(.1);
    static readonly TimeSpan RequestTime = TimeSpan.FromSeconds(10);
    static readonly TimeSpan ObjectTime = TimeSpan.FromSeconds(60);
    static readonly TimeSpan PartingTime = TimeSpan.FromSeconds(2);

    readonly Lazy<HttpClient> client = new(() => new(address.NewHandler()));
    readonly CancellationTokenSource closing = new();
    readonly Turns turns = new();

    public Task Idle => turns.Last;

    public Task<Answer> Send(Request request) => turns.Take(async () =>
    {
        try
        {
            return await AskPatiently(request);
        }
        catch (Exception error) when (error is HttpRequestException or IOException or OperationCanceledException or ObjectDisposedException)
        {
            return Outcome.Failed;
        }
    });

    public void Dispose()
    {
        Idle.Wait(PartingTime);
        // Cancelling ends a request that outlasted the parting time, before its client is
        // disposed. IsValueCreated keeps Dispose from creating a client that was never needed.
        closing.Cancel();
        if (client.IsValueCreated)
            client.Value.Dispose();
    }

    /// <summary>A server that is busy has done nothing, so asking again is safe. Friends in one house share an address and its limit.</summary>
    async Task<Answer> AskPatiently(Request request)
    {
        // Written once and reused for each try. The limit is the one Cloud.Handle applies, so a
        // body that is too long is refused without being sent.
        var body = CloudJson.Write(request);
        if (body.Length > Request.MaxBytes)
            return Outcome.Invalid;

        var isObject = request.Op == Op.Object;
        // One deadline covers all tries and the pauses between them, and closing ends it early.
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(closing.Token);
        patience.CancelAfter(isObject ? ObjectTime : RequestTime);
        for (var tries = 1; ; tries++)
        {
            if (await Ask(body, isObject, patience.Token) is { } answer)
                return answer;
            if (tries == MaxTries)
                return Outcome.Busy;
            // The pauses grow: 0.1, 0.2, 0.3 and 0.4 seconds, one second in all before the fifth
            // and last try.
            await Task.Delay(BusyPause * tries, patience.Token);
        }
    }

    /// <summary>Null if the server is too busy to look at it.</summary>
    async Task<Answer?> Ask(byte[] body, bool isObject, CancellationToken stop)
    {
        using var question = new HttpRequestMessage(HttpMethod.Post, address.Cloud) { Content = new ByteArrayContent(body) };
        question.Content.Headers.ContentType = new MediaTypeHeaderValue(CloudJson.MediaType);
        // Returning after the headers leaves the body unread, so that the buffer limit below can
        // stop an oversized one. Going over it throws HttpRequestException, which Send turns into
        // Failed.
        using var response = await client.Value.SendAsync(question, HttpCompletionOption.ResponseHeadersRead, stop);
        if (response.StatusCode != HttpStatusCode.OK)
            return response.StatusCode == HttpStatusCode.TooManyRequests ? null : new Answer(Outcome.Failed);

        // An object travels in base 64, four bytes for three.
        await response.Content.LoadIntoBufferAsync(Answer.MaxBytes + (isObject ? Answer.MaxObjectBytes / 3 * 4 : 0), stop);
        var answer = CloudJson.ReadAnswer(await response.Content.ReadAsByteArrayAsync(stop));
        // The pattern also fails for null, so an unreadable answer counts as Failed and not as
        // busy.
        return answer is { Bytes.Length: <= Answer.MaxObjectBytes } ? answer : Outcome.Failed;
    }
}
