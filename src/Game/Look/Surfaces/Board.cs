using SkiaSharp;

namespace Gridlume;

/// <summary>The sheet that letters stand on, with a dot wherever four cells meet.</summary>
public sealed record Board(float Width, float Height, BoardColor Color, int Columns, int Rows, float Cell) : Surface(Width, Height)
{
    const float Depth = 8;

    public float Corner { get; init; } = 32;

    /// <summary>How far the middle of the letters lies above the middle of the board.</summary>
    public const float Rise = Depth / 2;

    public override void Draw(SKCanvas canvas)
    {
        canvas.Draw(new Sheet(Width, Height, Corner, Depth) { Color = Color });
        var side = Cell * .066f;
        using var paint = Brush.Fill(Color.Dot);
        for (var row = 1; row < Rows; row++)
        {
            for (var column = 1; column < Columns; column++)
            {
                var (x, y) = ((column - Columns / 2f) * Cell, (row - Rows / 2f) * Cell - Rise);
                canvas.DrawRoundRect(SKRect.Create(x - side / 2, y - side / 2, side, side), side * .36f, side * .36f, paint);
            }
        }
    }
}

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
        using var outline = Font.Outline(Letter, FontSize);
        canvas.Translate(-outline.TightBounds.MidX, FontSize * Font.CapHeight / 2);
        using var lip = Brush.Fill(Lip);
        if (Lip.Alpha > 0)
            canvas.Write(outline, lip, Heft, 1.5f);
        using var paint = Brush.Fill(Color);
        canvas.Write(outline, paint, Heft);
    }
}
