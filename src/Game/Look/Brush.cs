using SkiaSharp;

namespace Gridlume;

/// <summary>The few ways in which this game puts colour and light on a shape.</summary>
public static class Brush
{
    public static SKPaint Fill(SKColor color) => new() { IsAntialias = true, Color = color };

    /// <summary>A gradient from the top of an area to its bottom.</summary>
    public static SKPaint Fill(float top, float bottom, params SKColor[] colors)
    {
        const float tall = 64;
        var paint = Fill(SKColors.White);
        paint.Shader = bottom - top < tall ? Gradient(top, bottom, colors) : Strip(top, bottom, colors);
        return paint;
    }

    static SKShader Gradient(float top, float bottom, SKColor[] colors) =>
        SKShader.CreateLinearGradient(new(0, top), new(0, bottom), colors, null, SKShaderTileMode.Clamp);

    /// <summary>The gradient as an image one pixel wide. Over a large area that is drawn ten times faster.</summary>
    static SKShader Strip(float top, float bottom, SKColor[] colors)
    {
        const int steps = 512;
        using var strip = SKSurface.Create(new SKImageInfo(1, steps));
        using var paint = new SKPaint { Shader = Gradient(0, steps, colors) };
        strip.Canvas.DrawPaint(paint);
        using var image = strip.Snapshot();
        var place = SKMatrix.CreateScaleTranslation(1, (bottom - top) / steps, 0, top);
        return image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new(SKFilterMode.Linear), place);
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
    public static void Shadow(this SKCanvas canvas, SKPath shape, float down, float sigma, float opacity)
    {
        using var paint = Fill(Palette.Shadow.Fade(opacity));
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma);
        canvas.Save();
        canvas.Translate(0, down);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }

    /// <summary>Volume as every solid thing has it: a gradient face, a bright crescent above, a dark one below.</summary>
    public static void Solid(this SKCanvas canvas, SKPath shape, Hue hue, float rim = 2.5f, float light = .55f, float dark = .24f)
    {
        canvas.Flat(shape, hue);
        canvas.Crescents(shape, rim, hue.Main.Dim(.75f).Fade(dark), Palette.Light.Fade(light));
    }

    /// <summary>The shape pressed into its ground: the light falls on its lower part.</summary>
    public static void Dent(this SKCanvas canvas, SKPath shape, Hue ground, float rim = 2.2f)
    {
        canvas.Flat(shape, ground.Deep, ground.Light);
        canvas.Within(shape, () => canvas.Outside(shape, rim, ground.Deep.Dim(.5f).Fade(.45f)));
    }

    /// <summary>The two crescents of <see cref="Solid"/> alone: a dark one along the lower edge, a bright one along the upper.</summary>
    public static void Crescents(this SKCanvas canvas, SKPath shape, float rim, SKColor below, SKColor above)
    {
        canvas.Within(shape, () =>
        {
            canvas.Outside(shape, -rim, below);
            canvas.Outside(shape, rim * .8f, above);
        });
    }

    /// <summary>All that lies outside the shape once it is moved down.</summary>
    public static void Outside(this SKCanvas canvas, SKPath shape, float down, SKColor color)
    {
        using var outside = shape.Moved(0, down);
        outside.FillType = shape.FillType == SKPathFillType.EvenOdd ? SKPathFillType.InverseEvenOdd : SKPathFillType.InverseWinding;
        canvas.Flat(outside, color);
    }

    /// <summary>One even colour, for markings too small to have volume.</summary>
    public static void Flat(this SKCanvas canvas, SKPath shape, SKColor color)
    {
        using var paint = Fill(color);
        canvas.DrawPath(shape, paint);
    }

    /// <summary>The face of a solid thing alone.</summary>
    public static void Flat(this SKCanvas canvas, SKPath shape, Hue hue)
    {
        var bounds = shape.TightBounds;
        using var paint = Fill(bounds.Top, bounds.Bottom, hue.Light, hue.Main, hue.Deep);
        canvas.DrawPath(shape, paint);
    }

    /// <summary>A gradient without crescents, for what lies inside another shape.</summary>
    public static void Flat(this SKCanvas canvas, SKPath shape, SKColor top, SKColor bottom)
    {
        var bounds = shape.TightBounds;
        using var paint = Fill(bounds.Top, bounds.Bottom, top, bottom);
        canvas.DrawPath(shape, paint);
    }

    /// <summary>Light that spreads from a point, evenly through the given colours.</summary>
    public static void Glow(this SKCanvas canvas, float x, float y, float radius, params SKColor[] colors)
    {
        using var paint = Fill(SKColors.White);
        paint.Shader = SKShader.CreateRadialGradient(new(x, y), radius, colors, null, SKShaderTileMode.Clamp);
        canvas.DrawRect(x - radius, y - radius, radius * 2, radius * 2, paint);
    }

    public static void Dot(this SKCanvas canvas, float x, float y, float radius, SKColor color)
    {
        using var paint = Fill(color);
        canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>A line of SVG path data with round ends.</summary>
    public static void Trace(this SKCanvas canvas, string line, SKColor color, float width)
    {
        using var pen = Pen(color, width);
        using var path = Shape.Svg(line);
        canvas.DrawPath(path, pen);
    }

    /// <summary>Draws on the part of the canvas that a shape covers.</summary>
    public static void Within(this SKCanvas canvas, SKPath shape, Action draw)
    {
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        draw();
        canvas.Restore();
    }

    /// <summary>Draws things as they look before a lantern reaches them: every colour becomes a violet of like brightness.</summary>
    /// <param name="haze">Added light, for what lies on a bright ground.</param>
    public static void Unlit(this SKCanvas canvas, Action draw, float haze = 0)
    {
        using var dusk = SKColorFilter.CreateColorMatrix(
        [
            .10f, .13f, .05f, 0, .30f + haze,
            .07f, .10f, .05f, 0, .20f + haze,
            .10f, .14f, .08f, 0, .58f + haze,
            0, 0, 0, 1, 0,
        ]);
        using var layer = new SKPaint { ColorFilter = dusk };
        canvas.SaveLayer(layer);
        draw();
        canvas.Restore();
    }

    /// <summary>Draws in a space of its own: moved, turned, then scaled.</summary>
    public static void Placed(this SKCanvas canvas, float x, float y, float scale, float degrees, Action draw)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.RotateDegrees(degrees);
        canvas.Scale(scale);
        draw();
        canvas.Restore();
    }

    /// <summary>Draws what there is two of: to the right as given, and mirrored to the left.</summary>
    public static void Mirrored(this SKCanvas canvas, Action draw)
    {
        canvas.Save();
        canvas.Scale(-1, 1);
        draw();
        canvas.Restore();
        draw();
    }
}
