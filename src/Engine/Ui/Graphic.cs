using System.Numerics;

namespace Gridlume.Engine;

/// <summary>A component that is seen. A node's graphics are drawn in the order in which they were added, then its children.</summary>
public abstract class Graphic : Component
{
    float opacity = 1;

    /// <summary>Of this graphic alone. What it shows stays the same, so a fade lays nothing out anew.</summary>
    public float Opacity
    {
        get => opacity;
        set
        {
            if (opacity == value) return;
            opacity = value;
            Redraw();
        }
    }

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

    protected virtual void Changed() => Redraw();

    void Redraw()
    {
        if (Owner is { } node) Run.Current.Stage.Changed(node, node.IsShown);
    }
}

/// <summary>A picture in its natural size, around the middle of its node.</summary>
public sealed class Image : Graphic
{
    Picture? picture;

    public Image(Picture? picture = null) => this.picture = picture;

    public Picture? Picture { get => picture; set => Set(ref picture, value); }

    public override void Draw(Painter painter)
    {
        if (picture is not null) painter.Draw(picture, opacity: Opacity);
    }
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
    Vector2 madeFor;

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
