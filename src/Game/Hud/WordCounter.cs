namespace Gridlume;

/// <summary>How many words are found: a row of small windows, of which each word lights one, and the numbers beside it.</summary>
public sealed class WordCounter : Component
{
    public required WindowRow Windows { get; init; }

    /// <summary>"4/9"</summary>
    public required Label Number { get; init; }

    public void Show(int found, int total)
    {
        (Windows.Count, Windows.Lit) = (total, found);
        Number.Value = $"{found}/{total}";
    }

    /// <summary>One more is found.</summary>
    public void Count(int found)
    {
        Windows.Kindle(found);
        Number.Value = $"{found}/{Windows.Count}";
        Number.Node.Swell(1.3f);
    }
}
