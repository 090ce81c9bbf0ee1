/*
 * Paints the household category pictures, each public method one drawing in a box of 100. Things
 * are built from the back forwards out of simple overlapping shapes, where a later part hides the
 * joint of an earlier one. Symmetrical parts are often written for one side and mirrored. Bags is
 * the one that repeats a helper, at two sizes.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Things to live and work with. Box 100.</summary>
static class Household
{
    public static void Sofa(SKCanvas canvas)
    {
        // The legs reach up to 24 and the seat down to 30, so the seat hides their tops.
        canvas.Solid(Shape.Rect(25, 24, 6, 14, 2.4f).Mirrored(), Hue.Wood, 1.2f, .3f);
        canvas.Solid(Shape.Rect(-33, -27, 66, 44, 12), Hue.Teal, 3.2f, .5f);
        // Each cushion starts .6 from the middle, which leaves a gap of 1.2 between the pair.
        canvas.Solid(Shape.Rect(.6f, 0, 26.4f, 18, 6).Mirrored(), Hue.Teal with { Light = Hue.Teal.Light.Lit(.3f), Main = Hue.Teal.Light }, 2.4f, .6f);
        canvas.Solid(Shape.Rect(-36, 13, 72, 17, 6), Hue.Teal, 2.4f, .4f);
        // The arms start at 29 and cover the ends of the seat, which goes out to 36.
        canvas.Solid(Shape.Rect(29, -6, 14, 36, 7).Mirrored(), Hue.Teal, 2.6f, .55f);
        canvas.Solid(Shape.Rect(-10, -14, 19, 19, 5).Turned(12, 0, -4), Hue.Gold, 2, .6f);
    }

    public static void Teapot(SKCanvas canvas)
    {
        // The handle and spout both run into the pot, and the pot is painted over their ends.
        canvas.Trace("M24-6C44-10 44 18 22 20", Hue.Blue.Deep, 6.4f);
        canvas.Solid(Shape.Svg("M-18 14C-34 12-32-8-46-14L-36-19C-26-14-26-2-16-4Z").Soft(2.4f), Hue.Blue, 2.4f, .45f);
        canvas.Solid(Shape.Svg("M-20-15H20C34-4 34 20 18 32H-18C-34 20-34-4-20-15Z").Soft(5), Hue.Sky, 3.8f, .5f);
        canvas.Solid(Shape.Svg("M-19-14C-16-26 16-26 19-14Z").Soft(2.6f), Hue.Cream, 2, .8f);
        canvas.Solid(Shape.Circle(0, -27, 5.4f), Hue.Gold, 1.4f, .6f);
        canvas.Flat(Shape.Star(0, 9, 9.5f, .5f, 2, 6), Hue.Cream.Main);
        canvas.Dot(0, 9, 3, Hue.Gold.Main);
    }

    public static void Shirt(SKCanvas canvas)
    {
        canvas.Solid(Shape.Svg("M-16-34L-42-18L-32 2L-22-3V38H22V-3L32 2L42-18L16-34C10-25-10-25-16-34Z").Soft(3), Hue.Blue, 3.4f, .5f);
        canvas.Flat(Shape.Star(0, 6, 11, .55f, 2), Hue.Gold.Light);
    }

    public static void Bags(SKCanvas canvas)
    {
        // The bag at .78 of the size comes first, so the full-sized one stands in front of it.
        Bag(canvas, 17, 9, .78f, Hue.Gold);
        Bag(canvas, -10, 0, 1, Hue.Rose);
    }

    static void Bag(SKCanvas canvas, float x, float y, float scale, Hue hue) => canvas.Placed(x, y, scale, 0, () =>
    {
        canvas.Trace("M-11-14V-24A11 11 0 0 1 11-24V-14", hue.Deep, 4.6f);
        canvas.Solid(Shape.Svg("M-26-16H26L30 40H-30Z").Soft(4), hue, 3.2f, .5f);
        // Lines without length: the pen's caps leave a dot below each end of the handle.
        canvas.Trace("M-11-9V-9M11-9V-9", hue.Deep.Dim(.35f), 4.6f);
        canvas.Flat(Shape.Heart(0, 14, .46f), Palette.Cream);
    });

    public static void Helmet(SKCanvas canvas)
    {
        canvas.Solid(Shape.Svg("M-36 18C-38-18-18-32 0-32S38-18 36 18Z").Soft(3), Hue.Gold, 3.6f, .6f);
        canvas.Trace("M-19-18C-24-8-25 0-25 10M19-18C24-8 25 0 25 10", Hue.Gold.Deep, 4);
        canvas.Solid(Shape.Rect(-8, -38, 16, 52, 7), Hue.Sun, 2.6f, .7f);
        // The brim comes last, over the foot of the shell and of the ridge.
        canvas.Solid(Shape.Svg("M-40 12H40C46 14 47 26 40 27Q0 19-40 27C-47 26-46 14-40 12Z").Soft(3), Hue.Gold, 3, .7f);
    }

    public static void Hammer(SKCanvas canvas)
    {
        canvas.Placed(0, 0, 1, -42, () =>
        {
            canvas.Solid(Shape.Rect(-5.4f, -30, 10.8f, 72, 5), Hue.Orange, 2, .5f);
            canvas.Solid(Shape.Svg("M-22-36H14C22-36 27-30 28-20L16-24V-16H-22Z").Soft(3), Hue.Steel, 3, .6f);
        });
        // Three bars of 22 by 12.7, turned by 0, 60 and 120 degrees about their shared centre,
        // join into a regular hexagon. That needs the length to be the height times the root of 3:
        // 12.7 * 1.732 is about 22. Change one and the other must follow.
        var nut = Enumerable.Range(0, 3).Select(side => Shape.Rect(-37, 14, 22, 12.7f).Turned(side * 60, -26, 20.35f)).Aggregate(Shape.Or);
        // Soft comes before Minus, so the outer corners are rounded and the hole keeps its exact
        // circle.
        canvas.Solid(nut.Soft(2).Minus(Shape.Circle(-26, 20.35f, 5)), Hue.Gold, 2, .7f);
    }

    public static void Chair(SKCanvas canvas)
    {
        canvas.Solid(Shape.Line("M0 22V28M-24 37L0 29L24 37M0 29V38", 5), Hue.Silver.Shaded, 1.4f, .5f);
        // Three lines without length, 8 wide, put a castor at each foot; the middle one is 1
        // lower.
        canvas.Trace("M-25 40V40M0 41V41M25 40V40", Hue.Plum.Main, 8);
        canvas.Solid(Shape.Rect(-4, -8, 8, 34, 3), Hue.Silver, 1.4f, .5f);
        canvas.Solid(Shape.Rect(-22, -43, 44, 42, 12), Hue.Rose, 3.4f, .55f);
        canvas.Trace("M-12-18H12", Hue.Rose.Deep.Fade(.6f), 2.6f);
        canvas.Solid(Shape.Line("M32-4V9H24", 6).Mirrored(), Hue.Plum, 1.4f, .35f);
        // The seat is painted after the post and armrests, and covers the armrests' inner ends at
        // 24.
        canvas.Solid(Shape.Rect(-28, 6, 56, 15, 7), Hue.Rose, 2.8f, .55f);
    }
}
