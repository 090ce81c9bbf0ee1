/*
 * Draws a horizontal gauge: a track with a coloured fill over it. Both pictures are kept between
 * draws and remade when the node's size changes, the fill also when its hue does. After the track,
 * Draw adds nothing at zero, the whole fill when full, and otherwise the fill shifted left and
 * clipped.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A bar that fills from the left.</summary>
public sealed class Bar(Hue hue, bool onPaper = false) : Graphic
{
    Hue hue = hue;
    float share;
    BarTrack? track;
    BarFill? fill;

    public Hue Hue { get => hue; set => Set(ref hue, value); }

    /// <summary>0 to 1.</summary>
    public float Share { get => share; set => Set(ref share, Math.Clamp(value, 0, 1)); }

    public Tween ShareTo(float to, float seconds, Ease ease = default) => this.Change(share, to, seconds, value => Share = value, ease);

    public override void Draw(Painter painter)
    {
        const float margin = 2;
        var (width, height) = (Node.Width, Node.Height);
        if (track is null || track.Width != width || track.Height != height)
            track = new(width, height, onPaper);
        if (fill is null || fill.Width != width - 2 * margin || fill.Height != height - 2 * margin || fill.Hue != hue)
            fill = new(width - 2 * margin, height - 2 * margin, hue);
        painter.Draw(track, opacity: Opacity);
        // Has to come before the minimum length below, which would show a stub in an empty bar.
        if (share <= 0)
            return;
        // At 200 x 26 the fill is 196 x 22: a share of .5 gives 100 - 4 = 96, a shift of 96 - 196
        // = -100. A share of .05 would give 6 and is raised to 22, the fill's height.
        var length = Math.Max(fill.Height, width * share - 2 * margin);
        if (length >= fill.Width)
        {
            painter.Draw(fill, opacity: Opacity);
            return;
        }
        // The whole fill, pushed out to the left: its round end stays whole.
        var canvas = painter.Canvas;
        canvas.Save();
        using var groove = new SKRoundRect(SKRect.Create(-fill.Width / 2, -fill.Height / 2, fill.Width, fill.Height), fill.Height / 2);
        canvas.ClipRoundRect(groove, antialias: true);
        painter.Draw(fill, length - fill.Width, opacity: Opacity);
        canvas.Restore();
    }
}

public static partial class Parts
{
    /// <summary>26 high, or 12 in tiles.</summary>
    public static Bar AddBar(this Node parent, string name, float x, float y, float width, float height = 26, float share = 0, bool onPaper = false) =>
        parent.AddArea(name, x, y, width, height).Add(new Bar(BarFill.Gold, onPaper) { Share = share });
}
