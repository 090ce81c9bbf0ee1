namespace GamePlayLogic;

/// <summary>A word as the codes of its capital letters, to be compared with what a finger has spelled so far.</summary>
public readonly struct WORD_ID(string text)
{
    public int[] letterCodes { get; } = [.. text.Trim().ToUpperInvariant().Select(letter => (int)letter)];

    /// <summary>Whether the first <paramref name="count"/> codes spell one of the words.</summary>
    public static bool HasWord(IEnumerable<WORD_ID> words, int[] otherWord, int count) =>
        count <= otherWord.Length && words.Any(word => CompareWord.IsEqual(word.letterCodes, otherWord.AsSpan(0, count)));

    public bool IsEqual(WORD_ID other) => CompareWord.IsEqual(letterCodes, other.letterCodes);
}
