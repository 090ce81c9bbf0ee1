using System.Runtime.InteropServices;

namespace GamePlayLogic;

/// <summary>
/// One try at laying out a level: the anchor, the words that cross it, the others from hard directions to easy ones, the decoys.
/// Nothing is written where the check finds a fault with it.
/// </summary>
sealed class GridLayout(GridRequest request, BoardCheck check, Random random)
{
    readonly DirectionLogic directions = new(request.Directions);
    readonly DifficultiLogic decoys = new(request, random);
    Cell[]? starts;
    int wordsLeftOut;
    int crossWords;

    public Grid Grid { get; } = new(request.Rows, request.Columns);

    public bool HasAllWords => wordsLeftOut == 0;

    /// <summary>How far this falls short of the request. A word left out weighs more than all the rest.</summary>
    public int Missing => wordsLeftOut * 1000 + (request.CrossWords - crossWords) + (decoys.Wanted(Grid) - Grid.decoys.Count);

    public void Place(TEMPWord anchor, List<TEMPWord> others)
    {
        PlaceAnywhere(anchor, Shuffled(directions.Any).Concat(WordDirections.All), Grid.filledWords);

        var hard = others.Count == 6 ? 1 : others.Count / 3;
        var medium = others.Count is 5 or 6 ? 2 : others.Count / 3;
        (List<TEMPWord> Words, IReadOnlyList<WordDirection> Directions)[] groups =
        [
            (others[..hard], directions.Hard),
            (others[hard..(hard + medium)], directions.Medium),
            (others[(hard + medium)..], directions.Easy),
        ];

        foreach (var (words, preferred) in groups)
            words.RemoveAll(word => crossWords < request.CrossWords && CrossLetterWord_IF_Possible(word, preferred));

        List<TEMPWord> failed = [];
        foreach (var (words, allowed) in groups)
            failed = PlaceGroup([.. failed, .. words], allowed);
        failed = PlaceGroup(failed, directions.Any);
        failed = PlaceGroup(failed, WordDirections.All);
        wordsLeftOut = failed.Count;

        random.Shuffle(CollectionsMarshal.AsSpan(Grid.filledWords)[1..]);
        foreach (var word in Shuffled(Grid.filledWords.Where(DifficultiLogic.CanHaveDecoy)))
            decoys.AddFor(word.Text, decoy => PlaceAnywhere(new(decoy), Shuffled(WordDirections.All), Grid.decoys));
    }

    /// <summary>Fills the rest with letters that no word or decoy has. Only where there is none that would do, any other serves.</summary>
    /// <returns>False when a cell can take no letter at all.</returns>
    public bool FillRandomLetters()
    {
        var letters = Enumerable.Range('A', 26).Select(code => (char)code);
        char[] alphabet = [.. request.HasOwnLetters ? letters.Union(request.Words.SelectMany(word => word)) : letters];
        char[] unused = [.. alphabet.Except(Grid.cells.Select(cell => cell.letter))];
        return Grid.AllCells.Where(cell => !Grid[cell].isFilled)
            .All(cell => check.SetRandomLetter(Grid, cell, unused, random) || check.SetRandomLetter(Grid, cell, alphabet, random));
    }

    /// <summary>Deals the directions in turn, so that a group uses all of them before it repeats one.</summary>
    /// <returns>The words that fit nowhere.</returns>
    List<TEMPWord> PlaceGroup(List<TEMPWord> words, IReadOnlyList<WordDirection> allowed)
    {
        var failed = new List<TEMPWord>();
        var undealt = new Queue<WordDirection>();
        foreach (var word in Shuffled(words).OrderByDescending(word => word.Length))
        {
            if (undealt.Count == 0)
                undealt = new(Shuffled(allowed));
            if (!PlaceAnywhere(word, Shuffled(allowed).Prepend(undealt.Dequeue()), Grid.filledWords))
                failed.Add(word);
        }
        return failed;
    }

    /// <summary>Lays a word across the anchor. It takes the level's own directions where it can, and any other rather than none.</summary>
    bool CrossLetterWord_IF_Possible(TEMPWord word, IReadOnlyList<WordDirection> preferred)
    {
        var order = Shuffled(preferred).Concat(Shuffled(directions.Any)).Concat(Shuffled(WordDirections.All));
        var crossings = new CrossWordHelper(Grid.filledWords[0], random).Crossings(word, order);
        if (!crossings.Any(place => TryWrite(place, Grid.filledWords)))
            return false;
        crossWords++;
        return true;
    }

    /// <summary>Picks at random among all places in the first direction that has one.</summary>
    bool PlaceAnywhere(TEMPWord word, IEnumerable<WordDirection> order, List<WORD> kind)
    {
        random.Shuffle(starts ??= [.. Grid.AllCells]);
        foreach (var direction in order)
        {
            foreach (var start in starts)
            {
                if (TryWrite(word.StartingAt(start, direction), kind))
                    return true;
            }
        }
        return false;
    }

    /// <param name="kind">The grid's words or its decoys.</param>
    bool TryWrite(WordHelper place, List<WORD> kind) => place.IsPossible(Grid) && TryWrite(place.CreateWordBasedOnStartIndexes(), kind);

    /// <summary>Takes the word back if its letters spell something unwanted, alone or with their neighbours.</summary>
    bool TryWrite(WORD word, List<WORD> kind)
    {
        List<Cell> added = [.. word.Cells.Where(cell => !Grid[cell].isFilled)];
        foreach (var (cell, letter) in word.Cells.Zip(word.Text))
            Grid.FillCell(cell, letter);
        kind.Add(word);
        if (added.TrueForAll(cell => check.FaultThrough(Grid, cell) is null))
            return true;

        kind.Remove(word);
        added.ForEach(cell => Grid[cell] = default);
        return false;
    }

    T[] Shuffled<T>(IEnumerable<T> items)
    {
        T[] shuffled = [.. items];
        random.Shuffle(shuffled);
        return shuffled;
    }
}
