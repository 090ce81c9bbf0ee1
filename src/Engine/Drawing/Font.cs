using SkiaSharp;

namespace Gridlume.Engine;

/// <summary>A face that texts are set in. May be used from any thread.</summary>
public abstract class Font
{
    /// <summary>Height of a capital letter, as a share of the size.</summary>
    public abstract float CapHeight { get; }

    /// <summary>Distance between two baselines, as a share of the size.</summary>
    public virtual float LineHeight => 1.3f;

    public abstract float Measure(string text, float size);

    /// <summary>The letters as one shape: the baseline at 0, the first letter beginning at 0. The caller owns it.</summary>
    public abstract SKPath Outline(string text, float size);
}
