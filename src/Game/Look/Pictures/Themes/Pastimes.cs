/*
 * Paints the toys and hobby pictures, one per method, onto the given canvas and around the origin.
 * Later shapes cover earlier ones, so the order of calls is part of each picture. Repeated pieces
 * come from small tables of position and hue. No state is shared.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Things to play with. Box 100.</summary>
static class Pastimes
{
    public static void Ball(SKCanvas canvas)
    {
        var ball = Shape.Circle(0, 0, 36);
        canvas.Solid(ball, Hue.Orange, 4, .45f);
        // The seams run to 40, past the radius of 36, so they reach the rim once trimmed.
        canvas.Within(ball, () => canvas.Placed(0, 0, 1, -20, () =>
            canvas.Trace("M-40 0H40M0-40V40M-30-28C-12-14-12 14-30 28M30-28C12-14 12 14 30 28", Hue.Bark.Deep, 3.6f)));
        canvas.Crescents(ball, 3, Hue.Bark.Deep.Fade(.2f), Palette.Light.Fade(.35f));
    }

    public static void Notes(SKCanvas canvas)
    {
        // Each head is turned about its own centre; without the last two arguments the turn would
        // be about the origin and shift the head.
        var heads = Shape.Oval(-20, 27, 13, 10.6f).Turned(-16, -20, 27).Or(Shape.Oval(21, 19, 13, 10.6f).Turned(-16, 21, 19));
        canvas.Solid(heads.Or(Shape.Svg("M-14 27V-25L34-35V19H26V-11L-6-4.5V27Z")).Soft(2.6f, 1), Hue.Violet, 3, .5f);
    }

    public static void Paints(SKCanvas canvas)
    {
        var board = Shape.Svg("M2-34C28-34 44-18 44 0C44 16 32 17 23 16C12 15 14 24 12 31C9 40-4 38-12 36C-31 31-43 17-43 0C-43-21-22-34 2-34Z").Minus(Shape.Circle(-6, 22, 6.4f));
        // The with expression makes a changed copy, so Hue.Wood itself keeps its colours for other
        // pictures.
        canvas.Solid(board.Soft(2), Hue.Wood with { Light = Hue.Skin.Deep, Main = Hue.Sand.Deep }, 3.4f, .6f);
        foreach (var (x, y, hue) in new[] { (-27f, -3f, Hue.Rose), (-13f, -19f, Hue.Sun), (8f, -21f, Hue.Leaf), (27f, -8f, Hue.Blue) })
            canvas.Solid(Shape.Circle(x, y, 7.6f), hue, 1.8f, .6f);
        canvas.Placed(19, 17, 1, 42, () =>
        {
            canvas.Solid(Shape.Rect(-3, -8, 6, 36, 3), Hue.Violet, 1.4f, .5f);
            canvas.Solid(Shape.Rect(-4, -17, 8, 11, 2), Hue.Silver, 1.2f, .7f);
            canvas.Solid(Shape.Svg("M-5-16C-6-26-2-30 0-37C2-30 6-26 5-16Z").Soft(1.4f), Hue.Blue, 1.4f, .5f);
        });
    }

    /// <summary>Rings stacked on a peg.</summary>
    public static void Rings(SKCanvas canvas)
    {
        canvas.Solid(Shape.Rect(-34, 31, 68, 10, 5), Hue.Wood, 2, .5f);
        // Listed from the bottom up, because each ring overlaps the one below by 2 to 4: the
        // second ends at y 17 while the first starts at 15.
        foreach (var (y, width, hue) in new[] { (15f, 60f, Hue.Blue), (0f, 50f, Hue.Leaf), (-14f, 40f, Hue.Gold), (-27f, 30f, Hue.Rose) })
            canvas.Solid(Shape.Rect(-width / 2, y, width, 17, 8.5f), hue, 2.8f, .6f);
        canvas.Solid(Shape.Circle(0, -34, 9.4f), Hue.Sun, 2, .7f);
    }
}
