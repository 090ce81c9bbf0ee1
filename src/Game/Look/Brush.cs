using SkiaSharp;

namespace Gridlume;

/// <summary>The few ways in which this game puts colour and light on a shape.</summary>
public static class Brush
{
    public static SKPaint Fill(SKColor color) => new() { IsAntialias = true, IsDither = true, Color = color };

    /// <summary>A gradient from the top of an area to its bottom.</summary>
    public static SKPaint Fill(float top, float bottom, params SKColor[] colors)
    {
        var paint = Fill(SKColors.White);
        paint.Shader = SKShader.CreateLinearGradient(new(0, top), new(0, bottom), colors, null, SKShaderTileMode.Clamp);
        return paint;
    }

    public static SKPaint Pen(SKColor color, float width)
    {
        var paint = Fill(color);
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeJoin = SKStrokeJoin.Round;
        return paint;
    }

    /// <summary>A soft shadow, straight below: the light comes from above.</summary>
    public static void Shadow(SKCanvas canvas, SKPath shape, float down, float sigma, float opacity)
    {
        using var paint = Fill(Palette.Shadow.Fade(opacity));
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma);
        canvas.Save();
        canvas.Translate(0, down);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }

    /// <summary>Volume as every solid thing has it: a gradient face, a bright crescent above, a dark one below.</summary>
    public static void Solid(SKCanvas canvas, SKPath shape, SKColor color, float rim = 2.5f, float light = .55f, float dark = .22f)
    {
        var bounds = shape.TightBounds;
        using (var face = Fill(bounds.Top, bounds.Bottom, color.Lit(.22f), color, color.Dim(.10f)))
            canvas.DrawPath(shape, face);
        Crescents(canvas, shape, rim, color.Dim(.75f).Fade(dark), Palette.Light.Fade(light));
    }

    /// <summary>The two crescents of <see cref="Solid"/> alone: a dark one along the lower edge, a bright one along the upper.</summary>
    public static void Crescents(SKCanvas canvas, SKPath shape, float rim, SKColor below, SKColor above)
    {
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        Outside(canvas, shape, -rim, below);
        Outside(canvas, shape, rim * .8f, above);
        canvas.Restore();
    }

    /// <summary>All that lies outside the shape once it is moved down.</summary>
    public static void Outside(SKCanvas canvas, SKPath shape, float down, SKColor color)
    {
        using var outside = shape.Moved(0, down);
        outside.FillType = SKPathFillType.InverseWinding;
        using var paint = Fill(color);
        canvas.DrawPath(outside, paint);
    }
}
