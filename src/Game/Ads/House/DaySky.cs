using SkiaSharp;

namespace Gridlume;

/// <summary>Fills the window with broad daylight. The game plays at dusk, so nobody takes an ad for a part of it.</summary>
sealed class DaySky(SKColor color) : Graphic
{
    /// <summary>Where the light comes from, down from the canvas's top.</summary>
    public const float Sun = 540;

    Landscape? picture;

    public override void Draw(Painter painter)
    {
        var window = painter.Window;
        if (picture is null || picture.Size != window.Size && !Run.Stage.IsResizing) picture = new(window.Width, window.Height, color);
        painter.Draw(picture, scale: Math.Max(window.Width / picture.Width, window.Height / picture.Height));
    }

    sealed record Landscape(float Width, float Height, SKColor Color) : Surface(Width, Height)
    {
        const float SunY = Sun - Stage.Height / 2;

        static readonly (float X, float Y, float Scale)[] Clouds =
            [(-238, -214, 1.2f), (252, -176, 1), (246, 150, 1.4f), (-262, 196, 1.1f), (-560, -60, 1.7f), (600, -330, 1.5f), (820, 60, 1.8f), (-860, -340, 1.3f)];

        public override bool IsOpaque => true;

        public override void Draw(SKCanvas canvas)
        {
            using (var air = Brush.Fill(Box.Top, 360, Color, Palette.Mix(Color, SKColors.White, .42f), Palette.Mix(Color, SKColors.White, .86f)))
                canvas.DrawPaint(air);
            canvas.Spot(0, SunY, 420, 0xFFFFF6D6, .75f);
            DrawRays(canvas);
            foreach (var (x, y, scale) in Clouds) canvas.Placed(x, y, scale, 0, () => DrawCloud(canvas));
            DrawHill(canvas, top: 312, phase: 150, 0xFF9FE3B4, 0xFF4DB87F);
            DrawHill(canvas, top: 362, phase: -110, 0xFF58C487, 0xFF1B7A52);
        }

        static void DrawRays(SKCanvas canvas)
        {
            using var ray = Shape.Svg("M0 0L-60 -900H60Z");
            using var light = Brush.Fill(SKColors.White);
            light.Shader = SKShader.CreateRadialGradient(default, 800, [SKColors.White.Fade(.26f), SKColors.White.Fade(0)], SKShaderTileMode.Clamp);
            for (var degrees = 8; degrees < 360; degrees += 30) canvas.Placed(0, SunY, 1, degrees, () => canvas.DrawPath(ray, light));
        }

        static void DrawCloud(SKCanvas canvas)
        {
            using var puffs = Shape.Circle(-34, 6, 18).Or(Shape.Circle(-10, -8, 25)).Or(Shape.Circle(20, -2, 20));
            using var cloud = puffs.Or(Shape.Rect(-52, 0, 106, 24, 12));
            canvas.Solid(cloud, new Hue("#FFFFFF", "#F6F9FF", "#E0EAFC"), 3, .9f, .1f);
        }

        /// <summary>Rolls on to both edges, however wide the window is.</summary>
        void DrawHill(SKCanvas canvas, float top, float phase, SKColor light, SKColor deep)
        {
            const int half = 300;
            var waves = (int)(Width / (4 * half)) + 2;
            var rolls = string.Concat(Enumerable.Repeat($"q{half / 2} -52 {half} 0t{half} 0", 2 * waves));
            using var hill = Shape.Svg($"M{phase - 2 * half * waves} {top}{rolls}V{Box.Bottom + 9}H{Box.Left - 9}Z");
            using var grass = Brush.Fill(top - 26, Stage.Height / 2, light, deep);
            canvas.DrawPath(hill, grass);
        }
    }
}
