using SkiaSharp;

namespace Gridlume;

/// <summary>
/// The world behind a screen, for a window of any shape: sky and stars, and a town on its hills where a screen leaves room for it.
/// The canvas of 640 x 1136 lies in its middle.
/// </summary>
public sealed record Scenery(float Width, float Height, SkyColor Sky) : Surface(Width, Height)
{
    /// <summary>Where the highest hill begins, from the canvas's top; without it there is no town.</summary>
    public float? Town { get; init; }

    /// <summary>How near the town is.</summary>
    public float Zoom { get; init; } = 1;

    /// <summary>Light in the sky behind what shines, from the canvas's upper left corner. Here it costs nothing to draw.</summary>
    public (float X, float Y, float Radius, float Strength)[] Lamps { get; init; } = [];

    public override bool IsOpaque => true;

    public override void Draw(SKCanvas canvas)
    {
        DrawSky(canvas);
        DrawStars(canvas);
        foreach (var (x, y, radius, strength) in Lamps)
            canvas.Lamp(x - Stage.Width / 2, y - Stage.Height / 2, radius, strength);
        if (Town is not { } horizon)
            return;
        canvas.Translate(0, horizon - Stage.Height / 2);
        canvas.Scale(Zoom);
        Gridlume.Town.Draw(canvas, Width / Zoom, (Height - horizon) / Zoom);
    }

    /// <summary>Air and light have no edges: they are painted small and spread over the window, which is much faster.</summary>
    void DrawSky(SKCanvas canvas)
    {
        const float share = .125f;
        var info = new SKImageInfo((int)MathF.Ceiling(Width * share) + 1, (int)MathF.Ceiling(Height * share) + 1);
        using var small = SKSurface.Create(info);
        small.Canvas.Scale(share);
        small.Canvas.Translate(Width / 2, Height / 2);
        PaintSky(small.Canvas);
        using var image = small.Snapshot();
        using var paint = Brush.Fill(SKColors.White);
        var spread = SKMatrix.CreateScaleTranslation(1 / share, 1 / share, Box.Left, Box.Top);
        paint.Shader = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new(SKFilterMode.Linear), spread);
        canvas.DrawPaint(paint);
    }

    void PaintSky(SKCanvas canvas)
    {
        var all = Box;
        all.Inflate(16, 16);
        using (var air = Brush.Fill(SKColors.White))
        {
            air.Shader = SKShader.CreateLinearGradient(new(0, Box.Top), new(0, Box.Bottom), Sky.Air, [0, .3f, .62f, .85f, 1], SKShaderTileMode.Clamp);
            canvas.DrawRect(all, air);
        }
        canvas.Spot(Width * -.38f, Height * -.2f, Math.Max(480, Width * .4f), Palette.Mix(Sky.Air[3], 0xFF5B3FD0, .6f), .38f);
        canvas.Spot(Width * .45f, Height * .05f, Math.Max(512, Width * .4f), Palette.Mix(Sky.Air[4], 0xFF8A3FB8, .6f), .34f);

        // The afterglow lies over the horizon as wide as the window is.
        var radius = Height * .535f;
        var place = SKMatrix.CreateScaleTranslation(Width * .95f / radius, 1, 0, Box.Bottom + Height * .06f);
        SKColor[] colors = [Sky.Afterglow[0].Fade(.75f), Sky.Afterglow[1].Fade(.5f), Sky.Afterglow[2].Fade(.25f), Sky.Afterglow[2].Fade(0)];
        using var glow = Brush.Fill(SKColors.White);
        glow.Shader = SKShader.CreateRadialGradient(default, radius, colors, [0, .34f, .68f, 1], SKShaderTileMode.Clamp, place);
        canvas.DrawRect(all, glow);
    }

    /// <summary>The same stars at the same places in every window; a wider one shows more of them.</summary>
    void DrawStars(SKCanvas canvas)
    {
        const float side = 160;
        var lowest = Box.Top + Height * .55f;
        using var paint = Brush.Fill(SKColors.White);
        for (var column = (int)MathF.Floor(Box.Left / side); column * side < Box.Right; column++)
        {
            for (var row = (int)MathF.Floor(Box.Top / side); row * side < lowest; row++)
            {
                var random = new Random(column * 7919 + row);
                for (var star = 0; star < 3; star++)
                {
                    var (x, y) = ((column + random.NextSingle()) * side, (row + random.NextSingle()) * side);
                    var (strength, size) = (.12f + random.NextSingle() * .4f, .7f + random.NextSingle() * 1.1f);
                    var height = (lowest - y) / (lowest - Box.Top);
                    if (height <= 0)
                        continue;
                    paint.Color = Palette.QuietOnDusk.Fade(Math.Min(1, strength * Math.Min(1, height) * Sky.Stars));
                    canvas.DrawCircle(x, y, size, paint);
                }
            }
        }
    }
}
