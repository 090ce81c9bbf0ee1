/*
 * Paints the helpers' pictures around an origin in the middle of the icon, back to front. Two of
 * the drawings are also parts of others: Tap turns Hand and adds rays to it, and Combo shrinks
 * Magnifier over its three words. A change to Hand or Magnifier therefore shows in those too, and
 * their positions may need to follow.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>The helpers of a level. Box 48.</summary>
static class Powers
{
    public static void Magnifier(SKCanvas canvas) => canvas.Placed(-4, -4, 1, 0, () =>
    {
        // The handle is built upright below the lens and then turned as a whole. It comes first
        // because its neck begins at 14, under the ring that reaches out to 18.
        canvas.Placed(0, 0, 1, -45, () =>
        {
            canvas.Solid(Shape.Rect(-3, 14, 6, 8, 1), Hue.Gold.Shaded, 1, .3f, .2f);
            canvas.Solid(Shape.Rect(-5, 18.5f, 10, 17, 5), Hue.Rose, 1.8f, .5f, .3f);
        });
        // The glass has a radius of 14 and the ring's hole one of 12.4, so the ring drawn later
        // hides the glass's edge and no gap shows.
        canvas.Flat(Shape.Circle(0, 0, 14), Hue.Snow.Main, Hue.Sky.Light);
        canvas.Trace("M-8-1.5A8.2 8.2 0 0 1-1.5-8", SKColors.White.Fade(.95f), 3.2f);
        canvas.Solid(Shape.Ring(0, 0, 18, 12.4f), Hue.Gold, 1.7f, .7f, .35f);
    });

    public static void Pencil(SKCanvas canvas) => canvas.Placed(0, 0, 1, 45, () =>
    {
        var pencil = Shape.Svg("M-7.5-24H7.5V12L0 26L-7.5 12Z").Soft(2.6f);
        // The bands are wider than the pencil and overlap on purpose; the clip gives them its
        // outline. Order decides the borders: the wood starts at 8, but the orange drawn after it
        // runs to 11.5, so wood shows only from there.
        canvas.Within(pencil, () =>
        {
            canvas.Flat(Shape.Rect(-8, 8, 16, 20), Hue.Skin.Light, Hue.Skin.Deep);
            canvas.Flat(Shape.Rect(-8, 19, 16, 10), Palette.Ink);
            canvas.Flat(Shape.Rect(-8, -15, 16, 26.5f), Hue.Orange.Main);
            canvas.Flat(Shape.Rect(-8, -15, 5.5f, 26.5f), Hue.Orange.Light);
            canvas.Flat(Shape.Rect(2.5f, -15, 5.5f, 26.5f), Hue.Orange.Deep);
            canvas.Flat(Shape.Rect(-8, -18.5f, 16, 4.5f), Hue.Silver.Light);
            canvas.Flat(Shape.Rect(-8, -25, 16, 7), Hue.Rose.Light);
        });
        canvas.Crescents(pencil, 1.2f, Palette.Ink.Fade(.18f), Palette.Light.Fade(.35f));
    });

    public static void Tap(SKCanvas canvas)
    {
        canvas.Placed(-1, 3, 1, -10, () => Hand(canvas));
        // The rays fan out around the fingertip, which the turn and shift above bring to about
        // (-5.2, -13.5). Move the hand and these must move along.
        canvas.Trace("M-15.8-12.6L-20-14.6M-12.2-18.6L-14.6-22.2M-4.4-20.6L-3.8-23M1.6-16.6L5-20", Hue.Sun.Main, 3.4f);
    }

    /// <summary>A pointing hand in a rose cuff; the tip of its finger is at (-1.3, -17).</summary>
    public static void Hand(SKCanvas canvas)
    {
        var index = Shape.Rect(-6, -17, 9.4f, 30, 4.7f);
        var fingers = Shape.Rect(2.4f, -4.5f, 8.6f, 18, 4.3f).Or(Shape.Rect(9.6f, -2, 7.8f, 17, 3.9f));
        var palm = Shape.Rect(-6, 2.5f, 23.4f, 16.5f, 8);
        var thumb = Shape.Line("M-12.2 2.4L-3 12.5", 8.2f);
        canvas.Solid(Shape.Rect(-3.4f, 15.4f, 18, 8.4f, 3), Hue.Rose, 1.4f, .4f, .3f);
        // Joined into one shape first, so that the shading follows the outline of the whole hand
        // and not that of each part.
        canvas.Solid(index.Or(fingers).Or(palm).Or(thumb), Hue.Skin, 1.8f, .9f, .28f);
        // Joining hides where the fingers meet; these two strokes draw the gaps again, near the
        // overlaps at 3 and 10.2.
        canvas.Trace("M3-1V5.5M10.2.6V6", Hue.Wood.Light.Fade(.8f), 1.5f);
    }

    public static void Eye(SKCanvas canvas)
    {
        var eye = Shape.Svg("M-23 1Q-13-15.5 0-15.5T23 1Q13 16.5 0 16.5T-23 1Z").Soft(3);
        canvas.Solid(eye, Hue.Cream, 2, .9f);
        canvas.Flat(Shape.Circle(0, .5f, 10.6f), Hue.Blue.Deep, Hue.Sky.Light);
        canvas.Dot(0, .5f, 5.4f, Palette.Ink);
        canvas.Dot(-3.6f, -3.8f, 2.9f, SKColors.White);
        // The eye less a copy of itself 4 lower leaves a band along the upper edge: the lid.
        canvas.Flat(eye.Minus(eye.Moved(0, 4)).Soft(.4f), Palette.Ink);
    }

    /// <summary>Three words at once, and the lens that finds them.</summary>
    public static void Combo(SKCanvas canvas)
    {
        // Rows are 13.6 apart and 10.6 high, which leaves gaps of 3.
        foreach (var (y, width, hue) in new[] { (-20f, 27f, Hue.Rose), (-6.4f, 36f, Hue.Sky), (7.2f, 22f, Hue.Leaf) })
            canvas.Solid(Shape.Rect(-23, y, width, 10.6f, 5.3f), hue, 1.4f, .6f);
        canvas.Placed(9.5f, 4.5f, .8f, 0, () => Magnifier(canvas));
    }
}
