/*
 * Draws a star-shaped window with a thick edge, its face, and a glow, creases and rim clipped to
 * the star. Open changes only colours and the strength of the rim. Most measures scale with
 * Radius, while the depth, the shadow and the rim's width stay fixed.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Where a special level waits on the map: a window cut as a star, lit once it is open.</summary>
public sealed record StarWindow(float Radius, bool Open) : Picture
{
    const int Depth = 6;

    public override SKSize Size => new(Radius * 2, Radius * 2);
    public override float Spill => 26;

    public override void Draw(SKCanvas canvas)
    {
        var star = Shape.Star(0, Radius * .07f, Radius, .6f, Radius * .17f);
        canvas.Shadow(star, Depth + 5, 7, .42f);
        var tone = Open ? Tone.Paper : Tone.Unlit;
        // Copies moved down by 6, 5 and so on to 1 stack up into a solid edge; the face then
        // covers the star's own place.
        for (var down = Depth; down > 0; down--)
            canvas.Flat(star.Moved(0, down), tone.Edge);
        var (light, main, deep) = tone.Face;
        using (var face = Brush.Fill(-Radius, Radius, light, main, deep))
            canvas.DrawPath(star, face);
        canvas.Within(star, () =>
        {
            var glow = Open ? new SKColor(0xFFFFE39A) : new SKColor(0xFF6A55C0);
            canvas.Glow(0, Radius * .07f, Radius * .9f, glow.Fade(.9f), glow.Fade(.5f), glow.Fade(0));
            var crease = (Open ? new SKColor(0xFFE2B56A) : new SKColor(0xFF2F1E74)).Fade(.55f);
            // The crease is drawn for a radius of 74: at 37 it runs from 16.5 to 29 from the
            // centre. Five turns of 72 degrees go once round.
            for (var fold = 0; fold < 5; fold++)
                canvas.Placed(0, Radius * .07f, Radius / 74, fold * 72, () => canvas.Trace("M0-33V-58", crease, 2.6f));
            using var rim = Brush.Fill(-Radius, Radius * .5f, SKColors.White.Fade(Open ? 1 : .24f), SKColors.White.Fade(0));
            rim.Style = SKPaintStyle.Stroke;
            // The clip cuts off the outer half of the stroke, so 2.5 remain visible.
            rim.StrokeWidth = 5;
            canvas.DrawPath(star, rim);
        });
    }
}
