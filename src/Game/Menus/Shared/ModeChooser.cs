namespace Gridlume;

/// <summary>A page on which levels of a mode are chosen. It takes the home screen's place, and leads back there.</summary>
public abstract class ModeChooser : Component
{
    const float BannerRoom = 110;

    /// <summary>None on a page that has nothing to scroll.</summary>
    public ScrollView? scrollContent { get; protected set; }

    protected static Preferences Stored => Run.Current.Preferences;

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    /// <summary>Leaves room for a strip of ads.</summary>
    public void setLayoutForAds(bool adShowing) =>
        scrollContent?.Node.Get<DownToWindowEdge>()!.Footer = adShowing && !UserProfile.isHelpEnable ? BannerRoom : 0;

    /// <summary>Reminds a player who is still choosing that the daily puzzle is about to change.</summary>
    protected void NewDailyChallangeCall()
    {
        if (this.IsOnTop()) UserProfile.Instance.Remaining_1HourDailyChalange_popup();
    }

    /// <summary>The other machine may have come further.</summary>
    protected virtual void ShowNews() { }

    protected override void OnEnable()
    {
        DataBaseManager.OnMerged += ShowNews;
        BannerAdListener.OnAdBannerShowing += OnAdBannerShowing;
        OnAdBannerShowing();
    }

    protected override void OnDisable()
    {
        DataBaseManager.OnMerged -= ShowNews;
        if (!Run.IsEnding) BannerAdListener.OnAdBannerShowing -= OnAdBannerShowing;
    }

    void OnAdBannerShowing() => setLayoutForAds(BannerAdListener.IsSeen);
}
