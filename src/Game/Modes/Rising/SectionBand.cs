using SkiaSharp;

namespace Gridlume;

/// <summary>The warm band between two sections of the rising rows, with arrows that point the way on.</summary>
sealed record SectionBand(float Width, float Height) : Surface(Width, Height)
{
    static readonly SKColor Warm = new(0xFFFFCB6A), Arrow = new(0xFFF28F1A);

    public static Node Add(Node row, int section, float width, float cell, bool isFalling, SKColor ink)
    {
        var band = row.Add(new Node("Section_Upword") { Size = new(width, cell * 2.72f) });
        band.Add(new Image(new SectionBand(width, band.Height)));
        var middle = band.Height / 2;
        band.AddText("Text", width / 2 - 110, middle - 30, 220, 60, new("txt_section", 36, ink)).Fill(section);
        foreach (var x in new[] { width / 2 - 150, width / 2 + 150 })
        {
            band.AddSign("arrow_1", x, middle + (isFalling ? 10 : -10), isFalling ? GlyphKind.Down : GlyphKind.Up, 46, Arrow);
            band.AddSign("arrow_2", x, middle + (isFalling ? -10 : 10), isFalling ? GlyphKind.Down : GlyphKind.Up, 46, Arrow.Fade(.45f));
        }
        return band;
    }

    public override void Draw(SKCanvas canvas)
    {
        using var paint = Brush.Fill(SKColors.White);
        SKColor[] colors = [Warm.Fade(0), Warm.Fade(.55f), Warm.Fade(0)];
        paint.Shader = SKShader.CreateLinearGradient(new(0, Box.Top), new(0, Box.Bottom), colors, SKShaderTileMode.Clamp);
        canvas.DrawRect(Box, paint);
    }
}

/// <summary>The dots of the paper between two rows.</summary>
sealed record RowDots(int Columns, float Cell, SKColor Color) : Surface(Columns * Cell, Cell * .1f)
{
    public override void Draw(SKCanvas canvas)
    {
        for (var column = 1; column < Columns; column++)
            canvas.Dot((column - Columns / 2f) * Cell, 0, Cell * .036f, Color);
    }
}
