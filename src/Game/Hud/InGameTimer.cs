namespace Gridlume;

/// <summary>Writes the time of the level's countdown on a clock.</summary>
public sealed class InGameTimer : Component
{
    public required TimerWatch Watch { get; init; }

    protected override void OnEnable() => TimerController.TimerUpdateEvent += Show;

    protected override void OnDisable() => TimerController.TimerUpdateEvent -= Show;

    void Show(string time) => Watch.Value = time;
}
