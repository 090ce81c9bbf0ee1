using System.Runtime.InteropServices;

namespace Gridlume;

/// <summary>Whom words are drawn for.</summary>
public enum WordsFor
{
    /// <summary>The first levels of a mode: the theme's plainest words.</summary>
    Beginners,

    /// <summary>Words that a child of ten knows.</summary>
    Anyone,

    /// <summary>Common and uncommon words, mixed.</summary>
    Players,
}

/// <summary>The words of one theme in one language, by kind and length.</summary>
public sealed class WordList
{
    public const int Shortest = 2;
    public const int Longest = 10;

    /// <summary>A kind with fewer words of a length would soon repeat them, so it holds the plainer ones as well.</summary>
    const int Enough = 8;

    readonly WordPool[] first = NewPools();
    readonly WordPool[] common = NewPools();
    readonly WordPool[] uncommon = NewPools();

    /// <summary>Up to so many words of one length that go with those the level already has.</summary>
    public delegate List<string> Source(int length, int count, IReadOnlyCollection<string> level);

    public IEnumerable<string> All => Plain.Union(uncommon.SelectMany(pool => pool.All));

    /// <summary>The first and the common words.</summary>
    public IEnumerable<string> Plain => first.Concat(common).SelectMany(pool => pool.All).Distinct();

