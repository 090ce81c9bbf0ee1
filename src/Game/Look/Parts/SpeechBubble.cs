/*
 * Paints a paper bubble whose tail is joined to its body before anything is drawn, so that shadow,
 * edge and face share one outline. Positions count from the bubble's middle.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Paper that speaks: its tail points at who does.</summary>
/// <param name="TailX">The tail's point, from the middle.</param>
/// <param name="TailY">Above or below the bubble.</param>
public sealed record SpeechBubble(float Width, float Height, float TailX, float TailY) : Surface(Width, Height)
{
    const float Depth = 6, Corner = 24;


    /// <summary>
    /// Room for the tail: at Height 100 and TailY -120 it is 120 - 50 + 8 = 78; short tails get 44.
    /// </summary>
    public override float Spill => Math.Max(44, Math.Abs(TailY) - Height / 2 + 8);

    public override void Draw(SKCanvas canvas)
    {
        const float half = 16, rooted = 14;
        var face = Box with { Bottom = Box.Bottom - Depth };
        var root = TailY < 0 ? face.Top + rooted : face.Bottom - rooted;
        // Only the tail's root is held off the rounded corners; its point stays at TailX, so the
        // tail may slant. The clamp throws if the face is narrower than 67.2.
        var middle = Math.Clamp(TailX, face.Left + Corner + half * .6f, face.Right - Corner - half * .6f);
        using var shape = Shape.Rect(face, Corner).Or(Shape.Svg($"M{middle - half} {root}L{TailX} {TailY}L{middle + half} {root}Z")).Soft(4, 5);
        canvas.Shadow(shape, 10, 12, .45f);
        for (var down = Depth; down > 0; down--)
            canvas.Flat(shape.Moved(0, down), BoardColor.White.Edge);
        canvas.Flat(shape, BoardColor.White.Top, BoardColor.White.Bottom);
        canvas.Within(shape, () => canvas.Outside(shape, 2.2f, SKColors.White.Fade(.95f)));
    }
}
