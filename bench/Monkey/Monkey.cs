using System.Collections.Concurrent;
using System.Diagnostics;

namespace Gridlume.Bench;

/// <summary>
/// Players who press, drag, go back, leave, lose the network and close the game at the worst moments. After each round a calm one must
/// find home again, with all that he had. Each seed is one player from his first launch; of one who comes to grief, the last steps are printed.
/// </summary>
static class Monkey
{
    const int Rounds = 40;

    /// <param name="minutes">No player begins after that, so 0 replays the first seed alone.</param>
    public static int Check(int minutes, int firstSeed)
    {
        var (watch, lastSeed, sights) = (Stopwatch.StartNew(), firstSeed - 1, new Sights());
        var faults = new ConcurrentDictionary<string, int>();
        Parallel.For(0, minutes == 0 ? 1 : Environment.ProcessorCount, _ =>
        {
            do Live(Interlocked.Increment(ref lastSeed), sights, faults, tells: minutes == 0);
            while (watch.Elapsed.TotalMinutes < minutes);
        });
        sights.Report();
        foreach (var (fault, count) in faults) Console.WriteLine($"FAILED {count} times: {fault}");
        Console.WriteLine($"Seeds {firstSeed} to {lastSeed}, {Rounds} rounds each, {Environment.CpuUsage.TotalTime.TotalMinutes:0.0} core-minutes: {faults.Values.Sum()} faults.");
        return faults.IsEmpty ? 0 : 1;
    }

    /// <param name="tells">His last steps are printed even if all goes well.</param>
    static void Live(int seed, Sights sights, ConcurrentDictionary<string, int> faults, bool tells)
    {
        using var player = new Player(seed, sights);
        var (mischief, calm) = (new Mischief(player), new Calm(player));
        try
        {
            player.Install();
            for (var round = 0; round < Rounds; round++)
            {
                mischief.Make();
                if (player.OneIn(6)) player.Reopen();
                calm.GoHome();
                player.World.PartFromRival();
            }
            if (tells) Console.WriteLine($"{player.Story}\n");
        }
        catch (Exception fault)
        {
            var kind = fault.Message.Split('\n')[0];
            if (faults.AddOrUpdate(kind, 1, (_, count) => count + 1) == 1)
                Console.WriteLine($"Seed {seed}: {(fault is Fault ? fault.Message : fault)}\n{player.Story}\n");
        }
    }
}
