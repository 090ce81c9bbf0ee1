namespace Gridlume.Server;

/// <summary>At the start and then each hour: carries out the erasures that are due. Every server may; the second finds nothing left.</summary>
sealed class Housekeeping(Cloud cloud, AddressLimits limits, ILogger<Housekeeping> log) : BackgroundService
{
    protected override Task ExecuteAsync(CancellationToken stop) => Task.WhenAll(
        Every(TimeSpan.FromHours(1), () => Erase(stop), stop),
        Every(TimeSpan.FromMinutes(1), () => Task.Run(limits.Sweep), stop));

    static async Task Every(TimeSpan period, Func<Task> job, CancellationToken stop)
    {
        using var timer = new PeriodicTimer(period);
        do
            await job();
        while (await timer.WaitForNextTickAsync(stop));
    }

    async Task Erase(CancellationToken stop)
    {
        try
        {
            if (await cloud.EraseDue(DateTime.UtcNow, stop) is > 0 and var players)
                log.LogInformation("Players erased at their wish: {Players}.", players);
        }
        catch (Exception error)
        {
            log.LogError("Erasing failed, and is tried again in an hour: {Reason}", error.Message);
        }
    }
}
