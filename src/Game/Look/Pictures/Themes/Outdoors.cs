/*
 * Paints the outdoor scenes, each public method drawing one picture from back to front around the
 * origin. Flower delegates its head to Blossom, and Weather lays the outline from Cloud over its
 * sun. Placed gives a group of shapes its own position, scale and turn, so the numbers inside such
 * a block are local to it. Nothing is stored between calls.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Box 100.</summary>
static class Outdoors
{
    public static void Trees(SKCanvas canvas)
    {
        // The smaller tree comes first so the larger one stands in front. Offset and scale belong
        // together: the trunks end at 8 + 38 * .78 = 37.6 and 38 * 1.02 = 38.8, nearly the same
        // ground.
        foreach (var (x, y, scale, hue) in new[] { (20f, 8f, .78f, Hue.Mint), (-12f, 0f, 1.02f, Hue.Leaf) })
        {
            canvas.Placed(x, y, scale, 0, () =>
            {
                canvas.Solid(Shape.Rect(-4, 20, 8, 18, 3), Hue.Wood, 1.4f, .3f);
                // The shaded lower tier precedes the upper one, which overlaps it between y -14
                // and 4.
                canvas.Solid(Shape.Svg("M0-14L26 26H-26Z").Soft(5), hue.Shaded, 2.4f, .4f);
                canvas.Solid(Shape.Svg("M0-38L20 4H-20Z").Soft(5), hue, 2.4f, .45f);
            });
        }
    }

    public static void Flower(SKCanvas canvas)
    {
        canvas.Trace("M0 8C1 20 0 32 0 44", Hue.Leaf.Deep, 5.6f);
        canvas.Mirrored(() => canvas.Solid(Shape.Svg("M1 38C4 22 16 18 27 20C26 32 14 40 1 38Z").Soft(2), Hue.Leaf, 2, .4f));
        Blossom(canvas, 0, -12, 1, Hue.Pink);
    }

    /// <summary>
    /// Draws the flower head around its own origin; x, y and scale place it as a whole.
    /// </summary>
    static void Blossom(SKCanvas canvas, float x, float y, float scale, Hue hue) => canvas.Placed(x, y, scale, 0, () =>
    {
        var petals = Shape.Circle(0, 0, 8);
        // Eight ovals 45 degrees apart are merged with the middle circle, so the petals are shaded
        // as one shape with a single edge.
        for (var petal = 0; petal < 8; petal++)
            petals = petals.Or(Shape.Oval(0, -19.5f, 8.6f, 13).Turned(petal * 45));
        canvas.Solid(petals.Soft(1.4f), hue, 3, .5f);
        // The extra 22.5 degrees puts each crease halfway between two petals: the first lies
        // between those at 0 and 45.
        for (var gap = 0; gap < 8; gap++)
            canvas.Placed(0, 0, 1, gap * 45 + 22.5f, () => canvas.Trace("M0-13V-20", Hue.Rose.Deep.Fade(.5f), 1.8f));
        canvas.Solid(Shape.Circle(0, 0, 11.5f), Hue.Gold, 2.2f, .7f);
    });

    public static void Weather(SKCanvas canvas)
    {
        canvas.Placed(13, -12, 1, 0, () =>
        {
            // Six rays, from -72 to 108 degrees, out of the ten that steps of 36 would allow. The
            // four left out point downward, where the cloud is painted over the sun.
            for (var ray = -2; ray < 4; ray++)
                canvas.Flat(Shape.Rect(-3, -33, 6, 10, 3).Turned(ray * 36), Hue.Gold.Main);
            canvas.Solid(Shape.Circle(0, 0, 19), Hue.Sun, 2.6f, .7f);
        });
        canvas.Solid(Cloud(), Hue.Snow, 4, .9f);
    }

    /// <summary>
    /// The circles end at different heights, and the rectangle gives them a level base at y 31.
    /// </summary>
    static SKPath Cloud() => Shape.Circle(-22, 16, 15).Or(Shape.Circle(-4, 6, 19)).Or(Shape.Circle(18, 14, 15)).Or(Shape.Rect(-33, 12, 62, 19, 9)).Soft(2, 3);

    public static void Parasol(SKCanvas canvas)
    {
        canvas.Solid(Shape.Svg("M-46 38C-30 22-8 20 8 24C26 28 38 30 46 38C40 44-40 44-46 38Z").Soft(3), Hue.Sand, 2.6f, .7f);
        canvas.Placed(-4, -4, .92f, -16, () =>
        {
            canvas.Trace("M0-6V38", Hue.Wood.Main, 5);
            // The hem has six scallops, each 14.3 wide, with points at 0, 14.3, 28.6 and 43 on
            // either side.
            var top = Shape.Svg("M0-38C26-38 43-18 43 4Q34-4 28.6 4Q21-4 14.3 4Q7-4 0 4Q-7-4-14.3 4Q-21-4-28.6 4Q-34-4-43 4C-43-18-26-38 0-38Z").Soft(2);
            canvas.Solid(top, Hue.Rose, 3.4f, .5f);
            // The cream panel ends at x 14.3 and 28.6 to meet the points of the hem, so change
            // both together. It runs past the top and the hem and is trimmed by the outline.
            canvas.Within(top, () => canvas.Mirrored(() => canvas.Flat(Shape.Svg("M0-40C18-30 28-14 28.6 8H14.3C14-14 8-30 0-40Z"), Hue.Cream.Main)));
            canvas.Crescents(top, 3, Hue.Rose.Deep.Dim(.4f).Fade(.2f), Palette.Light.Fade(.4f));
            canvas.Dot(0, -39, 3.4f, Hue.Wood.Main);
        });
        var ball = Shape.Circle(27, 25, 12);
        canvas.Solid(ball, Hue.Cream, 2.2f, .8f);
        // All three panels start at the ball's centre, 27, 25, and overshoot its rim; the cream
        // base shows between them.
        canvas.Within(ball, () =>
        {
            canvas.Flat(Shape.Svg("M27 25L14 16L18 6L32 8Z"), Hue.Blue.Main);
            canvas.Flat(Shape.Svg("M27 25L44 20L44 38L34 40Z"), Hue.Gold.Main);
            canvas.Flat(Shape.Svg("M27 25L20 42L8 34L14 28Z"), Hue.Rose.Main);
        });
        canvas.Crescents(ball, 2.2f, Palette.Ink.Fade(.2f), Palette.Light.Fade(.5f));
    }

    public static void Tent(SKCanvas canvas)
    {
        canvas.Trace("M-6-38L4-26M6-38L-4-26", Hue.Wood.Main, 4);
        canvas.Solid(Shape.Svg("M0-32L45 34H-45Z").Soft(4), Hue.Orange, 3.4f, .55f);
        canvas.Flat(Shape.Svg("M0-15L17 34H-17Z"), Hue.Plum.Main, Hue.Plum.Deep);
        // The flap reaches from x 15 to 27 at the ground and so covers the edge of the dark
        // opening, which ends at 17.
        canvas.Mirrored(() => canvas.Solid(Shape.Svg("M0-20L7-6C9 10 15 24 27 34H15C8 24 2 4 0-20Z").Soft(1), Hue.Sun, 1.4f, .5f));
        canvas.Solid(Shape.Rect(-47, 31, 94, 7, 3.5f), Hue.Leaf, 1.6f, .5f);
    }

    public static void Snowman(SKCanvas canvas)
    {
        canvas.Trace("M-22 8L-40-6M-33 0L-35-9M22 8L40-6M33 0L35-9", Hue.Wood.Main, 3.6f);
        canvas.Solid(Shape.Circle(0, 20, 25), Hue.Snow, 4, .9f, .28f);
        canvas.Solid(Shape.Circle(0, -13, 18), Hue.Snow, 3, .9f, .28f);
        canvas.Solid(Shape.Svg("M6 0H18L22 20L11 22Z").Soft(2.6f), Hue.Rose.Shaded, 1.6f, .4f);
        canvas.Solid(Shape.Rect(-18, -2, 36, 9, 4.5f), Hue.Rose, 2);
        canvas.Solid(Shape.Rect(-13, -46, 26, 20, 4), Hue.Plum, 2, .35f);
        canvas.Solid(Shape.Rect(-21, -31, 42, 7, 3.5f), Hue.Plum, 1.6f, .35f);
        Features.Eyes(canvas, 7, -16, 2.8f);
        canvas.Solid(Shape.Svg("M-2-12L15-8L-1-6Z").Soft(1.4f), Hue.Orange, 1.2f);
        // Each stroke has no length, so a button is only the round or square cap of a 5-wide pen;
        // with flat caps nothing would show.
        canvas.Trace("M0 17V17M0 27V27", Hue.Plum.Main, 5);
    }
}
