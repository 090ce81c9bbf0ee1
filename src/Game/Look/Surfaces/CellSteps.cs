using SkiaSharp;

namespace Gridlume;

/// <summary>The grid, hinted at: a few faint cells climb up the lower right corner of a large dusk face.</summary>
public sealed record CellSteps(float Cell = 21, float Strength = .17f) : Surface(Cell * 3, Cell * 3)
{
    public override void Draw(SKCanvas canvas)
    {
        for (var column = 0; column < 3; column++)
        {
            for (var row = 0; row + column < 3; row++)
            {
                using var paint = Brush.Fill(Palette.Haze.Fade(Strength * (1 - (column + row) * .3f)));
                canvas.DrawRoundRect(SKRect.Create(Box.Right - (column + 1) * Cell + 3, Box.Bottom - (row + 1) * Cell + 3, Cell - 3, Cell - 3), 6, 6, paint);
            }
        }
    }
}
