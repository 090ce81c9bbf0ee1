namespace GamePlayLogic;

/// <summary>
/// What chance must not spell on a board that a family looks at: the lists in "blocked", those of all languages together, since a match
/// shows one board to players of any.
/// </summary>
public static class RudeWords
{
    public static readonly IReadOnlyList<string> All = [.. Read()];

    internal static readonly WordSpotter Spotter = new(All);

    static IEnumerable<string> Read()
    {
        var game = typeof(RudeWords).Assembly;
        foreach (var name in game.GetManifestResourceNames().Where(name => name.StartsWith("blocked/")))
        {
            using var list = new StreamReader(game.GetManifestResourceStream(name)!);
            while (list.ReadLine() is { } line)
            {
                if (line.StartsWith('#'))
                    continue;
                foreach (var word in line.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
                    yield return word.ToUpperInvariant();
            }
        }
    }
}
