namespace Gridlume;

/// <summary>Spins its node.</summary>
/// <param name="inRotate">Degrees in each frame.</param>
public sealed class rotaion_Z_axis(float inRotate) : Component, IUpdate
{
    public void Update() => RotateCall();

    public void RotateCall() => Node.Rotation += inRotate;
}
