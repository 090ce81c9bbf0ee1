/*
 * Builds the head outline and paints the eyes, nose, smile and cheeks that the animal painters
 * share; nothing is kept, so callers choose place and layer by when they call.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>What all faces share, so that every creature looks out of the same world. Box 100.</summary>
static class Features
{
    /// <summary>A soft head, wider at the cheeks.</summary>
    public static SKPath Head(float width = 37, float top = -26, float bottom = 38) => Shape.Svg(
        $"M0 {top}C{width * .7f} {top} {width} {top + 14} {width} {top + 32}C{width} {bottom - 8} {width * .6f} {bottom} 0 {bottom}" +
        $"C{-width * .6f} {bottom} {-width} {bottom - 8} {-width} {top + 32}C{-width} {top + 14} {-width * .7f} {top} 0 {top}Z").Soft(3);

    /// <summary>
    /// The glint sits up and to the left in both eyes, as if from one light, so they aren't
    /// mirrored. At x 15 and radius 4.8 it is at 13.56 and -16.44.
    /// </summary>
    public static void Eyes(SKCanvas canvas, float x, float y, float radius = 4.8f)
    {
        foreach (var side in new[] { -x, x })
        {
            canvas.Dot(side, y, radius, Palette.Ink);
            canvas.Dot(side - radius * .3f, y - radius * .35f, radius * .36f, SKColors.White);
        }
    }

    /// <summary>
    /// Width is half the upper edge: 6.4 at y 11 spans 12.8, with the tip at 18.36 before
    /// softening.
    /// </summary>
    public static void Nose(SKCanvas canvas, float y, float width, SKColor color) =>
        canvas.Flat(Shape.Svg($"M{-width} {y}H{width}L0 {y + width * 1.15f}Z").Soft(width * .3f), color);

    public static void Smile(SKCanvas canvas, float y, SKColor color) =>
        canvas.Trace($"M-8 {y}Q-4 {y + 5} 0 {y}Q4 {y + 5} 8 {y}", color, 2.6f);

    public static void Cheeks(SKCanvas canvas, float x, float y, SKColor color) =>
        canvas.Flat(Shape.Oval(x, y, 5.6f, 4).Mirrored(), color);
}
