namespace Gridlume;

/// <summary>Fits its node to the way in which the screen is held: when it is enabled, and whenever that is announced.</summary>
public abstract class OrientationAdapter : Component
{
    protected static bool IsLandscape(ScreenOrientation orientation) =>
        orientation is ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight;

    protected abstract void Apply(ScreenOrientation orientation);

    protected virtual void OnAnnounced(ScreenOrientation orientation) => Apply(orientation);

    protected override void OnEnable()
    {
        OrientationDetector.OnOrientationChanged += OnAnnounced;
        Apply(OrientationDetector.Instance.currentOrientation);
    }

    protected override void OnDisable() => OrientationDetector.OnOrientationChanged -= OnAnnounced;
}
