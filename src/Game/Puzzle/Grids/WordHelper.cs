namespace GamePlayLogic;

/// <summary>One place that a word could take. Thousands are tried for a board, so only one that fits becomes a <see cref="WORD"/>.</summary>
readonly record struct WordHelper(string Text, Cell Start, WordDirection Direction)
{
    /// <summary>A word that lay wholly on letters of others would be no word of its own, and a decoy there none at all.</summary>
    public bool IsPossible(Grid grid)
    {
        var (cell, step) = (Start, Direction.Step());
        if (!grid.Contains(cell) || !grid.Contains(cell + step * (Text.Length - 1)))
            return false;
        var addsLetter = false;
        foreach (var letter in Text)
        {
            if (!grid.CanFill(cell, letter))
                return false;
            addsLetter |= !grid[cell].isFilled;
            cell += step;
        }
        return addsLetter;
    }

    public WORD CreateWordBasedOnStartIndexes() => new(Text, Start, Direction);
}
