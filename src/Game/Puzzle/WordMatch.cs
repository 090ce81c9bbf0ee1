namespace Gridlume;

/// <summary>The letters under a drag, compared with the words still to find.</summary>
public readonly record struct WordMatch(string Word, bool IsReversed)
{
    /// <summary>When a word and its reverse are both to find, the one read along the drag counts.</summary>
    public static WordMatch? Find(ReadOnlySpan<char> letters, IReadOnlyList<string> words)
    {
        for (var i = 0; i < words.Count; i++)
        {
            if (Spells(letters, words[i], reversed: false))
                return new(words[i], false);
        }
        for (var i = 0; i < words.Count; i++)
        {
            if (Spells(letters, words[i], reversed: true))
                return new(words[i], true);
        }
        return null;
    }

    /// <summary>The board has no room for the blanks and apostrophes of a word.</summary>
    private static bool Spells(ReadOnlySpan<char> letters, string word, bool reversed)
    {
        var read = 0;
        foreach (var letter in word)
        {
            if (letter is ' ' or '\'')
                continue;
            if (read == letters.Length || letter != letters[reversed ? ^(read + 1) : read])
                return false;
            read++;
        }
        return read > 0 && read == letters.Length;
    }
}
