/*
 * Paints a paper bubble and its tail as one outline, in the colours of Paper. Draw takes the tail
 * from Tail, which picks the side it grows from, and joins it to the face before shadow, edge and
 * surface are laid over each other.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Paper that speaks: its tail points at who does.</summary>
/// <param name="TailX">The tail's point, from the middle.</param>
/// <param name="TailY">Above, below or beside the bubble.</param>
public sealed record SpeechBubble(float Width, float Height, float TailX, float TailY) : Surface(Width, Height)
{
    const float Depth = 6, Corner = 24;

    public BoardColor Paper { get; init; } = BoardColor.White;

    public override float Spill => Math.Max(44, Math.Abs(TailY) - Height / 2 + 8);

    public override void Draw(SKCanvas canvas)
    {
        var face = Box with { Bottom = Box.Bottom - Depth };
        using var shape = Shape.Rect(face, Corner).Or(Tail(face)).Soft(4, 5);
        canvas.Shadow(shape, 10, 12, .45f);
        // From the lowest copy upwards, so that the face drawn last lies on top of its edge.
        for (var down = Depth; down > 0; down--)
            canvas.Flat(shape.Moved(0, down), Paper.Edge);
        canvas.Flat(shape, Paper.Top, Paper.Bottom);
        canvas.Within(shape, () => canvas.Outside(shape, 2.2f, SKColors.White.Fade(Paper.IsNight ? .5f : .95f)));
    }

    SKPath Tail(SKRect face)
    {
        const float half = 16, rooted = 14, inset = Corner + half * .6f;
        // At 300 x 100, a point at (-180, 10) is beside the bubble; at (-180, 70) it is not, and
        // the tail grows from the bottom.
        if (Math.Abs(TailX) > Width / 2 && Math.Abs(TailY) < Height / 2)
        {
            var side = TailX < 0 ? face.Left + rooted : face.Right - rooted;
            return Shape.Svg($"M{side} {TailY - half}L{TailX} {TailY}L{side} {TailY + half}Z");
        }
        // Rooted 14 inside the face, so that the two shapes overlap where they join.
        var root = TailY < 0 ? face.Top + rooted : face.Bottom - rooted;
        var middle = Math.Clamp(TailX, face.Left + inset, face.Right - inset);
        return Shape.Svg($"M{middle - half} {root}L{TailX} {TailY}L{middle + half} {root}Z");
    }
}
