/*
 * Builds a pattern as one path of repeated marks and fills it in translucent white. Pattern
 * converts the strip's length to the scale in which marks are noted, Marks chooses shape and
 * spacing, and Row sets copies side by side around 0. Nothing is clipped here, and marks can reach
 * past the strip's ends and edges.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>What lies on the mark of a found word; the numbers are those of the customisation catalogue.</summary>
public enum LinePattern
{
    /// <summary>
    /// Values follow from position, Plain being 0 and Scales 14, so inserting a name would shift
    /// those after it.
    /// </summary>
    Plain, Stripes, Dots, Waves, Stars, Hearts, Chevrons, Checks, Leaves, Bubbles, Drops, Lattice, Sparkles, Bars, Scales,
}

public static class LinePatterns
{
    /// <summary>Patterns are noted for lines that are this thick.</summary>
    const float Thick = 46, Half = Thick / 2;

    /// <summary>Covers a level strip around 0 with the light marks of a pattern.</summary>
    public static void Pattern(this SKCanvas canvas, LinePattern pattern, float length, float thickness, float strength = .6f)
    {
        // At thickness 23 the scale is .5, so a length of 200 is filled as 400 and then drawn at
        // half size. Thickness must be above zero, as the length is divided by this.
        var scale = thickness / Thick;
        canvas.Placed(0, 0, scale, 0, () => canvas.Flat(Marks(pattern, length / scale), SKColors.White.Fade(strength)));
    }

    /// <summary>
    /// Marks are drawn around x 0 for heights from -23 to 23. Where they alternate, the index picks
    /// the variant: Checks puts even columns at -23 and 0, odd ones at -11.5 and 11.5. Plain has no
    /// case and gets an empty path.
    /// </summary>
    static SKPath Marks(LinePattern pattern, float length) => pattern switch
    {
        LinePattern.Stripes => Row(length, 18, _ => Shape.Svg($"M-18 {Half}H-9L18 {-Half}H9Z")),
        LinePattern.Dots => Row(length, 16, _ => Shape.Circle(0, -14, 3.8f).Or(Shape.Circle(0, 14, 3.8f)).Or(Shape.Circle(8, 0, 3.8f))),
        LinePattern.Waves => Row(length, 24, _ => Shape.Line("M0-14q6-9 12 0q6 9 12 0M0 0q6-9 12 0q6 9 12 0M0 14q6-9 12 0q6 9 12 0", 3.6f)),
        LinePattern.Stars => Row(length, 18.6f, i => i % 2 == 0 ? Shape.Star(0, -11, 8, .52f, 1.2f) : Shape.Star(0, 12, 6, .52f, 1)),
        LinePattern.Hearts => Row(length, 18.6f, i => Shape.Heart(0, i % 2 == 0 ? -11 : 12, .34f)),
        LinePattern.Chevrons => Row(length, 18, _ => Shape.Line($"M-6 {-Half}L6 0L-6 {Half}", 4.4f)),
        LinePattern.Checks => Row(length, 11.5f, i => Shape.Rect(-5.75f, i % 2 * 11.5f - 23, 11.5f, 11.5f, 2).Or(Shape.Rect(-5.75f, i % 2 * 11.5f, 11.5f, 11.5f, 2))),
        LinePattern.Leaves => Row(length, 17, i => Shape.Svg("M-9 0Q0-8 9 0Q0 8-9 0Z").Turned(i % 2 == 0 ? 35 : -35).Moved(0, i % 2 == 0 ? -10 : 10)),
        LinePattern.Bubbles => Row(length, 18, i => Shape.Ring(0, (i % 3 - 1) * 10, i % 2 == 0 ? 8.6f : 6.4f, i % 2 == 0 ? 5.6f : 3.4f)),
        LinePattern.Drops => Row(length, 14, i => Drop(-15 + i % 2 * 7).Or(Drop(i % 2 * 7)).Or(Drop(15 + i % 2 * 7))),
        LinePattern.Lattice => Row(length, 15, _ => Shape.Line($"M{-Half} {-Half}L{Half} {Half}M{-Half} {Half}L{Half} {-Half}", 2.6f)),
        LinePattern.Sparkles => Row(length, 18.6f, i => i % 2 == 0 ? Shape.Star(0, -10, 9, .3f, .4f, 4) : Shape.Star(0, 11, 6.5f, .3f, .3f, 4)),
        LinePattern.Bars => Row(length, 20, _ => Shape.Rect(-5, -Half, 7, Thick).Or(Shape.Rect(6, -Half, 2.4f, Thick))),
        LinePattern.Scales => Row(length, 17, _ => Shape.Line("M-8.5-8a8.5 8.5 0 0 1 17 0M0 5a8.5 8.5 0 0 1 17 0M-8.5 18a8.5 8.5 0 0 1 17 0", 3)),
        _ => new SKPath(),
    };

    static SKPath Drop(float y) => Shape.Svg("M0-7C5 0 4 5 0 5S-5 0 0-7Z").Moved(0, y);

    /// <summary>A mark every so often, the middle one in the middle.</summary>
    static SKPath Row(float length, float step, Func<int, SKPath> mark)
    {
        using var row = new SKPathBuilder();
        // Two spare marks on each side cover the ends: length 400 at step 18 gives 13, so the
        // outermost sit at 234, beyond the half length of 200.
        var count = (int)(length / step / 2) + 2;
        // The mark gets an index from 0 up, since a negative one would give negative remainders.
        // The middle mark's index is the count, so which variant lies there changes with the
        // length.
        for (var i = -count; i <= count; i++)
            row.AddPath(mark(i + count).ToWinding(), i * step, 0, SKPathAddMode.Append);
        return row.Detach();
    }
}