    /// <summary>
    /// Reads words separated by commas and line ends, under the headings "# first" (for the first levels of a mode), "# common"
    /// and "# uncommon". Words without a heading are common ones.
    /// </summary>
    /// <param name="refused">Told of every entry that is no word of 2 to 10 letters.</param>
    public static WordList Read(string text, Action<string>? refused = null)
    {
        var list = new WordList();
        var known = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        var pools = list.common;
        foreach (var line in text.Split('\n', StringSplitOptions.TrimEntries))
        {
            if (line.StartsWith('#'))
            {
                pools = line[1..].Trim() switch { "first" => list.first, "uncommon" => list.uncommon, _ => list.common };
                continue;
            }
            foreach (var word in line.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            {
                var length = LengthOf(word);
                if (length is < Shortest or > Longest)
                    refused?.Invoke(word);
                else if (known.Add(word))
                    pools[length].Add(word);
            }
        }
        for (var length = Shortest; length <= Longest; length++)
        {
            AddWhereFew(list.common[length], list.first[length].All);
            AddWhereFew(list.uncommon[length], list.common[length].All.Union(list.first[length].All));
        }
        return list;
    }

    /// <summary>A word as it stands on a board.</summary>
    public static string Letters(string word) => word.Replace(" ", "").Replace("'", "").ToUpperInvariant();

    /// <summary>A word of a board as it is written, in capitals: "SEA LION" for "SEALION". One that isn't in the list stays as it is.</summary>
    public string Spelled(string letters) =>
        All.FirstOrDefault(word => word.AsSpan().ContainsAny(' ', '\'') && Letters(word) == letters, letters).ToUpperInvariant();

    /// <summary>Whether a run over one of the words passes over the other as well, forwards or backwards.</summary>
    public static bool Overlap(string word, string other)
    {
        var (longer, shorter) = (Letters(word), Letters(other));
        if (longer.Length < shorter.Length)
            (longer, shorter) = (shorter, longer);
        Span<char> backwards = stackalloc char[shorter.Length];
        shorter.CopyTo(backwards);
        backwards.Reverse();
        return longer.Contains(shorter) || longer.AsSpan().IndexOf(backwards) >= 0;
    }

    /// <summary>
    /// Draws words of one length, unplayed ones as long as there are any. Fewer than asked only when the theme has no more that go
    /// with the level's other words.
    /// </summary>
    /// <param name="level">The words that the level already has.</param>
    /// <param name="commonShare">How many of a hundred are common words, in a mix.</param>
    public List<string> Draw(
        int length, int count, WordsFor whom, Random random,
        IReadOnlyCollection<string>? level = null, int commonShare = CSVManager.CommonWordsPercentage)
    {
        List<string> drawn = [];
        if (length is < Shortest or > Longest || count < 1)
            return drawn;

        if (whom == WordsFor.Anyone)
            Take(count, common[length], first[length]);
        if (whom == WordsFor.Players)
        {
            Take((int)MathF.Round(commonShare * count / 100f), common[length], first[length]);
            Take(count - drawn.Count, uncommon[length], first[length]);
        }
        // What is still missing: a theme that is short of one kind lends from the next.
        Take(count - drawn.Count, first[length]);
        Take(count - drawn.Count, common[length]);
        Take(count - drawn.Count, uncommon[length]);
        return drawn;

        void Take(int wanted, params ReadOnlySpan<WordPool> pools)
        {
            if (wanted == 0)
                return;
            pools[0].Refill(wanted);
            if (!TakeFresh(ref wanted, pools))
            {
                foreach (var pool in pools)
                    pool.Refill(int.MaxValue);
                TakeFresh(ref wanted, pools);
            }
        }

        bool TakeFresh(ref int wanted, ReadOnlySpan<WordPool> pools)
        {
            List<string> candidates = [];
            foreach (var pool in pools)
                candidates.AddRange(pool.Fresh.Except(candidates));
            random.Shuffle(CollectionsMarshal.AsSpan(candidates));

            foreach (var word in candidates)
            {
                if (wanted == 0)
                    break;
                if (drawn.Exists(other => Overlap(word, other)) || level?.Any(other => Overlap(word, other)) == true)
                    continue;
                drawn.Add(word);
                wanted--;
                Play(word);
            }
            return wanted == 0;
        }
    }

    /// <summary>Goes on where the game was left: these words have been played, and come back after the others.</summary>
    /// <param name="found">As they stood on boards, those found last at the end.</param>
    public void Recall(IEnumerable<string> found)
    {
        var words = All.ToLookup(Letters);
        foreach (var word in found.SelectMany(letters => words[letters]))
            Play(word);
    }

    /// <summary>Draws all words of a level. None stands inside another, forwards or backwards.</summary>
    public List<string> DrawLevel(string slot, int longest, WordsFor whom, Random random, int commonShare = CSVManager.CommonWordsPercentage) =>
        FillSlot(slot, longest, (length, count, level) => Draw(length, count, whom, random, level, commonShare));

    /// <summary>The words of a level, shortest first. Where the source is out of a length, the nearest one fills in.</summary>
    /// <param name="slot">How many words of 2, 3, ... letters.</param>
    /// <param name="longest">The longest word that the board holds.</param>
    public static List<string> FillSlot(string slot, int longest, Source draw)
    {
        List<string> words = [];
        var counts = Level.ReadSlot(slot);
        for (var length = Longest; length >= Shortest; length--)
        {
            var wanted = words.Count + counts[length];
            for (var off = 0; off <= Longest && words.Count < wanted; off++)
            {
                Add(length - off);
                Add(length + off);
            }

            void Add(int nearest)
            {
                if (nearest <= longest)
                    words.AddRange(draw(nearest, wanted - words.Count, words));
            }
        }
        words.Sort((a, b) => Letters(a).Length - Letters(b).Length);
        return words;
    }

    /// <summary>Marks a word as played in each kind that has it.</summary>
    void Play(string word)
    {
        var length = LengthOf(word);
        first[length].Play(word);
        common[length].Play(word);
        uncommon[length].Play(word);
    }

    static void AddWhereFew(WordPool pool, IEnumerable<string> plainer)
    {
        if (pool.All.Count() >= Enough)
            return;
        foreach (var word in plainer)
            pool.Add(word);
    }

    static WordPool[] NewPools() => [.. Enumerable.Range(0, Longest + 1).Select(_ => new WordPool())];

    /// <returns>0 for what is no word.</returns>
    static int LengthOf(string word)
    {
        var letters = 0;
        foreach (var character in word)
        {
            if (char.IsLetter(character))
                letters++;
            else if (character is not (' ' or '\''))
                return 0;
        }
        return letters;
    }
}
