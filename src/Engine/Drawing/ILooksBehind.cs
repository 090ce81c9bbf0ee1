using SkiaSharp;

namespace Gridlume.Engine;

/// <summary>A graphic that fills the window with something made of what lies behind it.</summary>
public interface ILooksBehind
{
    bool WantsToLook { get; }

    /// <summary>Called before it is drawn.</summary>
    /// <param name="behind">Holds all that is drawn before the graphic, for the time of this call.</param>
    void Look(SKSurface behind);
}
