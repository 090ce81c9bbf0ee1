/*
 * Paints the festive category pictures, each method one drawing in a box of 100 with no state kept
 * between calls. Stripes and patches are drawn larger than the thing they decorate and clipped to
 * it by Within. Stems, ends and seams are hidden by whatever is painted next, so moving a call can
 * bring them into view.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>One thing for each feast of the year. Box 100.</summary>
static class Festivals
{
    public static void Tie(SKCanvas canvas)
    {
        canvas.Solid(Shape.Svg("M0-24L20-40L32-22L10-10Z").Soft(2.4f).Mirrored(), Hue.Cream, 2.4f, .9f);
        var tie = Shape.Svg("M-7-12H7L15 28L0 45L-15 28Z").Soft(2.4f);
        canvas.Solid(tie, Hue.Blue, 2.8f, .4f);
        // Each stripe rises by 20 over a width of 40, and the next lies 14 lower. They overrun the
        // tie on both sides so that no stripe ends inside it.
        canvas.Within(tie, () => canvas.Trace("M-20 8L20-12M-20 22L20 2M-20 36L20 16M-20 50L20 30", Hue.Sky.Light, 4));
        canvas.Crescents(tie, 2.8f, Palette.Ink.Fade(.2f), Palette.Light.Fade(.3f));
        // The knot reaches down to -9 and so covers the tie's top edge at -12.
        canvas.Solid(Shape.Svg("M-12-26H12L8-9H-8Z").Soft(2.6f), Hue.Blue, 2.2f, .55f, .3f);
    }

    public static void Bouquet(SKCanvas canvas)
    {
        // The stems end at 24, behind the wrapping that is painted later.
        canvas.Trace("M-18-10L-4 24M18-10L4 24M0-16V24", Hue.Leaf.Deep, 4.4f);
        canvas.Mirrored(() => canvas.Solid(Shape.Svg("M8 10C14-6 28-12 40-10C38 4 26 12 8 10Z").Soft(2), Hue.Leaf, 2, .4f));
        Tulip(canvas, -20, -18, -16, Hue.Violet);
        Tulip(canvas, 20, -18, 16, Hue.Sun);
        // The middle tulip comes last of the three, to lie over its neighbours.
        Tulip(canvas, 0, -27, 0, Hue.Rose);
        canvas.Solid(Shape.Svg("M-30-2L0 13L30-2L11 43H-11Z").Soft(3), Hue.Cream, 2.8f, .9f);
        canvas.Solid(Shape.Svg("M2 25C8 14 19 15 19 23S8 32 2 25Z").Soft(1.4f).Mirrored(), Hue.Rose, 1.8f, .5f);
        canvas.Solid(Shape.Circle(0, 24, 4.4f), Hue.Rose, 1.4f, .6f);
    }

    /// <summary>
    /// The flower is drawn around its own centre, so x and y are where that centre goes, and the
    /// turn doesn't shift it.
    /// </summary>
    static void Tulip(SKCanvas canvas, float x, float y, float turn, Hue hue) => canvas.Placed(x, y, 1, turn, () =>
    {
        canvas.Solid(Shape.Svg("M-12-14L-6-7L0-17L6-7L12-14C15 4 9 13 0 13S-15 4-12-14Z").Soft(2), hue, 2.4f, .55f);
    });

    public static void Stocking(SKCanvas canvas) => canvas.Placed(0, 2, 1, 6, () =>
    {
        // The cane is made as a shape, not just traced, because the stripes need an outline to be
        // clipped to.
        var cane = Shape.Line("M-12-18V-34A7.5 7.5 0 0 1 3-34V-31", 7.4f);
        canvas.Solid(cane, Hue.Cream, 1.4f, .9f);
        canvas.Within(cane, () => canvas.Trace("M-18-24L-6-29M-18-33L-6-36M-9-48L-6-36M1-46L-2-37M10-36L-1-33", Hue.Rose.Main, 3));
        canvas.Solid(Shape.Star(11, -32, 12, .52f, 2), Hue.Gold, 2, .7f);
        var sock = Shape.Svg("M-20-16H16V8C16 14 20 15 27 17C42 21 40 40 24 41H-4C-16 41-20 34-20 24Z").Soft(4);
        canvas.Solid(sock, Hue.Rose, 3.4f, .4f);
        canvas.Within(sock, () =>
        {
            // Whole circles set on the corners of the sock; the clip leaves a patch at the heel
            // and another at the toe.
            canvas.Flat(Shape.Circle(-20, 41, 15), Hue.Leaf.Main, Hue.Leaf.Deep);
            canvas.Flat(Shape.Circle(38, 30, 14), Hue.Leaf.Main, Hue.Leaf.Deep);
        });
        canvas.Crescents(sock, 3.4f, Hue.Rose.Deep.Dim(.5f).Fade(.24f), SKColors.Transparent);
        // The cuff goes on last, from -24 to -7. It hides the sock's upper edge at -16 and the
        // foot of the cane at -18.
        canvas.Solid(Shape.Rect(-25, -24, 46, 17, 8), Hue.Cream, 2.8f, .9f);
    });

    public static void Pumpkin(SKCanvas canvas)
    {
        canvas.Solid(Shape.Svg("M-5-24C-4-32 0-38 8-42L13-36C8-33 6-29 6-24Z").Soft(2), Hue.Leaf.Shaded, 1.8f, .4f);
        // The outer pair comes first, then the inner pair, then the middle rib, so each overlaps
        // the one further out.
        foreach (var (x, width) in new[] { (27f, 16f), (15f, 18f) })
            canvas.Solid(Shape.Oval(x, 8, width, 29).Mirrored(), Hue.Orange, 3.2f, .4f, .3f);
        canvas.Solid(Shape.Oval(0, 8, 16, 31), Hue.Orange, 3.2f, .55f, .1f);
        // The eye and its mirror image, the nose and the mouth become one shape, so a single fill
        // shades them together. The two rectangles taken from the mouth leave teeth: one hangs
        // from the upper lip down to 21, the other stands on the lower lip up to 24.
        var face = Shape.Svg("M9-5L23-5L17-15Z").Soft(2).Mirrored().Or(Shape.Svg("M-4 7H4L0 0Z").Soft(1.4f))
            .Or(Shape.Svg("M-25 12Q0 21 25 12Q19 31 0 31T-25 12Z").Minus(Shape.Rect(-12, 10, 8, 11)).Minus(Shape.Rect(4, 24, 8, 12)).Soft(1.2f));
        // The same face 1.4 higher shows as a dark line along the upper edges, as if cut into the
        // skin.
        canvas.Flat(face.Moved(0, -1.4f), Hue.Bark.Deep.Fade(.6f));
        canvas.Flat(face, Hue.Sun.Light, Hue.Sun.Main);
    }

    public static void Turkey(SKCanvas canvas)
    {
        for (var feather = 0; feather < 7; feather++)
        {
            var hue = (feather % 2) == 0 ? Hue.Rose : Hue.Sun;
            // The feathers fan out from one point at 0, 14, at -87, -58, -29, 0, 29, 58 and 87
            // degrees. Even ones are rose, so the fan begins and ends with rose.
            canvas.Placed(0, 14, 1, (feather - 3) * 29, () => canvas.Solid(Shape.Svg("M0 0L-12-42C-12-58 12-58 12-42Z").Soft(2), hue, 2.8f, .5f, .3f));
        }
        canvas.Trace("M-8 38V43M8 38V43", Hue.Gold.Deep, 4);
        canvas.Solid(Shape.Svg("M0-26C9-26 11-18 11-11C11-3 24 4 24 20C24 34 12 40 0 40S-24 34-24 20C-24 4-11-3-11-11C-11-18-9-26 0-26Z").Soft(3), Hue.Wood, 3.4f, .5f);
        canvas.Mirrored(() => canvas.Solid(Shape.Svg("M14 10C24 10 28 20 24 30C18 30 12 22 14 10Z").Soft(2), Hue.Bark, 1.8f, .4f));
        Features.Eyes(canvas, 5.4f, -14, 2.6f);
        canvas.Solid(Shape.Svg("M2-8C8-6 7 6 3 6S0-2 2-8Z").Soft(1), Hue.Rose, 1, .4f);
        canvas.Solid(Shape.Svg("M-5-11H5L0-3Z").Soft(1.4f), Hue.Gold, 1.2f, .6f);
    }

    public static void Letter(SKCanvas canvas)
    {
        canvas.Solid(Shape.Svg("M0-26L40 0V24H-40V0Z").Soft(4), Hue.Pink.Shaded, 2.6f, .4f);
        // The heart lies between the envelope's back and its front, so the front hides its tip and
        // it seems to stick out.
        canvas.Solid(Shape.Heart(0, -14, 1.18f), Hue.Rose, 3.4f, .6f);
        canvas.Flat(Shape.Oval(-12, -26, 5, 3.2f).Turned(-38, -12, -26), SKColors.White.Fade(.75f));
        canvas.Solid(Shape.Svg("M-40-1L-4 18H4L40-1V32Q40 40 32 40H-32Q-40 40-40 32Z").Soft(2.4f), Hue.Cream, 3.2f, .9f);
        canvas.Trace("M-35 35L-13 17M35 35L13 17", Hue.Sand.Main, 3);
    }

    public static void Popper(SKCanvas canvas)
    {
        canvas.Trace("M4-10C-2-24 12-28 4-42M14 2C24-12 32 2 42-10", Hue.Leaf.Main, 4.4f);
        (float X, float Y, float Turn, Hue Hue)[] scraps =
            [(-10, -27, 20, Hue.Sun), (20, -35, 50, Hue.Rose), (22, -17, 10, Hue.Blue), (38, -30, 70, Hue.Sun), (38, 13, 30, Hue.Rose), (-17, -40, 60, Hue.Blue)];
        // Each scrap is a square of 8 around its x and y, turned about that same point, so the
        // turn never moves it.
        foreach (var (x, y, turn, hue) in scraps)
            canvas.Solid(Shape.Rect(x - 4, y - 4, 8, 8, 2.4f).Turned(turn, x, y), hue, 1.2f, .5f);
        // The cone is written upright and turned by 45 degrees, which brings its mouth to about 4,
        // -4, facing up and to the right. The streamers start there, and the oval of the mouth
        // covers their ends.
        canvas.Placed(-9, 9, 1, 45, () =>
        {
            var cone = Shape.Svg("M-19-18Q0-10 19-18L4 44Q0 48-4 44Z").Soft(3);
            canvas.Solid(cone, Hue.Violet, 3, .4f);
            canvas.Within(cone, () => canvas.Trace("M-24 2L24-12M-24 18L24 4M-24 34L24 20", Hue.Sun.Main, 5.4f));
            canvas.Crescents(cone, 3, Palette.Ink.Fade(.24f), SKColors.Transparent);
            canvas.Solid(Shape.Oval(0, -18, 19, 6), Hue.Plum, 1.6f, .3f);
        });
    }
}
