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

/// <summary>The same sheet as a frame around an opening, behind which rows pass.</summary>
public sealed record BoardWindow(float Width, float Height, BoardColor Color, float Frame) : Surface(Width, Height)
{
    public override void Draw(SKCanvas canvas)
    {
        canvas.Draw(new Board(Width, Height, Color, 0, 0, 0));
        using var opening = Shape.Rect(new SKRect(Box.Left + Frame, Box.Top + Frame, Box.Right - Frame, Box.Bottom - Frame - Board.Rise * 2), 22);
        canvas.Within(opening, () =>
        {
            canvas.Flat(opening, Color.Dot.Fade(.14f));
            foreach (var depth in new[] { 2, 4, 7 })
                canvas.Outside(opening, depth, Color.Edge.Fade(.3f));
            canvas.Outside(opening, -2, SKColors.White.Fade(Color.IsNight ? .2f : .9f));
        });
    }
}
