namespace GamePlayLogic;

/// <summary>Words are equal by their letters, wherever they lie.</summary>
public static class CompareWord
{
    public static bool IsEqual(WORD word1, WORD word2) => word1.Text == word2.Text;

    public static bool IsEqual(ReadOnlySpan<int> firstWord, ReadOnlySpan<int> secondWord) => firstWord.SequenceEqual(secondWord);
}
