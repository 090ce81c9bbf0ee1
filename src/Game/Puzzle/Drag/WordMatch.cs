using GamePlayLogic;

namespace Gridlume;

/// <summary>The letters under a drag, compared with the words still to find.</summary>
public readonly record struct WordMatch(WORD Word, bool IsReversed)
{
    /// <summary>When a word and its reverse are both to find, the one read along the drag counts.</summary>
    public static WordMatch? Find(ReadOnlySpan<char> letters, IReadOnlyList<WORD> words)
    {
        for (var i = 0; i < words.Count; i++)
        {
            if (!words[i].isCompleted && letters.SequenceEqual(words[i].Text))
                return new(words[i], false);
        }
        for (var i = 0; i < words.Count; i++)
        {
            if (!words[i].isCompleted && IsReverse(letters, words[i].Text))
                return new(words[i], true);
        }
        return null;
    }

    static bool IsReverse(ReadOnlySpan<char> letters, string word)
    {
        if (letters.Length != word.Length)
            return false;
        for (var i = 0; i < word.Length; i++)
        {
            if (letters[^(i + 1)] != word[i])
                return false;
        }
        return true;
    }
}
