using System.Xml.Linq;
using Gridlume;

namespace GamePlayLogic;

/// <summary>The puzzle as data: a rectangle of letters and the words placed in it, which are the level's targets.</summary>
public sealed class Grid(int rows, int cols)
{
    public readonly int rows = rows;
    public readonly int cols = cols;

    /// <summary>Row by row.</summary>
    public readonly GridCell[] cells = new GridCell[rows * cols];

    public readonly List<WORD> filledWords = [];

    /// <summary>Near-copies of words, to mislead. A saved grid doesn't name them.</summary>
    public readonly List<WORD> decoys = [];

    /// <summary>The one on the puzzle screen, while there is one.</summary>
    public static Grid? instance => GamePlayData.instance?.Board.Grid;

    /// <returns>None when not one of the words fits.</returns>
    public static Grid? PrepareGrid(GridRequest request, Random random) => GridGenerator.Generate(request, random);

    /// <returns>None when the text is not that of a whole grid.</returns>
    public static Grid? LoadLastGameProgress(XDocument document) => GridXml.Read(document);

    public XDocument GridToXml() => GridXml.Write(this);

    /// <summary>Number of the top row. Only rows that move change it: the one that leaves hands its cells to the one that comes.</summary>
    public int Top { get; set; }

    /// <summary>How many of the rows wait outside the board's window.</summary>
    public int Spare { get; init; }

    public int IndexOf(Cell cell) => (cell.Row % rows + rows) % rows * cols + cell.Column;

    public ref GridCell this[Cell cell] => ref cells[IndexOf(cell)];

    public bool Contains(Cell cell) => (uint)(cell.Row - Top) < (uint)rows && (uint)cell.Column < (uint)cols;

    public bool HasLetter(Cell cell) => Contains(cell) && this[cell].letter != default;

    /// <summary>No word or decoy has another letter there.</summary>
    public bool CanFill(Cell cell, char letter) => !this[cell].isFilled || this[cell].letter == letter;

    /// <summary>Writes a letter of a word or a decoy.</summary>
    public void FillCell(Cell cell, char letter) => this[cell] = new() { letter = letter, isFilled = true };

    /// <summary>Row by row.</summary>
    public IEnumerable<Cell> AllCells => Enumerable.Range(0, cells.Length).Select(i => new Cell(i / cols, i % cols));

    public IEnumerable<string> GetTargetWords() => filledWords.Select(word => word.Text);

    /// <summary>Words on the puzzle screen that nobody has found yet.</summary>
    public static int GetRemainingWordCount => instance?.filledWords.Count(word => !word.isCompleted) ?? 0;

    /// <summary>Tells how many words have been found.</summary>
    public void GetStatus(Action<int>? callback) => callback?.Invoke(filledWords.Count(word => word.isCompleted));

    /// <summary>
    /// Squares of 5 to 7 keep a line free at the side of their longest word, rectangles keep two.
    /// Where the sides differ by more than two, such a word fits along the longer side only.
    /// </summary>
    public static int LongestWord(int rows, int cols) =>
        rows != cols ? Math.Max(rows, cols) - 2
        : rows is 5 or 6 or 7 ? rows - 1
        : rows;
}
