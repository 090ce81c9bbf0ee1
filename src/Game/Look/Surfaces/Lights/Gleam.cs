using SkiaSharp;

namespace Gridlume;

/// <summary>Coloured light that falls on one spot of a face and ends at its edge.</summary>
/// <param name="Ground">Colour of the face: light adds to it, it doesn't cover it.</param>
/// <param name="X">Of the spot, from the face's upper left corner.</param>
public sealed record Gleam(
    float Width, float Height, float Corner, SKColor Color, SKColor Ground, float X, float Y, float Radius, float Strength)
    : Surface(Width, Height)
{
    public override void Draw(SKCanvas canvas)
    {
        static byte Add(byte a, byte b) => (byte)(255 - (255 - a) * (255 - b) / 255);
        var lit = new SKColor(Add(Color.Red, Ground.Red), Add(Color.Green, Ground.Green), Add(Color.Blue, Ground.Blue));
        using var shape = Shape.Rect(Box, Corner);
        canvas.Within(shape, () => canvas.Spot(Box.Left + X, Box.Top + Y, Radius, lit, Strength));
    }
}
