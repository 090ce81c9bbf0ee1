using SkiaSharp;

namespace Gridlume;

/// <summary>A pictured thing. It is drawn in a square box of its own, scaled to its width, and stands on a soft shadow.</summary>
public abstract record Figure(float Width) : Picture
{
    /// <summary>How dark the shadow is: deep on the night sky, light on paper, none inside other pictures.</summary>
    public float Shade { get; init; } = .35f;

    /// <summary>Degrees, clockwise.</summary>
    public float Turn { get; init; }

    public sealed override SKSize Size => new(Width, Width);
    public override float Spill => Width * .2f;

    /// <summary>Side of the box that <see cref="Paint"/> draws in, around its centre.</summary>
    protected abstract float Box { get; }

    protected abstract void Paint(SKCanvas canvas);

    public sealed override void Draw(SKCanvas canvas)
    {
        using var shadow = SKImageFilter.CreateDropShadow(0, Width * .04f, Width * .032f, Width * .032f, Palette.Shadow.Fade(Shade));
        using var layer = new SKPaint { ImageFilter = Shade > 0 ? shadow : null };
        var room = SKRect.Create(-Width / 2, -Width / 2, Width, Width);
        room.Inflate(Spill, Spill);
        canvas.SaveLayer(room, layer);
        canvas.Placed(0, 0, Width / Box, Turn, () => Paint(canvas));
        canvas.Restore();
    }
}
