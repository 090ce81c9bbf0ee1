namespace Gridlume;

/// <summary>Removes its node some seconds after it was first seen.</summary>
public sealed class DeleteObject(float Delay) : Component
{
    protected override void OnStart() => Node.Destroy(Delay);
}
