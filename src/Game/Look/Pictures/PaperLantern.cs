/*
 * Paints a paper lantern in a box of 48, from back to front: tassel, hook, two caps, body, then a
 * trim over each seam. Lit changes hues and adds glows but leaves the shapes alone, so both states
 * have the same outline. A change to the body's height must be carried over to the caps, trims and
 * tassel, whose places are plain numbers.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>The emblem for large sizes, with ribs, golden trims and a tassel.</summary>
public sealed record PaperLantern(float Width, bool Lit = true) : Figure(Width)
{
    static readonly Hue Dark = new("#6A52C8", "#4E3AA8", "#3F2C92");

    public override float Spill => Width * .36f;

    protected override float Box => 48;

    protected override void Paint(SKCanvas canvas)
    {
        Tassel(canvas);
        canvas.Trace("M0-24V-20", (Lit ? Hue.Bark : Dark).Deep, 1.9f);
        var cap = Shape.Svg("M-7-21.4H7L9.4-15.4H-9.4Z").Soft(1.4f);
        canvas.Solid(cap, Lit ? Hue.Bark : Dark.Shaded, .7f, .4f, .35f);
        // Half a turn about the centre makes the lower cap, from 15.4 to 21.4. It hides the start
        // of the tassel's cord at 19.
        canvas.Solid(cap.Turned(180), Lit ? Hue.Bark : Dark.Shaded, .7f, .4f, .35f);
        Body(canvas);
        foreach (var y in new[] { -18.3f, 16.2f })
            canvas.Solid(Shape.Rect(-10.4f, y, 20.8f, 2.1f, 1.05f), Lit ? Hue.Sun : Dark, .4f, .6f, .3f);
    }

    void Tassel(SKCanvas canvas)
    {
        var cord = Lit ? Hue.Rose : Dark;
        canvas.Trace("M0 19V25", cord.Deep, 1.1f);
        canvas.Trace("M-1.1 29L-1.5 35.4M1.1 29L1.5 35.4", cord.Deep, 1.3f);
        canvas.Trace("M0 29V35.4", cord.Main, 1.3f);
        canvas.Solid(Shape.Rect(-2.2f, 24, 4.4f, 4.4f, 1.3f), Lit ? Hue.Gold : Dark, .5f, .6f, .3f);
    }

    void Body(SKCanvas canvas)
    {
        var body = Shape.Rect(-18, -17.5f, 36, 35, 11.5f);
        canvas.Within(body, () =>
        {
            if (Lit)
                canvas.Glow(0, 2, 25, Palette.Light, Hue.Sun.Light, Hue.Sun.Main, Hue.Gold.Deep);
            else
                canvas.Flat(body, new(0xFF5D47B8), new(0xFF3F2C92));
            var rib = Lit ? Palette.GoldDeep.Fade(.42f) : Palette.Track.Fade(.5f);
            // The ribs run from -22 to 22, past the body's 17.5, and rely on the clip to end at
            // its edge.
            canvas.Trace("M0-22C-8.5-22-8.5 22 0 22S8.5-22 0-22M0-22C-17.6-22-17.6 22 0 22S17.6-22 0-22", rib, 1);
            canvas.Trace("M-19-12.4Q0-13.8 19-12.4M-19-6.2Q0-6.9 19-6.2M-19 0H19M-19 6.2Q0 6.9 19 6.2M-19 12.4Q0 13.8 19 12.4", rib, .85f);
            // This second glow lies over the ribs and washes them out towards the middle.
            if (Lit)
                canvas.Glow(0, 0, 15, Palette.Light, Palette.Light.Fade(.8f), Palette.Light.Fade(0));
        });
        canvas.Crescents(body, 1, Palette.Shadow.Fade(.2f), Palette.Light.Fade(Lit ? .65f : .25f));
    }
}
