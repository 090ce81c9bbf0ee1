namespace Gridlume;

/// <summary>The words that a theme's find-the-word levels ask for. They are to be kept in mind after a glimpse, so they are its plain ones.</summary>
public sealed class ExtraMode_3_Words(WordList theme)
{
    readonly ExtraModeWords[] ExtraModeWordsDetails =
        [.. theme.Plain.GroupBy(word => WordList.Letters(word).Length, (length, words) => new ExtraModeWords(length, [.. words]))];

    /// <summary>Up to so many words of one length. None is used up: each draw is from the whole list.</summary>
    /// <param name="level">The words that the level already has.</param>
    public List<string> Draw(int length, int count, Random random, IReadOnlyCollection<string> level)
    {
        string[] candidates = [.. ExtraModeWordsDetails.FirstOrDefault(list => list.wordLnegth == length)?.Words ?? []];
        random.Shuffle(candidates);
        List<string> drawn = [];
        foreach (var word in candidates)
        {
            if (drawn.Count < count && !level.Concat(drawn).Any(other => WordList.Overlap(word, other)))
                drawn.Add(word);
        }
        return drawn;
    }
}
