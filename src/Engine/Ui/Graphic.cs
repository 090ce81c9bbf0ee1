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
