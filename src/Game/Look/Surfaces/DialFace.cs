using SkiaSharp;

namespace Gridlume;

/// <summary>A clock's ring around its dark window. What is left of the time is lit on it by the clock itself.</summary>
public sealed record DialFace(float Radius, bool Warns) : Surface(Radius * 2, Radius * 2)
{
    static readonly Hue Calm = new("#FFFFFF", "#FFF1DA", "#EBCF9F");
    static readonly Hue Alarm = new("#FF8FA3", "#EC4470", "#D22C5C");

    /// <summary>Radius of the window, as a share of the dial's.</summary>
    public const float Window = .76f;

    public override float Spill => Warns ? Radius * 1.4f : 13;

    public override void Draw(SKCanvas canvas)
    {
        if (Warns)
        {
            canvas.Haze(Box, Radius, new SKColor(0xFFFF2E6A).Fade(.55f), Radius * .5f, Radius * .16f);
            canvas.Haze(Box, Radius, new SKColor(0xFFFF6A8C).Fade(.8f), Radius * .16f, Radius * .05f);
        }
        using var ring = Shape.Circle(0, 0, Radius);
        canvas.Shadow(ring, 3, 4, .45f);
        canvas.Solid(ring, Warns ? Alarm : Calm, Radius * .1f, Warns ? .6f : .9f, .28f);
        using var window = Shape.Circle(0, 0, Radius * Window);
        if (Warns)
            canvas.Flat(window, 0xFF4A1038, 0xFF6A1B48);
        else
            canvas.Flat(window, 0xFF1B1148, 0xFF34217C);
    }
}
