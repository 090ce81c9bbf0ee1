using GamePlayLogic;

namespace Gridlume;

/// <summary>
/// Moves the rows through the board's window. Rows are counted in the order in which they come; on a falling board the n-th is the
/// grid's row -n. One that has left is written anew, and comes in again at the other side.
/// </summary>
public sealed class RisingRows : Component
{
    /// <summary>How many rows the board has beyond those that its window shows whole.</summary>
    public const int Spare = 3;

    /// <summary>Every row so far, and the trims of those that are still on the board.</summary>
    readonly List<RisingRow> written = [];
    readonly Queue<Node> trims = new();

    /// <summary>The row in the middle of the window, with fractions. At first the rows fill only half of it.</summary>
    float middle = -.5f;

    /// <summary>How many rows have left, and how many have come into view.</summary>
    int left, entered;

    public required PuzzleBoard Board { get; init; }
    public required WordLineCreater Lines { get; init; }
    public required RowSupply Supply { get; init; }
    public required bool IsFalling { get; init; }

    public event Action<WORD>? WordEntered, WordLeft;

    /// <summary>The announcement of a section has reached the middle.</summary>
    public event Action<int>? SectionReached;

    int Sign => IsFalling ? -1 : 1;

    /// <summary>From the middle of the window to its edge, in rows.</summary>
    float Reach => Board.Window.Height / 2 / Board.Cell;

    /// <summary>The first rows, written.</summary>
    public Grid addTargetword_upword(RisingSize size)
    {
        var count = size.Rows + Spare;
        var grid = new Grid(count, size.Columns) { Top = IsFalling ? 1 - count : 0, Spare = Spare };
        while (written.Count < count)
            InGrid_AddTargetword_ForUpword(grid);
        return grid;
    }

    /// <summary>The board shows the first rows.</summary>
    public void setBoardScrolling_forUpDownword()
    {
        sizeOfGrid_forUpDownword();
        Board.Arranged += sizeOfGrid_forUpDownword;
        Move(0);
    }

    /// <summary>Whether a word's row can be seen whole, and will be for so many rows more.</summary>
    public bool Shows(WORD word, float lasting = 0)
    {
        var beforeMiddle = word.First.Row * Sign - middle;
        var wholeWithin = Reach - .5f;
        return beforeMiddle <= wholeWithin && beforeMiddle - lasting >= -wholeWithin;
    }

    public void Move(float distance)
    {
        middle += distance / Board.Cell;
        Board.ScrollTo(middle * Sign);
        resetUpWordGrid_targets();
        while (middle - left > Reach + .5f)
            resetUpWordGrid();
    }

    protected override void OnDisable()
    {
        Board.Arranged -= sizeOfGrid_forUpDownword;
        ClearTrims();
    }

    /// <summary>Writes the next row.</summary>
    void InGrid_AddTargetword_ForUpword(Grid grid) => written.Add(Supply.AddWOrdLogic_upwordMode(grid, written.Count * Sign));

    /// <summary>A row's word counts from when its letters begin to show.</summary>
    void resetUpWordGrid_targets()
    {
        for (; entered - middle < Reach + .3f; entered++)
        {
            if (written[entered].Word is { } word) WordEntered.Raise(word);
        }
    }

    /// <summary>The row that has left comes in again at the other side, whichever way the board moves.</summary>
    void resetUpWordGrid()
    {
        var gone = written[left];
        trims.Dequeue().Destroy();
        Lines.DropRow(left++ * Sign);
        if (gone.Word is { } word)
        {
            Board.Grid.filledWords.Remove(word);
            WordLeft.Raise(word);
        }
        var number = written.Count;
        Board.Grid.Top += Sign;
        InGrid_AddTargetword_ForUpword(Board.Grid);
        Board.AddRow(number * Sign);
        AddTrim(number);
    }

    /// <summary>The board has another size, or other paper.</summary>
    void sizeOfGrid_forUpDownword()
    {
        ClearTrims();
        for (var number = left; number < written.Count; number++)
            AddTrim(number);
        Board.ScrollTo(middle * Sign);
    }

    void ClearTrims()
    {
        while (trims.TryDequeue(out var trim))
            trim.Destroy();
    }

    /// <summary>What belongs to a row besides its letters: the paper's dots towards the row before, or a section's band.</summary>
    void AddTrim(int number)
    {
        var row = written[number];
        var trim = new Node("Row" + number) { Y = Board.Middle(new(number * Sign, 0)).Y };
        if (row.Section > 0)
        {
            SectionBand.Add(trim, row.Section, Board.Window.Width, Board.Cell, IsFalling, Board.Color.Ink)
                .Add(new UpdateSpeedOnSectionChange(isInMiddle: () => middle >= number, speedUp: () => SectionReached.Raise(row.Section)));
        }
        else if (!row.IsEmpty && number > 0 && !written[number - 1].IsEmpty)
        {
            trim.Add(new Node("Dots") { Y = Board.Cell / 2 * Sign }).Add(new Image(new RowDots(Board.Grid.cols, Board.Cell, Board.Color.Dot)));
        }
        Board.Node.Add(trim).ToBack();
        trims.Enqueue(trim);
    }
}
