using MPlayer;

namespace Gridlume;

/// <summary>Shows and hides a whole screen that goes on running, such as a countdown that waits for its turn.</summary>
public sealed class MyCanvas : Component
{
    CANVAS? canvas;

    public event Action<bool>? OnVisibilityChanged;

    /// <summary>How it begins; without a value, as its node is.</summary>
    public bool? initialVisibility { get; init; }

    public bool visible
    {
        get => Init().isVisible;
        set
        {
            var changes = value != visible;
            Init().forcedShow = value;
            if (changes) OnVisibilityChanged.Raise(value);
        }
    }

    public CANVAS Init()
    {
        if (canvas is not null) return canvas;
        canvas = new(Node);
        if (initialVisibility is { } first) visible = first;
        return canvas;
    }

    public void Init(bool initialVisibility) => visible = initialVisibility;

    protected override void OnWake() => Init();
}
