/*
 * Measures a run of letters and fills its outline, centred on the canvas origin.
 */
using SkiaSharp;

namespace Gridlume.Engine;

/// <summary>Letters of one size and colour.</summary>
public record TextPicture(string Text, Font Font, float FontSize, SKColor Color) : Picture
{
    public override SKSize Size => new(Font.Measure(Text, FontSize), FontSize * Font.LineHeight);
    public override float Spill => FontSize * .15f;

    /// <summary>Height of the baseline under the middle.</summary>
    protected float Baseline => FontSize * Font.CapHeight / 2;

    public override void Draw(SKCanvas canvas)
    {
        using var letters = Font.Outline(Text, FontSize);
        using var paint = new SKPaint { IsAntialias = true, Color = Color };
        // The outline is moved left by half its width and down to the baseline, since y grows
        // downwards here; capitals then stand evenly about the middle.
        canvas.Translate(-Size.Width / 2, Baseline);
        canvas.DrawPath(letters, paint);
    }
}
