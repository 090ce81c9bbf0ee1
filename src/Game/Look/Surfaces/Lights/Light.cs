using SkiaSharp;

namespace Gridlume;

/// <summary>Light on the canvas: that of lanterns in the dusk, and that which falls on faces from above.</summary>
public static class Light
{
    static readonly SKColor[] LanternColors = [0xFFFFB03E, 0xFFFF7A3A, 0xFFF0407E, 0xFFA63AE6, 0xFF7A35E6];
    static readonly float[] LanternStrengths = [.95f, .72f, .44f, .20f, 0];
    static readonly float[] LanternReach = [0, .16f, .40f, .70f, 1];

    /// <summary>Draws a picture around a point, as part of another.</summary>
    public static void Draw(this SKCanvas canvas, Picture picture, float x = 0, float y = 0)
    {
        canvas.Save();
        canvas.Translate(x, y);
        picture.Draw(canvas);
        canvas.Restore();
    }

    /// <summary>Light of a lantern on dusk. It covers what it falls on: added to blue, it would turn beige.</summary>
    public static void Lamp(this SKCanvas canvas, float x, float y, float radius, float strength = .5f)
    {
        var colors = LanternColors.Select((color, i) => color.Fade(LanternStrengths[i] * strength)).ToArray();
        using var paint = Brush.Fill(SKColors.White);
        paint.Shader = SKShader.CreateRadialGradient(new(x, y), radius, colors, LanternReach, SKShaderTileMode.Clamp);
        canvas.DrawRect(x - radius, y - radius, radius * 2, radius * 2, paint);
    }

    /// <summary>Brightens a spot of a face.</summary>
    public static void Spot(this SKCanvas canvas, float x, float y, float radius, SKColor color, float strength)
    {
        SKColor[] colors = [color.Fade(strength), color.Fade(strength * .55f), color.Fade(strength * .18f), color.Fade(0)];
        using var paint = Brush.Fill(SKColors.White);
        paint.BlendMode = SKBlendMode.Screen;
        paint.Shader = SKShader.CreateRadialGradient(new(x, y), radius, colors, [0, .32f, .66f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(x - radius, y - radius, radius * 2, radius * 2, paint);
    }

    /// <summary>The bright line along the upper edge of a face, fading out down its sides.</summary>
    public static void Rim(this SKCanvas canvas, SKRect face, float corner, SKColor color, float strength)
    {
        const float width = 2.5f;
        var end = face.Top + Math.Min(face.Height, corner * 1.6f);
        using var paint = Brush.Fill(face.Top, end, color.Fade(strength), color.Fade(strength * .25f), color.Fade(0));
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        face.Inflate(-width / 2, -width / 2);
        canvas.DrawRoundRect(face, corner - width / 2, corner - width / 2, paint);
    }

    /// <summary>Letters, thicker than they are by their heft, and some way down.</summary>
    public static void Write(this SKCanvas canvas, SKPath letters, SKPaint paint, float heft, float down = 0)
    {
        (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (heft > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill, heft * 2, SKStrokeJoin.Round);
        canvas.Save();
        canvas.Translate(0, down);
        canvas.DrawPath(letters, paint);
        canvas.Restore();
    }

    /// <summary>What is seen of a thick sheet below its face, darker towards its foot.</summary>
    public static void Edge(this SKCanvas canvas, SKRect sheet, float corner, float depth, SKColor color, float dimmed)
    {
        var edge = sheet with { Top = sheet.Top + depth };
        canvas.Save();
        // The face lies on the rest.
        canvas.ClipRect(edge with { Top = Math.Max(edge.Top, edge.Bottom - depth - corner) });
        using var paint = Brush.Fill(edge.Bottom - corner, edge.Bottom, color, color.Dim(dimmed));
        canvas.DrawRoundRect(edge, corner, corner, paint);
        canvas.Restore();
    }

    /// <summary>A soft copy of a rounded rectangle.</summary>
    public static void Haze(this SKCanvas canvas, SKRect box, float corner, SKColor color, float sigma, float grown = 0)
    {
        using var paint = Brush.Fill(color);
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma);
        box.Inflate(grown, grown);
        canvas.DrawRoundRect(box, corner + grown, corner + grown, paint);
    }

    /// <summary>A soft copy of any shape.</summary>
    public static void Haze(this SKCanvas canvas, SKPath shape, SKColor color, float sigma)
    {
        using var paint = Brush.Fill(color);
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma);
        canvas.DrawPath(shape, paint);
    }
}
