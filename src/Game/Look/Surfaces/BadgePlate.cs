using SkiaSharp;

namespace Gridlume;

/// <summary>A small disc or pill on the corner of something, with a dark ring that keeps it apart.</summary>
public sealed record BadgePlate(float Width, float Height, Tone Tone) : Surface(Width, Height)
{
    const float Ring = 2.5f;

    /// <summary>The ring is of the ground's colour.</summary>
    public bool OnPaper { get; init; }

    public override float Spill => Ring;

    public override void Draw(SKCanvas canvas)
    {
        var ring = Box;
        ring.Inflate(Ring, Ring);
        canvas.Flat(Shape.Rect(ring, ring.Height / 2), OnPaper ? BoardColor.White.Top : new SKColor(0xFF1F1550));
        canvas.Solid(Shape.Rect(Box, Height / 2), Tone.Face, 1.4f, .5f, .25f);
    }
}
