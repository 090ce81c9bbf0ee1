using SkiaSharp;

namespace Gridlume;

/// <summary>Deals out the colours of found words: each once before one comes again, every time in another order.</summary>
public sealed class LineColors(IReadOnlyCollection<SKColor> colors, Random random)
{
    readonly Queue<SKColor> undealt = new();

    public SKColor Next()
    {
        if (undealt.Count == 0)
        {
            SKColor[] shuffled = [.. colors];
            random.Shuffle(shuffled);
            foreach (var color in shuffled)
                undealt.Enqueue(color);
        }
        return undealt.Dequeue();
    }
}
