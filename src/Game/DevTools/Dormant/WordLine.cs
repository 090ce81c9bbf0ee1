using Gridlume;
using SkiaSharp;

namespace GamePlayLogic;

/// <summary>A line of the test view, in a colour of its own.</summary>
public sealed class WordLine : Component
{
    public float width { get; init; } = 1;

    /// <summary>Only its opacity counts.</summary>
    public SKColor clr { get; init; } = SKColors.White;

    /// <summary>From the middle of one node to that of another.</summary>
    public void Set(Node t1, Node t2)
    {
        var (from, to) = (t1.CanvasPosition, t2.CanvasPosition);
        var color = new SKColor(Channel(), Channel(), Channel(), clr.Alpha);
        Node.CanvasPosition = (from + to) / 2;
        Node.Add(new Image(new Stroke(to.X - from.X, from.Y - to.Y, width, color)));

        byte Channel() => (byte)Run.Ambience.Next(51, 255);
    }

    sealed record Stroke(float Across, float Down, float Thickness, SKColor Color) : Surface(Math.Abs(Across) + Thickness, Math.Abs(Down) + Thickness)
    {
        public override void Draw(SKCanvas canvas)
        {
            using var pen = Brush.Pen(Color, Thickness);
            canvas.DrawLine(-Across / 2, -Down / 2, Across / 2, Down / 2, pen);
        }
    }
}
