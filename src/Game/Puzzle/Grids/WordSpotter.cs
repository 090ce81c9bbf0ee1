using System.Buffers;

namespace GamePlayLogic;

/// <summary>Looks for many upper-case words at once, in letters that are <see cref="Plain(char)"/>.</summary>
sealed class WordSpotter
{
    const string Accented = "ÁÀÂÃÇÉÊÍÑÓÔÕÚÜ", Unaccented = "AAAACEEINOOOUU";

    readonly SearchValues<string> search;
    readonly HashSet<string>.AlternateLookup<ReadOnlySpan<char>> words;

    public WordSpotter(IEnumerable<string> words)
    {
        string[] plain = [.. words.Select(word => string.Concat(word.Select(Plain)))];
        search = SearchValues.Create(plain, StringComparison.Ordinal);
        this.words = plain.ToHashSet().GetAlternateLookup<ReadOnlySpan<char>>();
    }

    /// <summary>Without its accent, which a reader overlooks.</summary>
    public static char Plain(char letter) => !char.IsAscii(letter) && Accented.IndexOf(letter) is >= 0 and var i ? Unaccented[i] : letter;

    public bool SpotsAnyIn(ReadOnlySpan<char> letters) => letters.ContainsAny(search);

    public bool Knows(ReadOnlySpan<char> word) => words.Contains(word);
}
