using System.Numerics;
using GamePlayLogic;

namespace Gridlume;

/// <summary>The letters on their sheet. Each cell is a node named "row_column" with its letter below it.</summary>
public sealed class PuzzleBoard : Component
{
    /// <summary>From the edge of the sheet's face to its window, and from there to the cells.</summary>
    public const float Frame = 12;
    const float Margin = 4;

    BoardLetter[] letters = [];

    public PuzzleBoard() => Motion = new(this);

    public required Image Sheet { get; init; }

    /// <summary>Holds the cells, in front of the lines.</summary>
    public required Node Cells { get; init; }

    /// <summary>The part of the sheet in which letters are seen. This node moves behind it, with all that belongs to the letters.</summary>
    public Node Window => Node.Parent!;

    public Grid Grid { get; private set; } = new(0, 0);

    /// <summary>Side of a cell.</summary>
    public float Cell { get; private set; }

    public BoardColor Color
    {
        get;
        set
        {
            field = value;
            if (letters.Length == 0)
                return;
            foreach (var letter in letters)
                letter.Ink = value.Ink;
            Arrange();
        }
    } = BoardColor.White;

    public LetterMotion Motion { get; }

    public IReadOnlyList<BoardLetter> Letters => letters;

    public BoardLetter this[Cell cell] => letters[Grid.IndexOf(cell)];

    public DragGeometry Geometry => new(Grid.rows, Grid.cols, Cell, Cell);

    /// <summary>The cells have another size, or other paper.</summary>
    public event Action? Arranged;

    public List<BoardLetter> LettersOf(CellRun run) => [.. Enumerable.Range(0, run.Length).Select(i => this[run[i]])];

    /// <param name="top">From the top of the canvas.</param>
    public void Place(float top, float height)
    {
        var isResized = Sheet.Node.Height != height;
        Sheet.Node.Place(24, top, Sheet.Node.Width, height);
        if (isResized && letters.Length > 0) Arrange();
    }

    /// <summary>The player has chosen other letters.</summary>
    public void ChangeFont(Font font)
    {
        foreach (var letter in letters)
            letter.Font = font;
        LetterSizeInGrid();
    }

    /// <summary>Sets the letters as large as their cells and the player's style make them.</summary>
    public void LetterSizeInGrid() => SizeLetters(UserProfile.Instance.letterStyle.SizePercent * FontSizePopup.fontSizePercentLocal / 100f);

    /// <param name="percent">Of the size that suits the cells.</param>
    public void SizeLetters(float percent)
    {
        foreach (var letter in letters)
            letter.Size = Cell * .66f * percent / 100;
    }

    public void Show(Grid grid)
    {
        Clear();
        Grid = grid;
        (Window.Clips, Node.Y) = (grid.Spare > 0, 0);
        letters = new BoardLetter[grid.cells.Length];
        var style = UserProfile.Instance.letterStyle;
        for (var i = 0; i < letters.Length; i++)
        {
            var place = new Cell(grid.Top + i / grid.cols, i % grid.cols);
            letters[grid.IndexOf(place)] = new Node(place.ToString()).Add(new Node("text_char").Fill())
                .Add(new BoardLetter(place, style.Font) { Letter = grid[place].letter, Ink = Color.Ink });
        }
        Arrange();
        // Equal letters one after another, which graphics cards draw in one go.
        foreach (var letter in letters.OrderBy(letter => letter.Letter))
            Cells.Add(letter.Node.Parent!);
    }

    /// <summary>Shows a row that has been written anew, with the letters of the one that has left.</summary>
    public void AddRow(int row)
    {
        for (var column = 0; column < Grid.cols; column++)
        {
            var place = new Cell(row, column);
            var letter = this[place];
            (letter.BlockData, letter.Letter) = (place, Grid[place].letter);
            (letter.Node.Parent!.Name, letter.Node.Parent.Position) = (place.ToString(), Middle(place));
        }
    }

    /// <summary>A node for something that moves with the letters, and lies below them.</summary>
    public Node AddBelowLetters(string name)
    {
        var node = Node.Add(name);
        node.Index = Cells.Index;
        return node;
    }

    /// <summary>Brings a row, with fractions, to the middle of the window.</summary>
    public void ScrollTo(float row) => Node.Y = (row - (Grid.rows - 1) / 2f) * Cell;

    public void Clear()
    {
        foreach (var cell in Cells.Children.ToArray())
            cell.Destroy();
        letters = [];
        Grid = new(0, 0);
    }

    /// <summary>The middle of a cell, from the middle of the board and upwards.</summary>
    public Vector2 Middle(Cell cell) =>
        new((cell.Column - (Grid.cols - 1) / 2f) * Cell, ((Grid.rows - 1) / 2f - cell.Row) * Cell);

    /// <summary>The cell at a point of the board. Beside the outer ones a finger still means them.</summary>
    public Cell? At(Vector2 point)
    {
        const float beside = .3f;
        var column = (point.X / Cell) + Grid.cols / 2f;
        var row = Grid.rows / 2f - point.Y / Cell - Grid.Top;
        if (column < -beside || column > Grid.cols + beside || row < -beside || row > Grid.rows + beside)
            return null;
        var cell = new Cell(Grid.Top + Math.Clamp((int)row, 0, Grid.rows - 1), Math.Clamp((int)column, 0, Grid.cols - 1));
        return Grid[cell].letter == default ? null : cell;
    }

    void Arrange()
    {
        Cell = CalculateCellGap();
        SetGridBG();
        foreach (var letter in letters)
            (letter.Node.Parent!.Size, letter.Node.Parent.Position) = (new(Cell), Middle(letter.BlockData));
        LetterSizeInGrid();
        Arranged.Raise();
    }

    /// <summary>The largest whole side with which all rows that are shown fit into the window.</summary>
    float CalculateCellGap() => MathF.Floor(Math.Min((Window.Width - 2 * Margin) / Grid.cols, (Window.Height - 2 * Margin) / (Grid.rows - Grid.Spare)));

    void SetGridBG() => Sheet.Picture = Grid.Spare > 0
        ? new BoardWindow(Sheet.Node.Width, Sheet.Node.Height, Color, Frame)
        : new Board(Sheet.Node.Width, Sheet.Node.Height, Color, Grid.cols, Grid.rows, Cell);
}
