using System.Collections.Concurrent;

namespace Gridlume.Bench;

/// <summary>What the players have met. A run without a fault says nothing about the rest.</summary>
sealed class Sights
{
    public const string Screens = "Screens";

    readonly ConcurrentDictionary<(string Kind, string Name), int> counts = [];

    /// <summary>The screens that the game has.</summary>
    public IReadOnlyList<string> Registered { get; set; } = [];

    public void Add(string kind, string name) => counts.AddOrUpdate((kind, name), 1, (_, count) => count + 1);

    public void Report()
    {
        foreach (var kind in counts.GroupBy(sight => sight.Key.Kind).OrderBy(kind => kind.Key))
        {
            var names = kind.OrderBy(sight => sight.Key.Name).Select(sight => $"{sight.Key.Name} {sight.Value}");
            Console.WriteLine($"{kind.Key} ({kind.Count()}): {string.Join(", ", names)}\n");
        }
        var unmet = Registered.Where(screen => !counts.ContainsKey((Screens, screen))).Order().ToList();
        Console.WriteLine($"Screens not met ({unmet.Count}): {string.Join(", ", unmet)}\n");
    }
}
