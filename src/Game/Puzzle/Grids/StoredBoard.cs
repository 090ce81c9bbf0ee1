/*
 * Converts a grid to a StoredPuzzle and rebuilds it from one. Store keeps a word only as its text
 * and its two ends, so the first Restore has to work out the direction and compare the word with
 * the letters it runs over. The second Restore takes a grid that was read elsewhere and sets only
 * its found marks from the stored puzzle.
 */
using GamePlayLogic;

namespace Gridlume;

/// <summary>Boards as they are kept, and back.</summary>
public static class StoredBoard
{
    public static StoredPuzzle Store(Grid grid) => new()
    {
        SlotNo = UserProfile.slotno,
        Grid = [.. grid.cells.Select(cell => cell.letter.ToString())],
        Category = UserProfile.category,
        OtherMode = UserProfile.CurrentGameMode,
        Mode = UserProfile.mode,
        Levelno = UserProfile.CurrentLevel,
        Words = [.. grid.filledWords.Select(word => new StoredWord(word.Text, word.First, word.Last))],
    };

    /// <returns>None when the letters don't hold the words.</returns>
    public static Grid? Restore(StoredPuzzle stored)
    {
        // Classic levels have one size in each difficulty.
        var columns = stored.Grid.Count switch { 5 * 7 => 5, 7 * 9 => 7, 9 * 11 => 9, 11 * 13 => 11, _ => 0 };
        // Must come before the division by columns and before the first character of each text is
        // taken, which would throw on an empty one.
        if (columns == 0 || stored.Grid.Any(letter => letter.Length != 1))
            return null;
        var grid = new Grid(stored.Grid.Count / columns, columns);
        for (var i = 0; i < grid.cells.Length; i++)
            grid.cells[i] = new() { letter = char.ToUpperInvariant(stored.Grid[i][0]), isFilled = true };

        foreach (var (name, first, last) in stored.Words)
        {
            var text = WordList.Letters(name);
            // Tries each direction until the last letter lands on the stored end: four letters
            // from row 0, column 0 to row 0, column 3 need a step of one column to the right.
            var word = WordDirections.All.Select(direction => new WORD(text, first, direction)).FirstOrDefault(laid => laid.Last == last);
            if (word is null || !grid.Contains(first) || !grid.Contains(last) || !word.Cells.Select(cell => grid[cell].letter).SequenceEqual(text))
                return null;
            word.isCompleted = stored.Found.Contains(text) || stored.Found.Contains(name);
            grid.filledWords.Add(word);
        }
        return grid;
    }

    /// <summary>The same from the grid's own file, should the letters beside the words be damaged.</summary>
    public static Grid? Restore(StoredPuzzle stored, Grid? grid)
    {
        // The words must agree in order as well as in text.
        if (grid == null || !grid.GetTargetWords().SequenceEqual(stored.Words.Select(word => word.Name)))
            return null;
        // Replaces whatever the given grid says about found words.
        foreach (var word in grid.filledWords)
            word.isCompleted = stored.Found.Contains(word.Text);
        return grid;
    }
}
