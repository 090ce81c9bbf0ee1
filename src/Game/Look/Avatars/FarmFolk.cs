/*
 * Paints more animal heads in layers, each method on its own and with nothing kept between calls.
 * A method usually lays down ears or horns, then the head, then markings, and the features of the
 * face on top; where it departs from that, the overlap is the reason. Coordinates are measured
 * from the middle of the face, and heads with tall ears or a comb start lower to leave room.
 * Features supplies the common parts, and the palette's hues the colours.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Box 100.</summary>
static class FarmFolk
{
    public static void Cat(SKCanvas canvas)
    {
        // Head and ears are one path before they are softened, so the outline runs up into the
        // ears without a line across their roots.
        canvas.Solid(Features.Head().Or(Shape.Svg("M34-2V-40L8-22Z").Mirrored()).Soft(4), Hue.Indigo, 3.6f, .4f);
        canvas.Mirrored(() =>
        {
            canvas.Flat(Shape.Svg("M29-15V-31L17-22Z").Soft(2), Hue.Pink.Main);
            canvas.Dot(14, 2, 7.4f, Hue.Sun.Light);
            // The slit is 4 by 12.8 and starts at (12, -4.4), so its middle is (14, 2), that of
            // the yellow eye. The eye is 14.8 high and shows a little above and below.
            canvas.Flat(Shape.Rect(12, -4.4f, 4, 12.8f, 2), Palette.Ink);
        });
        canvas.Flat(Shape.Oval(0, 20, 13, 9), Hue.Snow.Main);
        Features.Nose(canvas, 13, 4.4f, Hue.Rose.Main);
        Features.Smile(canvas, 21, Palette.Ink);
    }

    public static void Dog(SKCanvas canvas)
    {
        canvas.Solid(Features.Head(33, -30, 38), Hue.Skin, 3.6f, .8f);
        // The patch is on one side only, so it isn't mirrored. It has to come before the eyes, or
        // it would cover the right one.
        canvas.Flat(Shape.Oval(14, -2, 9.4f, 11), Hue.Wood.Light);
        // These ears hang down over the sides of the head and so come after it, unlike ears that
        // stand up behind.
        canvas.Mirrored(() => canvas.Solid(Shape.Svg("M17-32C34-38 44-18 41 10C38 20 28 16 27 4Z").Soft(3), Hue.Wood, 2.6f, .4f));
        Features.Eyes(canvas, 14, 0);
        Features.Nose(canvas, 11, 7, Palette.Ink);
        canvas.Flat(Shape.Svg("M-5 26H5L4 34Q0 37-4 34Z").Soft(1.6f), Hue.Rose.Light);
        // The smile sinks to 25 and half its stroke adds 1.3, so it just covers the tongue's upper
        // edge at 26. Drawn earlier it would lie under the tongue.
        Features.Smile(canvas, 22.5f, Palette.Ink);
    }

    public static void Rabbit(SKCanvas canvas)
    {
        canvas.Mirrored(() =>
        {
            // The outer and inner ear turn by the same angle about the same point; change both
            // together, or the pink slips out of the ear. The lower ends vanish under the head,
            // which starts at y -16.
            canvas.Solid(Shape.Rect(6, -48, 17, 44, 8.5f).Turned(9, 14, -6), Hue.Cream, 2.4f, .9f);
            canvas.Flat(Shape.Rect(10.4f, -41, 8, 30, 4).Turned(9, 14, -6), Hue.Pink.Main);
        });
        canvas.Solid(Features.Head(34, -16, 40), Hue.Cream, 3.6f, .9f);
        Features.Eyes(canvas, 14, 9);
        Features.Cheeks(canvas, 23, 19, Hue.Pink.Main.Fade(.8f));
        Features.Nose(canvas, 16, 4.6f, Hue.Rose.Main);
        canvas.Flat(Shape.Rect(-4.4f, 27, 8.8f, 8, 2.4f), SKColors.White);
        Features.Smile(canvas, 24, Hue.Rose.Deep.Dim(.3f));
    }

    public static void Duck(SKCanvas canvas)
    {
        canvas.Solid(Shape.Svg("M-3-28C-9-42 2-46 5-36C10-44 18-38 8-28Z").Soft(1.6f), Hue.Sun, 1.8f, .6f);
        canvas.Solid(Features.Head(36, -31, 37), Hue.Sun, 3.6f, .7f);
        Features.Eyes(canvas, 16, -2);
        Features.Cheeks(canvas, 25, 10, Hue.Orange.Light);
        canvas.Solid(Shape.Svg("M-19 12Q0 0 19 12Q15 27 0 27T-19 12Z").Soft(3), Hue.Orange, 2.2f);
        canvas.Trace("M-13 15.5Q0 21 13 15.5", Hue.Orange.Deep.Dim(.35f), 2.2f);
    }

    public static void Pig(SKCanvas canvas)
    {
        canvas.Mirrored(() => canvas.Solid(Shape.Svg("M12-24L36-38L35-8Z").Soft(4), Hue.Pink.Shaded, 2.2f, .5f));
        canvas.Solid(Features.Head(), Hue.Pink, 3.6f, .6f);
        Features.Eyes(canvas, 17, -1);
        // The copy takes the shaded hue but keeps the plain pink's light tone; Hue.Pink.Shaded
        // itself stays as it is. The corner of 10.5 is half the height of 21, and the middle, at y
        // 18.5, is where the nostrils go.
        canvas.Solid(Shape.Rect(-15, 8, 30, 21, 10.5f), Hue.Pink.Shaded with { Light = Hue.Pink.Light }, 2, .6f);
        canvas.Flat(Shape.Oval(5.6f, 18.5f, 2.6f, 4.2f).Mirrored(), Hue.Rose.Deep.Dim(.3f));
    }

    public static void Mouse(SKCanvas canvas)
    {
        canvas.Mirrored(() =>
        {
            canvas.Solid(Shape.Circle(26, -22, 18), Hue.Silver, 2.6f, .6f);
            canvas.Dot(26, -21, 11, Hue.Pink.Main);
        });
        canvas.Solid(Shape.Svg("M0-20C22-20 32-8 32 6C32 24 14 40 0 40S-32 24-32 6C-32-8-22-20 0-20Z").Soft(3), Hue.Silver, 3.6f, .6f);
        Features.Eyes(canvas, 14, 6, 5);
        canvas.Trace("M18 24L34 20M18 28L33 30M-18 24L-34 20M-18 28L-33 30", Hue.Steel.Deep.Fade(.7f), 2);
        canvas.Flat(Shape.Rect(-4, 27, 8, 8, 2), SKColors.White);
        Features.Smile(canvas, 25, Palette.Ink);
        // The nose ends at 24.6, just above the point where both halves of the smile meet at 25.
        canvas.Solid(Shape.Circle(0, 19, 5.6f), Hue.Rose, 1.4f, .6f);
    }

    public static void Cow(SKCanvas canvas)
    {
        canvas.Mirrored(() =>
        {
            canvas.Solid(Shape.Svg("M12-24C14-32 12-38 20-44C28-36 26-26 22-20Z").Soft(2), Hue.Sand, 1.8f, .7f);
            canvas.Solid(Shape.Svg("M24-18C36-26 46-22 47-14C42-4 32-2 26-6Z").Soft(3), Hue.Plum, 2, .35f);
        });
        var head = Features.Head(32, -29, 36);
        canvas.Solid(head, Hue.Cream, 3.6f, .9f);
        // The patch starts above the head and runs past its side, to x 40 where the head ends at
        // 32. Within trims it to the head's form.
        canvas.Within(head, () => canvas.Flat(Shape.Svg("M5-32C2-16 6-2 12 8C22 14 32 8 40 4V-32Z").Soft(3), Hue.Plum.Main));
        // Only the right eye lies on the dark patch, so only it needs white beneath: radius 7
        // under an eye of 4.8 leaves a ring of 2.2.
        canvas.Dot(15, -4, 7, SKColors.White);
        Features.Eyes(canvas, 15, -4);
        canvas.Solid(Shape.Oval(0, 22, 25, 16), Hue.Pink, 2.6f, .6f);
        canvas.Flat(Shape.Oval(9, 18, 3, 4.4f).Mirrored(), Hue.Rose.Deep.Dim(.3f));
        canvas.Trace("M-8 29Q0 33 8 29", Hue.Rose.Deep.Dim(.3f), 2.6f);
    }

    public static void Sheep(SKCanvas canvas)
    {
        var wool = Shape.Circle(0, 0, 30);
        // Nine curls at 40 degrees make the full 360. They reach 31 + 12.5 = 43.5 from the middle;
        // another count needs another angle, or the wool gets a gap.
        for (var curl = 0; curl < 9; curl++)
            wool = wool.Or(Shape.Circle(0, -31, 12.5f).Turned(curl * 40));
        canvas.Solid(wool.Soft(1, 1.4f), Hue.Cream, 3.6f, .9f);
        canvas.Mirrored(() => canvas.Solid(Shape.Svg("M18-6C30-14 42-8 43 0C38 8 26 8 20 4Z").Soft(3), Hue.Plum, 1.8f, .35f));
        canvas.Solid(Shape.Svg("M0-18C16-18 24-10 24 4C24 22 14 34 0 34S-24 22-24 4C-24-10-16-18 0-18Z").Soft(3), Hue.Plum with { Main = Hue.Plum.Light }, 2.8f, .35f);
        canvas.Mirrored(() => canvas.Dot(9.6f, 3, 7, SKColors.White));
        Features.Eyes(canvas, 9, 3.6f);
        canvas.Trace("M-3 19V19M3 19V19M-5 25Q0 29 5 25", Hue.Lilac.Light, 2.6f);
        // The forelock comes last, because it hangs over the face: the face starts at y -18 and
        // the middle curl reaches down to -15.
        canvas.Solid(Shape.Circle(0, -24, 9).Or(Shape.Circle(11, -20, 8).Mirrored()).Soft(1, 1), Hue.Cream, 2, .9f, .2f);
    }

    public static void Horse(SKCanvas canvas)
    {
        canvas.Mirrored(() =>
        {
            canvas.Solid(Shape.Svg("M10-24L24-46L28-18Z").Soft(3), Hue.Wood, 2, .45f);
            canvas.Flat(Shape.Svg("M16-25L23-36L25-20Z").Soft(1.4f), Hue.Pink.Main);
        });
        canvas.Solid(Shape.Svg("M0-30C20-30 29-20 28-4C27 8 22 14 22 26C22 36 12 41 0 41S-22 36-22 26C-22 14-27 8-28-4C-29-20-20-30 0-30Z").Soft(3), Hue.Wood, 3.6f, .45f);
        canvas.Flat(Shape.Svg("M-5-16Q0-20 5-16L4 12Q0 16-4 12Z").Soft(2), Hue.Cream.Main);
        // The forelock falls to one side, so it is a single path without a mirror image. It lies
        // over the upper end of the white blaze.
        canvas.Solid(Shape.Svg("M-14-34C-4-46 12-44 16-34C10-32 12-22 4-16C4-24-2-22-6-14C-8-24-14-26-14-34Z").Soft(2.4f), Hue.Bark, 2.2f, .4f);
        Features.Eyes(canvas, 17, -2, 5);
        // The muzzle starts at 16, just under the blaze that ends at 14, and covers the lower
        // head. Nostrils and mouth are placed on it.
        canvas.Solid(Shape.Rect(-21, 16, 42, 24, 12), Hue.Skin, 2.2f, .7f);
        canvas.Flat(Shape.Oval(9, 24, 2.8f, 4).Mirrored(), Hue.Bark.Main);
        canvas.Trace("M-7 33Q0 36 7 33", Hue.Bark.Main, 2.6f);
    }

    public static void Hen(SKCanvas canvas)
    {
        canvas.Solid(Shape.Circle(0, -37, 8.4f).Or(Shape.Circle(11, -32, 7.4f).Mirrored()).Soft(1, 1), Hue.Rose, 2, .55f);
        canvas.Solid(Features.Head(35, -30, 39), Hue.Cream, 3.6f, .9f);
        Features.Eyes(canvas, 16, -1, 5);
        Features.Cheeks(canvas, 24, 11, Hue.Rose.Light.Fade(.7f));
        // The wattles start at y 17 while the beak goes down to 22. The beak is painted after them
        // and hides where they hang from.
        canvas.Solid(Shape.Svg("M0 17C8 17 11 24 10 30C9 35 3 35 0 29Z").Soft(1).Mirrored(), Hue.Rose, 1.8f);
        canvas.Solid(Shape.Svg("M-12 9Q0 0 12 9Q6 21 0 22T-12 9Z").Soft(2.4f), Hue.Gold, 2, .6f);
        canvas.Trace("M-7 11.4Q0 14 7 11.4", Hue.Gold.Deep.Dim(.3f), 2);
    }
}
