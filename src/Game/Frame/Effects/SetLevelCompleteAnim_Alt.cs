namespace Gridlume;

/// <summary>Lets the stars over a result come down whenever they are shown.</summary>
public sealed class SetLevelCompleteAnim_Alt(StarLanterns stars) : Component
{
    /// <summary>Their lights are kindled.</summary>
    public bool IsLit { get; init; } = true;

    protected override void OnEnable() => stars.Drop(IsLit);
}
