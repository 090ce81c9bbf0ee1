/*
 * Sizes the icon window by the number of listed games, so that a short row need not fill the band.
 * The first fit comes before the base class adds the icons, and orientation events bring later
 * ones while the strip is enabled.
 */
namespace Gridlume;

/// <summary>The strip of the puzzle screen. A few games stand in its middle.</summary>
public sealed class GamePlayAds() : IconStrip("RedirectHouseAdPopup")
{
    public static Node Layout() => new GamePlayAds().AddStrip("HouseAds");

    protected override void OnEnable()
    {
        OrientationDetector.OnOrientationChanged += OnOrientationChanged;
        // The event tells only of changes, so the present orientation is handed in once by hand.
        OnOrientationChanged(OrientationDetector.Instance.currentOrientation);
    }

    protected override void OnStart()
    {
        Fit(spare: 0);
        base.OnStart();
    }

    protected override void OnDisable() => OrientationDetector.OnOrientationChanged -= OnOrientationChanged;

    void OnOrientationChanged(ScreenOrientation orientation)
    {
        if (orientation is ScreenOrientation.Portrait or ScreenOrientation.LandscapeLeft) After(.2f, () => Fit(spare: 40));
    }

    /// <summary>
    /// Three games need 3 * 105 = 315, or 355 with 40 to spare; the band's own width is the limit.
    /// </summary>
    void Fit(float spare) => ScrollRect.Node.Width = Math.Min(Node.Width, Pitch * Promotion.ParentGameList.Count + spare);
}
