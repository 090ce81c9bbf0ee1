/*
 * Counts by kind and name what the players met; they run on several threads and share one Sights,
 * hence the concurrent dictionary, and Monkey.Check has it reported once all are done.
 */
using System.Collections.Concurrent;

namespace Gridlume.Bench;

/// <summary>What the players have met. A run without a fault says nothing about the rest.</summary>
sealed class Sights
{
    readonly ConcurrentDictionary<(string Kind, string Name), int> counts = [];

    public Sightings Sightings { get; } = new();

    public void Add(string kind, string name) => counts.AddOrUpdate((kind, name), 1, (_, count) => count + 1);

    public void Report()
    {
        foreach (var kind in counts.GroupBy(sight => sight.Key.Kind).OrderBy(kind => kind.Key))
        {
            var names = kind.OrderBy(sight => sight.Key.Name).Select(sight => $"{sight.Key.Name} {sight.Value}");
            Console.WriteLine($"{kind.Key} ({kind.Count()}): {string.Join(", ", names)}\n");
        }
        // Paths listed in Unopened are taken out, so that only those remain which a longer run
        // might meet.
        var unmet = Sightings.Unseen.Except(Unopened.Paths).Select(path => Path.GetFileName(path)).ToList();
        Console.WriteLine($"Not met, although they have an opener ({unmet.Count}): {string.Join(", ", unmet)}\n");
    }
}
