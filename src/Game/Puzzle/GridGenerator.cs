namespace GamePlayLogic;

public static class GridGenerator
{
    /// <summary>
    /// Placing is greedy, so a crowded board can end short of a word, a crossing or a decoy.
    /// Then it is laid out anew, around another anchor, and the best of these layouts counts.
    /// </summary>
    private const int Layouts = 12;

    /// <returns>None when not one of the words fits.</returns>
    public static Grid? Generate(GridRequest request, Random random)
    {
        var longest = Grid.LongestWord(request.Rows, request.Columns);
        var words = request.Words.Where(word => word.Length > 1 && word.Length <= longest).Reverse().ToList();
        if (words.Count == 0)
            return null;

        GridLayout? best = null;
        for (var i = 0; i < Layouts && best?.Missing != 0; i++)
        {
            var layout = new GridLayout(request, random);
            layout.Place(words[i % words.Count], [.. words.Where((_, other) => other != i % words.Count)]);
            if (best == null || layout.Missing < best.Missing)
                best = layout;
        }
        best!.FillUp();
        return best.Grid;
    }
}
