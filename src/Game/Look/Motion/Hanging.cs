using SkiaSharp;

namespace Gridlume;

/// <summary>A thing on a string that comes down from above the window. It swings about the string's upper end.</summary>
public sealed class Hanging(float length) : Graphic
{
    static readonly SKColor Twine = new SKColor(0xFFE5C48F).Fade(.8f);

    public override void Draw(Painter painter)
    {
        using var pen = Brush.Pen(Twine.Fade(Twine.Alpha / 255f * Opacity), 2.4f);
        // The node hangs from its upper edge; the string goes on far above it.
        var top = -Node.Height / 2;
        painter.Reaches(new SKRect(-2, top - 1000, 2, top + length));
        painter.Canvas.DrawLine(0, top - 1000, 0, top + length, pen);
    }

    /// <summary>Drops from above and swings out.</summary>
    public void Drop(float delay = 0)
    {
        var place = Node.Position;
        Node.Position = place + new System.Numerics.Vector2(0, Node.Height + 200);
        Node.MoveTo(place, .42f, Ease.Back(.7f)).After(delay).OnStart(() => Node.Swing());
    }
}

public static partial class Parts
{
    /// <summary>Hangs a picture around a point, its string tied to it at its upper edge.</summary>
    /// <param name="turn">Degrees by which it hangs askew, clockwise.</param>
    /// <param name="tie">How far from its middle the string is tied, as a share of its height.</param>
    public static Hanging AddHanging(this Node parent, string name, float x, float y, Picture picture, float turn = 0, float tie = .45f)
    {
        var hanging = parent.AddHanging(name, x, y, picture.Size, turn, tie);
        hanging.Node.Find("Thing")!.Add(new Image(picture));
        return hanging;
    }

    /// <summary>Hangs an empty node "Thing".</summary>
    public static Hanging AddHanging(this Node parent, string name, float x, float y, SKSize size, float turn = 0, float tie = .45f)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        var (left, up) = (sin * size.Height * tie, cos * size.Height * tie);
        var node = parent.Add(name);
        node.Pivot = new(.5f, 1);
        node.Place(x + left - size.Width / 2, 0, size.Width, y + size.Height / 2);
        var thing = node.AddArea("Thing", -left, y - size.Height / 2, size.Width, size.Height);
        thing.Rotation = -turn;
        return node.Add(new Hanging(y - up));
    }
}
