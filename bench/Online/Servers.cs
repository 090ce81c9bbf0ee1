using Gridlume.Online;

namespace Gridlume.Bench;

/// <summary>Real servers on the loopback for one measurement. Two share the databases of .ci/with-databases.</summary>
sealed class Servers : IDisposable
{
    static readonly string? Postgres = Environment.GetEnvironmentVariable("GRIDLUME_TEST_POSTGRES");
    static readonly string? Redis = Environment.GetEnvironmentVariable("GRIDLUME_TEST_REDIS");

    readonly TemporaryFolder folder = new();
    readonly List<ServerProcess> processes = [];

    public long PeakMegabytes => processes.Sum(process => process.Used.Memory) / 1_000_000;

    public double WorkSeconds => processes.Sum(process => process.Used.Work.TotalSeconds);

    /// <summary>Null, after saying why, if two are wanted and the databases aren't there.</summary>
    public static async Task<Servers?> Start(int count)
    {
        if (count > 1 && (Postgres is null || Redis is null))
        {
            Console.WriteLine("SKIPPED two processes: run under .ci/with-databases.");
            return null;
        }

        string[] shared = count > 1 ? ["--postgres", Postgres!, "--redis", Redis!, "--cluster", Guid.NewGuid().ToString("N")] : [];
        var servers = new Servers();
        try
        {
            while (servers.processes.Count < count)
                servers.processes.Add(await ServerProcess.Start(servers.folder.Path, [.. shared, .. ServerProcess.NoLimits]));
            return servers;
        }
        catch
        {
            servers.Dispose();
            throw;
        }
    }

    /// <summary>Deals the players out in turn, as a balancer would.</summary>
    public ServerAddress For(int player) => processes[player % processes.Count].Address;

    public void Dispose()
    {
        processes.ForEach(process => process.Dispose());
        folder.Dispose();
    }
}
