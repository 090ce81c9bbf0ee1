using System.Net;
using System.Net.Http.Headers;

namespace Gridlume.Online;

/// <summary>The cloud of a server. Nothing is connected before the first request.</summary>
public sealed class ServerCloud(ServerAddress address) : ICloud
{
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
            return await Ask(request);
        }
        catch (Exception error) when (error is HttpRequestException or IOException or OperationCanceledException or ObjectDisposedException)
        {
            return Outcome.Failed;
        }
    });

    public void Dispose()
    {
        Idle.Wait(PartingTime);
        closing.Cancel();
        if (client.IsValueCreated)
            client.Value.Dispose();
    }

    async Task<Answer> Ask(Request request)
    {
        var body = CloudJson.Write(request);
        if (body.Length > Request.MaxBytes)
            return Outcome.Invalid;

        var isObject = request.Op == Op.Object;
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(closing.Token);
        patience.CancelAfter(isObject ? ObjectTime : RequestTime);
        patience.Token.ThrowIfCancellationRequested();

        using var question = new HttpRequestMessage(HttpMethod.Post, address.Cloud) { Content = new ByteArrayContent(body) };
        question.Content.Headers.ContentType = new MediaTypeHeaderValue(CloudJson.MediaType);
        using var response = await client.Value.SendAsync(question, HttpCompletionOption.ResponseHeadersRead, patience.Token);
        if (response.StatusCode != HttpStatusCode.OK)
            return response.StatusCode == HttpStatusCode.TooManyRequests ? Outcome.Busy : Outcome.Failed;

        // An object travels in base 64, four bytes for three.
        await response.Content.LoadIntoBufferAsync(Answer.MaxBytes + (isObject ? Answer.MaxObjectBytes / 3 * 4 : 0), patience.Token);
        var answer = CloudJson.ReadAnswer(await response.Content.ReadAsByteArrayAsync(patience.Token));
        return answer is { Bytes.Length: <= Answer.MaxObjectBytes } ? answer : Outcome.Failed;
    }
}
