using Orleans.Clustering.Redis;
using StackExchange.Redis;

namespace Gridlume.Server;

/// <summary>
/// Reads the list of servers in Redis, and tells the operator of each that has died. If Redis has come back empty, it never lists this one
/// again: the servers would neither notice a death nor find a new one, and not even end at a signal. So this one ends at once, and finds
/// the others when it is started anew.
/// </summary>
sealed class Membership(IMembershipTable table, ILocalSiloDetails silo, ILogger<Membership> log) : BackgroundService
{
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(5);

    /// <summary>Null until the first look. Whoever is dead by then died before this server's time.</summary>
    HashSet<SiloAddress>? dead;

    protected override async Task ExecuteAsync(CancellationToken stop)
    {
        await Look();

        // The last look is at the end: signing off takes minutes when there is no list, or no Redis.
        while (!stop.IsCancellationRequested)
        {
            await Task.Delay(Pause, stop).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            var isListed = await Look();
            if (isListed == false)
                End(1, "Redis has lost its list of servers, and this one can't go on without it. Start it anew.");
            if (isListed is null && stop.IsCancellationRequested)
                End(0, "Redis is away, so this server ends without signing off.");
        }
    }

    static void End(int code, string why)
    {
        Console.Error.WriteLine(why);
        Environment.Exit(code);
    }

    /// <summary>Others have declared it dead. A server that was stopped has done so itself.</summary>
    static bool HasDied(MembershipEntry server) =>
        server.Status == SiloStatus.Dead && server.SuspectTimes?.Exists(vote => vote.Item1.Equals(server.SiloAddress)) != true;

    void TellOfDeaths(HashSet<SiloAddress> found)
    {
        foreach (var server in found.Except(dead ?? found))
            log.LogWarning("The server at {Peers} has died, or can't be reached. Its matches are called off.", server.Endpoint);
        dead = found;
    }

    /// <summary>Whether this server is listed. Null while Redis is away: it will be back with its list.</summary>
    async Task<bool?> Look()
    {
        try
        {
            var servers = (await table.ReadAllAsync(CancellationToken.None)).Members.Select(row => row.Item1).ToList();
            TellOfDeaths([.. servers.Where(HasDied).Select(server => server.SiloAddress)]);
            return servers.Exists(server => server.SiloAddress.Equals(silo.SiloAddress));
        }
        catch (RedisClusteringException)
        {
            // The whole list is gone.
            return false;
        }
        catch (Exception error) when (error is RedisException or TimeoutException)
        {
            return null;
        }
    }
}
