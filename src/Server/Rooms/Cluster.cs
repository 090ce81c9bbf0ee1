using System.Net;
using System.Net.Sockets;
using Orleans.Configuration;
using StackExchange.Redis;

namespace Gridlume.Server;

/// <summary>How this server finds the others. Alone it is a cluster of one, so rooms work in just one way.</summary>
static class Cluster
{
    /// <summary>Well above a poll for packets.</summary>
    public static readonly TimeSpan CallTime = TimeSpan.FromSeconds(10);

    const int NoGateway = 0;

    public static void Configure(ISiloBuilder silo, Options options)
    {
        var peers = options.Peers.Port == 0 ? FreePortOn(options.Peers.Address) : options.Peers;
        var redis = options.Redis is { } text ? ConnectionString.Read("--redis", () => ConfigurationOptions.Parse(text)) : null;
        if (redis is not null)
            silo.UseRedisClustering(clustering => clustering.ConfigurationOptions = redis);
        else
            silo.UseDevelopmentClustering(peers);

        // Each server holds a share of the list of who lives where. When one goes, the usual directory ends all grains of its share,
        // on whichever machine they live. This one asks the others for them again.
#pragma warning disable ORLEANSEXP003
        silo.AddDistributedGrainDirectory();
#pragma warning restore ORLEANSEXP003

        silo.ConfigureEndpoints(peers.Address, peers.Port, NoGateway)
            .Configure<ClusterOptions>(cluster => (cluster.ClusterId, cluster.ServiceId) = (options.Cluster, options.Cluster))
            .Configure<SiloMessagingOptions>(messaging => messaging.ResponseTimeout = CallTime);
    }

    /// <summary>Whether a call to a grain failed because its machine is gone, or this one is on its way out.</summary>
    public static bool IsUnreachable(Exception error) => error is OrleansException or TimeoutException;

    static IPEndPoint FreePortOn(IPAddress address)
    {
        using var probe = new Socket(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        probe.Bind(new IPEndPoint(address, 0));
        return (IPEndPoint)probe.LocalEndPoint!;
    }
}
