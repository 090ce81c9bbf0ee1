/*
 * Paints the travel pictures, each method drawing straight onto the canvas it is given.
 * Coordinates centre on the origin with y growing downward, and shapes are painted back to front,
 * so the order of calls decides what hides what. Many parts are drawn larger than they show,
 * because a later shape covers their ends. The methods share no state and don't depend on each
 * other.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>What takes people elsewhere. Box 100.</summary>
static class Journeys
{
    public static void Balloon(SKCanvas canvas)
    {
        var envelope = Shape.Svg("M0-44C20-44 33-30 33-13C33 3 18 13 10 21H-10C-18 13-33 3-33-13C-33-30-20-44 0-44Z").Soft(3);
        canvas.Flat(envelope, Hue.Rose.Light, Hue.Rose.Deep);
        canvas.Within(envelope, () =>
        {
            // Both stripes run from y -46 to 24, past the envelope's -44 and 21, and rely on
            // Within to trim them. The narrower one goes second, leaving a yellow band on either
            // side of it.
            canvas.Flat(Shape.Svg("M0-46C22-46 24 4 8 24H-8C-24 4-22-46 0-46Z"), Hue.Sun.Light);
            canvas.Flat(Shape.Svg("M0-46C9-46 10 4 4 24H-4C-10 4-9-46 0-46Z"), Hue.Rose.Light, Hue.Rose.Deep);
        });
        // Shading comes after the stripes so that it lies over them as well as over the envelope.
        canvas.Crescents(envelope, 3.4f, Hue.Rose.Deep.Dim(.5f).Fade(.22f), Palette.Light.Fade(.45f));
        canvas.Trace("M-8 21L-6.5 32M8 21L6.5 32", Hue.Bark.Main, 2);
        // The basket starts at y 31 and the ropes end at 32, so drawing it last hides their ends.
        canvas.Solid(Shape.Rect(-9, 31, 18, 13, 4), Hue.Wood, 1.8f, .45f);
    }

    public static void Car(SKCanvas canvas)
    {
        canvas.Solid(Shape.Svg("M-24-4L-15-24H13L26-4Z").Soft(5), Hue.Mint, 2.4f, .5f, .1f);
        // Joining both panes into one path fills them together; the gap from x -2.4 to 2.4 is left
        // as the door pillar.
        canvas.Flat(Shape.Svg("M-17-4L-11-18.5H-2.4V-4Z").Soft(2).Or(Shape.Svg("M2.4-4V-18.5H10.5L19-4Z").Soft(2)), Hue.Snow.Main);
        // The body's top at y -6 covers the foot of the cabin and windows, which end at -4.
        canvas.Solid(Shape.Rect(-42, -6, 84, 27, 11), Hue.Mint, 3.2f, .5f);
        canvas.Flat(Shape.Rect(33, 0, 9, 8, 3.6f), Hue.Sun.Light);
        canvas.Flat(Shape.Rect(-42, 0, 6, 8, 2.6f), Hue.Rose.Main);
        foreach (var x in new[] { -22f, 22f })
        {
            canvas.Solid(Shape.Circle(x, 21, 11.5f), Hue.Plum, 2, .25f, .3f);
            canvas.Solid(Shape.Circle(x, 21, 5), Hue.Silver, 1.2f, .7f);
        }
    }

    public static void Map(SKCanvas canvas)
    {
        // Neighbouring panels share their edges at x -15 and 14. Each string opens with an
        // absolute M and closes with Z, so concatenating them still gives valid path data with
        // three outlines.
        var panels = new[] { "M-42-10L-15-20V29L-42 39Z", "M-15-20L14-10V39L-15 29Z", "M14-10L42-20V29L14 39Z" };
        canvas.Solid(Shape.Svg(string.Concat(panels)).Soft(2), Hue.Cream, 2.6f, .9f);
        canvas.Flat(Shape.Svg(panels[1]), Hue.Sand.Main.Fade(.5f));
        canvas.Flat(Shape.Svg("M-42 16Q-30 6-15 14V29L-42 39Z").Soft(1.4f), Hue.Leaf.Light, Hue.Leaf.Main);
        canvas.Flat(Shape.Svg("M26-14.5L42-20V6Q32 4 26-14.5Z").Soft(1.4f), Hue.Sky.Light, Hue.Sky.Main);
        // Marks of .1 every 7.5 units turn the 4-wide line into a dotted trail. The effect is
        // declared before the pen, so it is disposed after the pen that uses it.
        using (var dashes = SKPathEffect.CreateDash([.1f, 7.4f], 0))
        using (var pen = Brush.Pen(Hue.Rose.Main, 4))
        using (var route = Shape.Svg("M-30 0C-24 12-10 4-6 14S8 28 16 16"))
        {
            pen.PathEffect = dashes;
            canvas.DrawPath(route, pen);
        }
        canvas.Flat(Shape.Oval(19, 14, 7, 3), Palette.Ink.Fade(.25f));
        // The tip at 19, 14 stands in the middle of the oval shadow. The arc of radius 15 from x 4
        // to 34 is a half circle around 19, -20, where the dot goes.
        canvas.Solid(Shape.Svg("M19 14C12 0 4-6 4-20A15 15 0 0 1 34-20C34-6 26 0 19 14Z").Soft(1.6f), Hue.Rose, 3, .6f);
        canvas.Dot(19, -20, 6, Palette.Cream);
    }

    /// <summary>
    /// The plane is drawn upright about x 0 so its wings can be mirrored, then turned 45 degrees as
    /// a whole. The fuselage follows the wings and hides the seam where their halves meet.
    /// </summary>
    public static void Plane(SKCanvas canvas) => canvas.Placed(-1, 1, 1, 45, () =>
    {
        canvas.Solid(Shape.Rect(13, -9, 8, 15, 4).Mirrored(), Hue.Plum, 1.4f, .3f);
        canvas.Solid(Shape.Svg("M0-12L44 12Q47 14 46 21L0 10Z").Soft(1.6f).Mirrored(), Hue.Blue, 2.4f, .5f);
        canvas.Solid(Shape.Svg("M0 24L18 35Q20 37 19 42L0 37Z").Soft(1.4f).Mirrored(), Hue.Blue, 2, .5f);
        canvas.Solid(Shape.Svg("M0-47C7-42 8.5-30 8.5-20L6 34Q5 43 0 43T-6 34L-8.5-20C-8.5-30-7-42 0-47Z").Soft(1.4f), Hue.Snow, 2.6f, .9f, .3f);
        canvas.Flat(Shape.Svg("M-6-31Q0-38 6-31L5-26Q0-30-5-26Z").Soft(1), Hue.Plum.Light);
        canvas.Solid(Shape.Rect(-1.8f, 24, 3.6f, 21, 1.8f), Hue.Rose, 1, .5f);
    });

    public static void PirateShip(SKCanvas canvas)
    {
        canvas.Solid(Shape.Rect(-3, -42, 6, 56, 2), Hue.Bark, 1.4f, .4f);
        canvas.Solid(Shape.Svg("M2-46L20-41L2-35Z").Soft(1.2f), Hue.Rose, 1.2f, .5f);
        canvas.Solid(Shape.Svg("M-25-30Q0-35 25-30Q34-12 25 6Q0 0-25 6Q-16-12-25-30Z").Soft(2), Hue.Plum, 2.8f, .4f);
        // The eyes are cut out rather than painted, so the sail shows through. They sit 3.4 to
        // either side of the skull's centre at x 4.
        var skull = Shape.Circle(4, -17, 9).Or(Shape.Rect(-1, -14, 10, 10, 2.6f)).Minus(Shape.Circle(.6f, -16, 2.5f)).Minus(Shape.Circle(7.4f, -16, 2.5f));
        canvas.Flat(skull, Palette.Cream);
        var hull = Shape.Svg("M-43 6L-28 13H26L43 4C42 20 34 34 26 36H-26C-34 34-42 22-43 6Z").Soft(3);
        canvas.Solid(hull, Hue.Wood, 3, .5f);
        canvas.Within(hull, () => canvas.Trace("M-44 20H44", Hue.Bark.Main.Fade(.7f), 3));
        canvas.Dot(-16, 26, 3, Hue.Gold.Light);
        canvas.Dot(0, 26, 3, Hue.Gold.Light);
        canvas.Dot(16, 26, 3, Hue.Gold.Light);
        // The waves go last to cover the bottom of the hull, which reaches y 36.
        canvas.Solid(Shape.Svg("M-46 36Q-38 29-31 36T-15 36T0 36T15 36T31 36T46 36V40Q46 44 42 44H-42Q-46 44-46 40Z").Soft(1), Hue.Sky, 2, .6f);
    }
}
