using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Decides when the banner is seen: below a puzzle, also a paused one, and nowhere else.</summary>
public sealed class BannerAdListener : AdListener<BannerAdListener>
{
    Action? showing;
    bool isFirstLoad;

    /// <summary>The banner has loaded, appeared or gone: time to look whether there is room for it.</summary>
    public static event Action? OnAdBannerShowing { add => Instance.showing += value; remove => Instance.showing -= value; }

    /// <summary>It takes its room on the canvas just now.</summary>
    public static bool IsSeen => Instance is { isBannerAdLoaded: true, isBannerShowing: true } && !Controller.IsremoveAdsDone();

    /// <summary>Also for a banner that is still on its way: a board that gives way in the middle of a level makes a drag miss.</summary>
    public static bool NeedsRoom => IsSeen || Controller.IsBannerDue && Controller.isInternetAvailable() && (Instance.isBannerAdLoaded || Controller.IsBannerComing);

    public bool isBannerAdLoaded { get; private set; }

    public bool isBannerShowing { get; private set; }

    protected override AdSlot Slot => Controller.Banner;

    static UserProfile Profile => UserProfile.Instance;

    public void ShowBanner()
    {
        if (!Controller.IsBannerDue || UserProfile.isHelpEnable) return;
        isBannerAdLoaded &= Controller.isInternetAvailable();
        if (isBannerAdLoaded)
        {
            ShowBanner_Ad();
            Profile.SetAdBannerObjectStatus(false);
        }
        else
        {
            HideBanner_Ad(disableInHouse: false);
        }
        if (Profile.inHouseBanner.Live() is { } houseBanner) Dock(houseBanner);
    }

    public void ShowBanner_Ad()
    {
        SetShowing(true);
        showing.Raise();
        GamePlayLayoutSetter.Instance?.setLayoutForAds(true);
    }

    /// <param name="disableInHouse">The strip with our other games goes, too.</param>
    public void HideBanner_Ad(bool disableInHouse)
    {
        var wasShowing = isBannerShowing;
        SetShowing(false);
        // A screen that follows a level opens before the banner goes, and has kept room for it.
        if (wasShowing) showing.Raise();
        if (disableInHouse || Controller.IsremoveAdsDone()) Profile.SetAdBannerObjectStatus(false);
    }

    /// <summary>Any purchase takes the banner away. After a starter bundle, which makes no paying player, a later request brings it back.</summary>
    public void DisableBannerAdsOnPurchase()
    {
        HideBanner_Ad(disableInHouse: true);
        Controller.DestroyBannerAd();
        isBannerAdLoaded = false;
        GamePlayLayoutSetter.Instance?.setLayoutForAds(false);
        EpisodeScreenCasual.Instance?.setLayoutForAds(false);
        EpisodeScreen.Instance?.setLayoutForAds(false);
    }

    public void callRemoveAds()
    {
        Run.Preferences.SetInt(Selling.AdsRemovedKey, 1);
        DisableBannerAdsOnPurchase();
        MainScreen.instance?.disableRemoveAdBtn();
    }

    protected override void OnWake()
    {
        base.OnWake();
        Controller.OnAdMobInitializeStart += () => Analytics.LogEventWithoutParameters("ads_init_start");
        Controller.OnAdMobInitializeEnd += () =>
        {
            Controller.RequestBannerAd();
            Analytics.LogEventWithoutParameters("ads_init_done");
        };
    }

    protected override void OnEnable()
    {
        StackManager.OnScreenStatusChangedEvent += OnScreenChangedEvent;
        OrientationDetector.OnOrientationChanged += OnOrientationChanged;
    }

    protected override void OnDisable()
    {
        StackManager.OnScreenStatusChangedEvent -= OnScreenChangedEvent;
        OrientationDetector.OnOrientationChanged -= OnOrientationChanged;
    }

    protected override void OnAdRequested()
    {
        isFirstLoad = true;
        Analytics.LogFirebaseEvent("ads_banner_request");
    }

    protected override void OnAdLoaded()
    {
        isBannerAdLoaded = true;
        showing.Raise();
        if (!isBannerShowing) HideBanner_Ad(disableInHouse: true);
        if (!UserProfile.isHelpEnable) FollowSoon();
        FirebaseController.LogCrashlyticsCustomKeys("banner_ad_response_id", Slot.Ad!.ResponseId);
        Analytics.LogFirebaseEvent(isFirstLoad ? "ads_banner_loaded" : "ads_banner_refresh");
        isFirstLoad = false;
    }

    protected override void OnAdFailedToLoaded()
    {
        if (Slot.Error is not { } error) return;
        isBannerAdLoaded = false;
        Profile.Bannerad_Bg?.Active = false;
        Analytics.LogFirebaseEvent("ads_banner_failtoload");
        Analytics.LogBannerAdsFailInfo(error.Domain, error.Code, error.Message);
    }

    protected override void OnAdOpening() => Analytics.LogFirebaseEvent("ads_banner_open");

    static void Dock(Node strip)
    {
        strip.AnchorMin = strip.AnchorMax = strip.Pivot = new(.5f, 0);
        strip.Position = default;
    }

    void SetShowing(bool isShowing)
    {
        isBannerShowing = isShowing;
        Controller.ChangeStatusOfBannerAd(isShowing);
        Profile.Bannerad_Bg?.Active = isShowing;
    }

    void OnScreenChangedEvent(string name, bool opened) => FollowSoon();

    void OnOrientationChanged(ScreenOrientation orientation) => FollowSoon();

    /// <summary>One frame may close and open several screens; the one that is left on top counts.</summary>
    void FollowSoon()
    {
        Cancel(FollowScreen);
        After(0, FollowScreen);
    }

    void FollowScreen()
    {
        if (StackManager.Instance.PeekScreenName() is "GamePlay" or "GamePauseScreen" or "QuitLevelScreen") GamePlayLayoutSetter.Instance?.showAdInGamePlay();
        else HideBanner_Ad(disableInHouse: true);
    }
}
