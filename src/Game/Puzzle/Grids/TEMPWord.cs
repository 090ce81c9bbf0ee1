namespace GamePlayLogic;

/// <summary>A word or a decoy that waits for its place on the board.</summary>
readonly record struct TEMPWord(string Text)
{
    public int Length => Text.Length;

    public WordHelper StartingAt(Cell start, WordDirection direction) => new(Text, start, direction);

    /// <summary>The place at which one of its letters lies on this cell.</summary>
    public WordHelper Through(Cell cell, int letter, WordDirection direction) => StartingAt(cell + direction.Step() * -letter, direction);
}
