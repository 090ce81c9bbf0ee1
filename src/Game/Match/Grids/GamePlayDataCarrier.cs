using GamePlayLogic;
using Gridlume;

namespace MPLR_Integration;

/// <summary>The letters of a grid, row by row, and the words among them.</summary>
public sealed record SharedGrid(int Rows, int Columns, string Letters, List<PlacedWord> Words);

/// <summary>One grid of a match as it goes to the other player.</summary>
public sealed class GamePlayDataCarrier
{
    const int ShortestSide = 3, LongestSide = 15, MostWords = 24;

    public SharedGrid? gameGrid_;

    /// <summary>The theme of its words, whose list knows how they are spelled.</summary>
    public string category = "";

    public static GamePlayDataCarrier Of(Grid grid, string category) => new()
    {
        gameGrid_ = new(grid.rows, grid.cols, string.Concat(grid.cells.Select(cell => cell.letter)), grid.filledWords.ConvertAll(PlacedWord.Of)),
        category = category,
    };

    /// <summary>A grid to play on. None unless it fits the board, and each of its words is there to be found.</summary>
    public Grid? ToGrid()
    {
        if (gameGrid_ is not { Rows: >= ShortestSide and <= LongestSide, Columns: >= ShortestSide and <= LongestSide, Words.Count: > 0 and <= MostWords } shared
            || shared.Letters?.Length != shared.Rows * shared.Columns
            || !shared.Letters.All(char.IsAsciiLetterUpper))
        {
            return null;
        }
        var grid = new Grid(shared.Rows, shared.Columns);
        for (var i = 0; i < grid.cells.Length; i++) grid.cells[i].letter = shared.Letters[i];
        foreach (var placed in shared.Words)
        {
            if (!Holds(grid, placed) || grid.filledWords.Exists(other => other.Text == placed.Text)) return null;
            grid.filledWords.Add(placed.ToWord());
        }
        return grid;
    }

    static bool Holds(Grid grid, PlacedWord? placed) =>
        placed is { Text.Length: > 1 }
        && Enum.IsDefined(placed.Direction)
        && placed.ToWord().Cells.Zip(placed.Text).All(pair => grid.Contains(pair.First) && grid[pair.First].letter == pair.Second);
}
