namespace Gridlume;

/// <summary>Shows the sign for "without end" for a moment, and lets it turn once before it goes.</summary>
public sealed class AnimateInfinityIcon(Node animObj) : Component
{
    const float Still = 2, Turning = 1.3f;

    sealed class First
    {
        public AnimateInfinityIcon? Icon;
    }

    public static AnimateInfinityIcon? Instance => Run.Current.State<First>().Icon.Live();

    protected override void OnWake() => Run.State<First>().Icon = Instance ?? this;

    protected override void OnStart()
    {
        animObj.Active = true;
        animObj.TurnTo(-180, Turning, Ease.InOutSine).After(Still).OnEnd(() => animObj.Active = false);
    }
}
