namespace Gridlume;

/// <summary>
/// The one place that talks to the ad network. This half starts it, once the player's consent allows; the other half holds the ads.
/// When a banner or an interstitial is shown is for their listeners to say.
/// </summary>
public sealed partial class GoogleAdMobController : Singleton<GoogleAdMobController>, IOutsideService
{
    const float FirstVideoAfter = 3, RetryAfter = 30, ReconnectAfter = 3, ExpiryRound = 60;

    bool isStarting, wasLeftOffline;

    /// <summary>The network is still to start. One that has tried in vain brings nothing, even if the game is online by now.</summary>
    bool isAwaited = true;

    public event Action? OnAdMobInitializeStart, OnAdMobInitializeEnd;

    public IAdNetwork Network => HouseAds.Instance;

    public bool IsInitialized { get; private set; }

    /// <summary>The network's own form decides on tailoring, not the game's.</summary>
    public bool isConsentUser { get; set; }

    /// <summary>1: ads must not be tailored to the player.</summary>
    public int npaValue { get; private set; }

    float IOutsideService.StartsAfter => 3;

    static GoogleMobileAdsConsentController ConsentController => GoogleMobileAdsConsentController.Instance;

    void IOutsideService.StartService() => InitAdmob();

    /// <summary>Looks again later if the game is offline: a machine's network often comes up after its first programs.</summary>
    public void InitAdmob()
    {
        Cancel(InitAdmob);
        isAwaited = isInternetAvailable();
        if (!isAwaited)
        {
            After(RetryAfter, InitAdmob);
            return;
        }
        SetPersonalizeStatus();
        OnAdMobInitializeStart.Raise();
        if (ConsentController.CanRequestAds)
        {
            isConsentUser |= Network.Consent.Status is ConsentStatus.Obtained or ConsentStatus.Required;
            InitializeGoogleMobileAds();
        }
        if (ConsentController.isUserConsentInfoError) InitializeGoogleMobileAds();
        else InitializeGoogleMobileAdsConsent();
    }

    public void InitializeGoogleMobileAdsConsent() => ConsentController.GatherConsent(error =>
    {
        Run.Log.Info(error is null ? $"Consent to ads: {Network.Consent.Status}." : $"Consent to ads can't be gathered: {error}");
        if (ConsentController.CanRequestAds) InitializeGoogleMobileAds();
        else isAwaited = false;
    });

    /// <summary>Starts the network once. A start that fails may be tried again.</summary>
    public void InitializeGoogleMobileAds()
    {
        if (isStarting || IsInitialized) return;
        isStarting = true;
        ApplyDoNotSellFlag();
        Network.Start(hasStarted =>
        {
            (isStarting, isAwaited, IsInitialized) = (false, false, hasStarted);
            if (!hasStarted) return;
            Run.Log.Info("The ad network has started.");
            LoadAds();
        });
    }

    public void ApplyDoNotSellFlag() => Network.SetDoNotSell(Network.Consent.Status is not (ConsentStatus.Obtained or ConsentStatus.NotRequired));

    public void LoadAds()
    {
        OnAdMobInitializeEnd.Raise();
        After(FirstVideoAfter, RequestAndLoadRewardedAd);
        if (!IsPending(TimerForAdExpireCheck)) Every(ExpiryRound, TimerForAdExpireCheck);
        ConsentController.UpdatePrivacyButton();
    }

    public AdRequest CreateAdRequest() => new(isConsentUser ? [] : new Dictionary<string, string> { ["npa"] = $"{npaValue}" });

    public void SetPersonalizeStatus() => npaValue = GDPRController.UserGDPR_Data.ads_personalized_status ? 0 : 1;

    public void OpenPrivacyOptions() => ConsentController.ShowPrivacyOptionsForm(error =>
        Run.Log.Info(error is null ? "Privacy form opened successfully." : $"Failed to show consent privacy form with error: {error}"));

    /// <summary>No system that this game runs on asks for a permission to track.</summary>
    public bool isATTStatusDENIED() => false;

    public bool isInternetAvailable() => NativeConnectivity.IsInternetAvailable();

    public bool IsremoveAdsDone() => Run.Preferences.GetInt(Selling.AdsRemovedKey) != 0;

    protected override void OnEnable() => Run.Paused += OnPaused;

    protected override void OnDisable() => Run.Paused -= OnPaused;

    /// <summary>Who left while the game was offline may have connected since: then ads are asked for again.</summary>
    void OnPaused(bool paused)
    {
        if (!GDPRController.HasConsent) return;
        Cancel(Reconnect);
        if (paused) wasLeftOffline |= !isInternetAvailable();
        else if (wasLeftOffline) After(ReconnectAfter, Reconnect);
    }

    void Reconnect()
    {
        if (!isInternetAvailable()) return;
        wasLeftOffline = false;
        if (IsInitialized) LoadAds();
        else InitAdmob();
    }
}
