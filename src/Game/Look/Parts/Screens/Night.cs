using SkiaSharp;

namespace Gridlume;

/// <summary>
/// Night over the whole window, so that what stands in front of it is seen first. It falls by its own opacity: its node's would turn it
/// into mist.
/// </summary>
public class Night(float depth = .62f) : Graphic
{
    public override void Draw(Painter painter)
    {
        painter.Reaches(painter.Window);
        // Not "Multiply": while a popup around it fades, there is nothing behind it yet, and that would paint it white.
        using var violet = new SKPaint { Color = Palette.Mix(SKColors.White, 0xFF6A50C8, Opacity), BlendMode = SKBlendMode.Modulate };
        painter.Canvas.DrawRect(painter.Window, violet);
        using var dark = new SKPaint { Color = new SKColor(0xFF150B3A).Fade(depth * Opacity) };
        painter.Canvas.DrawRect(painter.Window, dark);
    }
}
