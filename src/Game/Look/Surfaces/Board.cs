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
