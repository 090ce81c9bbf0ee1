/*
 * Paints a coloured haze along the window's edges, over the window rather than the node's box.
 * Draw keeps one Edge and hands it on with the current opacity; Edge does the painting.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>The last seconds of a level: the sky reddens along the window's edges.</summary>
public sealed class RedEdge : Graphic
{
    Edge? picture;

    public override void Draw(Painter painter)
    {
        var window = painter.Window;
        // While the window is being resized the old picture serves on; only the first is made even
        // then.
        if (picture is null || picture.Size != window.Size && !Run.Stage.IsResizing) picture = new(window.Width, window.Height);
        painter.DrawOverWindow(picture, Opacity);
    }

    sealed record Edge(float Width, float Height) : Surface(Width, Height)
    {
        public override float Detail => .25f;

        public override void Draw(SKCanvas canvas)
        {
            var (outside, inside) = (Box, Box);
            outside.Inflate(60, 60);
            inside.Inflate(-4, -4);
            // A ring from 60 outside the box to 4 inside it, its inner corners rounded by 48.
            using var frame = Shape.Rect(outside).Minus(Shape.Rect(inside, 48));
            canvas.Haze(frame, new SKColor(0xFFF01E5A).Fade(.36f), 24);
            canvas.Haze(frame, new SKColor(0xFFFF5C86).Fade(.42f), 6);
        }
    }
}
