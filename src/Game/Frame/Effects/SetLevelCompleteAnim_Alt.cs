namespace Gridlume;

/// <summary>Lets the stars over a result come down whenever they are shown.</summary>
public sealed class SetLevelCompleteAnim_Alt(StarLanterns stars) : Component
{
    protected override void OnEnable() => stars.Drop();
}
