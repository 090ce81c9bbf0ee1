/*
 * Paints the pictures of what is owned or spent, around an origin in the middle of the icon and
 * from back to front. Coins repeats Coin at a smaller scale, and both hearts share one outline, so
 * a full and a spent heart cover the same place. Nothing is kept between calls.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>What the player owns and spends. Box 48.</summary>
static class Valuables
{
    public static void Coin(SKCanvas canvas)
    {
        canvas.Solid(Shape.Circle(0, 0, 21.5f), Hue.Gold, 2.2f, .7f, .35f);
        canvas.Flat(Shape.Circle(0, 0, 15.5f), Hue.Gold.Deep, Hue.Sun.Main);
        var stamp = Shape.Rect(-7.4f, -7.4f, 14.8f, 14.8f, 4.4f).Turned(45);
        canvas.Flat(stamp.Moved(0, 1.5f), Palette.GoldDeep.Dim(.25f));
        canvas.Flat(stamp, Palette.Light, Hue.Gold.Light);
    }

    public static void Coins(SKCanvas canvas)
    {
        // The lowest coin comes last and lies in front. At a scale of .62 each is about 13.3 in
        // radius, so the upper two, 22 apart, overlap as well.
        foreach (var (x, y) in new[] { (-11f, -2f), (11f, -2f), (0f, 7f) })
        {
            canvas.Placed(x, y, .62f, 0, () =>
            {
                // A dark disc, slightly larger and lower than the coin, sets it off from those
                // already drawn beneath.
                canvas.Dot(0, 2.4f, 22, Hue.Bark.Main.Fade(.4f));
                Coin(canvas);
            });
        }
    }

    public static void Key(SKCanvas canvas)
    {
        var bow = Shape.Rect(-10.5f, -23, 21, 21, 8);
        var eye = Shape.Rect(-4.2f, -16.7f, 8.4f, 8.4f, 3.4f);
        var shaft = Shape.Rect(-3.4f, -6, 6.8f, 30, 2.6f);
        var teeth = Shape.Rect(0, 8.2f, 10.5f, 5.6f, 2).Or(Shape.Rect(0, 16.6f, 8.5f, 5.6f, 2));
        // The parts are laid out upright on one axis, so the turn comes last; turning them one by
        // one would need the same centre each time.
        canvas.Solid(bow.Or(shaft).Or(teeth).Minus(eye).Turned(45), Hue.Steel, 1.8f, .75f, .35f);
    }

    public static void Heart(SKCanvas canvas)
    {
        canvas.Solid(Shape.Heart(0, 0, 1), Hue.Rose, 2.4f, .6f, .3f);
        canvas.Flat(Shape.Oval(-11, -9.5f, 4.4f, 2.7f).Turned(-38, -11, -9), SKColors.White.Fade(.75f));
    }

    /// <summary>A life that is gone: its place, pressed into paper.</summary>
    public static void HeartSpent(SKCanvas canvas) => canvas.Dent(Shape.Heart(0, 0, 1), Hue.Sand);

    public static void Lock(SKCanvas canvas)
    {
        canvas.Solid(Shape.Line("M-9 0V-8A9 9 0 0 1 9-8V0", 6.4f), Hue.Silver, 1.5f, .7f, .3f);
        // Drawn after the shackle, whose ends run down to 0, to hide them behind a body that
        // begins at -4.
        canvas.Solid(Shape.Rect(-16, -4, 32, 25, 7), Hue.Gold, 2.2f, .7f, .35f);
        canvas.Flat(Shape.Circle(0, 6.4f, 3.7f).Or(Shape.Rect(-1.9f, 6.4f, 3.8f, 8.6f, 1.9f)), Palette.WarmInk.Lit(.12f));
    }
}
