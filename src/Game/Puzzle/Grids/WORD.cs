namespace GamePlayLogic;

/// <summary>A word as it lies in a grid, first letter first.</summary>
public sealed class WORD(string text, Cell start, WordDirection direction)
{
    /// <summary>The player has found it.</summary>
    public bool isCompleted;

    public string Text { get; } = text;
    public WordDirection Direction { get; } = direction;
    public Cell First { get; } = start;
    public Cell Last => First + Direction.Step() * (Text.Length - 1);
    public IEnumerable<Cell> Cells => Enumerable.Range(0, Text.Length).Select(i => First + Direction.Step() * i);

    public bool Covers(Cell cell)
    {
        var distance = Math.Max(Math.Abs(cell.Row - First.Row), Math.Abs(cell.Column - First.Column));
        return distance < Text.Length && First + Direction.Step() * distance == cell;
    }

    /// <param name="cell">The first one that has the letter.</param>
    public bool HasCrossLetter(char letter, out Cell cell)
    {
        var index = Text.IndexOf(letter);
        cell = First + Direction.Step() * index;
        return index >= 0;
    }

    public void OnWordCompleted() => isCompleted = true;

    public string GetWord() => Text;
}
