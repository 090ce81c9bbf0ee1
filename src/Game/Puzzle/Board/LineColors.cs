using GamePlayLogic;
using SkiaSharp;

namespace Gridlume;

/// <summary>
/// Deals out the colours of found words: each once before one comes again, every time in another order, and two that look alike
/// only when no other is left.
/// </summary>
public sealed class LineColors(IReadOnlyCollection<SKColor> colors, Random random)
{
    /// <summary>Degrees of hue below which two marks are hard to tell apart.</summary>
    const float Alike = 30;

    readonly List<SKColor> dealt = [];
    readonly Dictionary<WORD, SKColor> reserved = [];
    List<SKColor> inUse = [.. colors.Distinct()];
    SKColor? avoided;

    /// <summary>Begins anew for another board.</summary>
    /// <param name="avoided">Stays out, unless there is no other.</param>
    public void Shuffle(SKColor? avoided = null)
    {
        this.avoided = avoided;
        reserved.Clear();
        Gather();
    }

    /// <summary>From now on deals these. If they are the same as before, those that had their turn go on waiting.</summary>
    public void Choose(IReadOnlyCollection<SKColor> chosen)
    {
        if (chosen.SequenceEqual(colors)) return;
        colors = chosen;
        Gather();
    }

    /// <summary>Deals a word its colour before it is found.</summary>
    public SKColor Reserve(WORD word) => reserved[word] = For(word);

    public SKColor For(WORD word) => reserved.Remove(word, out var color) ? color : Next();

    public SKColor Next()
    {
        CheckForShuffleLines();
        SKColor[] left = [.. inUse.Except(dealt)];
        random.Shuffle(left);
        var next = left.FirstOrDefault(color => !dealt.Exists(other => LookAlike(color, other)), left[0]);
        dealt.Add(next);
        return next;
    }

    void Gather()
    {
        inUse = [.. colors.Distinct().Where(color => color != avoided).DefaultIfEmpty(colors.First())];
        dealt.Clear();
    }

    /// <summary>When all have had their turn, they are dealt anew.</summary>
    void CheckForShuffleLines()
    {
        if (dealt.Count == inUse.Count) dealt.Clear();
    }

    static bool LookAlike(SKColor a, SKColor b) => Math.Abs(Math.IEEERemainder(a.Hue - b.Hue, 360)) < Alike;
}
