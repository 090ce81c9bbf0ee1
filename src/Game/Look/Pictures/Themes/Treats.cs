/*
 * Paints the food pictures, each method drawing one treat onto the given canvas, back to front and
 * around the origin. Stripes, pleats and layers are usually drawn too large and held inside an
 * outline by Within. Crescents, where used, come after such details so that the shading covers
 * them too. The methods are independent and keep no state.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Things to eat. Box 100.</summary>
static class Treats
{
    public static void Apple(SKCanvas canvas)
    {
        canvas.Trace("M0-20C0-28 3-34 7-38", Hue.Bark.Main, 5);
        canvas.Solid(Shape.Svg("M5-27C8-42 24-44 34-38C30-26 16-22 5-27Z").Soft(2), Hue.Leaf, 2, .4f);
        canvas.Solid(Shape.Svg("M0-18C8-28 38-26 37 4C36 28 18 42 8 40C3 38-3 38-8 40C-18 42-36 28-37 4C-38-26-8-28 0-18Z").Soft(4), Hue.Cherry, 4, .45f);
        canvas.Flat(Shape.Oval(-21, -4, 5, 9).Turned(28, -21, -6), SKColors.White.Fade(.65f));
    }

    public static void Pizza(SKCanvas canvas)
    {
        canvas.Solid(Shape.Svg("M-36-22Q0-42 36-22L2 40H-2Z").Soft(4), Hue.Sun, 3, .5f);
        // The crust follows the cheese to cover its upper edge, and the toppings come after both.
        canvas.Solid(Shape.Svg("M-42-21Q0-48 42-21Q43-11 34-13Q0-32-34-13Q-43-11-42-21Z").Soft(4), Hue.Bread, 3, .5f);
        foreach (var (x, y) in new[] { (-14f, -8f), (13f, -6f), (0f, 13f) })
            canvas.Solid(Shape.Circle(x, y, 8), Hue.Cherry, 1.6f, .4f);
        foreach (var (x, y, turn) in new[] { (-2f, -13f, 30f), (-9f, 6f, -30f), (9f, 7f, 50f) })
            canvas.Flat(Shape.Rect(x - 3.6f, y - 1.6f, 7.2f, 3.2f, 1.6f).Turned(turn, x, y), Hue.Leaf.Deep);
    }

    public static void Cupcake(SKCanvas canvas)
    {
        var cup = Shape.Svg("M-27 6H27L20 40H-20Z").Soft(4);
        canvas.Solid(cup, Hue.Sky, 3, .3f);
        // The pleats lean in from 22 to 16.4, much as the cup narrows from 27 to 20. They start
        // above the rim and end below the base, so no ends show.
        canvas.Within(cup, () => canvas.Trace("M-22 4L-16.4 42M-11 4L-8.2 42M0 4V42M11 4L8.2 42M22 4L16.4 42", Hue.Blue.Deep.Fade(.5f), 3));
        // Merging the swirls before shading makes one mass of cream. Its lower edge at y 12 covers
        // the cup's rim at 6.
        var cream = Shape.Circle(20, 0, 13).Mirrored().Or(Shape.Rect(-26, -8, 52, 20, 9)).Or(Shape.Circle(9.5f, -13, 13).Mirrored()).Or(Shape.Circle(0, -24, 11));
        canvas.Solid(cream.Soft(2, 3), Hue.Pink, 3.6f, .6f);
        canvas.Solid(Shape.Circle(0, -36, 7.6f), Hue.Cherry, 2, .5f, .3f);
        canvas.Dot(-2.6f, -38.6f, 1.9f, SKColors.White.Fade(.85f));
        (float X, float Y, float Turn, Hue Hue)[] sprinkles =
            [(-18, -2, 30, Hue.Sun), (-6, -15, -40, Hue.Cream), (8, -4, 20, Hue.Sky), (20, 1, -30, Hue.Sun), (12, -18, 60, Hue.Sky), (-7, 3, 70, Hue.Cream)];
        foreach (var (x, y, turn, hue) in sprinkles)
            canvas.Flat(Shape.Rect(x - 3.6f, y - 1.5f, 7.2f, 3, 1.5f).Turned(turn, x, y), hue.Main);
    }

    public static void Popcorn(SKCanvas canvas)
    {
        var corn = Shape.Circle(0, -26, 14).Or(Shape.Circle(15, -20, 12).Mirrored()).Or(Shape.Circle(25, -9, 10).Mirrored()).Or(Shape.Circle(8, -10, 12).Mirrored()).Soft(1, 1);
        // The corn goes before the tub, whose front then hides the lower kernels.
        canvas.Solid(corn, Hue.Cream, 3, .9f);
        canvas.Trace("M-16-22Q-12-27-8-23M3-30Q8-33 11-28M12-15Q17-19 20-14M-8-12Q-4-17 0-13M-26-11Q-23-15-19-12", Hue.Sun.Main, 4);
        var tub = Shape.Svg("M-29-6Q0 0 29-6L21 42H-21Z").Soft(3);
        canvas.Solid(tub, Hue.Cream, 3, .5f);
        canvas.Within(tub, () =>
        {
            // Stripe centres move from 23 at the top to 17 at the bottom and half widths from 5.8
            // to 4.4, following the taper of the tub. For x = 1 the stripe spans 17.2 to 28.8 at
            // the top and 12.6 to 21.4 below.
            foreach (var x in new[] { -1f, 0, 1 })
                canvas.Flat(Shape.Svg($"M{x * 23 - 5.8f}-10H{x * 23 + 5.8f}L{x * 17 + 4.4f} 44H{x * 17 - 4.4f}Z"), Hue.Rose.Light, Hue.Rose.Deep);
        });
        canvas.Crescents(tub, 3, Hue.Rose.Deep.Dim(.4f).Fade(.2f), Palette.Light.Fade(.5f));
    }

    public static void Toast(SKCanvas canvas)
    {
        var slice = Shape.Svg("M-30-8C-44-12-44-38-20-38H20C44-38 44-12 30-8V30C30 38 28 40 22 40H-22C-28 40-30 38-30 30Z").Soft(4);
        canvas.Solid(slice, Hue.Bread, 3.6f, .4f);
        // Shrinking the slice by 5 leaves the bread colour visible as an even crust.
        canvas.Flat(slice.Shrunk(5), Hue.Sand.Light.Lit(.3f), Hue.Sand.Light);
        canvas.Solid(Shape.Svg("M-18-14C-14-24 0-22 6-23C18-24 26-14 22-4C20 2 25 10 18 18C10 25 0 20-8 23C-18 24-24 14-20 5C-18-1-21-6-18-14Z").Soft(3, 3), Hue.Cream, 2.2f, .9f, .3f);
        canvas.Solid(Shape.Circle(2, 0, 10.5f), Hue.Gold, 2.4f, .7f);
        canvas.Dot(-1.6f, -4, 2.4f, SKColors.White.Fade(.85f));
    }

    /// <summary>
    /// The lolly is drawn upright, and the whole of it is then turned 12 degrees.
    /// </summary>
    public static void IceLolly(SKCanvas canvas) => canvas.Placed(0, 0, 1, 12, () =>
    {
        canvas.Solid(Shape.Rect(-5, 14, 10, 32, 5), Hue.Wood, 1.8f, .5f);
        // The two overlapping circles are bitten out before Soft is applied, so the edges of the
        // bite are softened with the rest.
        var ice = Shape.Svg("M-22-22C-22-36-12-45 0-45S22-36 22-22V16C22 22 19 24 14 24H-14C-19 24-22 22-22 16Z").Minus(Shape.Circle(21, -39, 11)).Minus(Shape.Circle(27, -28, 9)).Soft(2.4f, 1);
        canvas.Solid(ice, Hue.Rose, 3.4f, .5f);
        canvas.Within(ice, () =>
        {
            // This layer fills everything from about y -18 down, and the next covers it from about
            // 4, leaving three bands: rose, orange and yellow.
            canvas.Flat(Shape.Svg("M-30-18Q-15-10 0-18T30-18V40H-30Z"), Hue.Orange.Light, Hue.Orange.Main);
            canvas.Flat(Shape.Svg("M-30 4Q-15 12 0 4T30 4V40H-30Z"), Hue.Sun.Light, Hue.Sun.Main);
        });
        canvas.Crescents(ice, 3.4f, Hue.Bark.Deep.Fade(.24f), Palette.Light.Fade(.5f));
        canvas.Trace("M-13-26V-10", SKColors.White.Fade(.7f), 4.4f);
    });
}
