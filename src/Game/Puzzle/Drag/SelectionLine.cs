using System.Numerics;

namespace Gridlume;

/// <summary>Shows the light under the finger, along its node.</summary>
public sealed class SelectionLine : Graphic
{
    SelectionLight picture = new(0, 0);
    float length;

    /// <summary>From the middle of the first letter to that of the last.</summary>
    public float Length { get => length; set => Set(ref length, value); }

    /// <summary>Lays it from a letter over so many steps.</summary>
    /// <param name="step">From the first letter to the next in the line's direction.</param>
    public void SetLineEndPos(float cell, Vector2 from, Vector2 step, float steps)
    {
        Node.Position = from + step * steps / 2;
        Node.Rotation = MathF.Atan2(step.Y, step.X) * 180 / MathF.PI;
        Length = step.Length() * steps;
        var turn = -(int)MathF.Round(Node.Rotation);
        if (picture.Cell != cell || picture.Turn != turn)
            Set(ref picture, new(cell, turn));
    }

    public override void Draw(Painter painter) =>
        painter.DrawWide(picture, length + picture.End * 2, picture.End, opacity: Opacity);
}
