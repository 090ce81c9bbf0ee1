using SkiaSharp;

namespace Gridlume;

/// <summary>Light around something lit: rose far out, orange near, a gold hem. Lies under everything that stands near.</summary>
/// <param name="Reach">How far it goes.</param>
public sealed record Aura(float Width, float Height, float Corner, float Reach = 10) : Surface(Width, Height)
{
    public float Strength { get; init; } = 1;

    public override float Spill => Reach * 4;
    public override float Detail => .5f;

    public override void Draw(SKCanvas canvas)
    {
        canvas.Haze(Box, Corner, new SKColor(0xFFF23C86).Fade(.55f * Strength), Reach * 1.5f, Reach * .5f);
        canvas.Haze(Box, Corner, new SKColor(0xFFFF7A22).Fade(.85f * Strength), Reach * .62f, Reach * .25f);
        canvas.Haze(Box, Corner, new SKColor(0xFFFFD062).Fade(.95f * Strength), Reach * .2f, Reach * .12f);
    }
}

/// <summary>The light that a lantern or a window throws on the dusk.</summary>
public sealed record Lamp(float Radius, float Strength = .5f) : Picture
{
    public override SKSize Size => new(Radius * 2, Radius * 2);
    public override float Detail => .25f;
    public override void Draw(SKCanvas canvas) => canvas.Lamp(0, 0, Radius, Strength);
}

/// <summary>Broad soft beams out of one point, behind what is celebrated.</summary>
public sealed record Beams(float Radius, int Count = 14) : Picture
{
    public override SKSize Size => new(Radius * 2, Radius * 2);
    public override float Detail => .25f;

    public override void Draw(SKCanvas canvas)
    {
        using var paint = Brush.Fill(SKColors.White);
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5);
        SKColor[] colors = [new SKColor(0xFFFFB04A).Fade(.34f), new SKColor(0xFFF0507A).Fade(.2f), new SKColor(0xFF8A35D8).Fade(0)];
        paint.Shader = SKShader.CreateRadialGradient(default, Radius * .94f, colors, [0, .45f, 1], SKShaderTileMode.Clamp);
        using var beam = Shape.Svg($"M-8 0L{-Radius * .1f} {-Radius}H{Radius * .1f}L8 0Z");
        for (var i = 0; i < Count; i++)
        {
            canvas.Save();
            canvas.RotateDegrees((i + .25f) * 360 / Count);
            canvas.DrawPath(beam, paint);
            canvas.Restore();
        }
    }
}

/// <summary>A star of four points that flashes up on something shiny.</summary>
public sealed record Spark(float Radius) : Picture
{
    public override SKSize Size => new(Radius * 2, Radius * 2);
    public override float Spill => Radius * 1.2f;

    /// <summary>Of the light around it.</summary>
    public SKColor Color { get; init; } = 0xFFFFC25A;

    public override void Draw(SKCanvas canvas)
    {
        canvas.Spot(0, 0, Radius * 2.2f, Color, .6f);
        canvas.Flat(Shape.Star(0, 0, Radius, .3f, Radius * .06f, 4), 0xFFFFF6D0);
    }
}
