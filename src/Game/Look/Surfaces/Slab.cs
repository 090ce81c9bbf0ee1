using SkiaSharp;

namespace Gridlume;

/// <summary>A thick piece of paper lying on the screen: whatever can be pressed.</summary>
/// <param name="Height">With the edge.</param>
/// <param name="Depth">Height of the edge that is seen below the face: 8, 6 or 4 by size.</param>
public sealed record Slab(float Width, float Height, Tone Tone, float Corner = 24, float Depth = 6) : Surface(Width, Height)
{
    /// <summary>How dark its shadow is.</summary>
    public float Shade { get; init; } = .42f;

    public override float Spill => 22;

    /// <summary>The upper part alone, which sinks when pressed.</summary>
    public SlabFace Face => new(Width, Height - Depth, Tone, Corner);

    /// <summary>The rest, which stays: shadow and edge.</summary>
    public SlabFoot Foot => new(Width, Height, Tone, Corner, Depth) { Shade = Shade };

    /// <summary>How far the middle of the face lies above the middle of the slab.</summary>
    public float Rise => Depth / 2;

    public override void Draw(SKCanvas canvas)
    {
        Foot.Draw(canvas);
        canvas.Draw(Face, 0, -Rise);
    }
}

/// <summary>Face of a slab: light from above, and a bright line where the edge catches it.</summary>
public sealed record SlabFace(float Width, float Height, Tone Tone, float Corner = 24, bool Pressed = false) : Surface(Width, Height)
{
    public override void Draw(SKCanvas canvas)
    {
        var (light, main, deep) = Tone.Face;
        var gloss = Tone.Gloss;
        if (Pressed)
        {
            (light, main, deep) = (main, Palette.Mix(main, deep, .6f), Palette.Mix(deep, Tone.Edge, .14f));
            gloss *= .45f;
        }
        using (var paint = Brush.Fill(Box.Top, Box.Bottom, light, main, deep))
            canvas.DrawRoundRect(Box, Corner, Corner, paint);
        using (var paint = Brush.Fill(SKColors.White))
        {
            var above = new SKPoint(0, Box.Top - Height * .1f);
            SKColor[] fading = [Palette.Light.Fade(.34f * gloss), Palette.Light.Fade(0)];
            paint.Shader = SKShader.CreateRadialGradient(above, Math.Max(Width / 2, Height), fading, null, SKShaderTileMode.Clamp);
            canvas.DrawRoundRect(Box, Corner, Corner, paint);
        }
        canvas.Rim(Box, Corner, Palette.Light, gloss);
    }
}

/// <summary>What is seen of a slab below its face.</summary>
public sealed record SlabFoot(float Width, float Height, Tone Tone, float Corner = 24, float Depth = 6) : Surface(Width, Height)
{
    public float Shade { get; init; } = .42f;

    public override float Spill => 22;

    public override void Draw(SKCanvas canvas)
    {
        var below = Box;
        below.Offset(0, 5);
        canvas.Haze(below, Corner, Palette.Shadow.Fade(Shade), 7);
        canvas.Edge(Box, Corner, Depth, Tone.Edge, .18f);
    }
}
