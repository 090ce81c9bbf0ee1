using SkiaSharp;

namespace Gridlume;

/// <summary>The hand that shows how a thing is done. The tip of its finger is the picture's centre.</summary>
public sealed record PointingHand(float Width, bool Pressing = false) : Figure(Width)
{
    /// <summary>The hand hangs below its fingertip.</summary>
    public override float Spill => Width * .6f;

    protected override float Box => 48;

    protected override void Paint(SKCanvas canvas)
    {
        if (Pressing)
        {
            canvas.Trace("M-19 0A19 19 0 1 0 19 0A19 19 0 1 0-19 0", Hue.Sun.Light.Fade(.35f), 1.5f);
            canvas.Trace("M-12.5 0A12.5 12.5 0 1 0 12.5 0A12.5 12.5 0 1 0-12.5 0", Hue.Sun.Light.Fade(.75f), 2);
        }
        canvas.Placed(0, 0, 1, -14, () =>
        {
            canvas.Translate(1.3f, 16);
            Powers.Hand(canvas);
        });
    }
}
