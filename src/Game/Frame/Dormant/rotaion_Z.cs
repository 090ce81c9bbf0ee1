namespace Gridlume;

/// <summary>Turns its node in jerks, like the hand of a clock.</summary>
/// <param name="inRotate">Degrees of one jerk.</param>
/// <param name="speed">Seconds from one to the next.</param>
public sealed class rotaion_Z(float inRotate, float speed) : Component
{
    protected override void OnEnable() => Every(speed, Turn, first: speed);

    protected override void OnDisable() => Cancel(Turn);

    void Turn() => Node.Rotation += inRotate;
}
