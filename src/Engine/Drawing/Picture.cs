using SkiaSharp;

namespace Gridlume.Engine;

/// <summary>
/// A still drawing that is described by its values alone: equal pictures are drawn once, kept as one image and shared.
/// It is drawn around its centre, in canvas units.
/// </summary>
public abstract record Picture
{
    /// <summary>The size that layout counts with.</summary>
    public abstract SKSize Size { get; }

    /// <summary>How far shadow and glow reach beyond <see cref="Size"/>, on every side.</summary>
    public virtual float Spill => 0;

    /// <summary>Share of the window's resolution that it is first drawn in. Soft things (glows, shadows, blurs) do with a quarter.</summary>
    public virtual float Detail => 1;

    /// <summary>It covers all of its rectangle, and is drawn faster for that.</summary>
    public virtual bool IsOpaque => false;

    public abstract void Draw(SKCanvas canvas);
}
