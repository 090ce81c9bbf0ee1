namespace GamePlayLogic;

/// <summary>Finds the places at which words share a letter with the anchor.</summary>
sealed class CrossWordHelper(WORD anchor, Random random)
{
    /// <summary>Direction by direction, and in each by the word's letters in no order. Whether they fit is still to be seen.</summary>
    public IEnumerable<WordHelper> Crossings(TEMPWord word, IEnumerable<WordDirection> directions)
    {
        foreach (var direction in directions)
        {
            int[] letters = [.. Enumerable.Range(0, word.Length)];
            random.Shuffle(letters);
            foreach (var letter in letters)
            {
                if (anchor.HasCrossLetter(word.Text[letter], out var cell))
                    yield return word.Through(cell, letter, direction);
            }
        }
    }
}
