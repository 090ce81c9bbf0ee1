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
        return game.GetManifestResourceNames().Where(name => name.StartsWith("blocked/"))
            .SelectMany(name => Resources.ReadText(game, name).Split('\n')).Where(line => !line.StartsWith('#'))
            .SelectMany(line => line.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            .Select(word => word.ToUpperInvariant());
    }
}
