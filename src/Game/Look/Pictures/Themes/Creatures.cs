/*
 * Paints the animals among the category pictures, each method a complete drawing around the centre
 * of a box of 100. Parts that should seem to grow from behind a body are painted before it, and
 * markings are clipped to the body's outline. CategoryPicture takes these methods as delegates, so
 * they share one signature and keep no state.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Box 100.</summary>
static class Creatures
{
    public static void Whale(SKCanvas canvas)
    {
        canvas.Trace("M-12-26C-12-34-20-38-24-34M-12-26C-12-34-4-40 1-35", Hue.Sky.Light, 4.6f);
        var body = Shape.Svg("M-48 10C-48-12-30-19-12-18C8-16 16-2 24-6C26-10 22-18 14-23C23-26 30-22 33-16C36-23 43-26 51-24C48-14 40-10 38 0C34 20 20 36-8 36C-34 36-48 28-48 10Z").Soft(2.6f, 3);
        canvas.Solid(body, Hue.Blue, 3.4f, .5f);
        canvas.Within(body, () =>
        {
            // The belly's shape runs well outside the whale, to -60 and down to 50; the clip gives
            // it the body's outline.
            canvas.Flat(Shape.Svg("M-60 16C-34 24-2 26 18 20C12 30 4 40 0 50H-60Z"), Hue.Snow.Main);
            canvas.Trace("M-34 27L-32 44M-25 27L-23 44M-16 27L-14 44M-7 27L-5 44", Hue.Sky.Light, 2);
        });
        canvas.Solid(Shape.Svg("M-8 18C-2 16 6 18 8 20C8 30 2 36-6 38C-10 32-10 24-8 18Z").Soft(2), Hue.Blue.Shaded, 2, .35f, .2f);
        canvas.Dot(-29, 8, 3.8f, Palette.Ink);
        canvas.Dot(-30.2f, 6.8f, 1.3f, SKColors.White);
    }

    public static void Bird(SKCanvas canvas)
    {
        // The legs start at 30, inside the body, which is painted over their upper ends.
        canvas.Trace("M2 30L-2 43M14 30L12 43", Hue.Orange.Deep, 3.6f);
        var body = Shape.Svg("M35-14C35-32 21-41 7-39C-9-37-15-24-21-10C-27 3-37 9-47 11C-38 24-26 26-17 25C-9 34 4 36 12 34C28 30 36 12 35-14Z").Soft(3);
        canvas.Solid(Shape.Svg("M32-24L48-16L32-9Z").Soft(2.4f), Hue.Gold, 1.6f);
        canvas.Solid(body, Hue.Blue, 3.4f, .5f);
        canvas.Within(body, () => canvas.Flat(Shape.Svg("M50-14C30-14 26-2 14 0C2 6-2 26-20 50H50Z"), Hue.Sun.Light, Hue.Orange.Light));
        // With one of the two colours transparent, only the dark crescent shows.
        canvas.Crescents(body, 3.4f, Hue.Bark.Deep.Fade(.2f), SKColors.Transparent);
        canvas.Solid(Shape.Svg("M-16-6C-4-14 12-8 13 4C10 18-6 24-28 18C-20 10-18 2-16-6Z").Soft(2.4f), Hue.Blue.Shaded, 2.4f, .4f);
        canvas.Dot(18, -20, 4.4f, Palette.Ink);
        canvas.Dot(16.6f, -21.6f, 1.6f, SKColors.White);
    }

    public static void Goldfish(SKCanvas canvas)
    {
        // The circle alone would reach up to -26. Taking away all above -20 leaves a flat opening,
        // which the silver rim at the end covers from -26 to -18.
        var bowl = Shape.Circle(0, 8, 34).Minus(Shape.Rect(-40, -40, 80, 20)).Soft(2);
        canvas.Solid(bowl, Hue.Snow, 3, .9f);
        // A radius of 30.5 inside the bowl's 34 leaves 3.5 of glass around the water.
        canvas.Within(Shape.Circle(0, 8, 30.5f), () =>
        {
            canvas.Flat(Shape.Rect(-40, -9, 80, 60), Hue.Sky.Light, Hue.Sky.Main);
            canvas.Flat(Shape.Oval(0, -9, 26, 3.4f), Hue.Snow.Main);
            canvas.Flat(Shape.Oval(0, 42, 30, 10), Hue.Sand.Main);
            canvas.Trace("M19 36C14 28 23 22 18 14M24 36C28 30 22 26 26 20", Hue.Leaf.Main, 3.6f);
        });
        // The fish is painted outside the clip, so its place must keep it within the glass: it
        // spans about -17 to 22 across and 1 to 21 down.
        var fish = Shape.Oval(-3, 11, 14, 10).Or(Shape.Svg("M6 11L22 1Q18 11 22 21Z")).Soft(1.6f, 2);
        canvas.Solid(fish, Hue.Orange, 2.2f);
        canvas.Dot(-10, 8.6f, 2.6f, Palette.Ink);
        canvas.Trace("M-22-1V-1M-17-5V-5", SKColors.White.Fade(.8f), 3.4f);
        canvas.Trace("M-28.6 12A29 29 0 0 1-22-10", SKColors.White.Fade(.85f), 3.4f);
        canvas.Solid(Shape.Rect(-26, -26, 52, 8, 4), Hue.Silver, 1.6f, .8f);
    }

    public static void FrogPrince(SKCanvas canvas)
    {
        // The frog is shrunk and moved down by 9 to make room for the crown, which comes second so
        // that it sits on the head.
        canvas.Placed(0, 9, .92f, 0, () => ForestFolk.Frog(canvas));
        canvas.Placed(0, -31, .92f, 0, () => Honours.Crown(canvas));
    }

    public static void Butterfly(SKCanvas canvas)
    {
        // Only the right-hand wings are written out. Their roots begin at 1 or 2 from the middle,
        // and the body, 3.6 to each side, is painted later to cover the seam.
        canvas.Mirrored(() =>
        {
            canvas.Solid(Shape.Svg("M2 6C10 4 30 6 30 20C30 34 12 38 2 14Z").Soft(3), Hue.Orange, 2.4f, .45f);
            canvas.Solid(Shape.Svg("M2 4C4-22 24-38 38-32C48-26 40 8 2 8Z").Soft(3), Hue.Blue, 3, .5f);
            canvas.Dot(26, -17, 6, Hue.Snow.Main);
            canvas.Dot(18, 21, 4, Hue.Sun.Light);
            canvas.Trace("M1-18C3-28 8-32 12-33", Hue.Plum.Main, 2.6f);
        });
        canvas.Solid(Shape.Rect(-3.6f, -20, 7.2f, 42, 3.6f), Hue.Plum, 1.4f, .35f);
    }
}
