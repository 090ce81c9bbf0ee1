/*
 * Paints stars, a trophy and a crown around the origin of whatever canvas it is given, without
 * scaling or shadow of its own. Icon reaches these drawings by kind, while LeagueStar puts a
 * number on Star and the Boss emoji wears Crown. The star versions share one outline, so they can
 * take each other's place without a shift.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>What the player wins. Box 48.</summary>
static class Honours
{
    /// <summary>
    /// Built anew at each use, so nobody holds on to a shared path that another drawing could
    /// change.
    /// </summary>
    static SKPath StarShape => Shape.Star(0, 0, 24, .56f, 3.6f);

    public static void Star(SKCanvas canvas) => canvas.Solid(StarShape, Hue.Gold, 2.4f, .75f, .3f);

    /// <summary>A star still dark, on the night sky.</summary>
    public static void StarUnlit(SKCanvas canvas) => canvas.Solid(StarShape, new Hue("#46349A", "#3B2B88", "#2C1F6B"), 2, .15f, .3f);

    /// <summary>A star still missing, on a lilac picture.</summary>
    public static void StarDent(SKCanvas canvas) => canvas.Dent(StarShape, Hue.Lilac);

    /// <summary>A paper star with a light in it, as it hangs above a finished level.</summary>
    public static void StarLantern(SKCanvas canvas)
    {
        Star(canvas);
        canvas.Within(StarShape, () =>
        {
            // The last colour is fully transparent, so the glow melts into the golden star painted
            // beneath it.
            canvas.Glow(0, 2, 17, Palette.Light, Hue.Sun.Light.Fade(.75f), Hue.Sun.Main.Fade(0));
            // Five folds, 72 degrees apart, run from near the centre towards the five points.
            for (var fold = 0; fold < 5; fold++)
                canvas.Placed(0, 0, 1, fold * 72, () => canvas.Trace("M0-3V-20", Palette.GoldDeep.Fade(.38f), 1.1f));
        });
    }

    public static void Trophy(SKCanvas canvas)
    {
        canvas.Solid(Shape.Line("M13-15C24-16 22 1 8 1", 4.6f).Mirrored(), Hue.Gold.Shaded, 1.3f, .5f, .3f);
        canvas.Solid(Shape.Rect(-3.2f, 4, 6.4f, 12, 2), Hue.Gold.Shaded, 1, .2f, .3f);
        canvas.Solid(Shape.Rect(-11, 13.6f, 22, 8, 3.4f), Hue.Rose, 1.6f, .45f, .3f);
        canvas.Solid(Shape.Svg("M-14.5-21H14.5C15-5 11 7 0 8.5C-11 7-15-5-14.5-21Z").Soft(3), Hue.Gold, 2.2f, .75f, .3f);
        canvas.Flat(Shape.Star(0, -8.6f, 7.2f, .52f, 1.2f), Palette.Light);
    }

    public static void Crown(SKCanvas canvas)
    {
        // The balls go first, so the crown's points overlap them and seem to carry them.
        foreach (var (x, y) in new[] { (-20f, -10.5f), (0f, -17.4f), (20f, -10.5f) })
            canvas.Solid(Shape.Circle(x, y, 3.9f), Hue.Sun, 1, .7f, .3f);
        canvas.Solid(Shape.Svg("M-20-9L-10.4-1.6L0-16L10.4-1.6L20-9L15.6 15H-15.6Z").Soft(2.4f, 1), Hue.Gold, 2, .75f, .32f);
        foreach (var (x, jewel) in new[] { (-8.6f, Hue.Sky), (0f, Hue.Rose), (8.6f, Hue.Sky) })
            canvas.Solid(Shape.Rect(x - 2.6f, 4, 5.2f, 5.2f, 1.8f).Turned(45, x, 6.6f), jewel, .8f, .5f, .2f);
    }
}
