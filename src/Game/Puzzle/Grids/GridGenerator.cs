namespace GamePlayLogic;

public static class GridGenerator
{
    /// <summary>
    /// Placing is greedy, so a crowded board can end short of a word, a crossing or a decoy.
    /// Then it is laid out anew, around another anchor, and the best of these layouts counts.
    /// </summary>
    const int Layouts = 6;

    const int LayoutsForAllWords = 100;

    /// <summary>A board that has passed the <see cref="BoardCheck"/>, letter by letter.</summary>
    /// <returns>None when no such board can be made, as when not one of the words fits.</returns>
    public static Grid? Generate(GridRequest request, Random random)
    {
        var longest = Grid.LongestWord(request.Rows, request.Columns);
        var words = request.Words.Where(word => word.Length > 1 && word.Length <= longest).Reverse().ToList();
        if (words.Count == 0)
            return null;

        var check = new BoardCheck(words);
        var best = LayOut(0);
        for (var i = 1; best.Missing > 0 && i < (best.HasAllWords ? Layouts : LayoutsForAllWords); i++)
        {
            var other = LayOut(i);
            if (other.Missing < best.Missing)
                best = other;
        }
        return best.FillRandomLetters() ? best.Grid : null;

        GridLayout LayOut(int number)
        {
            var anchor = words[number % words.Count];
            var layout = new GridLayout(request, check, random);
            layout.Place(new(anchor), [.. words.Where(word => word != anchor).Select(word => new TEMPWord(word))]);
            return layout;
        }
    }
}
