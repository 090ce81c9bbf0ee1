namespace Gridlume;

public enum ScreenOrientation
{
    Portrait = 1,
    PortraitUpsideDown,
    LandscapeLeft,
    LandscapeRight,
}

/// <summary>
/// Knows how the canvas stands and when the player was away. The canvas has one shape, whatever the window's, so it always stands
/// upright; a device that can be turned would say so here.
/// </summary>
public sealed class OrientationDetector : Singleton<OrientationDetector>
{
    sealed class Listeners
    {
        public Action<ScreenOrientation>? Turned;
        public Action<bool>? PausedOrResumed;
    }

    const float ExtraTallAbove = 1.8f;

    double leftAt;

    static Listeners Events => Run.Current.State<Listeners>();

    public static event Action<ScreenOrientation>? OnOrientationChanged { add => Events.Turned += value; remove => Events.Turned -= value; }

    /// <summary>The game was left or interrupted (true), or has the player again (false), once for each.</summary>
    public static event Action<bool>? OnAppPauseResumeHandle { add => Events.PausedOrResumed += value; remove => Events.PausedOrResumed -= value; }

    public ScreenOrientation currentOrientation
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            callOrientationChangedEvent();
        }
    } = ScreenOrientation.Portrait;

    /// <summary>The canvas's long side over its short one.</summary>
    public float screenAspectRatio => Math.Max(Run.Root.Width, Run.Root.Height) / Math.Min(Run.Root.Width, Run.Root.Height);

    public bool isExtraTallResolutionDetected => screenAspectRatio > ExtraTallAbove;

    /// <summary>Whole seconds that the last pause took.</summary>
    public float RemainingTime { get; private set; }

    /// <summary>Announces the orientation if it is another than before.</summary>
    public void CheckOrientation() =>
        currentOrientation = Run.Root.Width > Run.Root.Height ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;

    public void callOrientationChangedEvent() => Events.Turned.Raise(currentOrientation);

    protected override void OnEnable() => Run.Paused += OnPaused;

    protected override void OnDisable() => Run.Paused -= OnPaused;

    void OnPaused(bool paused)
    {
        var now = Math.Floor(Run.Clock.RealTime);
        if (paused) leftAt = now;
        else RemainingTime = (float)(now - leftAt);

        var stopsTime = RemoteConfig.instance.ab_time_scale == 1;
        Run.RunsWhileAway = !stopsTime;
        if (paused && stopsTime) Run.Clock.Scale = 0;
        Events.PausedOrResumed.Raise(paused);
        if (!paused && (stopsTime || Run.Clock.Scale == 0)) Run.Clock.Scale = 1;
    }
}
