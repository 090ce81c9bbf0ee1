/*
 * Draws the fabled faces that Avatar picks by id. Each method paints straight onto the canvas
 * around 0, 0, with y growing downwards, and keeps no state. Order matters: what is painted later
 * covers what came before, so horns, ears and arms mostly come before the head, and the features
 * last. Paired parts are written for the right side and mirrored across x = 0.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Those that nobody has met yet. Box 100.</summary>
static class FableFolk
{
    /// <summary>The player, until another face is chosen: the game's own lantern, wide awake.</summary>
    public static void Lantern(SKCanvas canvas)
    {
        // Only the lantern goes through Placed. The face below is given in the box's own units and
        // does not follow if 1.86 is changed.
        canvas.Placed(0, 0, 1.86f, 0, () => Modes.Lantern(canvas));
        Features.Eyes(canvas, 13, -2, 5.4f);
        Features.Cheeks(canvas, 22, 9, Hue.Orange.Main.Fade(.7f));
        // The curve only leans towards its control point: from 9 with the control at 18, the smile
        // is lowest at 13.5.
        canvas.Trace("M-8 9Q0 18 8 9", Palette.Ink, 3.2f);
    }

    /// <summary>
    /// Head and shoulders without a face, since it stands for whoever has no picture.
    /// </summary>
    public static void Stranger(SKCanvas canvas)
    {
        canvas.Solid(Shape.Svg("M-36 43C-36 18-20 12 0 12S36 18 36 43Z").Soft(4), Hue.Violet, 3.4f, .5f);
        canvas.Solid(Shape.Circle(0, -12, 22), Hue.Lilac, 3.4f, .7f);
    }

    public static void Unicorn(SKCanvas canvas)
    {
        canvas.Mirrored(() =>
        {
            canvas.Solid(Shape.Svg("M10-22L26-42L29-14Z").Soft(3), Hue.Cream, 2, .9f);
            canvas.Flat(Shape.Svg("M17-23L24-33L26-18Z").Soft(1.4f), Hue.Pink.Main);
        });
        canvas.Solid(Shape.Svg("M0-26C20-26 29-16 28-2C27 9 22 14 22 26C22 36 12 41 0 41S-22 36-22 26C-22 14-27 9-28-2C-29-16-20-26 0-26Z").Soft(3), Hue.Cream, 3.6f, .9f);
        var horn = Shape.Svg("M0-50L8-22H-8Z").Soft(1.6f);
        canvas.Solid(horn, Hue.Gold, 1.6f, .7f);
        // The grooves are drawn wider than the horn and clipped to it, so they end exactly at its
        // edge.
        canvas.Within(horn, () => canvas.Trace("M-8-26L8-31M-8-33L8-38M-6-40L6-45", Hue.Gold.Deep, 2));
        // The mane comes after the horn to cover its foot, and is not mirrored: a short violet
        // lock on the right, a long pink one on the left.
        canvas.Solid(Shape.Svg("M6-28C20-32 30-24 27-12C22-8 20-16 12-15C10-20 6-22 6-28Z").Soft(2), Hue.Violet, 2, .5f);
        canvas.Solid(Shape.Svg("M-6-28C-20-32-32-24-30-8C-30 0-36 4-40 2C-36 14-22 10-22-2C-20-14-8-14-6-28Z").Soft(2), Hue.Pink, 2, .6f);
        Features.Eyes(canvas, 15, 1, 5);
        Features.Cheeks(canvas, 20, 13, Hue.Pink.Main.Fade(.7f));
        // The nostrils are strokes of no length, which show as dots only with round caps.
        canvas.Trace("M-6 25V25M6 25V25M-6 32Q0 36 6 32", Hue.Rose.Deep.Dim(.2f), 3);
    }

    public static void Dragon(SKCanvas canvas)
    {
        canvas.Solid(Shape.Svg("M12-24C12-36 18-44 28-46C26-38 28-28 24-20Z").Soft(2).Mirrored(), Hue.Cream, 1.8f, .9f);
        canvas.Solid(Shape.Svg("M28-8L47-18L42-4L46 8L30 10Z").Soft(2).Mirrored(), Hue.Orange, 2, .5f);
        canvas.Solid(Shape.Svg("M-8-26L0-42L8-26Z").Soft(2), Hue.Orange, 1.8f, .5f);
        // Painted over the feet of the horns, ears and crest, so that they seem to grow from
        // behind it.
        canvas.Solid(Features.Head(33, -29, 30), Hue.Teal, 3.6f, .55f);
        canvas.Mirrored(() => canvas.Dot(14, -7, 8.4f, Hue.Sun.Light));
        Features.Eyes(canvas, 13.4f, -7, 5);
        canvas.Solid(Shape.Svg("M0 4C12 0 34 6 33 20C32 34 16 39 0 39S-32 34-33 20C-34 6-12 0 0 4Z").Soft(3), Hue.Teal, 3, .6f);
        canvas.Flat(Shape.Oval(10, 14, 3.2f, 4).Mirrored(), Hue.Teal.Deep.Dim(.45f));
        canvas.Trace("M-17 26Q0 34 17 26", Hue.Teal.Deep.Dim(.45f), 3);
        // The upper corners of the fangs follow the mouth, which passes through about 28.9 at x =
        // 9 and 26.5 at x = 16. Move the two together.
        canvas.Flat(Shape.Svg("M9 28.6L16 26L13 34Z").Soft(.8f).Mirrored(), SKColors.White);
    }

    public static void Robot(SKCanvas canvas)
    {
        canvas.Trace("M0-30V-38", Hue.Silver.Deep, 4);
        // The knob reaches down to -35 and hides the rod's end at -38; the head, from -31 on,
        // hides its foot.
        canvas.Solid(Shape.Circle(0, -41, 6), Hue.Rose, 1.6f, .6f);
        canvas.Solid(Shape.Rect(35, -10, 10, 22, 4).Mirrored(), Hue.Orange, 2, .5f);
        canvas.Solid(Shape.Rect(-38, -31, 76, 69, 18), Hue.Silver, 3.8f, .7f);
        canvas.Solid(Shape.Rect(-29, -20, 58, 44, 13), Hue.Plum, 2.2f, .2f, .1f);
        // The eyes are two upright strokes, 10 long and 9 wide, lit on the dark screen, so the
        // screen has to come first.
        canvas.Trace("M-13-7V3M13-7V3", Hue.Sky.Light, 9);
        canvas.Trace("M-9 13Q0 19 9 13", Hue.Sky.Light, 3.4f);
        canvas.Trace("M-24 31V31M24 31V31", Hue.Silver.Deep, 4);
    }

    public static void Ghost(SKCanvas canvas)
    {
        canvas.Solid(Shape.Svg("M0-42C24-42 34-26 34-6V38C28 44 24 30 17 36C10 44 6 32 0 37C-6 42-10 30-17 36C-24 44-28 32-34 38V-6C-34-26-24-42 0-42Z").Soft(3), Hue.Snow, 3.8f, .9f);
        Features.Eyes(canvas, 12, -9, 6);
        Features.Cheeks(canvas, 21, 3, Hue.Pink.Main.Fade(.8f));
        canvas.Flat(Shape.Oval(0, 7, 6, 7.4f), Palette.Ink);
        // The tongue ends at 14.4, just where the mouth does, so it rests on the lower rim without
        // leaving it.
        canvas.Flat(Shape.Oval(0, 11, 4.4f, 3.4f), Hue.Rose.Main);
    }

    public static void Visitor(SKCanvas canvas)
    {
        canvas.Trace("M-14-28C-16-36-20-40-24-41M14-28C16-36 20-40 24-41", Hue.Leaf.Deep, 4);
        // Set over the ends of the feelers at 24, -41, which they cover.
        canvas.Solid(Shape.Circle(25, -41, 5.6f).Mirrored(), Hue.Sun, 1.4f, .7f);
        canvas.Solid(Shape.Svg("M0-34C28-34 41-20 40-2C39 16 20 40 0 40S-39 16-40-2C-41-20-28-34 0-34Z").Soft(3), Hue.Leaf, 3.8f, .6f);
        // Turned about its own centre, so the slant does not shift the eye. The glint turns by the
        // same 24 degrees about its own.
        canvas.Flat(Shape.Oval(17, 0, 11.5f, 15).Turned(24, 17, 0).Mirrored(), Hue.Plum.Light, Hue.Plum.Deep);
        canvas.Mirrored(() => canvas.Flat(Shape.Oval(15, -6, 3.6f, 4.6f).Turned(24, 15, -6), SKColors.White));
        canvas.Trace("M-7 26Q0 31 7 26", Hue.Leaf.Deep.Dim(.5f), 3);
    }

    public static void Octopus(SKCanvas canvas)
    {
        // The arms are lines made into shapes 11 wide, so that Solid can treat them like the body.
        // They start at 20 and 26, inside the body that is painted over them.
        canvas.Solid(Shape.Line("M26 20C36 26 34 38 42 36M12 26C18 34 14 42 22 42M0 26V41", 11).Mirrored(), Hue.Rose.Shaded, 2.4f, .4f);
        canvas.Solid(Shape.Svg("M0-42C26-42 36-26 34-6C33 6 28 10 28 20C24 32-24 32-28 20C-28 10-33 6-34-6C-36-26-26-42 0-42Z").Soft(3), Hue.Rose, 3.8f, .6f);
        // The shine is on the left only, as light from one side would leave it.
        canvas.Flat(Shape.Oval(-17, -28, 6, 4).Turned(-35, -17, -28).Or(Shape.Circle(-25, -19, 2.4f)), SKColors.White.Fade(.7f));
        canvas.Mirrored(() => canvas.Dot(13, -4, 8.6f, SKColors.White));
        // The pupils sit .6 nearer the middle than the whites.
        Features.Eyes(canvas, 12.4f, -3.4f, 5.4f);
        Features.Cheeks(canvas, 22, 9, Hue.Pink.Light.Fade(.7f));
        canvas.Trace("M-7 10Q0 17 7 10", Hue.Rose.Deep.Dim(.4f), 3.2f);
    }

    public static void Yeti(SKCanvas canvas)
    {
        canvas.Solid(Shape.Svg("M18-30C18-40 26-46 34-44C30-38 32-30 28-24Z").Soft(2).Mirrored(), Hue.Plum, 1.8f, .35f);
        var fur = Shape.Circle(0, 2, 32);
        // Eleven tufts stand about 32.7 degrees apart around the circle's centre. Starting at 16
        // puts the first and the last about evenly beside the top. Each tip is 42 from the centre,
        // 10 beyond the circle, while the foot's corners, at about 28.6, stay inside it and leave
        // no gap. All are joined before painting, so the fur is one shape.
        for (var tuft = 0; tuft < 11; tuft++)
            fur = fur.Or(Shape.Svg("M-12-24L0-40L12-24Z").Turned(tuft * 360f / 11 + 16, 0, 2));
        canvas.Solid(fur.Soft(3, 3), Hue.Snow, 3.8f, .9f);
        canvas.Solid(Shape.Circle(10, -1, 14).Mirrored().Or(Shape.Oval(0, 14, 22, 15)).Soft(2, 5), Hue.Sky, 2.2f, .6f, .16f);
        Features.Eyes(canvas, 10, -1);
        canvas.Trace("M-12 13Q0 21 12 13", Hue.Blue.Deep.Dim(.5f), 3);
        canvas.Flat(Shape.Svg("M5 17L10 14.6L8.6 22Z").Soft(.8f).Mirrored(), SKColors.White);
    }
}
