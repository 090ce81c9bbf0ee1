using Orleans.Configuration;
using StackExchange.Redis;

namespace Gridlume.Server;

/// <summary>How this server finds the others. Alone it is a cluster of one, so rooms work in just one way.</summary>
static class Cluster
{
    /// <summary>Well above a poll for packets.</summary>
    public static readonly TimeSpan CallTime = TimeSpan.FromSeconds(10);

    /// <summary>
    /// Servers that hear nothing from another for twelve of these declare it dead. A busy machine's pauses are shorter, and a game that has
    /// lost its room waits for a minute: it then still hears that the match is called off.
    /// </summary>
    static readonly TimeSpan ProbeTime = TimeSpan.FromSeconds(2);

    const int NoGateway = 0;

    /// <summary>Throws if the options name a Redis that isn't there.</summary>
    public static async Task TouchRedis(Options options)
    {
        if (RedisOf(options) is not { } redis)
            return;

        try
        {
            await using var connection = await ConnectionMultiplexer.ConnectAsync(redis);
        }
        catch (RedisConnectionException error)
        {
            // Its message is advice to a programmer.
            throw new InvalidOperationException($"--redis: There is no connection ({error.FailureType}).", error);
        }
    }

    public static void Configure(ISiloBuilder silo, Options options)
    {
        var peers = StartChecks.Bind("--peers", options.Peers);
        if (RedisOf(options) is { } redis)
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
            .Configure<ClusterMembershipOptions>(members => members.ProbeTimeout = ProbeTime)
            .Configure<SiloMessagingOptions>(messaging => messaging.ResponseTimeout = CallTime);
    }

    /// <summary>Whether a call to a grain failed because its machine is gone, or this one is on its way out.</summary>
    public static bool IsUnreachable(Exception error) => error is OrleansException or TimeoutException;

    static ConfigurationOptions? RedisOf(Options options) =>
        options.Redis is { } text ? ConnectionString.Read("--redis", () => ConfigurationOptions.Parse(text)) : null;
}
