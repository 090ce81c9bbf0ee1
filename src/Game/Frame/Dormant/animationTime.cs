namespace Gridlume;

/// <summary>Lets a motion begin late, once, so that things in a row don't move in step.</summary>
public sealed class animationTime(Component animator, float DelayTime) : Component
{
    protected override void OnStart() => After(DelayTime, () => animator.Enabled = true);
}
