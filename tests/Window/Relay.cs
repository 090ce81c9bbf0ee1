using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using System.Text.RegularExpressions;
using GamePlayLogic;
using Gridlume.Online;
using MPLR_Integration;

namespace Gridlume.WindowTest;

/// <summary>
/// Stands between one real game and the real server. It can be cut, and it reads along what the room tells the game: that is how a
/// test knows where the words are, and whether one was taken.
/// </summary>
sealed partial class Relay : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly X509Certificate2 certificate = MakeCertificate();
    readonly StringBuilder heard = new();
    readonly int serverPort;
    CancellationTokenSource line = new();

    public Relay(ServerAddress server)
    {
        serverPort = new Uri($"{server}").Port;
        listener.Start();
        _ = AcceptAll();
    }

    public string Address => $"https://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}#{ServerAddress.FingerprintOf(certificate)}";

    public bool IsCut
    {
        set
        {
            if (value) line.Cancel();
            else line = new();
        }
    }

    /// <summary>All that have been dealt since <see cref="Forget"/>.</summary>
    public List<Grid> Grids => [.. Carrier().Matches(Heard).Select(match => MySerializer.GetObjFromBytes<GamePlayDataCarrier>(Encoding.Latin1.GetBytes(match.Value))!.ToGrid()!)];

    string Heard
    {
        get
        {
            lock (heard) return heard.ToString();
        }
    }

    public bool HasHeard(WORD word, int gridNumber) => Regex.IsMatch(Heard, $$"""
        "word":\{"Text":"{{word.Text}}"[^}]*\},"otherData":\{[^}]*\}[^}]*"gridNumber":{{gridNumber}}
        """);

    public void Forget()
    {
        lock (heard) heard.Clear();
    }

    public void Dispose()
    {
        line.Cancel();
        listener.Dispose();
        certificate.Dispose();
    }

    [GeneratedRegex("""\["[\w.]+GamePlayDataCarrier",.*?"category":"\w*"}\]""")]
    private static partial Regex Carrier();

    static X509Certificate2 MakeCertificate()
    {
        using var key = ECDsa.Create();
        return new CertificateRequest("CN=relay", key, HashAlgorithmName.SHA256).CreateSelfSigned(DateTimeOffset.Now.AddDays(-1), DateTimeOffset.Now.AddDays(1));
    }

    async Task AcceptAll()
    {
        while (true) _ = Carry(await listener.AcceptTcpClientAsync(), line.Token);
    }

    async Task Carry(TcpClient game, CancellationToken cut)
    {
        using var server = new TcpClient { NoDelay = true };
        await using var near = new SslStream(game.GetStream());
        try
        {
            await server.ConnectAsync(IPAddress.Loopback, serverPort, cut);
            await using var far = new SslStream(server.GetStream(), false, (_, _, _, _) => true);
            await far.AuthenticateAsClientAsync("localhost");
            await near.AuthenticateAsServerAsync(certificate);
            await Task.WhenAny(near.CopyToAsync(far, cut), ReadAlong(far, near, cut));
        }
        catch (Exception error) when (error is IOException or SocketException or AuthenticationException or OperationCanceledException)
        {
            // Either end sees a connection that has ended.
        }
    }

    async Task ReadAlong(Stream from, Stream to, CancellationToken cut)
    {
        var bytes = new byte[16 * 1024];
        while (await from.ReadAsync(bytes, cut) is > 0 and var count)
        {
            lock (heard) heard.Append(Encoding.Latin1.GetString(bytes, 0, count));
            await to.WriteAsync(bytes.AsMemory(0, count), cut);
        }
    }
}
