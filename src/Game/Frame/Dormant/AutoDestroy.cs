namespace Gridlume;

/// <summary>Removes or hides its node some time after it is shown, unless it is hidden before that.</summary>
public sealed class AutoDestroy(float delayToDestory = .5f, bool doDestroyObject = true) : Component
{
    protected override void OnEnable() => After(delayToDestory, End);

    protected override void OnDisable() => Cancel(End);

    void End()
    {
        if (doDestroyObject) Node.Destroy();
        else Node.Active = false;
    }
}
