/*
 * Paints buildings and a fairground wheel, each public method composing one picture from back to
 * front around the origin. City calls Tower for each of its buildings, while the others place
 * their parts directly. Lit windows and cabin colours follow from loop counters, so a picture
 * comes out the same each time it is painted.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Box 100.</summary>
static class Places
{
    public static void Barn(SKCanvas canvas)
    {
        canvas.Solid(Shape.Rect(19, -30, 22, 69, 4), Hue.Silver, 2.4f, .6f);
        canvas.Solid(Shape.Svg("M17-26C17-44 43-44 43-26Z").Soft(2), Hue.Steel, 2, .6f);
        canvas.Solid(Shape.Svg("M-35 39V-4L-26-20L-9-32L8-20L17-4V39Z").Soft(2), Hue.Rose, 3, .4f);
        canvas.Solid(Shape.Line("M-40-2L-29-21L-9-35L11-21L22-2", 7), Hue.Cream, 2, .8f, .3f);
        canvas.Solid(Shape.Rect(-15, -17, 12, 12, 4), Hue.Sun, 1.6f, .6f);
        canvas.Flat(Shape.Rect(-23, 9, 28, 30, 2), Hue.Rose.Deep.Dim(.25f));
        // After Z the pen is back at -21, 11, so the following L draws the first diagonal of the
        // door from there.
        canvas.Trace("M-21 11H3V37H-21ZL3 37M3 11L-21 37", Hue.Cream.Main, 3.4f);
    }

    public static void City(SKCanvas canvas)
    {
        Tower(canvas, -43, -12, 28, 4, Hue.Sky);
        Tower(canvas, 15, -20, 28, 5, Hue.Teal);
        canvas.Trace("M0-36V-45", Hue.Rose.Main, 3);
        // The middle tower goes last: it overlaps both neighbours by 4 and hides the foot of the
        // mast.
        Tower(canvas, -19, -38, 38, 7, Hue.Violet);
    }

    /// <summary>
    /// Height is 41 - top, so towers of any height stand on the same line at y 41. The number of
    /// floors must suit the height, as rows are 10 apart from top + 8: seven floors from -38 end at
    /// 36.
    /// </summary>
    static void Tower(SKCanvas canvas, float x, float top, float width, int floors, Hue hue)
    {
        canvas.Solid(Shape.Rect(x, top, width, 41 - top, 4), hue, 2.6f, .55f);
        var across = width > 30 ? 3 : 2;
        for (var window = 0; window < floors * across; window++)
        {
            // False when window % 5 is 3, for example 3 * 7 % 5 = 1, so windows 3, 8 and 13 are
            // dark.
            var lit = window * 7 % 5 != 1;
            // Columns are centred on the tower: two lie at -5 and 5, three at -10, 0 and 10, less
            // 3 for half a window. Integer division gives the row.
            var (left, down) = (x + width / 2 + (window % across - (across - 1) / 2f) * 10 - 3, top + 8 + window / across * 10);
            canvas.Flat(Shape.Rect(left, down, 6, 6, 1.6f), lit ? Hue.Sun.Light : hue.Deep.Dim(.2f));
        }
    }

    public static void BigWheel(SKCanvas canvas)
    {
        canvas.Solid(Shape.Line("M0-6L-20 40M0-6L20 40", 5.4f).Or(Shape.Rect(-29, 36, 58, 7, 3.5f)), Hue.Blue, 1.8f, .5f);
        var spokes = Shape.Ring(0, -6, 30, 26);
        // Each line crosses the whole wheel through its centre, so four of them make eight spokes.
        for (var spoke = 0; spoke < 4; spoke++)
            spokes = spokes.Or(Shape.Line("M0-34V22", 2.4f).Turned(spoke * 45, 0, -6));
        canvas.Solid(spokes, Hue.Silver, 1, .6f);
        for (var cabin = 0; cabin < 8; cabin++)
        {
            // Angles start at the top, so cabin 0 has sin 0 and cos 1. Only the position goes
            // round; the cabins themselves are not turned and hang upright.
            var (sin, cos) = MathF.SinCos(cabin * MathF.PI / 4);
            var hue = (cabin % 4) switch { 0 => Hue.Rose, 1 => Hue.Sun, 2 => Hue.Leaf, _ => Hue.Orange };
            canvas.Solid(Shape.Rect(sin * 29 - 6.5f, -6 - cos * 29 - 5, 13, 12.4f, 4.4f), hue, 1.8f, .6f);
        }
        canvas.Solid(Shape.Circle(0, -6, 6), Hue.Gold, 1.6f, .7f);
    }

    public static void Castle(SKCanvas canvas)
    {
        foreach (var x in new[] { -28f, 28f })
        {
            canvas.Solid(Shape.Rect(x - 10, -14, 20, 52, 3), Hue.Silver, 2.2f, .6f);
            canvas.Solid(Shape.Svg("M0-42L14-12H-14Z").Soft(3).Moved(x, 0), Hue.Rose, 2.2f, .5f);
            canvas.Flat(Shape.Rect(x - 3, -4, 6, 9, 3), Hue.Plum.Light);
        }
        var wall = Shape.Rect(-22, -2, 44, 40, 3).Or(Shape.Rect(12, -9, 10, 12, 2).Mirrored()).Or(Shape.Rect(-5, -9, 10, 12, 2));
        canvas.Solid(wall, Hue.Snow, 2.4f, .7f);
        // The intersection cuts off the door's rounded lower end at y 38, level with the foot of
        // the wall, and leaves the arch.
        canvas.Solid(Shape.Rect(-9, 14, 18, 30, 9).And(Shape.Rect(-9, 14, 18, 24)), Hue.Wood, 1.6f, .35f, .1f);
        canvas.Dot(4.4f, 28, 1.7f, Hue.Gold.Light);
    }
}
