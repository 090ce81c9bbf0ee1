using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace Gridlume.Tests;

/// <summary>Whatever a server does, a request ends in an answer and a link in being lost.</summary>
public sealed class BadServerTests : IAsyncLifetime
{
    static readonly byte[] Good = CloudJson.Write(Answer.Of());

    readonly Queue<RequestDelegate> replies = [];
    readonly Request request = new(PlayerCode.New(), Op.Time);
    WebApplication server = null!;
    ServerAddress address = null!;

    public async ValueTask InitializeAsync()
    {
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using var made = new CertificateRequest("CN=bad", key, HashAlgorithmName.SHA256).CreateSelfSigned(DateTimeOffset.UnixEpoch, DateTimeOffset.UtcNow.AddDays(1));
        var certificate = X509CertificateLoader.LoadPkcs12(made.Export(X509ContentType.Pkcs12), password: null);
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().UseKestrelHttpsConfiguration()
            .ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0, listener => listener.UseHttps(certificate)));
        server = builder.Build();
        server.UseWebSockets().Run(context => replies.Dequeue()(context));
        await server.StartAsync();
        address = ServerAddress.Read($"{server.Urls.First()}#{ServerAddress.FingerprintOf(certificate)}")!;
    }

    public ValueTask DisposeAsync() => server.DisposeAsync();

    [Fact]
    public async Task A_bad_reply_fails_that_request_alone()
    {
        RequestDelegate[] bad =
        [
            Reply(200, "<html>"u8.ToArray()),
            Reply(500, Good),
            Reply(200, CloudJson.Write(Answer.Of(new Row { ["text"] = new string('x', Answer.MaxBytes) }))),
            context =>
            {
                context.Response.Headers.Location = "/elsewhere";
                return Reply(307, [])(context);
            },
            context =>
            {
                context.Response.ContentLength = Good.Length + 1;
                return Reply(200, Good)(context);
            },
        ];
        using var cloud = new ServerCloud(address);
        foreach (var reply in bad)
        {
            replies.Enqueue(reply);
            replies.Enqueue(Reply(200, Good));
            Assert.Equal(Outcome.Failed, (await cloud.Send(request)).Outcome);
            Assert.Equal(Outcome.Ok, (await cloud.Send(request)).Outcome);
        }
    }

    [Fact]
    public async Task A_busy_server_is_asked_again()
    {
        replies.Enqueue(Reply(429, []));
        replies.Enqueue(Reply(200, Good));
        using var cloud = new ServerCloud(address);
        Assert.Equal(Outcome.Ok, (await cloud.Send(request)).Outcome);
    }

    [Fact]
    public async Task A_room_that_sends_nonsense_is_lost()
    {
        replies.Enqueue(async context =>
        {
            var socket = new PacketSocket(await context.WebSockets.AcceptWebSocketAsync());
            await socket.Send([1, 2, 3], default);
            await Task.Delay(Timeout.Infinite, context.RequestAborted);
        });
        using var rooms = new ServerRooms(address);
        using var ann = new Guest(rooms, "Ann");
        await ann.Until(() => ann.Seat.IsLost);
        Assert.Empty(ann.Heard());
    }

    static RequestDelegate Reply(int status, byte[] body) => async context =>
    {
        context.Response.StatusCode = status;
        await context.Response.Body.WriteAsync(body);
    };
}
