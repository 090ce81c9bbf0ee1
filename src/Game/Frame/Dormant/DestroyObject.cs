namespace Gridlume;

/// <summary>Removes its node some time after it is shown, also if it has been hidden since.</summary>
public sealed class DestroyObject(float delayForDisable) : Component
{
    protected override void OnEnable() => Node.Destroy(delayForDisable);
}
