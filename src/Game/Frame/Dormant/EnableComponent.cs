namespace Gridlume;

/// <summary>Sets a motion going whenever its own node is shown: at once, or after a while.</summary>
public sealed class EnableComponent(Component component, float delay = 0) : Component
{
    protected override void OnEnable()
    {
        if (delay == 0) SwitchOn();
        else After(delay, SwitchOn);
    }

    void SwitchOn() => component.Enabled = true;
}
