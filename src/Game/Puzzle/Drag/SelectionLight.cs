using SkiaSharp;

namespace Gridlume;

/// <summary>
/// The light under the finger: a run of windows lit from the first letter to the last. It lies along the way from left to right, is
/// drawn as long as needed and turned by its node, while the light still falls on it from above.
/// </summary>
/// <param name="Turn">How far the node turns it, in degrees, clockwise.</param>
public sealed record SelectionLight(float Cell, int Turn) : Picture
{
    public float Thickness => Cell * .80f;

    /// <summary>How far it reaches past the middle of its first and last letter.</summary>
    public float End => Thickness / 2 + Cell * .06f;

    public override SKSize Size => new(Cell * 2 + End * 2, Thickness);
    public override float Spill => Cell * .45f;

    public override void Draw(SKCanvas canvas)
    {
        canvas.RotateDegrees(-Turn);
        using var shape = Shape.Rect(-Size.Width / 2, -Thickness / 2, Size.Width, Thickness, Thickness / 2).Turned(Turn);
        canvas.Haze(shape, new SKColor(0xFFFF8A1E).Fade(.75f), Cell * .15f);
        canvas.Haze(shape, 0xFFFFC83E, Cell * .04f);
        var (sin, cos) = MathF.SinCos(Turn * MathF.PI / 180);
        var reach = (Size.Width - Thickness) / 2;
        var last = new SKPoint(cos * reach, sin * reach);
        using (var paint = Brush.Fill(SKColors.White))
        {
            paint.Shader = SKShader.CreateLinearGradient(new(-last.X, -last.Y), last, [0xFFFFC94A, 0xFFFFD968, 0xFFFFE998], SKShaderTileMode.Clamp);
            canvas.DrawPath(shape, paint);
        }
        canvas.Crescents(shape, Math.Max(1.4f, Cell * .032f), new SKColor(0xFFE87F12).Fade(.22f), Palette.Light.Fade(.8f));
    }
}
