using SkiaSharp;

namespace Gridlume;

/// <summary>A picture out of focus, evenly or in one direction only, as if it rushed by.</summary>
public sealed record Blurred(Picture Picture, float SigmaX, float SigmaY) : Picture
{
    public Blurred(Picture picture, float sigma) : this(picture, sigma, sigma) { }

    public override SKSize Size => Picture.Size;
    public override float Spill => Picture.Spill + Math.Max(SigmaX, SigmaY) * 3;

    /// <summary>Nothing finer than the blur is left.</summary>
    public override float Detail => Math.Clamp(1 / Math.Min(SigmaX, SigmaY), .25f, 1) * Picture.Detail;

    public override void Draw(SKCanvas canvas)
    {
        using var blur = SKImageFilter.CreateBlur(SigmaX, SigmaY);
        using var layer = new SKPaint { ImageFilter = blur };
        canvas.SaveLayer(layer);
        Picture.Draw(canvas);
        canvas.Restore();
    }
}
