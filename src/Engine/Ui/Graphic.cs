using SkiaSharp;

namespace Gridlume.Engine;

/// <summary>A component that is seen. A node's graphics are drawn in the order in which they were added, then its children.</summary>
public abstract class Graphic : Component
{
    float opacity = 1;

    /// <summary>Of this graphic alone.</summary>
    public float Opacity { get => opacity; set => Set(ref opacity, value); }

    public abstract void Draw(Painter painter);

    /// <summary>It fills the window: what lies behind it isn't drawn.</summary>
    public virtual bool Covers => false;

    /// <summary>Sets a field and has the next frame drawn if that changes anything.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Changed();
    }

    protected virtual void Changed()
    {
        if (Owner is null or { IsShown: true }) Run.Current.Stage.IsChanged = true;
    }
}

/// <summary>A picture in its natural size, around the middle of its node.</summary>
public sealed class Image : Graphic
{
    Picture? picture;
    SKColor? tint;
    float fill = 1;
    bool fillsRound;

    public Image(Picture? picture = null) => this.picture = picture;

    public Picture? Picture { get => picture; set => Set(ref picture, value); }

    /// <summary>Replaces the picture's colours and keeps its shape.</summary>
    public SKColor? Tint { get => tint; set => Set(ref tint, value); }

    /// <summary>How much of it is shown, from the left or, if it fills round, clockwise from the top.</summary>
    public float Fill { get => fill; set => Set(ref fill, Math.Clamp(value, 0, 1)); }

    public bool FillsRound { get => fillsRound; set => Set(ref fillsRound, value); }

    public override void Draw(Painter painter)
    {
        if (picture is null || fill <= 0) return;
        if (fill >= 1)
        {
            painter.Draw(picture, opacity: Opacity, tint: tint);
            return;
        }
        var size = picture.Size;
        var area = SKRect.Create(-size.Width / 2, -size.Height / 2, size.Width, size.Height);
        painter.Canvas.Save();
        if (fillsRound)
        {
            using var builder = new SKPathBuilder();
            area.Inflate(size.Width, size.Height);
            builder.MoveTo(0, 0);
            builder.ArcTo(area, -90, fill * 360, false);
            builder.Close();
            using var slice = builder.Detach();
            painter.Canvas.ClipPath(slice, antialias: true);
        }
        else
        {
            area.Right = area.Left + size.Width * fill;
            painter.Canvas.ClipRect(area);
        }
        painter.Draw(picture, opacity: Opacity, tint: tint);
        painter.Canvas.Restore();
    }

    public Tween FillTo(float share, float seconds, Ease ease = default) =>
        new(this, seconds, ease, () => { var from = Fill; return t => Fill = from + (share - from) * t; });
}

/// <summary>A picture drawn as wide as its node, whatever its own width: its ends stay as they are. Changing the width costs nothing.</summary>
/// <param name="end">Length of each end.</param>
public sealed class WideImage(Picture picture, float end) : Graphic
{
    Picture picture = picture;

    public Picture Picture { get => picture; set => Set(ref picture, value); }

    public override void Draw(Painter painter) => painter.DrawWide(picture, Node.Width, end, opacity: Opacity);
}

/// <summary>A surface that fits its node: the skin makes the picture for the node's size.</summary>
public sealed class Panel(Func<float, float, Picture> skin) : Graphic
{
    Func<float, float, Picture> skin = skin;
    Picture? picture;
    System.Numerics.Vector2 madeFor;

    public Func<float, float, Picture> Skin
    {
        get => skin;
        set
        {
            (skin, picture) = (value, null);
            Changed();
        }
    }

    public override void Draw(Painter painter)
    {
        if (picture is null || madeFor != Node.Size)
        {
            madeFor = Node.Size;
            picture = skin(madeFor.X, madeFor.Y);
        }
        painter.Draw(picture, opacity: Opacity);
    }
}
