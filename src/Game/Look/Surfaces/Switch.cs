/*
 * Draws a switch as two separate pictures, groove and knob, which share no state: each is told by
 * its own On whether to look lit, and neither places the knob along the groove.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>The groove in which a switch's knob slides: lit when it is on.</summary>
public sealed record SwitchTrack(bool On) : Surface(76, 42)
{
    public override void Draw(SKCanvas canvas)
    {
        using var shape = Shape.Rect(Box, Height / 2);
        if (On)
            canvas.Flat(shape, 0xFFF09A1C, 0xFFFFBE3E);
        else
            canvas.Flat(shape, 0xFFCDB68F, 0xFFDFCBA6);
        // Outside paints around the shape and Within keeps it inside, so only a shade along the
        // inner rim remains.
        canvas.Within(shape, () => canvas.Outside(shape, 2.5f, (On ? new SKColor(0xFF9A4A08) : new SKColor(0xFF8C7247)).Fade(.45f)));
    }
}

public sealed record SwitchKnob(bool On) : Surface(34, 34)
{
    static readonly Hue Ivory = new("#FFFFFF", "#FFF6E4", "#F8E4C2");

    public override float Spill => 9;

    public override void Draw(SKCanvas canvas)
    {
        // The knob's own square, moved down by 2.5.
        canvas.Haze(SKRect.Create(-17, -14.5f, 34, 34), 17, new SKColor(0xFF5A2E08).Fade(.35f), 2.5f);
        canvas.Solid(Shape.Circle(0, 0, 17), Ivory, 2, .9f, .18f);
        if (On)
            canvas.Dot(0, 0, 4.5f, Hue.Gold.Main);
    }
}
