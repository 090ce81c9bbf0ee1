using SkiaSharp;

namespace Gridlume;

/// <summary>A rectangle that other things stand on.</summary>
public abstract record Surface(float Width, float Height) : Picture
{
    public sealed override SKSize Size => new(Width, Height);

    protected SKRect Box => SKRect.Create(-Width / 2, -Height / 2, Width, Height);
}
