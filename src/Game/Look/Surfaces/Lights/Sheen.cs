using SkiaSharp;

namespace Gridlume;

/// <summary>The light on a slab's face while the pointer is above it.</summary>
public sealed record Sheen(float Width, float Height, float Corner) : Surface(Width, Height)
{
    public override void Draw(SKCanvas canvas)
    {
        using var shape = Shape.Rect(Box, Corner);
        canvas.Flat(shape, SKColors.White.Fade(.24f), SKColors.White.Fade(.1f));
    }
}
