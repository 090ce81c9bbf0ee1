using System.Numerics;

namespace Gridlume.Engine;

/// <summary>A surface that fits its node: the skin makes the picture for the node's size.</summary>
public sealed class Panel(Func<float, float, Picture> skin) : Graphic
{
    Picture? picture;
    Vector2 madeFor;

    public override void Draw(Painter painter)
    {
        if (picture is null || madeFor != Node.Size)
        {
            madeFor = Node.Size;
            picture = skin(madeFor.X, madeFor.Y);
        }
        painter.Draw(picture, opacity: Opacity);
    }
}
