using MPLR_Integration;

namespace GamePlayLogic;

/// <summary>What makes a board difficult: decoys, which look like one of its words at a glance. Each word gets one at the most.</summary>
sealed class DifficultiLogic(GridRequest request, Random random)
{
    readonly DifficultyHelper decoyed = new();

    public static bool CanHaveDecoy(WORD word) => word.Text.Length > 3;

    public int Wanted(Grid grid) => Math.Min(request.SwappedDecoys + request.ShortDecoys, grid.filledWords.Count(CanHaveDecoy));

    /// <summary>Gives a word a decoy of a kind that the level still wants.</summary>
    /// <param name="place">Writes it on the board, and answers whether there was room.</param>
    public void AddFor(string word, Func<string, bool> place)
    {
        if (decoyed.swappedWords_Main.Count < request.SwappedDecoys && SwapInnerLetters(word) is { } swapped && place(swapped))
            decoyed.swappedWords_Main.Add(word);
        else if (decoyed.beforeAfterWords_Main.Count < request.ShortDecoys && Shorten(word) is { } shortened && place(shortened))
            decoyed.beforeAfterWords_Main.Add(word);
    }

    /// <returns>None when all inner letters are the same.</returns>
    string? SwapInnerLetters(string text)
    {
        var inner = Enumerable.Range(1, text.Length - 2);
        var pairs = inner.SelectMany(a => inner.Where(b => text[a] < text[b]).Select(b => (a, b))).ToList();
        if (pairs.Count == 0)
            return null;
        var (a, b) = pairs[random.Next(pairs.Count)];
        var letters = text.ToCharArray();
        (letters[a], letters[b]) = (letters[b], letters[a]);
        return new(letters);
    }

    /// <returns>None for words of ten letters and more.</returns>
    string? Shorten(string text)
    {
        int? dropped = text.Length switch
        {
            4 => 1,
            5 or 6 => 2,
            7 => random.Next(2, 4),
            8 => random.Next(3, 5),
            9 => random.Next(4, 7),
            _ => null,
        };
        if (dropped is not { } count)
            return null;
        return random.Next(2) == 0 ? text[count..] : text[..^count];
    }
}
