using SkiaSharp;

namespace Gridlume;

/// <summary>Lets what scrolls away at a list's upper edge fade into the sky behind it.</summary>
public sealed class SkyVeil(Backdrop sky) : Graphic
{
    public override void Draw(Painter painter)
    {
        var (canvas, place) = (painter.Canvas, Node.CanvasPosition);
        var area = SKRect.Create(-Node.Width / 2, -Node.Height / 2, Node.Width, Node.Height);
        canvas.SaveLayer(area, null);
        canvas.Translate(-place.X, place.Y);
        sky.Draw(painter);
        canvas.Translate(place.X, -place.Y);
        using var fading = Brush.Fill(area.Top, area.Bottom, SKColors.White, SKColors.White.Fade(0));
        fading.BlendMode = SKBlendMode.DstIn;
        canvas.DrawRect(area, fading);
        canvas.Restore();
    }
}
