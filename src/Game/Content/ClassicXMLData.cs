namespace Gridlume;

/// <summary>The ordinary levels of one difficulty.</summary>
public sealed record ClassicDetails(ModesForLevel Mode, IReadOnlyList<Level> Level);

/// <summary>The special levels of one difficulty.</summary>
public sealed record SpecialLevelDetails(ModesForLevel Mode, IReadOnlyList<SpecialLevel> Level);

/// <summary>
/// Levels by difficulty, ordinary and special ones: a classic table holds one for each level number, that of a board size holds
/// templates.
/// </summary>
public sealed class ClassicXMLData(List<ClassicDetails> classic, List<SpecialLevelDetails> special)
{
    /// <param name="refused">Told of every level that can't be used.</param>
    public static ClassicXMLData Read(string text, Action<string>? refused = null)
    {
        var document = new LevelXml(text, refused);
        return new(
            [.. document.Groups<Level>("Classic").Select(group => new ClassicDetails(group.Mode, group.Levels))],
            [.. document.Groups<SpecialLevel>("Special").Select(group => new SpecialLevelDetails(group.Mode, group.Levels))]);
    }

    public IReadOnlyList<Level> Ordinary(ModesForLevel mode) => classic.Find(group => group.Mode == mode)?.Level ?? [];

    public IReadOnlyList<SpecialLevel> Special(ModesForLevel mode) => special.Find(group => group.Mode == mode)?.Level ?? [];
}
