/*
 * Paints the learning pictures, one public method each, onto the canvas passed in. Parts are laid
 * down from back to front in coordinates centred on the origin, so moving a call changes what
 * overlaps what. Where an outline is kept in a variable, the fill, the details inside it and the
 * shading reuse it and stay aligned. No state is kept between calls.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Things to wonder about. Box 100.</summary>
static class Learning
{
    public static void Book(SKCanvas canvas)
    {
        canvas.Solid(Shape.Svg("M-42-24L0-20L42-24V28L0 34L-42 28Z").Soft(4), Hue.Rose, 3, .4f);
        // Only the right page is described; Mirrored supplies the left one. The pages stop at x 37
        // while the cover reaches 42, which leaves a red border.
        canvas.Mirrored(() => canvas.Solid(Shape.Svg("M0-20C10-32 28-32 37-28V22C28 19 10 19 0 28Z").Soft(1.6f), Hue.Cream, 2, .7f, .12f));
        canvas.Trace("M9-13L28-17M9-3L28-7M9 7L22 4M-9-13L-28-17M-9-3L-28-7M-9 7L-22 4", Hue.Sand.Main, 3);
    }

    public static void Satchel(SKCanvas canvas)
    {
        canvas.Trace("M-9-30V-34A9 9 0 0 1 9-34V-30", Hue.Rose.Deep, 5);
        canvas.Solid(Shape.Rect(27, -2, 11, 32, 5.5f).Mirrored(), Hue.Rose.Shaded, 2, .4f);
        canvas.Solid(Shape.Svg("M-30-8C-30-24-20-32 0-32S30-24 30-8V30C30 38 26 41 20 41H-20C-26 41-30 38-30 30Z").Soft(4), Hue.Rose, 3.4f, .55f);
        canvas.Solid(Shape.Rect(-21, 12, 42, 22, 6), Hue.Sun, 2.4f, .6f);
        canvas.Trace("M-14 20H14", Hue.Gold.Deep, 2.8f);
        canvas.Solid(Shape.Svg("M-26-12C-24-24-16-28 0-28S24-24 26-12C26 2 10 6 0 6S-26 2-26-12Z").Soft(3), Hue.Rose, 2.4f, .5f, .3f);
        canvas.Solid(Shape.Rect(-5, -1, 10, 13, 3.4f), Hue.Silver, 1.4f, .8f);
    }

    public static void Planet(SKCanvas canvas)
    {
        // The hole sits .5 above the ring's centre, so the near side is about 7.1 thick and the
        // far side 6.1, which gives some depth.
        var ring = Shape.Oval(0, 0, 46, 14).Minus(Shape.Oval(0, -.5f, 34, 7.4f));
        // The whole ring goes behind the planet first; its front half is painted again later, over
        // the planet.
        canvas.Flat(ring.Turned(-18), Hue.Gold.Deep);
        var planet = Shape.Circle(0, 0, 28);
        canvas.Solid(planet, Hue.Violet, 3.4f, .5f, .28f);
        canvas.Within(planet, () => canvas.Placed(0, 0, 1, -18, () =>
        {
            canvas.Trace("M-34-12H10", Hue.Lilac.Light.Fade(.55f), 5);
            canvas.Trace("M-6 15H34M-30 4H-10", Hue.Violet.Deep.Dim(.2f).Fade(.5f), 4);
        }));
        // Intersecting with y 0 to 40 keeps the near half. The cut comes before the turn so that
        // it follows the ring's long axis, and the angle must match the -18 used above or the
        // halves would not line up.
        canvas.Solid(ring.And(Shape.Rect(-60, 0, 120, 40)).Turned(-18), Hue.Gold, 1.4f, .6f, .2f);
        canvas.Flat(Shape.Star(-31, -29, 7, .46f, .8f, 4).Or(Shape.Star(33, 27, 5, .46f, .6f, 4)), Hue.Sun.Main);
    }

    public static void Palm(SKCanvas canvas)
    {
        canvas.Solid(Shape.Rect(-16, 27, 33, 16, 6), Hue.Blue, 2.4f, .5f);
        // Lines with a width become outlines here, so fingers, thumb and palm can be merged and
        // shaded as one hand without seams at the joints.
        var fingers = Shape.Line("M-12 10L-20-22M-2 6L-5.5-34M9 6L11-32M17 12L27-18", 11);
        var thumb = Shape.Line("M-8 24C-22 20-27 12-33 2", 11.8f);
        canvas.Solid(fingers.Or(thumb).Or(Shape.Rect(-18, 2, 41, 32, 14)).Soft(1), Hue.Skin, 3, .9f, .26f);
        canvas.Trace("M-12 16Q2 8 15 13M-7 27Q-4 17 6 17", Hue.Wood.Light.Fade(.55f), 2.4f);
    }

    public static void Globe(SKCanvas canvas)
    {
        canvas.Solid(Shape.Rect(-20, 34, 40, 9, 4.5f), Hue.Wood, 2, .5f);
        canvas.Solid(Shape.Rect(-4, 26, 8, 12, 2), Hue.Gold.Shaded, 1.4f, .4f);
        // The arc's ends are about 69.4 apart, more than twice 33.5, so by the SVG arc rules the
        // radius grows to about 34.7 and the arc is a half circle.
        canvas.Solid(Shape.Line("M17-37A33.5 33.5 0 1 1-29 15", 5), Hue.Gold, 1.6f, .7f);
        var globe = Shape.Circle(0, -8, 27);
        canvas.Solid(globe, Hue.Sky, 3.4f, .55f);
        canvas.Within(globe, () =>
        {
            canvas.Flat(Shape.Svg("M-22-26C-10-36 4-34 4-28C4-22-6-22-6-16C-6-10 0-10-2-4C-4 2-10 0-12 8C-14 14-20 12-22 4C-24-4-32-8-30-16Z").Soft(2), Hue.Leaf.Light, Hue.Leaf.Main);
            canvas.Flat(Shape.Svg("M12-22C18-28 28-20 30-12C32 0 24 12 18 12C12 12 14 4 10 0C6-6 6-16 12-22Z").Soft(2), Hue.Leaf.Light, Hue.Leaf.Main);
        });
        // Shading follows the land so that it darkens and lights the continents too.
        canvas.Crescents(globe, 3.4f, Hue.Blue.Deep.Dim(.5f).Fade(.24f), Palette.Light.Fade(.4f));
    }

    public static void Flask(SKCanvas canvas)
    {
        var glass = Shape.Svg("M-9-36H9V-13L33 29C37 37 33 42 25 42H-25C-33 42-37 37-33 29L-9-13Z").Soft(2, 3);
        canvas.Solid(glass, Hue.Snow, 3, .9f);
        // Shrinking the outline by 4 leaves a rim of glass around the liquid, whose own path runs
        // far beyond the flask and is trimmed to fit.
        canvas.Within(glass.Shrunk(4), () =>
        {
            canvas.Flat(Shape.Svg("M-40 6Q-10-1 4 5T40 4V50H-40Z"), Hue.Pink.Main, Hue.Violet.Main);
            canvas.Dot(-10, 24, 4.4f, SKColors.White.Fade(.7f));
            canvas.Dot(8, 16, 3.2f, SKColors.White.Fade(.7f));
            canvas.Dot(14, 30, 5, SKColors.White.Fade(.55f));
        });
        canvas.Solid(Shape.Rect(-14, -42, 28, 9, 4.5f), Hue.Silver, 1.8f, .8f);
        // This bubble is above the liquid's surface, which lies near y 5, so it is drawn outside
        // the clipped block.
        canvas.Dot(-2, -9, 3.4f, Hue.Pink.Main);
        canvas.Trace("M-13-2L-19 9", SKColors.White, 3.6f);
    }
}
