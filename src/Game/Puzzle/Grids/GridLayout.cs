using System.Runtime.InteropServices;

namespace GamePlayLogic;

/// <summary>One try at laying out a level: the anchor, the words that cross it, the others from hard directions to easy ones, the decoys.</summary>
sealed class GridLayout(GridRequest request, Random random)
{
    readonly DirectionLogic directions = new(request.Directions);
    int wordsLeftOut;
    int crossWords;
    int swappedDecoys;
    int shortDecoys;

    public Grid Grid { get; } = new(request.Rows, request.Columns);

    public bool HasAllWords => wordsLeftOut == 0;

    /// <summary>How far this falls short of the request. A word left out weighs more than all the rest.</summary>
    public int Missing => wordsLeftOut * 1000
        + request.CrossWords - crossWords
        + request.SwappedDecoys - swappedDecoys
        + request.ShortDecoys - shortDecoys;

    public void Place(string anchor, List<string> others)
    {
        PlaceWord(anchor, Shuffled(directions.Any).Concat(WordDirections.All));

        var hard = others.Count == 6 ? 1 : others.Count / 3;
        var medium = others.Count is 5 or 6 ? 2 : others.Count / 3;
        (List<string> Words, IReadOnlyList<WordDirection> Directions)[] groups =
        [
            (others[..hard], directions.Hard),
            (others[hard..(hard + medium)], directions.Medium),
            (others[(hard + medium)..], directions.Easy),
        ];

        foreach (var (words, preferred) in groups)
            words.RemoveAll(word => crossWords < request.CrossWords && PlaceAcross(Grid.filledWords[0], word, preferred));

        List<string> failed = [];
        foreach (var (words, allowed) in groups)
            failed = PlaceGroup([.. failed, .. words], allowed);
        failed = PlaceGroup(failed, directions.Any);
        failed = PlaceGroup(failed, WordDirections.All);
        wordsLeftOut = failed.Count;

        random.Shuffle(CollectionsMarshal.AsSpan(Grid.filledWords)[1..]);
        AddDecoys();
    }

    /// <summary>
    /// Fills the rest with letters that no word or decoy has, as long as there are any, and with consonants of the words as far as the
    /// level asks for them. Vowels would make new words by chance.
    /// </summary>
    public void FillUp()
    {
        var alphabet = Enumerable.Range('A', 26).Select(code => (char)code);
        if (request.HasOwnLetters)
            alphabet = alphabet.Union(request.Words.SelectMany(word => word));
        char[] used = [.. Grid.cells.Where(cell => cell.isFilled).Select(cell => cell.letter)];
        char[] fillers = [.. alphabet.Except(used)];
        if (fillers.Length == 0)
            fillers = [.. alphabet];
        char[] consonants = [.. used.Where(letter => !"AEIOU".Contains(letter))];

        for (var i = 0; i < Grid.cells.Length; i++)
        {
            if (Grid.cells[i].isFilled)
                continue;
            var letters = consonants.Length > 0 && random.NextSingle() < request.Camouflage ? consonants : fillers;
            for (var tries = 0; tries < 20; tries++, letters = fillers)
            {
                Grid.cells[i].letter = letters[random.Next(letters.Length)];
                if (!SpellsByChance(new(i / Grid.cols, i % Grid.cols)))
                    break;
            }
        }
    }

    /// <summary>Whether this letter makes a second copy of a word, or one that nobody should read.</summary>
    bool SpellsByChance(Cell cell) =>
        Grid.filledWords.Exists(word => RunsThrough(word.Text, cell)) || Array.Exists(RudeWords.All, word => RunsThrough(word, cell));

