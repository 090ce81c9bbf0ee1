using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Https;
using Microsoft.Extensions.DependencyInjection;

namespace Gridlume.Server;

/// <summary>Puts the server together: Kestrel in front, the cloud on its database, the rooms in Orleans.</summary>
static class GameServer
{
    /// <summary>An open game asks every half minute. In between, its connection shall be free for others behind its address.</summary>
    static readonly TimeSpan LongestIdling = TimeSpan.FromSeconds(15);

    /// <summary>Runs until a signal asks it to end. Once it answers, it tells its address.</summary>
    public static async Task Run(Options options, Action<string> onReady)
    {
        var certificateFile = options.Certificate ?? ServerCertificate.Own(options.Data);
        var certificate = await StartChecks.About(certificateFile, () => Task.FromResult(ServerCertificate.Read(File.ReadAllText(certificateFile))));
        using var database = await OpenDatabase(options);
        await Cluster.TouchRedis(options);
        if (options.Listen is { } listen)
            StartChecks.Bind("--listen", new(listen, options.Port));

        // A damaged file shall stop the start, and not the first player.
        var @operator = new Operator(options.Operator);
        @operator.TournamentAt(DateTime.UtcNow);
        @operator.Constants();

        await using var app = Build(options, certificate, database, @operator);
        await Start(app);
        var port = new Uri(app.Urls.First()).Port;
        var address = new UriBuilder(Uri.UriSchemeHttps, HostOf(options), port) { Fragment = ServerAddress.FingerprintOf(certificate.Leaf) };
        app.Logger.LogInformation("Listening on port {Port}, storing in {Store}.", port, options.Postgres is null ? options.Data : "PostgreSQL");
        if (options.Operator is { } folder && !Operator.FileNames.Any(name => Path.Exists(Path.Combine(folder, name))))
            app.Logger.LogWarning("--operator: {Folder} has none of {Names}, so it changes nothing.", folder, string.Join(", ", Operator.FileNames));
        onReady(ServerAddress.Read(address.ToString())!.ToString());

        await app.WaitForShutdownAsync();
        app.Logger.LogInformation("Stopped.");
    }

    static Task<IDatabase> OpenDatabase(Options options)
    {
        var file = Path.Combine(options.Data, LocalCloud.FileName);
        return StartChecks.About(options.Postgres is null ? file : "--postgres", async () =>
        {
            IDatabase database = options.Postgres is { } postgres ? await PostgresDatabase.Open(postgres) : new SqliteDatabase(file);
            await Health.Touch(database);
            return database;
        });
    }

    /// <summary>If the port is taken, say, the rooms have started already, and must sign off from the other servers.</summary>
    static async Task Start(WebApplication app)
    {
        try
        {
            await app.StartAsync();
        }
        catch (IOException)
        {
            await app.StopAsync();
            throw;
        }
    }

    static WebApplication Build(Options options, ServerCertificate certificate, IDatabase database, Operator @operator)
    {
        // The empty builder reads no settings files and no variables: the options are all there is.
        var builder = WebApplication.CreateEmptyBuilder(new());
        LogPlainly(builder.Logging);
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => Listen(kestrel, options, certificate));
        builder.UseOrleans(silo => Cluster.Configure(silo, options));
        builder.Services
            .AddRoutingCore()
            .AddSingleton(database)
            .AddSingleton(new Cloud(database, @operator))
            .AddSingleton(new AddressLimits(options, TimeProvider.System))
            .AddSingleton<CloudEndpoint>()
            .AddSingleton<RoomEndpoint>()
            .AddSingleton<Health>()
            .AddSingleton(options)
            .AddSingleton<CertificateRenewal>()
            .AddHostedService(services => services.GetRequiredService<CertificateRenewal>())
            .AddHostedService<Housekeeping>();
        if (options.Redis is not null)
            builder.Services.AddHostedService<Membership>();

        var app = builder.Build();
        app.UseWebSockets(new() { KeepAliveInterval = PacketSocket.PingTime, KeepAliveTimeout = PacketSocket.PingTime });
        app.MapPost(ServerAddress.CloudPath, app.Services.GetRequiredService<CloudEndpoint>().Serve);
        app.MapGet(ServerAddress.RoomPath, app.Services.GetRequiredService<RoomEndpoint>().Serve);
        app.MapGet(Health.Path, app.Services.GetRequiredService<Health>().Serve);
        return app;
    }

    static void Listen(KestrelServerOptions kestrel, Options options, ServerCertificate certificate)
    {
        kestrel.AddServerHeader = false;
        kestrel.Limits.MaxRequestBodySize = Request.MaxBytes;
        kestrel.Limits.KeepAliveTimeout = LongestIdling;
        if (options.Listen is { } address)
            kestrel.Listen(address, options.Port, Secure);
        else
            kestrel.ListenAnyIP(options.Port, Secure);

        void Secure(ListenOptions listener)
        {
            listener.Protocols = HttpProtocols.Http1;
            var limits = kestrel.ApplicationServices.GetRequiredService<AddressLimits>();
            var renewal = kestrel.ApplicationServices.GetRequiredService<CertificateRenewal>();
            listener.Use(next => connection => Admit(connection, limits, next));
            listener.UseHttps(new HttpsConnectionAdapterOptions
            {
                ServerCertificate = certificate.Leaf,
                ServerCertificateChain = certificate.Chain,
                OnAuthenticate = (_, tls) => tls.ServerCertificateContext = renewal.Latest ?? tls.ServerCertificateContext,
            });
        }
    }

    /// <summary>Before TLS: a connection that never says a word takes a file and memory, too.</summary>
    static async Task Admit(ConnectionContext connection, AddressLimits limits, ConnectionDelegate next)
    {
        using var lease = limits.TryConnect((connection.RemoteEndPoint as IPEndPoint)?.Address);
        if (lease is null)
            connection.Abort();
        else
            await next(connection);
    }

    /// <summary>
    /// All lines go to the error stream, so that the address is all there is on the other. Calls to a dead server fail by the hundred, each
    /// with its stack. Whoever made them hears of it, and <see cref="Membership"/> tells of the death.
    /// </summary>
    static void LogPlainly(ILoggingBuilder logging) => logging
        .SetMinimumLevel(LogLevel.Warning)
        .AddFilter("Gridlume", LogLevel.Information)
        .AddFilter("Orleans", LogLevel.Error)
        .AddFilter("Orleans.Messaging", LogLevel.None)
        .AddFilter("Polly", LogLevel.None)
        .AddFilter("Microsoft.Extensions.Hosting", LogLevel.Critical)
        .AddConsole(console => console.LogToStandardErrorThreshold = LogLevel.Trace)
        .AddSimpleConsole(line => (line.SingleLine, line.UseUtcTimestamp, line.TimestampFormat) = (true, true, "yyyy-MM-dd HH:mm:ss "));

    static string HostOf(Options options) => options switch
    {
        { Host: { } host } => host,
        { Listen: { } address } when !address.Equals(IPAddress.Any) && !address.Equals(IPAddress.IPv6Any) => address.ToString(),
        _ => Dns.GetHostName(),
    };
}
