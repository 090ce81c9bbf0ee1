namespace GamePlayLogic;

/// <param name="Words">Upper-case letters only. The last one that fits is the anchor, which the crossing words cross.</param>
public sealed record GridRequest(int Rows, int Columns, IReadOnlyList<string> Words)
{
    /// <summary>Crossing words, decoys, and words that would fit nowhere else may also take other directions.</summary>
    public IReadOnlyList<WordDirection> Directions { get; init; } = [];

    public int CrossWords { get; init; }

    /// <summary>Decoys that are a target with two inner letters swapped.</summary>
    public int SwappedDecoys { get; init; }

    /// <summary>Decoys that are the beginning or the end of a target.</summary>
    public int ShortDecoys { get; init; }

    /// <summary>Fill with the letters of the words' language too, not with A to Z alone.</summary>
    public bool HasOwnLetters { get; init; }
}
