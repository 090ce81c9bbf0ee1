namespace Gridlume;

/// <summary>The words of the list lack a letter or two until they are found.</summary>
public sealed class FillInTheBlanksTwist : ITwist
{
    /// <summary>Places among the letters of a longer word. The one in the middle comes twice as often.</summary>
    static readonly IReadOnlyList<int[]> PairsOfBlanks = [[1, 3], [2, 4], [3, 5], [2, 4]];

    public void Dress(PuzzleBoard board, TargetList list) => ExtraModeFillInTheBlanksTragtewordManage(list);

    /// <summary>Blanks fall on letters, never on the first one and never on the gap between two words.</summary>
    public static string WithBlanks(string written, Random random)
    {
        int[] letters = [.. Enumerable.Range(0, written.Length).Where(i => char.IsLetter(written[i]))];
        var blanks = letters.Length switch
        {
            >= 3 and <= 5 => [random.Next(1, 3)],
            >= 6 and <= 8 => PairsOfBlanks[random.Next(PairsOfBlanks.Count)],
            _ => [],
        };
        var shown = written.ToCharArray();
        foreach (var blank in blanks)
            shown[letters[blank]] = '_';
        return new(shown);
    }

    static void ExtraModeFillInTheBlanksTragtewordManage(TargetList list)
    {
        foreach (var label in list.Labels)
        {
            var written = label.Text.Value;
            label.Text.Value = WithBlanks(written, Run.Current.Random);
            label.Struck += () => label.Text.Value = written;
        }
    }
}
