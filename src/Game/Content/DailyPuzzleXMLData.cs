namespace Gridlume;

/// <summary>The daily puzzles of one difficulty.</summary>
public sealed record DailyPuzzleDetails(ModesForLevel Mode, IReadOnlyList<Level> Level);

/// <summary>The daily puzzles that a tester plays, by difficulty. They have no special levels.</summary>
public sealed class DailyPuzzleXMLData(List<DailyPuzzleDetails> DP)
{
    public static DailyPuzzleXMLData Read(string text) =>
        new([.. new LevelXml(text, refused: null).Groups<Level>("Classic").Select(group => new DailyPuzzleDetails(group.Mode, group.Levels))]);

    public IReadOnlyList<Level> Levels(ModesForLevel mode) => DP.Find(group => group.Mode == mode)?.Level ?? [];
}
