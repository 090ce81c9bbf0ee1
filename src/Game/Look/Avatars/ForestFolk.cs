/*
 * Paints a further set of animal heads, each by one method that needs nothing but the canvas. Some
 * heads come from Features.Head, and those with pointed cheeks or a narrow muzzle have paths of
 * their own. Markings that must end at the head's edge are painted inside Within, after the head
 * and before the eyes. Later layers cover earlier ones, so moving a call changes what is seen.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Box 100.</summary>
static class ForestFolk
{
    public static void Fox(SKCanvas canvas)
    {
        var head = Shape.Svg("M-38-40L-14-22Q0-26 14-22L38-40Q44-6 36 10Q20 34 0 40Q-20 34-36 10Q-44-6-38-40Z").Soft(5);
        canvas.Solid(head, Hue.Orange, 4, .4f);
        // The head is the same on both sides, so it can limit the markings once, around both
        // mirrored halves.
        canvas.Within(head, () => canvas.Mirrored(() =>
        {
            canvas.Flat(Shape.Svg("M33-30L20-17L33-6Z").Soft(2), Hue.Bark.Main);
            // The path starts at x -1, a little past the middle, so the two halves overlap and no
            // orange seam shows between them. Its outer corners lie beyond the head and are cut
            // off.
            canvas.Flat(Shape.Svg("M46 2Q22 0 14 14Q8 26-1 30V50H46Z"), Palette.Cream);
        }));
        Features.Eyes(canvas, 15, 4);
        Features.Nose(canvas, 26, 8.5f, Palette.Ink);
    }

    public static void Owl(SKCanvas canvas)
    {
        var ears = Shape.Svg("M36 4L34-40L4-22Z").Mirrored();
        canvas.Solid(Features.Head(36, -24, 40).Or(ears).Soft(4), Hue.Mint, 3.6f, .45f);
        // Distance and radius are both 15.4, so the two discs just touch in the middle. A larger
        // radius alone would make the second cover part of the first.
        canvas.Mirrored(() => canvas.Solid(Shape.Circle(15.4f, -1, 15.4f), Hue.Cream, 1.8f, .9f, .2f));
        Features.Eyes(canvas, 14.4f, 0, 8);
        canvas.Solid(Shape.Svg("M-7 9H7L0 22Z").Soft(2.4f), Hue.Gold, 1.6f, .6f);
        canvas.Trace("M-20 24Q-15 30-10 24M10 24Q15 30 20 24M-5 29Q0 35 5 29", Hue.Mint.Deep.Dim(.2f), 2.8f);
    }

    public static void Frog(SKCanvas canvas)
    {
        // The bumps for the eyes join the head in one path, which leaves no outline between them.
        // They rise to y -34, while the head itself starts at -17.
        canvas.Solid(Features.Head(40, -17, 36).Or(Shape.Circle(19, -20, 14).Mirrored()).Soft(2, 3), Hue.Leaf, 3.6f, .5f);
        canvas.Mirrored(() => canvas.Dot(19, -21, 9.2f, SKColors.White));
        Features.Eyes(canvas, 18, -20, 5.6f);
        Features.Cheeks(canvas, 27, 11, Hue.Rose.Light.Fade(.8f));
        // Mouth and nostrils are one trace and share colour and width. The nostrils are lines
        // without length that show only as line ends, and the mouth sinks from 11 to 18.5.
        canvas.Trace("M-19 11Q0 26 19 11M-3.6 1V1M3.6 1V1", Hue.Leaf.Deep.Dim(.5f), 3.2f);
    }

    public static void Bear(SKCanvas canvas)
    {
        canvas.Mirrored(() =>
        {
            canvas.Solid(Shape.Circle(26, -24, 13), Hue.Wood, 2.4f, .45f);
            canvas.Dot(26, -23, 6.4f, Hue.Skin.Deep);
        });
        canvas.Solid(Features.Head(), Hue.Wood, 3.6f, .45f);
        Features.Eyes(canvas, 15, 0);
        canvas.Solid(Shape.Oval(0, 19, 16, 12), Hue.Skin, 1.6f, .7f, .14f);
        Features.Nose(canvas, 11, 6.4f, Palette.Ink);
        Features.Smile(canvas, 22, Palette.Ink);
    }

    public static void Deer(SKCanvas canvas)
    {
        // The antlers are lines given a width of 5 and made into a shape, so that they can be
        // painted like the other solid parts. Their roots, at y -26, are then covered by the head.
        canvas.Solid(Shape.Line("M11-26C12-36 22-36 24-46M17-36L12-44", 5).Mirrored(), Hue.Bark, 1.4f, .4f);
        canvas.Mirrored(() =>
        {
            canvas.Solid(Shape.Svg("M22-16C30-30 42-28 46-24C46-10 36-4 26-6Z").Soft(3), Hue.Wood, 2.2f, .45f);
            canvas.Flat(Shape.Svg("M28-13C33-21 39-21 42-20C40-12 34-9 29-10Z").Soft(1), Hue.Pink.Main);
        });
        canvas.Solid(Shape.Svg("M0-28C20-28 30-18 30-2C30 12 22 18 18 28C14 38 6 40 0 40S-14 38-18 28C-22 18-30 12-30-2C-30-18-20-28 0-28Z").Soft(3), Hue.Wood, 3.6f, .45f);
        canvas.Trace("M-7-19V-19M7-19V-19M0-13V-13", Hue.Skin.Main, 5);
        Features.Eyes(canvas, 16, 3, 5);
        canvas.Solid(Shape.Oval(0, 26, 14, 11), Hue.Skin, 1.6f, .7f, .14f);
        Features.Nose(canvas, 18, 6.4f, Palette.Ink);
        Features.Smile(canvas, 29, Palette.Ink);
    }

    public static void Hedgehog(SKCanvas canvas)
    {
        canvas.Solid(Shape.Star(0, 0, 45, .84f, 2, 15), Hue.Bark, 3.4f, .4f);
        // The smaller star sits 3 lower, so the dark one behind shows 12 above it but only 6
        // below.
        canvas.Solid(Shape.Star(0, 3, 36, .86f, 1.6f, 13), Hue.Wood, 2.4f, .3f);
        canvas.Solid(Shape.Circle(11, 2, 15).Mirrored().Or(Shape.Oval(0, 18, 23, 17)).Soft(2, 5), Hue.Skin, 2.4f, .8f, .2f);
        Features.Eyes(canvas, 11, 5);
        Features.Cheeks(canvas, 17, 18, Hue.Rose.Light.Fade(.7f));
        Features.Nose(canvas, 14, 7, Palette.Ink);
        Features.Smile(canvas, 25, Palette.Ink);
    }

    public static void Raccoon(SKCanvas canvas)
    {
        canvas.Mirrored(() =>
        {
            canvas.Solid(Shape.Svg("M12-20C16-40 30-44 36-38C40-28 36-14 28-8Z").Soft(4), Hue.Silver.Shaded, 2.4f, .5f);
            canvas.Flat(Shape.Svg("M20-22C22-32 29-34 31-31C33-25 30-18 26-15Z").Soft(1.4f), Hue.Cream.Main);
        });
        var head = Shape.Svg("M0-27C26-27 34-12 44 12C32 30 18 38 0 38S-32 30-44 12C-34-12-26-27 0-27Z").Soft(3);
        canvas.Solid(head, Hue.Silver, 3.6f, .6f);
        canvas.Within(head, () =>
        {
            canvas.Flat(Shape.Svg("M0 0C10-12 30-14 50 12C34 24 14 20 0 8Z").Soft(2).Mirrored(), Palette.Cream);
            // The dark mask goes over the cream one and is smaller, which leaves a cream rim. The
            // cream reaches x 50 and relies on the head's edge to end it.
            canvas.Flat(Shape.Svg("M4-2C12-10 24-8 36 10C26 18 10 16 4 8Z").Soft(3).Mirrored(), Hue.Plum.Main);
        });
        canvas.Mirrored(() => canvas.Dot(15, 3, 5.8f, SKColors.White));
        Features.Eyes(canvas, 15, 3, 4.2f);
        canvas.Solid(Shape.Oval(0, 23, 14, 11), Hue.Cream, 1.4f, .8f, .14f);
        Features.Nose(canvas, 15, 6.4f, Palette.Ink);
        Features.Smile(canvas, 26, Palette.Ink);
    }

    public static void Bat(SKCanvas canvas)
    {
        canvas.Mirrored(() =>
        {
            canvas.Solid(Shape.Svg("M6-14C8-38 26-46 40-42C44-24 36-6 28 0Z").Soft(4), Hue.Plum, 2.6f, .35f);
            canvas.Flat(Shape.Svg("M16-18C19-30 28-35 34-34C35-24 31-14 26-10Z").Soft(2), Hue.Pink.Deep);
        });
        // The copy swaps only the main tone for the light one, so the face stands out from the
        // ears, which keep the plain hue.
        canvas.Solid(Features.Head(35, -24, 38), Hue.Plum with { Main = Hue.Plum.Light }, 3.6f, .35f);
        canvas.Mirrored(() => canvas.Dot(14.6f, 0, 8.6f, Hue.Sun.Light));
        // The eyes sit 1 nearer to the middle than the yellow discs beneath.
        Features.Eyes(canvas, 13.6f, 0, 5);
        Features.Nose(canvas, 10, 5, Hue.Pink.Main);
        canvas.Trace("M-12 20Q0 28 12 20", Hue.Plum.Deep, 3);
        // The fangs' upper corners, (5, 23) and (11, 21), follow the mouth, which is at about 23.3
        // and 20.6 there. If the mouth moves, they must too.
        canvas.Flat(Shape.Svg("M5 23L11 21L8 30Z").Soft(.8f).Mirrored(), SKColors.White);
    }
}
