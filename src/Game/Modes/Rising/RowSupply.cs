using GamePlayLogic;

namespace Gridlume;

/// <summary>What stands in a row of the rising board.</summary>
/// <param name="Word">None in a row of filler letters, and in an empty one.</param>
/// <param name="Section">The section that this row announces; 0 for none.</param>
public readonly record struct RisingRow(WORD? Word, bool IsEmpty = false, int Section = 0);

/// <summary>
/// Writes the rows of the rising board, one after the other. Words come in short runs with rows of filler between them, so that their
/// labels never crowd the strip.
/// </summary>
/// <param name="pool">The level's words, as they stand on a board.</param>
public sealed class RowSupply(IReadOnlyList<string> pool, int columns, Random random)
{
    const string Fillers = "ABCDEFGHIJKLMNOPQRSTUVWXY";
    const float StripRoom = 520, LeastRoom = 80;
    const int BreakRows = 3, Tries = 12;

    /// <summary>The room that a label takes in the strip, by its letters from 3.</summary>
    static readonly float[] LabelRoom = [90, 110, 145, 170, 190, 215, 240];

    readonly List<string> unused = [.. pool];
    readonly BoardCheck check = new(pool);
    float room = StripRoom;
    int fillerRows, wordsInRun, section, breakRows, sameWay;
    bool isBackwards;

    /// <summary>How many words each section has. With none, words come for ever.</summary>
    public IReadOnlyList<int> Sections { get; init; } = [];

    /// <summary>For a player who hasn't been shown how to drag.</summary>
    public bool IsForwardsOnly { get; init; }

    /// <summary>So many of the first rows may hold three words in a run.</summary>
    public int GenerousRows { get; init; }

    /// <summary>So many rows are there from the start, with all their labels in the strip. The later ones take turns.</summary>
    public int FirstRows { get; init; }

    public int Words { get; private set; }

    /// <summary>All words of all sections are written.</summary>
    public bool IsDone => Sections.Count > 0 && Words >= Sections.Sum();

    /// <summary>Fills a row of the grid, and adds its word to the grid's.</summary>
    public RisingRow AddWOrdLogic_upwordMode(Grid grid, int row)
    {
        Erase(grid, row);
        if (!IsDone && Sections.Count > 0 && Words >= Sections.Take(section + 1).Sum())
            return BlankLine_For_UpwordWot();
        var length = IsDone ? 0 : GetWordAsPerScreenWidth(Math.Abs(row));
        var word = length > 0 ? Place(grid, row, length) : null;
        if (word is null) FillUp(grid, row);
        return new(word);
    }

    static void Erase(Grid grid, int row)
    {
        for (var column = 0; column < grid.cols; column++)
            grid[new(row, column)] = default;
    }

    /// <summary>Three empty rows, of which the middle one announces the next section.</summary>
    RisingRow BlankLine_For_UpwordWot()
    {
        var announced = ++breakRows == 2 ? section + 2 : 0;
        if (breakRows == BreakRows) (breakRows, section) = (0, section + 1);
        return new(null, IsEmpty: true, announced);
    }

    /// <returns>The length of the next word; 0 for a row without one.</returns>
    int GetWordAsPerScreenWidth(int number)
    {
        var longestRun = number < GenerousRows ? 3 : DrawWordsInRun();
        if (fillerRows > 0)
        {
            if (fillerRows < DrawRowsBetweenRuns())
            {
                fillerRows++;
                return 0;
            }
            fillerRows = 0;
            if (number >= FirstRows) room = StripRoom;
        }
        var isRunOver = wordsInRun >= longestRun;
        var isStripFull = room <= LeastRoom;
        if (isRunOver || isStripFull)
        {
            fillerRows = isRunOver && isStripFull ? 2 : 1;
            if (isRunOver) wordsInRun = 0;
            return 0;
        }
        wordsInRun++;
        var longest = room switch { > 250 => columns, > 225 => 7, > 200 => 6, > 150 => 5, > 110 => 4, _ => 3 };
        return random.Next(3, Math.Min(longest, columns) + 1);
    }

    int DrawWordsInRun() => columns == 7 ? random.Next(2, 4) : random.Next(1, 3);

    /// <summary>The wider the board, the more rows are seen at once, and the fewer of them may have a word.</summary>
    int DrawRowsBetweenRuns() => columns switch
    {
        5 => 0,
        7 => random.Next(1, 3),
        _ => random.Next(2, 4),
    };

    /// <returns>None when each try has spelled something that it must not, together with the rows before.</returns>
    WORD? Place(Grid grid, int row, int length)
    {
        var backwards = NextIsBackwards();
        for (var i = 0; i < Tries && Draw(grid, length) is { } text; i++)
        {
            var left = random.Next(columns - text.Length + 1);
            var word = backwards
                ? new WORD(text, new(row, left + text.Length - 1), WordDirection.Right_to_Left)
                : new WORD(text, new(row, left), WordDirection.Left_to_Right);
            foreach (var (cell, letter) in word.Cells.Zip(text))
                grid.FillCell(cell, letter);
            grid.filledWords.Add(word);
            if (word.Cells.All(cell => check.FaultThrough(grid, cell) is null) && FillUp(grid, row))
            {
                unused.Remove(text);
                room -= LabelRoom[Math.Clamp(text.Length - 3, 0, LabelRoom.Length - 1)];
                Words++;
                return word;
            }
            grid.filledWords.Remove(word);
            Erase(grid, row);
        }
        return null;
    }

    /// <summary>Of the length asked for, or the nearest below, or any. A level that outlasts its words has them again.</summary>
    string? Draw(Grid grid, int length)
    {
        if (!unused.Exists(IsFree)) unused.AddRange(pool.Except(unused));
        var nearest = unused.Where(IsFree).GroupBy(word => word.Length).MinBy(words => Distance(words.Key))?.ToList();
        return nearest?[random.Next(nearest.Count)];

        // Any shorter word is nearer than a longer one.
        int Distance(int letters) => letters <= length ? length - letters : letters;

        // A drag over one word must not take another on its way.
        bool IsFree(string text) => text.Length <= columns && !grid.filledWords.Exists(word => WordList.Overlap(word.Text, text));
    }

    bool FillUp(Grid grid, int row)
    {
        var isFilled = true;
        for (var column = 0; column < columns; column++)
        {
            if (!grid[new(row, column)].isFilled) isFilled &= check.SetRandomLetter(grid, new(row, column), Fillers, random);
        }
        return isFilled;
    }

    /// <summary>On the larger boards with sections a few words run one way, then one the other.</summary>
    bool NextIsBackwards()
    {
        if (IsForwardsOnly) return false;
        if (Sections.Count == 0 || columns == 5) return random.Next(2) == 1;
        if (++sameWay < random.Next(2, 4)) return isBackwards;
        var other = !isBackwards;
        (isBackwards, sameWay) = (random.Next(2) == 1, 0);
        return other;
    }
}
