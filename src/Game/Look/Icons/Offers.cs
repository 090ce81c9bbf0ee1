/*
 * Paints each picture straight onto the canvas it is given, with the origin in the middle of the
 * icon, so coordinates run from about -24 to 24. Later calls cover earlier ones, which makes the
 * order of the lines part of the drawing. Parts that are turned, mirrored or clipped are drawn in
 * callbacks, in coordinates of their own. The methods keep no state and do not need each other.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>What shops and side screens offer. Box 48.</summary>
static class Offers
{
    /// <summary>A video that brings a reward: the clapperboard.</summary>
    public static void Video(SKCanvas canvas)
    {
        canvas.Solid(Shape.Rect(-20, -7, 40, 27.5f, 6.5f), Hue.Sky, 2.2f, .45f, .3f);
        var play = Shape.Svg("M-5-1.5L9.5 7L-5 15.5Z").Soft(2.4f);
        // The same triangle 1.5 lower and half transparent serves as a shadow, so it has to come
        // before the cream one.
        canvas.Flat(play.Moved(0, 1.5f), Hue.Blue.Deep.Dim(.3f).Fade(.55f));
        canvas.Flat(play, Palette.Cream);
        // The origin moves to the left end of the clap, so the turn of -12 swings it about its
        // hinge and not about its middle.
        canvas.Placed(-19.4f, -5.4f, 1, -12, () =>
        {
            var clap = Shape.Rect(-1, -9.6f, 41, 10.4f, 3.6f);
            canvas.Solid(clap, Hue.Cream, 1.6f, .8f);
            canvas.Within(clap, () =>
            {
                // Stripes start at 1.5, 12.9, 24.3 and 35.7. They are taller than the clap, and
                // the clip around them trims them to it.
                for (var x = 1.5f; x < 40; x += 11.4f)
                    canvas.Flat(Shape.Svg("M0 3H5.7L10.9-12H5.2Z").Moved(x, 0), Hue.Rose.Light, Hue.Rose.Deep);
            });
            canvas.Crescents(clap, 1.4f, Hue.Rose.Deep.Dim(.4f).Fade(.2f), Palette.Light.Fade(.35f));
        });
    }

    /// <summary>A megaphone that is told to be quiet.</summary>
    public static void NoAds(SKCanvas canvas)
    {
        canvas.Placed(-2.5f, -3, 1, -14, () =>
        {
            canvas.Solid(Shape.Svg("M-9 2L0 4L2 18Q-3 20.5-6 17.5Z").Soft(2), Hue.Rose.Shaded, 1.4f, .3f, .3f);
            canvas.Solid(Shape.Svg("M-12-7.5C-2-8 8-12 16-19V15.5C8 8.5-2 6-12 5.5Z").Soft(2.6f), Hue.Gold, 2, .7f, .3f);
            canvas.Solid(Shape.Oval(16, -1.6f, 4.8f, 17.4f), Hue.Cream, 1.4f, .8f, .2f);
            canvas.Solid(Shape.Rect(-20, -8.2f, 11.5f, 14.4f, 4.4f), Hue.Rose, 1.8f, .5f, .3f);
        });
        canvas.Solid(Shape.Circle(12.5f, 12.5f, 11.4f), Hue.Rose, 1.6f, .5f, .3f);
        canvas.Dot(12.5f, 12.5f, 7, Palette.Cream);
        canvas.Trace("M8 8L17 17", Hue.Rose.Deep, 4);
    }

    public static void WordBook(SKCanvas canvas)
    {
        canvas.Solid(Shape.Svg("M-22-13L0-10L22-13V15L0 19L-22 15Z").Soft(3), Hue.Rose, 1.8f, .4f, .3f);
        canvas.Mirrored(() => canvas.Solid(Shape.Svg("M0-11C5-18 15-18 19.4-16V11C15 9.4 5 9.4 0 15Z").Soft(1.4f), Hue.Cream, 1.4f, .8f, .16f));
        // The last number is an index into Palette.FoundWords and must stay below that array's
        // length.
        foreach (var (x, y, width, word) in new[] { (-16f, -9.4f, 12f, 1), (-16f, -1.4f, 9f, 2), (4.4f, -9.4f, 9f, 3), (4.4f, -1.4f, 12f, 0) })
            canvas.Flat(Shape.Rect(x, y, width, 5, 2.5f), Palette.FoundWords[word]);
    }

    public static void Globe(SKCanvas canvas)
    {
        var globe = Shape.Circle(0, 0, 20.5f);
        canvas.Solid(globe, Hue.Sky, 2.2f, .55f, .3f);
        // The curve touches the rim at both poles, so the clip is what cuts off the outer half of
        // its stroke there.
        canvas.Within(globe, () => canvas.Trace("M0-20.5C-11.5-20.5-11.5 20.5 0 20.5S11.5-20.5 0-20.5M-19-6.6H19M-19 6.6H19", SKColors.White.Fade(.85f), 2.6f));
    }
}
