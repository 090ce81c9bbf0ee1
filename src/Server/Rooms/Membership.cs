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
        // The last look is at the end: signing off from an empty list takes minutes.
        while (!stop.IsCancellationRequested)
        {
            await Task.Delay(Pause, stop).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            if (await IsListed())
                continue;

            Console.Error.WriteLine("Redis has lost its list of servers, and this one can't go on without it. Start it anew.");
            Environment.Exit(1);
        }
    }

    async Task<bool> IsListed()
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
            // Redis is away, and will be back with its list.
            return true;
        }
    }
}
