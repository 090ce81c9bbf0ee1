using SkiaSharp;

namespace Gridlume;

/// <summary>One letter, set by its ink: on a grid, the space that a font leaves beside it would show.</summary>
public sealed record GridLetter(string Letter, float FontSize, SKColor Color) : Picture
{
    public Font Font { get; init; } = Fonts.Display;

    public SKColor Lip { get; init; }

    /// <summary>Thickens the letter by this much on every side.</summary>
    public float Heft { get; init; }

    public override SKSize Size => new(FontSize, FontSize);
    public override float Spill => FontSize * .15f;

    public override void Draw(SKCanvas canvas)
    {
        using var outline = Font.Outline(Letter == "l" ? $"{Face.TailedL}" : Letter, FontSize);
        canvas.Translate(-outline.TightBounds.MidX, FontSize * Font.CapHeight / 2);
        using var lip = Brush.Fill(Lip);
        if (Lip.Alpha > 0)
            canvas.Write(outline, lip, Heft, 1.5f);
        using var paint = Brush.Fill(Color);
        canvas.Write(outline, paint, Heft);
    }
}
