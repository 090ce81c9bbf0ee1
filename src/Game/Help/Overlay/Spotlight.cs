using System.Numerics;
using SkiaSharp;

namespace Gridlume;

/// <summary>A part of the screen, as layouts count: from the canvas's upper left corner, downwards.</summary>
public readonly record struct Spot(SKRect Box, float Corner)
{
    public bool IsUpright => Box.Height > Box.Width * 1.5f;

    public bool IsOnTheRight => Box.MidX > Stage.Width * .6f;

    /// <summary>Where a node is at rest, with a margin. None for one that isn't shown, or has been rolled out of the window.</summary>
    public static Spot? Of(Node? node, float corner = 24, float margin = 0)
    {
        if (node is not { IsRunning: true }) return null;
        var middle = node.ToCanvas((new Vector2(.5f) - node.Pivot) * node.Size);
        var edge = Stage.Height / 2 + ExtraTallDeviceController.Overhang;
        return Math.Abs(middle.Y) < edge ? Around(middle, node.Size + new Vector2(2 * margin), corner) : null;
    }

    /// <summary>A word of the list, which is narrower than its node.</summary>
    public static Spot? OfWord(TargetLabel? label) =>
        label is null ? null : Around(label.Node.CanvasPosition, new(label.Length + 36, label.Text.Size + 18), 14);

    /// <param name="middle">A point of the canvas.</param>
    public static Spot Around(Vector2 middle, Vector2 size, float corner)
    {
        var box = SKRect.Create(Stage.Width / 2 + middle.X - size.X / 2, Stage.Height / 2 - middle.Y - size.Y / 2, size.X, size.Y);
        return new(SKRectI.Round(box), Math.Min(corner, Math.Min(size.X, size.Y) / 2));
    }
}

/// <summary>Night with holes in it: what is explained is the screen itself, in a ring of light.</summary>
public sealed class Spotlight() : Night(UserProfile.Instance.isNightMode ? .5f : .62f)
{
    static readonly Lamp Glow = new(320, .55f);

    IReadOnlyList<Spot> spots = [];

    /// <summary>False for the rings alone.</summary>
    public bool Dims { get; init; } = true;

    public IReadOnlyList<Spot> Spots { get => spots; set => Set(ref spots, value); }

    public void FadeTo(float opacity, float seconds)
    {
        Run.Tweens.Kill(this);
        this.Change(Opacity, opacity, seconds, share => Opacity = share, Ease.InOutSine);
    }

    public override void Draw(Painter painter)
    {
        if (spots.Count == 0 || Opacity <= 0) return;
        var canvas = painter.Canvas;
        canvas.Save();
        foreach (var (box, corner) in spots)
        {
            using var hole = new SKRoundRect(SKRect.Create(FromMiddle(box.Location), box.Size), corner);
            canvas.ClipRoundRect(hole, SKClipOperation.Difference, antialias: true);
        }
        if (Dims)
        {
            base.Draw(painter);
            DrawOn(painter, Glow, spots[0].Box);
        }
        foreach (var (box, corner) in spots)
            DrawOn(painter, new Aura(box.Width, box.Height, corner, box.Height < 50 ? 7 : 10), box);
        canvas.Restore();
    }

    static SKPoint FromMiddle(SKPoint point) => point - new SKPoint(Stage.Width / 2, Stage.Height / 2);

    void DrawOn(Painter painter, Picture light, SKRect box)
    {
        var middle = FromMiddle(new(box.MidX, box.MidY));
        painter.Draw(light, middle.X, middle.Y, Opacity);
    }
}
