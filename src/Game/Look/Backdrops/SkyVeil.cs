using System.Numerics;
using SkiaSharp;

namespace Gridlume;

/// <summary>Lets what scrolls away at a list's edge fade into the sky behind it.</summary>
public sealed class SkyVeil(Backdrop sky) : Graphic
{
    public bool IsAtFoot { get; init; }

    public override void Draw(Painter painter)
    {
        var (canvas, place) = (painter.Canvas, Node.ToCanvas((new Vector2(.5f) - Node.Pivot) * Node.Size));
        var area = SKRect.Create(-Node.Width / 2, -Node.Height / 2, Node.Width, Node.Height);
        canvas.SaveLayer(area, null);
        canvas.Translate(-place.X, place.Y);
        sky.Draw(painter);
        canvas.Translate(place.X, -place.Y);
        var (edge, inside) = IsAtFoot ? (area.Bottom, area.Top) : (area.Top, area.Bottom);
        using var fading = Brush.Fill(edge, inside, SKColors.White, SKColors.White.Fade(0));
        fading.BlendMode = SKBlendMode.DstIn;
        // Over the whole layer, which ends on whole pixels: a rectangle would leave a line of sky along its edge.
        canvas.DrawPaint(fading);
        canvas.Restore();
    }
}
