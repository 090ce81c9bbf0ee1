namespace Gridlume;

/// <summary>Words of one kind and length, split into those still to come and those already played.</summary>
public sealed class WordPool
{
    readonly List<string> fresh = [];
    readonly List<string> played = [];

    public IReadOnlyList<string> Fresh => fresh;

    public IEnumerable<string> All => fresh.Concat(played);

    public void Add(string word) => fresh.Add(word);

    public void Play(string word)
    {
        if (fresh.Remove(word) || played.Remove(word))
            played.Add(word);
    }

    /// <summary>Brings words back, those unseen for longest first, until enough are fresh.</summary>
    public void Refill(int needed)
    {
        while (fresh.Count < needed && played.Count > 0)
        {
            var longAgo = (played.Count + 1) / 2;
            fresh.AddRange(played[..longAgo]);
            played.RemoveRange(0, longAgo);
        }
    }
}
