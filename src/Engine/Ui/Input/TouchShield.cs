using System.Numerics;

namespace Gridlume.Engine;

/// <summary>Keeps touches from what lies behind its node: from all of the window, where that fills the canvas.</summary>
public sealed class TouchShield : Component, ITouch
{
    public event Action? Touched;

    public bool IsAt(Vector2 point) => Node.Width >= Stage.Width && Node.Height >= Stage.Height || Node.Covers(point);

    public void TouchDown(Pointer pointer) => Touched.Raise();
}
