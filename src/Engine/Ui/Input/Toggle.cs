namespace Gridlume.Engine;

/// <summary>A button that stays on or off.</summary>
public sealed class Toggle : Button
{
    bool isOn;

    public Toggle() => Pressed += () =>
    {
        if (Yields?.Invoke() != false) IsOn = !IsOn;
    };

    public event Action<bool>? Switched;

    /// <summary>Asked at each press. One that it refuses leaves the switch as it is.</summary>
    public Func<bool>? Yields { get; set; }

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            Switched.Raise(value);
        }
    }
}