    bool RunsThrough(string text, Cell cell)
    {
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] != Grid[cell].letter)
                continue;
            foreach (var direction in WordDirections.All)
            {
                if (Reads(text, cell + direction.Step() * -i, direction.Step()))
                    return true;
            }
        }
        return false;
    }

    bool Reads(string text, Cell start, Step step)
    {
        if (!Grid.Contains(start) || !Grid.Contains(start + step * (text.Length - 1)))
            return false;
        foreach (var letter in text)
        {
            if (Grid[start].letter != letter)
                return false;
            start += step;
        }
        return true;
    }

    /// <summary>Deals the directions in turn, so that a group uses all of them before it repeats one.</summary>
    /// <returns>The words that fit nowhere.</returns>
    List<string> PlaceGroup(List<string> words, IReadOnlyList<WordDirection> allowed)
    {
        var failed = new List<string>();
        var undealt = new Queue<WordDirection>();
        foreach (var word in Shuffled(words).OrderByDescending(word => word.Length))
        {
            if (undealt.Count == 0)
                undealt = new(Shuffled(allowed));
            if (!PlaceWord(word, Shuffled(allowed).Prepend(undealt.Dequeue())))
                failed.Add(word);
        }
        return failed;
    }

    bool PlaceWord(string text, IEnumerable<WordDirection> order)
    {
        if (FindPlace(text, order) is not { } word)
            return false;
        Write(word);
        Grid.filledWords.Add(word);
        return true;
    }

    /// <summary>Takes the level's own directions where it can, and any other rather than none.</summary>
    bool PlaceAcross(WORD anchor, string text, IReadOnlyList<WordDirection> preferred)
    {
        var crossings =
            from direction in Shuffled(preferred).Concat(Shuffled(directions.Any)).Concat(Shuffled(WordDirections.All))
            from position in Shuffled([.. Enumerable.Range(0, text.Length)])
            let letter = anchor.Text.IndexOf(text[position])
            where letter >= 0
            let start = anchor.First + anchor.Direction.Step() * letter + direction.Step() * -position
            where Fits(text, start, direction)
            select new WORD(text, start, direction);

        if (crossings.FirstOrDefault() is not { } word)
            return false;
        Write(word);
        Grid.filledWords.Add(word);
        crossWords++;
        return true;
    }

    /// <summary>Each target gets at most one decoy, and no decoy may be a target itself.</summary>
    void AddDecoys()
    {
        foreach (var word in Shuffled(Grid.filledWords))
        {
            if (word.Text.Length <= 3)
                continue;
            if (swappedDecoys < request.SwappedDecoys && AddDecoy(SwapInnerLetters(word.Text)))
                swappedDecoys++;
            else if (shortDecoys < request.ShortDecoys && AddDecoy(Shorten(word.Text)))
                shortDecoys++;
        }
    }

    bool AddDecoy(string? text)
    {
        if (text == null || Grid.filledWords.Exists(word => word.Text == text || word.Text.SequenceEqual(text.Reverse())))
            return false;
        if (FindPlace(text, Shuffled(WordDirections.All)) is not { } decoy)
            return false;
        Write(decoy);
        Grid.decoys.Add(decoy);
        return true;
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

    /// <summary>Picks at random among all places in the first direction that has one.</summary>
    WORD? FindPlace(string text, IEnumerable<WordDirection> order)
    {
        foreach (var direction in order)
        {
            var places = 0;
            Cell chosen = default;
            for (var row = 0; row < Grid.rows; row++)
            {
                for (var column = 0; column < Grid.cols; column++)
                {
                    if (Fits(text, new(row, column), direction) && random.Next(++places) == 0)
                        chosen = new(row, column);
                }
            }
            if (places > 0)
                return new(text, chosen, direction);
        }
        return null;
    }

    /// <summary>A word that lay wholly on letters of others would be no word of its own, and a decoy there none at all.</summary>
    bool Fits(string text, Cell start, WordDirection direction)
    {
        var step = direction.Step();
        if (!Grid.Contains(start) || !Grid.Contains(start + step * (text.Length - 1)))
            return false;
        var addsLetter = false;
        for (var i = 0; i < text.Length; i++, start += step)
        {
            ref var cell = ref Grid[start];
            if (cell.isFilled && cell.letter != text[i])
                return false;
            addsLetter |= !cell.isFilled;
        }
        return addsLetter;
    }

    void Write(WORD word)
    {
        var cell = word.First;
        foreach (var letter in word.Text)
        {
            Grid[cell] = new() { letter = letter, isFilled = true };
            cell += word.Direction.Step();
        }
    }

    T[] Shuffled<T>(IEnumerable<T> items)
    {
        T[] shuffled = [.. items];
        random.Shuffle(shuffled);
        return shuffled;
    }
}
