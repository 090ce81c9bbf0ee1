using SkiaSharp;

namespace Gridlume;

/// <summary>Coloured light that falls on one spot of a face and ends at its edge.</summary>
/// <param name="X">Of the spot, from the face's upper left corner.</param>
public sealed record Gleam(float Width, float Height, float Corner, SKColor Color, float X, float Y, float Radius, float Strength) : Surface(Width, Height)
{
    public override void Draw(SKCanvas canvas)
    {
        using var shape = Shape.Rect(Box, Corner);
        canvas.Within(shape, () => canvas.Spot(Box.Left + X, Box.Top + Y, Radius, Color, Strength));
    }
}
