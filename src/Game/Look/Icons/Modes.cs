/*
 * Paints the pictures of the game modes, each by a static method that draws around the origin and
 * leaves scale and shadow to its caller. Parts are laid from back to front: handles, feet and caps
 * first, then the body that hides their inner ends, then details. Where a pattern must end at a
 * body's edge, it is drawn larger and clipped.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>The ways to play. Box 48.</summary>
static class Modes
{
    /// <summary>The emblem: a paper lantern whose body is a cell of the grid.</summary>
    public static void Lantern(SKCanvas canvas)
    {
        canvas.Trace("M0-23V-19", Hue.Bark.Main, 2.6f);
        canvas.Solid(Shape.Rect(-8, -21, 16, 6, 2.4f), Hue.Bark, 1, .4f, .3f);
        canvas.Solid(Shape.Rect(-8, 15, 16, 6, 2.4f), Hue.Bark, 1, .3f, .3f);
        var body = Shape.Rect(-18, -17.5f, 36, 35, 11.5f);
        // The ribs run out to 21, past the body's edge at 18, and the clip trims them to its
        // rounded shape. The body also covers the inner 2.5 units of both caps.
        canvas.Within(body, () =>
        {
            canvas.Glow(0, 3, 24, Palette.Light, Hue.Sun.Light, Hue.Gold.Main, Hue.Gold.Deep);
            canvas.Trace("M0-21C-11-21-11 21 0 21S11-21 0-21M-20-5.8H20M-20 5.8H20", Palette.GoldDeep.Fade(.38f), 1.5f);
        });
        canvas.Crescents(body, 1.6f, Hue.Bark.Deep.Fade(.2f), Palette.Light.Fade(.6f));
    }

    public static void Clock(SKCanvas canvas)
    {
        // Bells and feet come before the case, whose disc hides where they are joined.
        canvas.Solid(Shape.Line("M14-17L17-14", 7).Mirrored(), Hue.Gold, 1.2f, .5f);
        canvas.Solid(Shape.Line("M12 17L15 21", 5).Mirrored(), Hue.Rose.Shaded, 1, .2f);
        canvas.Solid(Shape.Circle(0, 1, 19.5f), Hue.Rose, 2.2f, .55f, .3f);
        canvas.Flat(Shape.Circle(0, 1, 13.8f), Hue.Cream.Deep, SKColors.White);
        // Both hands start at (0, 1), the centre of the case and dial; move all of them together.
        canvas.Trace("M0 1V-7.4M0 1L6 4.4", Palette.Ink, 3.4f);
        canvas.Dot(0, 1, 2.5f, Palette.GoldDeep);
    }

    public static void Moon(SKCanvas canvas)
    {
        // A smaller circle, set up and to the right, is cut from the larger one and leaves the
        // sickle.
        var moon = Shape.Circle(3, 0, 17.5f).Minus(Shape.Circle(11.5f, -6, 14.6f)).Soft(1.8f);
        canvas.Placed(0, 0, 1.16f, -12, () => canvas.Solid(moon, Hue.Sun, 1.8f, .7f, .28f));
        canvas.Flat(Shape.Star(13, -8, 6.4f, .46f, .7f, 4), Hue.Gold.Light);
    }

    /// <summary>A small board with one lit line.</summary>
    public static void Board(SKCanvas canvas)
    {
        canvas.Solid(Shape.Rect(-21, -21, 42, 42, 10), Hue.Cream, 2.4f, .8f, .28f);
        canvas.Solid(Shape.Line("M-10.4 10.4L10.4-10.4", 10.6f), Hue.Gold, 1.4f, .7f);
        for (var cell = 0; cell < 9; cell++)
        {
            // Column and row run from -1 to 1, with the middle cell at the origin. The lit line
            // climbs from bottom left to top right, where x equals -y: cell 2 gives (1, -1) and is
            // dark on gold, as are cells 4 and 6.
            var (x, y) = (cell % 3 - 1, cell / 3 - 1);
            canvas.Flat(Shape.Rect(x * 10.4f - 2.4f, y * 10.4f - 2.4f, 4.8f, 4.8f, 1.7f), x == -y ? Palette.WarmInk : Hue.Plum.Light.Lit(.3f));
        }
    }

    public static void Cup(SKCanvas canvas)
    {
        canvas.Solid(Shape.Line("M11 0C22-3 22 13 9 11", 4.8f), Hue.Pink.Shaded, 1.2f, .4f);
        canvas.Solid(Shape.Svg("M-18-6H14C14 10 10 19 4 19H-8C-14 19-18 10-18-6Z").Soft(3), Hue.Pink, 2.2f, .8f);
        // Painted over the upper edge of the cup, this flat oval makes it look open and full.
        canvas.Flat(Shape.Oval(-2, -6, 15, 3.4f), Hue.Bark.Main, Hue.Wood.Main);
        canvas.Solid(Shape.Rect(-20, 18, 36, 5, 2.5f), Hue.Pink, 1.2f, .6f);
        canvas.Trace("M-8-13C-11-16-5-18-8-22M2-13C-1-16 5-18 2-22", SKColors.White.Fade(.8f), 3);
    }

    public static void Calendar(SKCanvas canvas)
    {
        var page = Shape.Rect(-19, -16, 38, 37, 8);
        canvas.Solid(page, Hue.Cream, 2.2f, .8f);
        // The red band has square corners; the clip to the page rounds its top ones.
        canvas.Within(page, () => canvas.Solid(Shape.Rect(-19, -16, 38, 12.5f), Hue.Rose, 1.6f, .5f, .2f));
        canvas.Solid(Shape.Rect(6.1f, -21, 5.4f, 10, 2.7f).Mirrored(), Hue.Silver, 1, .7f, .3f);
        // Six days in two rows of three. Day 4 falls in column 1 of row 1, at x -3.6 and y 9.8,
        // and is the golden one.
        for (var day = 0; day < 6; day++)
            canvas.Flat(Shape.Rect(-13 + day % 3 * 9.4f, .6f + day / 3 * 9.2f, 7.2f, 7.2f, 2.2f), day == 4 ? Hue.Gold.Main : Hue.Sand.Main);
    }

    public static void Bolt(SKCanvas canvas) =>
        canvas.Solid(Shape.Svg("M5.5-26L-17 4.6H-3L-7 26L17-6.6H2.8Z").Soft(2.4f, 1), Hue.Sun, 2.2f, .8f, .3f);

    /// <summary>Rows of cells on their way up, the highest one lit.</summary>
    public static void Rows(SKCanvas canvas)
    {
        // The lower rows are 12.6 apart, but the golden one is 15.6 above its neighbour, so it
        // seems to have risen out of the stack.
        foreach (var (y, hue) in new[] { (8.4f, Hue.Mint.Shaded), (-4.2f, Hue.Mint), (-19.8f, Hue.Gold) })
        {
            // Gives three cells, at -20.5, -6.5 and 7.5; the next would start at 21.5 and ends the
            // loop.
            for (var x = -20.5f; x < 20; x += 14)
                canvas.Solid(Shape.Rect(x, y, 12.6f, 11.2f, 3.4f), hue, 1.4f, .5f, .28f);
        }
    }

    public static void Puzzle(SKCanvas canvas)
    {
        // Knobs are joined at the top and right, then sockets cut at the left and bottom.
        // Softening waits until the outline is whole, so the joints are rounded too.
        var piece = Shape.Rect(-17, -11, 29, 29, 5)
            .Or(Shape.Circle(-2.5f, -14, 6.4f)).Or(Shape.Circle(15, 3.5f, 6.4f))
            .Minus(Shape.Circle(-15, 3.5f, 5.4f)).Minus(Shape.Circle(-2.5f, 16.5f, 5.4f));
        canvas.Solid(piece.Soft(2, 1), Hue.Sky, 2.2f, .55f, .3f);
    }

    public static void Duo(SKCanvas canvas)
    {
        // The right player is painted first, so the left one stands in front where their shoulders
        // overlap.
        foreach (var (x, hue) in new[] { (9.4f, Hue.Sky), (-9.4f, Hue.Rose) })
        {
            canvas.Solid(Shape.Svg("M-12 21C-13 7-7 3 0 3S13 7 12 21Z").Soft(3).Moved(x, 0), hue, 1.8f, .5f, .28f);
            canvas.Solid(Shape.Circle(x, -7.6f, 8.8f), Hue.Skin, 1.6f, .8f, .22f);
        }
    }

    /// <summary>A word with a letter still to be found: the lit cell in its middle.</summary>
    public static void Gaps(SKCanvas canvas)
    {
        canvas.Solid(Shape.Rect(8.5f, -9, 15, 18.5f, 4.6f).Mirrored(), Hue.Cream, 1.6f, .9f);
        canvas.Trace("M-19.6 4.6L-16-4.6L-12.4 4.6M-18.3 1.8H-13.7M19-4.4H13.6V4.4H19M13.6 0H18", Palette.Ink, 2.9f);
        // The lit cell is wider than the gap between its neighbours, 18.4 against 17, and comes
        // after them to lie on top.
        canvas.Solid(Shape.Rect(-9.2f, -13, 18.4f, 25, 5.6f), Hue.Gold, 2, .7f, .3f);
        canvas.Flat(Shape.Rect(-5, 3.6f, 10, 3.6f, 1.8f), Palette.WarmInk);
    }
}
