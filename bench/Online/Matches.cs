using System.Collections.Concurrent;

namespace Gridlume.Bench;

/// <summary>
/// Pairs of games play matches and rematches over bad lines, with drops, pauses and words found in the same frame. Whatever happens,
/// they must agree on the result, the coins must add up, and both must come to an end.
/// </summary>
static class Matches
{
    public static int Check(int pairs, int firstSeed)
    {
        var faults = new ConcurrentBag<string>();
        var counts = new ConcurrentDictionary<string, int>();
        Parallel.For(firstSeed, firstSeed + pairs, new() { MaxDegreeOfParallelism = 4 }, seed =>
        {
            try
            {
                using var pair = new StormyPair(seed, what => counts.AddOrUpdate(what, 1, (_, count) => count + 1));
                pair.Play();
            }
            catch (Exception fault) when (fault is InvalidOperationException or TimeoutException)
            {
                faults.Add($"Seed {seed}: {fault.Message}");
            }
        });
        foreach (var (what, count) in counts.OrderBy(entry => entry.Key)) Console.WriteLine($"{count,6} {what}");
        foreach (var fault in faults) Console.Error.WriteLine(fault);
        Console.WriteLine($"{pairs} pairs, {faults.Count} faults.");
        return faults.IsEmpty ? 0 : 1;
    }
}
