using SkiaSharp;

namespace Gridlume;

/// <summary>Letters with what sets them into their ground: a lip just below, a gradient, a soft shadow.</summary>
public sealed record Lettering(string Text, Font Font, float FontSize, SKColor Color) : TextPicture(Text, Font, FontSize, Color)
{
    /// <summary>Colour of a copy just below: light on lit faces, dark on dusk.</summary>
    public SKColor Lip { get; init; }

    public float LipDepth { get; init; } = 1.5f;

    /// <summary>Thickens the letters by this much on every side.</summary>
    public float Heft { get; init; }

    /// <summary>The colour at the letters' feet, if it isn't the same all over.</summary>
    public SKColor? Foot { get; init; }

    /// <summary>How dark the shadow is that keeps letters readable on an open sky.</summary>
    public float Shade { get; init; }

    /// <summary>Colour of a line around the letters.</summary>
    public SKColor Outline { get; init; }

    public override float Spill => base.Spill + (Shade > 0 ? 10 : 2);

    public override void Draw(SKCanvas canvas)
    {
        using var letters = Font.Outline(Text, FontSize);
        canvas.Translate(-Size.Width / 2, Baseline);
        if (Shade > 0)
            canvas.Shadow(letters, 3.3f, 3, Shade);
        using (var lip = Brush.Fill(Lip))
        {
            for (var down = Lip.Alpha > 0 ? LipDepth : 0; down > 0; down -= 1.5f)
                canvas.Write(letters, lip, Heft, down);
        }
        if (Outline.Alpha > 0)
        {
            using var outline = Brush.Fill(Outline);
            canvas.Write(letters, outline, Heft + 2);
        }
        using var paint = Foot is { } foot ? Brush.Fill(-FontSize * .72f, FontSize * .02f, Color, foot) : Brush.Fill(Color);
        canvas.Write(letters, paint, Heft);
    }
}
