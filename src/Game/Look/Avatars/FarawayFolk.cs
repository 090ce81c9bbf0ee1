/*
 * Paints animal heads, one static method for each, straight onto the canvas it is given. There is
 * no state and no method calls another, so a face can be changed alone. What matters is the order
 * within a method: later paint covers earlier, so the work goes from what lies behind, such as
 * ears or a mane, to what lies in front. The origin is the middle of the face and y grows
 * downwards. Heads, eyes, noses and smiles come from Features where its forms fit; elsewhere a
 * method draws its own path.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Box 100.</summary>
static class FarawayFolk
{
    public static void Lion(SKCanvas canvas)
    {
        var mane = Shape.Circle(0, 2, 34);
        // Twelve curls, 30 degrees apart, close the ring. Their centres lie on the mane's edge:
        // (0, -32) is 34 from the pivot (0, 2), which is the mane's radius. The ring reaches 34 +
        // 10.4 = 44.4 from the pivot, so its lowest point is 46.4, still within 50. Joined into
        // one path, the curls get no outlines between them.
        for (var curl = 0; curl < 12; curl++)
            mane = mane.Or(Shape.Circle(0, -32, 10.4f).Turned(curl * 30, 0, 2));
        canvas.Solid(mane.Soft(1, 2), Hue.Orange.Shaded, 3.4f, .45f);
        canvas.Solid(Features.Head(27, -22, 31), Hue.Sun, 3, .6f);
        Features.Eyes(canvas, 12, 1, 4.4f);
        canvas.Flat(Shape.Oval(0, 17, 12, 9), Hue.Cream.Main);
        Features.Nose(canvas, 9, 5.4f, Hue.Bark.Main);
        Features.Smile(canvas, 18.5f, Hue.Bark.Main);
    }

    public static void Tiger(SKCanvas canvas)
    {
        canvas.Mirrored(() =>
        {
            canvas.Solid(Shape.Circle(26, -24, 12), Hue.Orange, 2.2f, .45f);
            canvas.Dot(26, -23, 6, Hue.Cream.Main);
        });
        var head = Features.Head();
        canvas.Solid(head, Hue.Orange, 3.6f, .45f);
        // Cheeks and side stripes begin outside the head, the stripes at x 38 where it is at most
        // 37 wide, and are cut at its edge. That way they meet the outline without a gap.
        canvas.Within(head, () =>
        {
            canvas.Mirrored(() => canvas.Flat(Shape.Oval(30, 26, 20, 14), Hue.Cream.Main));
            canvas.Trace("M0-26V-14M-9-26L-8-17M9-26L8-17M-38 4L-28 6M38 4L28 6M-38 14L-29 14M38 14L29 14", Hue.Bark.Deep, 4.4f);
        });
        Features.Eyes(canvas, 15, 0);
        canvas.Solid(Shape.Oval(0, 20, 16, 11.5f), Hue.Cream, 1.4f, .8f, .12f);
        Features.Nose(canvas, 11, 6.4f, Hue.Rose.Deep);
        Features.Smile(canvas, 22, Palette.Ink);
    }

    public static void Panda(SKCanvas canvas)
    {
        canvas.Mirrored(() => canvas.Solid(Shape.Circle(27, -24, 12.6f), Hue.Plum, 2.2f, .3f));
        canvas.Solid(Features.Head(), Hue.Cream, 3.6f, .9f);
        canvas.Mirrored(() =>
        {
            // The pivot (15, 2) is the patch's own centre, so it leans without moving away from
            // the eye.
            canvas.Flat(Shape.Oval(15, 2, 9, 11.4f).Turned(24, 15, 2), Hue.Plum.Main);
            // Ink eyes would be lost on the dark patch. White of radius 5 under an eye of 3.4
            // leaves a ring about 1.6 wide.
            canvas.Dot(14, 1, 5, SKColors.White);
        });
        Features.Eyes(canvas, 14, 1.4f, 3.4f);
        Features.Nose(canvas, 15, 5.4f, Palette.Ink);
        Features.Smile(canvas, 24, Palette.Ink);
    }

    public static void Koala(SKCanvas canvas)
    {
        canvas.Mirrored(() =>
        {
            canvas.Solid(Shape.Circle(31, -17, 16), Hue.Silver, 2.6f, .6f);
            canvas.Dot(31, -16, 8.6f, Hue.Pink.Light);
        });
        canvas.Solid(Features.Head(33, -28, 37), Hue.Silver, 3.6f, .6f);
        Features.Eyes(canvas, 16, 0);
        // A corner of 7 is half the width of 14, which makes both ends half circles. The nose ends
        // at 23 and so stays clear of the smile at 27.
        canvas.Solid(Shape.Rect(-7, 3, 14, 20, 7), Hue.Plum, 1.8f, .4f, .1f);
        Features.Smile(canvas, 27, Palette.Ink);
    }

    public static void Monkey(SKCanvas canvas)
    {
        canvas.Mirrored(() =>
        {
            canvas.Solid(Shape.Circle(35, 2, 12.5f), Hue.Wood, 2.4f, .45f);
            canvas.Dot(34, 2.6f, 7, Hue.Skin.Deep);
        });
        canvas.Solid(Features.Head(36, -36, 38).Or(Shape.Svg("M-8-32C-6-42 2-46 8-44C5-40 8-36 12-33Z")).Soft(2, 2), Hue.Wood, 3.6f, .45f);
        // The circles overlap in the middle, as their radius of 15 is more than their distance of
        // 11 from it. Joined with the oval they make one face with one outline.
        canvas.Solid(Shape.Circle(11, -4, 15).Mirrored().Or(Shape.Oval(0, 18, 24, 17)).Soft(2, 5), Hue.Skin, 1.6f, .8f, .14f);
        Features.Eyes(canvas, 11, -4);
        // V10 from y 10 goes nowhere: the nostrils are lines without length, seen only through the
        // stroke's line ends. Butt ends would make them vanish. The mouth sinks halfway to its
        // control point, from 19 to 25.
        canvas.Trace("M-3 10V10M3 10V10M-13 19Q0 31 13 19", Hue.Bark.Main, 3.1f);
    }

    public static void Penguin(SKCanvas canvas)
    {
        // One path serves as the head, as the limit for the belly-coloured face and as the form
        // for the crescents, so the three can't drift apart.
        var head = Features.Head(36, -36, 40);
        canvas.Solid(head, Hue.Indigo, 3.6f, .4f);
        canvas.Within(head, () => canvas.Flat(Shape.Circle(13, 2, 17).Mirrored().Or(Shape.Oval(0, 24, 27, 22)), Palette.Cream));
        canvas.Crescents(head, 3, Palette.Ink.Fade(.2f), SKColors.Transparent);
        Features.Eyes(canvas, 14, 2);
        Features.Cheeks(canvas, 21, 14, Hue.Pink.Main.Fade(.8f));
        canvas.Solid(Shape.Svg("M-10 9Q0 3 10 9Q6 20 0 21T-10 9Z").Soft(2), Hue.Orange, 1.8f, .6f);
    }

    public static void Elephant(SKCanvas canvas)
    {
        canvas.Mirrored(() =>
        {
            canvas.Solid(Shape.Svg("M18-24C34-38 48-28 47-8C46 12 36 22 22 14Z").Soft(4), Hue.Steel, 2.8f, .55f);
            canvas.Flat(Shape.Svg("M26-16C34-24 41-18 40-6C39 6 34 12 26 8Z").Soft(3), Hue.Pink.Light);
        });
        canvas.Solid(Features.Head(28, -32, 24), Hue.Steel, 3.4f, .6f);
        // The tusks' roots reach in to x 7, where the trunk is over 8 wide to each side. The trunk
        // must come after them to hide the roots.
        canvas.Solid(Shape.Svg("M9 14C12 18 18 20 20 28C16 30 10 28 7 22Z").Soft(1.6f).Mirrored(), Hue.Cream, 1.6f, .9f);
        canvas.Solid(Shape.Svg("M-9-2H9L8 32Q10 42 0 42T-8 32Z").Soft(4), Hue.Steel, 2.8f, .6f, .3f);
        canvas.Trace("M-5 14H5M-5 21H5M-4.4 28H4.4", Hue.Steel.Deep.Dim(.1f), 2.4f);
        Features.Eyes(canvas, 16, -5);
    }

    public static void Giraffe(SKCanvas canvas)
    {
        canvas.Trace("M-9-28L-11-40M9-28L11-40", Hue.Bread.Deep, 5);
        canvas.Solid(Shape.Circle(11.4f, -41, 5).Mirrored(), Hue.Bark, 1.2f, .4f);
        canvas.Mirrored(() => canvas.Solid(Shape.Svg("M20-20C30-30 42-28 45-22C42-12 32-8 24-10Z").Soft(3), Hue.Sun, 2, .6f));
        var head = Shape.Svg("M0-32C20-32 27-22 27-8C27 6 21 12 21 24C21 34 12 41 0 41S-21 34-21 24C-21 12-27 6-27-8C-27-22-20-32 0-32Z").Soft(3);
        canvas.Solid(head, Hue.Sun, 3.6f, .7f);
        // The outer spots reach x 31 while the head is 27 wide, so they need the limit of the head
        // below.
        var spots = Shape.Circle(0, -23, 7).Or(Shape.Circle(24, -17, 7).Mirrored()).Or(Shape.Circle(25, 8, 6).Mirrored()).Or(Shape.Circle(0, 3, 5));
        canvas.Within(head, () => canvas.Flat(spots, Hue.Bread.Main));
        Features.Eyes(canvas, 15, -5, 5);
        // It lies over the narrow end of the head, from y 14 to 40, so nostrils and smile have to
        // follow it.
        canvas.Solid(Shape.Rect(-22, 14, 44, 26, 13), Hue.Skin, 2.4f, .8f);
        canvas.Flat(Shape.Oval(8, 22, 2.6f, 3.8f).Mirrored(), Hue.Bark.Main);
        Features.Smile(canvas, 30, Hue.Bark.Main);
    }

    public static void Sloth(SKCanvas canvas)
    {
        canvas.Solid(Features.Head(38, -34, 38), Hue.Wood, 3.6f, .45f);
        canvas.Solid(Shape.Oval(0, 4, 31, 26), Hue.Skin, 2.2f, .8f, .16f);
        canvas.Solid(Shape.Svg("M4-2C10-10 22-8 32 8C28 14 14 12 6 8Z").Soft(3).Mirrored(), Hue.Wood.Shaded, 1.4f, .2f, .1f);
        Features.Eyes(canvas, 13, 1, 4.6f);
        canvas.Solid(Shape.Oval(0, 12, 7, 5), Hue.Bark, 1.4f, .5f);
        canvas.Trace("M-14 19Q0 29 14 19", Hue.Bark.Main, 3);
    }

    public static void Hippo(SKCanvas canvas)
    {
        canvas.Mirrored(() =>
        {
            canvas.Solid(Shape.Circle(23, -32, 8.6f), Hue.Lilac, 1.8f, .6f);
            canvas.Dot(23, -31.4f, 4.4f, Hue.Pink.Main);
        });
        canvas.Solid(Features.Head(30, -34, 30), Hue.Lilac, 3.4f, .6f);
        Features.Eyes(canvas, 14, -13);
        // The teeth come between head and muzzle. They go from y 30 to 40 and the muzzle ends near
        // 34, so only their lower part shows.
        canvas.Flat(Shape.Rect(8, 30, 9, 10, 3).Mirrored(), SKColors.White);
        canvas.Solid(Shape.Svg("M0 0C12-6 42-2 42 16C42 32 26 35 14 34H-14C-26 35-42 32-42 16C-42-2-12-6 0 0Z").Soft(4), Hue.Lilac, 3.4f, .6f, .3f);
        canvas.Flat(Shape.Oval(16, 8, 3.4f, 4.6f).Mirrored(), Hue.Violet.Deep.Dim(.3f));
        canvas.Trace("M-20 24Q0 30 20 24", Hue.Violet.Deep.Dim(.3f), 2.8f);
    }

    public static void Crocodile(SKCanvas canvas)
    {
        canvas.Solid(Features.Head(32, -22, 34).Or(Shape.Circle(18, -24, 13).Mirrored()).Soft(2, 3), Hue.Leaf.Shaded, 3.4f, .5f);
        canvas.Mirrored(() => canvas.Dot(18, -25, 8.6f, Hue.Sun.Light));
        // Upright slits stand in for Features.Eyes. The left one spans -20 to -16 and the right
        // one 16 to 20, both from y -31 to -19, so their middles are those of the yellow eyes at
        // (18, -25) and its mirror place.
        canvas.Flat(Shape.Rect(-20, -31, 4, 12, 2).Or(Shape.Rect(16, -31, 4, 12, 2)), Palette.Ink);
        // The snout painted next ends at about 29 and hides the upper edge of this zigzag. Only
        // the tips, at 33 to 36, look out as teeth.
        canvas.Flat(Shape.Svg("M-34 22L-29 33L-24 24L-19 35L-13 25L-7 36L0 26L7 36L13 25L19 35L24 24L29 33L34 22Z").Soft(.8f), SKColors.White);
        canvas.Solid(Shape.Svg("M0-6C16-8 38 4 40 16C41 28 30 28 20 27Q0 31-20 27C-30 28-41 28-40 16C-38 4-16-8 0-6Z").Soft(3), Hue.Leaf, 3, .55f);
        canvas.Trace("M-9 6V6M9 6V6", Hue.Leaf.Deep.Dim(.5f), 5);
    }

    public static void Parrot(SKCanvas canvas)
    {
        canvas.Solid(Shape.Svg("M-2-32C-10-44-4-50 4-46C8-50 18-46 12-38C18-38 16-30 8-28Z").Soft(2), Hue.Sun, 1.8f, .6f);
        var head = Features.Head(36, -34, 39);
        canvas.Solid(head, Hue.Rose, 3.6f, .55f);
        // The blue runs on to y 50, below the chin at 39, and the head's edge cuts it. Its upper
        // edge is an arch, 25 in the middle and 30 at the sides.
        canvas.Within(head, () => canvas.Flat(Shape.Svg("M-40 30Q0 20 40 30V50H-40Z"), Hue.Blue.Light, Hue.Blue.Main));
        canvas.Mirrored(() => canvas.Solid(Shape.Oval(16, -2, 13, 14), Hue.Cream, 1.6f, .9f, .14f));
        Features.Eyes(canvas, 15, -3, 5);
        canvas.Solid(Shape.Svg("M-12 2C-10-8 10-8 12 2C12 14 6 20 0 32C-6 20-12 14-12 2Z").Soft(2), Hue.Gold, 2.4f, .7f);
        canvas.Trace("M-4 1V1M4 1V1", Hue.Gold.Deep.Dim(.4f), 2.6f);
    }

    public static void Walrus(SKCanvas canvas)
    {
        canvas.Solid(Features.Head(38, -34, 32), Hue.Bread.Shaded, 3.6f, .5f);
        Features.Eyes(canvas, 15, -10);
        // The tusks start at y 18, behind the pads that reach down to 27, and seem to grow out
        // from under them.
        canvas.Solid(Shape.Svg("M7 18H17L14 42Q12 46 10 42Z").Soft(1.6f).Mirrored(), Hue.Cream, 1.8f, .9f);
        canvas.Solid(Shape.Circle(13, 12, 15).Mirrored().Soft(1, 1), Hue.Skin, 2.6f, .8f);
        canvas.Trace("M10 10V10M18 8V8M14 16V16M21 15V15M-10 10V10M-18 8V8M-14 16V16M-21 15V15", Hue.Wood.Light, 2.6f);
        // The pads meet in a notch at about y 4.5. The nose reaches down to 5.6 and covers it, so
        // it comes last.
        canvas.Solid(Shape.Oval(0, 0, 8, 5.6f), Hue.Bark, 1.6f, .5f);
    }
}
