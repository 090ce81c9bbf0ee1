namespace GamePlayLogic;

/// <summary>
/// Finds what a board must not spell in any of the eight directions: a rude word, or a target where it wasn't placed. What lies wholly
/// inside one of the grid's words is that word's own business. Cells without a letter are gaps.
/// </summary>
/// <param name="targets">As they stand on a board. Name those too that are still to come.</param>
public sealed class BoardCheck(IEnumerable<string> targets)
{
    readonly WordSpotter targets = new(targets);

    /// <returns>None on a clean board.</returns>
    public WORD? FaultIn(Grid grid) => grid.AllCells.Select(cell => FaultThrough(grid, cell)).FirstOrDefault(fault => fault is not null);

    /// <summary>A fault that the letter of this cell has a part in.</summary>
    public WORD? FaultThrough(Grid grid, Cell cell)
    {
        if (!grid.HasLetter(cell))
            return null;
        foreach (var direction in WordDirections.All)
        {
            if (FaultAlong(grid, cell, direction) is { } fault)
                return fault;
        }
        return null;
    }

    /// <summary>Gives a cell one of the letters, picked at random among those that make no fault.</summary>
    /// <returns>False when each of them would. The cell is then empty.</returns>
    public bool SetRandomLetter(Grid grid, Cell cell, ReadOnlySpan<char> letters, Random random)
    {
        Span<char> shuffled = stackalloc char[letters.Length];
        letters.CopyTo(shuffled);
        random.Shuffle(shuffled);
        foreach (var letter in shuffled)
        {
            grid[cell].letter = letter;
            if (FaultThrough(grid, cell) is null)
                return true;
        }
        grid[cell].letter = default;
        return false;
    }

    WORD? FaultAlong(Grid grid, Cell cell, WordDirection direction)
    {
        var step = direction.Step();
        var before = 0;
        while (grid.HasLetter(cell + step * -(before + 1)))
            before++;
        var start = cell + step * -before;
        var line = ReadLine(grid, start, step, stackalloc char[Math.Max(grid.rows, grid.cols)]);
        if (!RudeWords.Spotter.SpotsAnyIn(line) && !targets.SpotsAnyIn(line))
            return null;

        for (var first = 0; first <= before; first++)
        {
            for (var last = before; last < line.Length; last++)
            {
                var letters = line[first..(last + 1)];
                var isUnwanted = RudeWords.Spotter.Knows(letters) || targets.Knows(letters);
                if (isUnwanted && !IsInsideWord(grid, start + step * first, start + step * last))
                    return new(letters.ToString(), start + step * first, direction);
            }
        }
        return null;
    }

    /// <summary>Up to the edge or the next gap.</summary>
    static ReadOnlySpan<char> ReadLine(Grid grid, Cell cell, Step step, Span<char> buffer)
    {
        var length = 0;
        for (; grid.HasLetter(cell); cell += step)
            buffer[length++] = WordSpotter.Plain(grid[cell].letter);
        return buffer[..length];
    }

    static bool IsInsideWord(Grid grid, Cell first, Cell last) => grid.filledWords.Exists(word => word.Covers(first) && word.Covers(last));
}
