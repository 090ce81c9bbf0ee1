namespace Gridlume.Engine;

/// <summary>Keeps touches from what lies behind its node.</summary>
public sealed class TouchShield : Component, ITouch
{
    public event Action? Touched;

    public void TouchDown(Pointer pointer) => Touched.Raise();
}
