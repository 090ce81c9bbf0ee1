using System.Numerics;
using GamePlayLogic;

namespace Gridlume;

/// <summary>The letters on their sheet. Each cell is a node named "row_column" with its letter below it.</summary>
public sealed class PuzzleBoard : Component
{
    const float Margin = 16;

    BoardLetter[] letters = [];

    public PuzzleBoard() => Motion = new(this);

    public required Image Sheet { get; init; }

    /// <summary>Holds the cells, in front of the lines.</summary>
    public required Node Cells { get; init; }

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
            Paint();
            foreach (var letter in letters)
                letter.Ink = value.Ink;
        }
    } = BoardColor.White;

    public LetterMotion Motion { get; }

    public IReadOnlyList<BoardLetter> Letters => letters;

    public BoardLetter this[Cell cell] => letters[cell.Row * Grid.cols + cell.Column];

    public DragGeometry Geometry => new(Grid.rows, Grid.cols, Cell, Cell);

    /// <summary>The cells have other places or another size.</summary>
    public event Action? Arranged;

    /// <param name="top">From the top of the canvas.</param>
    public void Place(float top, float height)
    {
        var isResized = Node.Height != height;
        Node.Place(24, top, Node.Width, height);
        if (isResized && letters.Length > 0) Arrange();
    }

    /// <summary>Sets the letters as large as their cells and the player's style make them.</summary>
    public void LetterSizeInGrid()
    {
        var size = Cell * .66f * UserProfile.Instance.letterStyle.SizePercent / 100;
        foreach (var letter in letters)
            letter.Size = size;
    }

    public void Show(Grid grid)
    {
        Clear();
        Grid = grid;
        letters = new BoardLetter[grid.cells.Length];
        var style = UserProfile.Instance.letterStyle;
        for (var i = 0; i < letters.Length; i++)
        {
            var place = new Cell(i / grid.cols, i % grid.cols);
            letters[i] = new Node(place.ToString()).Add(new Node("text_char").Fill())
                .Add(new BoardLetter(place, style.Font) { Letter = grid.cells[i].letter, Ink = Color.Ink });
        }
        Arrange();
        // Equal letters one after another, which graphics cards draw in one go.
        foreach (var letter in letters.OrderBy(letter => letter.Letter))
            Cells.Add(letter.Node.Parent!);
    }

    public void Clear()
    {
        foreach (var cell in Cells.Children.ToArray())
            cell.Destroy();
        letters = [];
        Grid = new(0, 0);
    }

    /// <summary>The middle of a cell, from the middle of the board and upwards.</summary>
    public Vector2 Middle(Cell cell) =>
        new((cell.Column - (Grid.cols - 1) / 2f) * Cell, ((Grid.rows - 1) / 2f - cell.Row) * Cell + Board.Rise);

    /// <summary>The cell at a point of the board. Beside the outer ones a finger still means them.</summary>
    public Cell? At(Vector2 point)
    {
        const float beside = .3f;
        var column = (point.X / Cell) + Grid.cols / 2f;
        var row = Grid.rows / 2f - (point.Y - Board.Rise) / Cell;
        if (column < -beside || column > Grid.cols + beside || row < -beside || row > Grid.rows + beside)
            return null;
        return new(Math.Clamp((int)row, 0, Grid.rows - 1), Math.Clamp((int)column, 0, Grid.cols - 1));
    }

    void Arrange()
    {
        Cell = MathF.Floor(Math.Min((Node.Width - 2 * Margin) / Grid.cols, (Node.Height - Board.Rise * 2 - 2 * Margin) / Grid.rows));
        Paint();
        foreach (var letter in letters)
            (letter.Node.Parent!.Size, letter.Node.Parent.Position) = (new(Cell), Middle(letter.Place));
        LetterSizeInGrid();
        Arranged.Raise();
    }

    void Paint() => Sheet.Picture = new Board(Node.Width, Node.Height, Color, Grid.cols, Grid.rows, Cell);
}
