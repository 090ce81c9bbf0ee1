namespace Gridlume;

/// <summary>One request to a web address. It runs beside the game, and a routine waits for it; whatever goes wrong is an answer, too.</summary>
public sealed record WebRequest(string Address)
{
    static readonly Lazy<HttpClient> Client = new(() => NewClient(followsRedirects: true));
    static readonly Lazy<HttpClient> DirectClient = new(() => NewClient(followsRedirects: false));

    /// <summary>They may hold a key, so a request that has any follows no redirect.</summary>
    public Dictionary<string, string> Headers { get; init; } = [];

    /// <summary>With fields, the request posts them as a form.</summary>
    public IEnumerable<KeyValuePair<string, string>>? Form { get; init; }

    /// <summary>For all of it, up to the answer's last byte.</summary>
    public TimeSpan Timeout { get; init; } = TimeSpan.FromSeconds(10);

    /// <summary>Bytes. A longer answer is an error.</summary>
    public int SizeLimit { get; init; } = 1 << 20;

    /// <summary>Called on the game's thread.</summary>
    public Task<WebAnswer> Send()
    {
        if (Settings.IsOn("offline"))
            return Task.FromResult(WebAnswer.Failure("The game is set to be offline."));
        if (!Uri.TryCreate(Address, UriKind.Absolute, out var address) || address.Scheme is not ("https" or "http"))
            return Task.FromResult(WebAnswer.Failure("That is no web address."));
        return Task.Run(() => Exchange(address));
    }

    async Task<WebAnswer> Exchange(Uri address)
    {
        using var patience = new CancellationTokenSource(Timeout);
        try
        {
            using var request = Message(address);
            var client = (Headers.Count > 0 ? DirectClient : Client).Value;
            using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, patience.Token);
            await response.Content.LoadIntoBufferAsync(SizeLimit, patience.Token);
            var status = (int)response.StatusCode;
            var body = await response.Content.ReadAsByteArrayAsync(patience.Token);
            return new(status, body, response.IsSuccessStatusCode ? null : $"HTTP {status} {response.ReasonPhrase}");
        }
        catch (OperationCanceledException)
        {
            return WebAnswer.Failure("The answer took too long.");
        }
        catch (Exception e) when (e is HttpRequestException or IOException)
        {
            return WebAnswer.Failure(e.Message);
        }
        catch (Exception e) when (e is FormatException or InvalidOperationException)
        {
            // Its own message would quote the header, which may be a key.
            return WebAnswer.Failure("A header can't be sent as it is.");
        }
    }

    HttpRequestMessage Message(Uri address)
    {
        var request = new HttpRequestMessage(Form is null ? HttpMethod.Get : HttpMethod.Post, address);
        if (Form is not null) request.Content = new FormUrlEncodedContent(Form);
        foreach (var (name, value) in Headers)
        {
            if (name == "Content-Type") (request.Content ??= new ByteArrayContent([])).Headers.ContentType = new(value);
            else request.Headers.Add(name, value);
        }
        return request;
    }

    static HttpClient NewClient(bool followsRedirects) =>
        new(new SocketsHttpHandler { UseCookies = false, AllowAutoRedirect = followsRedirects, PooledConnectionLifetime = TimeSpan.FromMinutes(5) })
        {
            Timeout = System.Threading.Timeout.InfiniteTimeSpan,
        };
}
