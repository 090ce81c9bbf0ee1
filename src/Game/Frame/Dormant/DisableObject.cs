namespace Gridlume;

/// <summary>Hides its node some time after each time that it is shown.</summary>
public sealed class DisableObject(float delayForDisable) : Component
{
    protected override void OnEnable() => After(delayForDisable, () => Node.Active = false);
}
