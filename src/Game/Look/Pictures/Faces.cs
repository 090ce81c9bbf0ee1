/*
 * Paints a frog's face in the canvas's own coordinates, from the head up to the small marks, each
 * layer over the last.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Portraits that players choose from. Box 100.</summary>
static class Faces
{
    public static void Frog(SKCanvas canvas)
    {
        var head = Features.Head(40, -17, 36).Or(Shape.Circle(19, -20, 14).Mirrored()).Soft(2, 3);
        canvas.Solid(head, Hue.Leaf, 3.6f, .5f);
        canvas.Mirrored(() => canvas.Dot(19, -21, 9.2f, SKColors.White));
        Features.Eyes(canvas, 18, -20, 5.6f);
        Features.Cheeks(canvas, 27, 11, Hue.Rose.Light.Fade(.8f));
        canvas.Trace("M-19 11Q0 26 19 11", Hue.Leaf.Deep.Dim(.5f), 3.4f);
        // Both lines have no length, so they show only as the pen's caps: two dots.
        canvas.Trace("M-3.6 1V1M3.6 1V1", Hue.Leaf.Deep.Dim(.5f), 3);
    }
}
