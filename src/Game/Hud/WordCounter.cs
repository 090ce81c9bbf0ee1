namespace Gridlume;

/// <summary>How many words are found: a row of small windows, of which each word lights one, and the numbers beside it.</summary>
public sealed class WordCounter : Component
{
    const int MostWindows = 14;

    int found, total;

    public required WindowRow Windows { get; init; }

    /// <summary>Stands in for the windows where there would be too many.</summary>
    public required Bar Bar { get; init; }

    /// <summary>"4/9"</summary>
    public required Label Number { get; init; }

    /// <summary>It has counted the level's last word.</summary>
    public bool IsFull => found >= total;

    public void Show(int foundBefore, int goal)
    {
        (found, total) = (foundBefore, goal);
        (Windows.Count, Windows.Lit, Bar.Share) = (total, found, found / (float)total);
        (Windows.Node.Active, Bar.Node.Active) = (total <= MostWindows, total > MostWindows);
        // Two digits on either side must not reach the theme's name.
        Number.Size = total < 10 ? 36 : 28;
        Number.Value = $"{found}/{total}";
    }

    /// <summary>One more is marked on the board. Words that a power has taken are counted only then.</summary>
    public void CountOne()
    {
        Windows.Kindle(++found);
        Bar.ShareTo(found / (float)total, .2f);
        Number.Value = $"{found}/{total}";
        Number.Node.Swell(1.3f);
    }
}
