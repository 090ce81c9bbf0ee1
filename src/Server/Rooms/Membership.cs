using Orleans.Clustering.Redis;
using StackExchange.Redis;

namespace Gridlume.Server;

/// <summary>
/// Looks whether Redis still lists this server. One that has come back empty never will: the servers would neither notice a death nor find
/// a new one, and not even end at a signal. So this one ends at once, and finds the others when it is started anew.
/// </summary>
sealed class Membership(IMembershipTable table, ILocalSiloDetails silo) : BackgroundService
{
    static readonly TimeSpan Pause = TimeSpan.FromSeconds(5);

    protected override async Task ExecuteAsync(CancellationToken stop)
    {
        // The last look is at the end: signing off takes minutes when there is no list, or no Redis.
        while (!stop.IsCancellationRequested)
        {
            await Task.Delay(Pause, stop).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            var isListed = await IsListed();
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

    /// <summary>Null while Redis is away. It will be back with its list.</summary>
    async Task<bool?> IsListed()
    {
        try
        {
            return (await table.ReadRowAsync(silo.SiloAddress, CancellationToken.None)).Members.Count > 0;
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
