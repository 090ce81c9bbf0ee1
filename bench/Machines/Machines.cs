/*
 * Plays one story for each seed from firstSeed on, at most four at a time, and returns how many
 * broke the promise. The parallel stories leave their results in concurrent bags, which are read
 * only after the loop has ended.
 */
using System.Collections.Concurrent;

namespace Gridlume.Bench;

/// <summary>Whether the README keeps its word on two machines: no coin is lost or doubled but as it says, and no level or belonging at all.</summary>
static class Machines
{
    public static int Check(int stories, int firstSeed)
    {
        var (faults, collisions, met) = (new ConcurrentBag<string>(), new ConcurrentBag<int>(), new ConcurrentBag<string>());
        Parallel.For(firstSeed, firstSeed + stories, new() { MaxDegreeOfParallelism = 4 }, seed =>
        {
            var story = new Story(seed);
            try
            {
                using (story) story.Play();
                collisions.Add(story.Collisions);
            }
            catch (Exception fault) when (fault is Fault or InvalidOperationException or TimeoutException)
            {
                // A single story, as in Check(1, 17), shows up to its last 1000 notes; among
                // several, each failed one shows 12.
                faults.Add($"Story {seed}: {fault.Message}\n  {string.Join("\n  ", story.Notes.TakeLast(stories == 1 ? 1000 : 12))}");
            }
            // Reached after a caught fault too, so failed stories count here as well.
            foreach (var what in story.Met) met.Add(what);
        });
        foreach (var fault in faults) Console.WriteLine(fault);
        foreach (var what in met.CountBy(what => what).OrderBy(what => what.Key)) Console.WriteLine($"{what.Value,5} stories: {what.Key}");
        Console.WriteLine($"{stories} stories: {faults.Count} broke the promise; {collisions.Sum()} times a wallet gave way to one that was changed at the same time.");
        return faults.Count;
    }
}
