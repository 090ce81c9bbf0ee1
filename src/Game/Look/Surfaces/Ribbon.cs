/*
 * Draws a band with a folded end on either side. Draw paints the ends first, so that the band and
 * its shadow cover their inner parts. DrawEnd works out the right end alone, and Mirrored is given
 * it for both sides.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Carries the titles of great moments. Its ends are folded behind it and hang a little lower.</summary>
public sealed record Ribbon(float Width, float Height) : Surface(Width, Height)
{
    const float Drop = 14;

    static readonly Hue Front = new("#FB7790", "#EC5277", "#DC3E66");
    static readonly Hue Back = new("#DB4870", "#CF3C66", "#BC2F58");

    /// <summary>How far the ends reach out on each side.</summary>
    const float Tail = 44;

    /// <summary>
    /// Size counts only the band, so the reach of the ends is added here, with 16 more for their
    /// shadow.
    /// </summary>
    public override float Spill => Tail + 16;

    public override void Draw(SKCanvas canvas)
    {
        canvas.Mirrored(() => DrawEnd(canvas));
        using var band = Shape.Rect(Box, 10);
        canvas.Shadow(band, 6, 8, .35f);
        canvas.Solid(band, Front, 3.2f, .55f, .28f);
        using var seam = Brush.Pen(new SKColor(0xFFFFC9D2).Fade(.55f), 2);
        canvas.DrawLine(Box.Left + 16, Box.Top + 9.5f, Box.Right - 16, Box.Top + 9.5f, seam);
        canvas.DrawLine(Box.Left + 16, Box.Bottom - 10.5f, Box.Right - 16, Box.Bottom - 10.5f, seam);
    }

    void DrawEnd(SKCanvas canvas)
    {
        var (right, top, bottom) = (Width / 2, -Height / 2, Height / 2);
        // Starts 30 inside the band, where the join stays hidden. The notch lies at Drop, halfway
        // between the end's two corners.
        using var end = Shape.Svg($"M{right - 30} {top + Drop}H{right + Tail}L{right + Tail - 18} {Drop}L{right + Tail} {bottom + Drop}H{right - 30}Z").Soft(4);
        canvas.Shadow(end, 5, 6, .35f);
        canvas.Solid(end, Back, 2.4f, .25f, .25f);
        // The dark triangle of the fold fills the step between band and end; it starts 1 higher to
        // leave no gap.
        canvas.Flat(Shape.Svg($"M{right - 30} {bottom - 1}H{right}L{right - 30} {bottom + Drop}Z"), 0xFF7E1A40);
    }
}
