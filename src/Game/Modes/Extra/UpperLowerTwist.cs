namespace Gridlume;

/// <summary>Every other letter of the words is a small one, and so are some of those between them.</summary>
public sealed class UpperLowerTwist : ITwist
{
    public void Dress(PuzzleBoard board, TargetList list) => ExtraModeUpperLowerGridManage(board);

    static void ExtraModeUpperLowerGridManage(PuzzleBoard board)
    {
        var ofWords = board.Grid.filledWords.SelectMany(word => word.Cells).Where((_, i) => i % 2 == 0).ToHashSet();
        foreach (var letter in board.Letters)
        {
            if (letter.BlockData.Column % 2 == 1 && letter.BlockData.Row % 2 == 0 || ofWords.Contains(letter.BlockData))
                letter.Letter = char.ToLowerInvariant(letter.Letter);
        }
    }
}
