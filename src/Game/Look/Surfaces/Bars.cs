/*
 * Draws a bar as two pills, groove and filling, each across its whole Box; neither holds how far
 * the bar has got.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>The groove that a bar fills.</summary>
public sealed record BarTrack(float Width, float Height, bool OnPaper = false) : Surface(Width, Height)
{
    public override void Draw(SKCanvas canvas)
    {
        // On paper the groove is opaque; elsewhere its colours are faded, so the ground shows
        // through.
        using var paint = OnPaper
            ? Brush.Fill(Box.Top, Box.Bottom, 0xFFDCC59C, 0xFFEAD7B2)
            : Brush.Fill(Box.Top, Box.Bottom, Palette.Track.Fade(.75f), new SKColor(0xFF1F1550).Fade(.75f));
        canvas.DrawRoundRect(Box, Height / 2, Height / 2, paint);
    }
}

/// <summary>What fills a bar, over its whole length.</summary>
public sealed record BarFill(float Width, float Height, Hue Hue) : Surface(Width, Height)
{
    public static readonly Hue Gold = new(0xFFFFDD78, 0xFFFFA928, 0xFFFFA928);

    /// <summary>The bar is full: done.</summary>
    public static readonly Hue Mint = new(0xFF8FE6BC, 0xFF3DB883, 0xFF3DB883);

    public override void Draw(SKCanvas canvas)
    {
        using var shape = Shape.Rect(Box, Height / 2);
        // The third argument grows with the bar up to 2: height 10 gives 1.4, height 20 gives 2,
        // not 2.8.
        canvas.Solid(shape, Hue, Math.Min(2, Height * .14f), .6f, .25f);
    }
}
