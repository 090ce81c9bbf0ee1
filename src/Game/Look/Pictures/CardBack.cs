/*
 * Draws a card's back on a dusk slab: a pale frame, the same steps in two opposite corners and a
 * faint lantern in the middle.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A card that hides what it brings.</summary>
public sealed record CardBack(float Width, float Height) : Picture
{
    public override SKSize Size => new(Width, Height);
    public override float Spill => 26;

    public override void Draw(SKCanvas canvas)
    {
        const float depth = 6, margin = 10, corner = 15;
        canvas.Draw(new Slab(Width, Height, Tone.Dusk));
        // At 100 by 140 the frame is 80 by 114 and runs from -60 to 54. Its middle is at -3, which
        // is where the group below is placed.
        var frame = SKRect.Create(-Width / 2 + margin, -Height / 2 + margin, Width - margin * 2, Height - depth - margin * 2);
        using (var pen = Brush.Pen(Palette.Haze.Fade(.42f), 2.4f))
            canvas.DrawRoundRect(frame, corner, corner, pen);
        canvas.Placed(0, -depth / 2, 1, 0, () =>
        {
            var steps = new CellSteps();
            var (x, y) = (frame.Width / 2 + 4 - steps.Width / 2, frame.Height / 2 + 4 - steps.Height / 2);
            canvas.Draw(steps, x, y);
            canvas.Placed(0, 0, 1, 180, () => canvas.Draw(steps, x, y));
            canvas.Unlit(() => canvas.Draw(new Icon(IconKind.Lantern, Width * .49f) { Shade = 0 }), .1f);
        });
    }
}
