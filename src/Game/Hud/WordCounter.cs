namespace Gridlume;

/// <summary>How many words are found: a row of small windows, of which each word lights one, and the numbers beside it.</summary>
public sealed class WordCounter : Component
{
    const int MostWindows = 14;

    public required WindowRow Windows { get; init; }

    /// <summary>Stands in for the windows where there would be too many.</summary>
    public required Bar Bar { get; init; }

    /// <summary>"4/9"</summary>
    public required Label Number { get; init; }

    public void Show(int found, int total)
    {
        (Windows.Count, Windows.Lit) = (total, found);
        (Windows.Node.Active, Bar.Node.Active, Bar.Share) = (total <= MostWindows, total > MostWindows, found / (float)total);
        // Two digits on either side must not reach the theme's name.
        Number.Size = total < 10 ? 36 : 28;
        Number.Value = $"{found}/{total}";
    }

    /// <summary>One more is found.</summary>
    public void Count(int found)
    {
        Windows.Kindle(found);
        Bar.ShareTo(found / (float)Windows.Count, .2f);
        Number.Value = $"{found}/{Windows.Count}";
        Number.Node.Swell(1.3f);
    }
}
