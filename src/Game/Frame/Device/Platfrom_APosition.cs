using System.Numerics;

namespace Gridlume;

/// <summary>Puts its node in its place whenever it is shown.</summary>
public sealed class Platfrom_APosition(Vector2 Position, float setDelay = 0) : Component
{
    protected override void OnEnable() => After(setDelay, () => Node.Position = Position);
}
