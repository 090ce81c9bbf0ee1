namespace Gridlume;

// One ad of each format: asked for, held and shown. The banner renews itself; any other is replaced when it has waited for an hour.
public sealed partial class GoogleAdMobController
{
    public event Action<AdType>? OnAdRequested, OnAdLoadedEvent, OnAdFailedToLoadEvent, OnAdOpeningEvent, OnAdFailedToShowEvent, OnAdClosedEvent;

    public AdSlot Banner { get; } = new(AdType.BannerAd);
    public AdSlot Interstitial { get; } = new(AdType.InterstitialAd);
    public AdSlot Rewarded { get; } = new(AdType.RewardedAd);
    public AdSlot RewardedInterstitial { get; } = new(AdType.RewardedInterstitialAd);

    /// <summary>Nothing is asked for any more, until the game is started anew.</summary>
    public bool AdsBlockerDetected { get; private set; }

    /// <summary>A paying player is rid of the banner.</summary>
    public bool IsBannerDue => !IsremoveAdsDone() && !HasPaid && Career.LevelsWon >= RemoteConfig.instance.banner_ads_cap_level;

    /// <summary>It is asked for as soon as the network has started, and loads within seconds.</summary>
    public bool IsBannerComing => isAwaited || Banner.IsRequested;

    bool MayRequest => IsInitialized && !AdsBlockerDetected && isInternetAvailable();

    bool HasLevelsForInterstitials => Career.LevelsWon >= RemoteConfig.instance.inter_ads_cap_level;

    static bool HasPaid => UserProfile.Instance.GetTotalInApps() > 0;

    bool MayShowRewardedAd
    {
        get
        {
            var config = RemoteConfig.instance;
            return VideoOffer.IsSwitchedOn
                && RewardedAdListener.Instance.ClosedInSession < (HasPaid ? config.WatchVideoPerSession_Paying : config.WatchVideoPerSession)
                && isInternetAvailable();
        }
    }

    // The banner.

    public void RequestBannerAd()
    {
        if (MayRequest && IsBannerDue) Request(Banner);
    }

    public bool IsBannerAdAvailable() => Banner.Ad is not null;

    public void DestroyBannerAd() => Banner.Empty();

    public void ChangeStatusOfBannerAd(bool show)
    {
        if (show) Banner.Ad?.Show();
        else Banner.Ad?.Hide();
    }

    // The interstitial.

    public void RequestAndLoadInterstitialAd()
    {
        if (MayRequest && HasLevelsForInterstitials && !IsremoveAdsDone() && !isInterstitalLoaded()) Request(Interstitial);
    }

    public bool isInterstitalLoaded() => Interstitial.CanShow && !IsremoveAdsDone();

    public void DestroyInterstitialAd() => Interstitial.Empty();

    public void RefreshOnInterstitialExpire()
    {
        DestroyInterstitialAd();
        RequestAndLoadInterstitialAd();
    }

    public bool ShowInterstitialAd()
    {
        if (!isInterstitalLoaded()) return false;
        InterstitalAdListener.Instance.OnShowInterstitalAds();
        Interstitial.Show();
        return true;
    }

    // The rewarded video.

    /// <summary>Nothing else would ask again, so a request that meets no network comes back later.</summary>
    public void RequestAndLoadRewardedAd()
    {
        if (!isInternetAvailable()) RetryRewardedAd();
        else if (MayRequest && !Rewarded.CanShow) Request(Rewarded);
    }

    public void RetryRewardedAd()
    {
        if (!IsPending(RepeatRequest)) After(RetryAfter, RepeatRequest);
    }

    public bool isRewardedAdAvailable() => Rewarded.CanShow && MayShowRewardedAd;

    /// <summary>The launch's first one is on its way. It isn't while a request that was in vain waits to be repeated.</summary>
    public bool IsFirstRewardedAdComing =>
        MayShowRewardedAd && !Rewarded.HasLoaded && (isAwaited || Rewarded.IsRequested || IsPending(RequestAndLoadRewardedAd));

    /// <summary>The player waits for it: it is asked for at once, not some seconds after the network's start.</summary>
    public void HurryRewardedAd()
    {
        if (!IsPending(RequestAndLoadRewardedAd)) return;
        Cancel(RequestAndLoadRewardedAd);
        RequestAndLoadRewardedAd();
    }

    public void RefreshVideoOnExpire()
    {
        Rewarded.Empty();
        RequestAndLoadRewardedAd();
    }

    /// <summary>Screens go through <see cref="VideoOffer"/>, which brings each its own result.</summary>
    public void ShowRewardedAd(AdPlacement placement)
    {
        var listener = RewardedAdListener.Instance;
        listener.currentAd = placement;
        if (!isInternetAvailable() || !Rewarded.CanShow) return;
        listener.OnRewardedAdShow();
        listener.iswatchedAdSuccesfully = false;
        Rewarded.Show(earned: () => listener.iswatchedAdSuccesfully = true);
    }

    // The rewarded interstitial. No screen offers one.

    public void RequestAndLoadRewardedInterstitialAd()
    {
        if (MayRequest && HasLevelsForInterstitials) Request(RewardedInterstitial);
    }

    public bool IsRewardedInterstitialAvailable() => RewardedInterstitial.CanShow && isInternetAvailable();

    public void RefreshRewardedInterstitialOnExpire()
    {
        RewardedInterstitial.Empty();
        RequestAndLoadRewardedInterstitialAd();
    }

    public void ShowRewardedInterstitialAd()
    {
        if (!IsRewardedInterstitialAvailable()) return;
        var listener = RewardedIntestitalAdListener.Instance;
        listener.iswatchedAdSuccesfully = false;
        RewardedInterstitial.Show(earned: () => listener.iswatchedAdSuccesfully = true);
    }

    /// <summary>With a name of its own, since nobody should wait for that.</summary>
    void RepeatRequest() => RequestAndLoadRewardedAd();

    void Request(AdSlot slot)
    {
        if (slot.IsRequested) return;
        slot.Empty();
        slot.IsRequested = true;
        OnAdRequested.Raise(slot.Type);
        Network.Load(slot.Type, CreateAdRequest(), (ad, error) =>
        {
            slot.IsRequested = false;
            if (ad is null) Miss(slot, error);
            else Take(slot, ad);
        });
    }

    void Take(AdSlot slot, IAd ad)
    {
        if (slot.Ad != ad)
        {
            slot.Keep(ad);
            ad.Opened += () => OnAdOpeningEvent.Raise(slot.Type);
            ad.Closed += () => OnAdClosedEvent.Raise(slot.Type);
            ad.FailedToShow += () => OnAdFailedToShowEvent.Raise(slot.Type);
        }
        OnAdLoadedEvent.Raise(slot.Type);
    }

    void Miss(AdSlot slot, AdError? error)
    {
        slot.Error = error ?? slot.Error;
        AdsBlockerDetected |= error?.Message.Contains("JavascriptEngine") == true;
        OnAdFailedToLoadEvent.Raise(slot.Type);
    }

    void TimerForAdExpireCheck()
    {
        if (AdsBlockerDetected)
        {
            Cancel(TimerForAdExpireCheck);
            return;
        }
        if (Interstitial.Expires()) RefreshOnInterstitialExpire();
        if (Rewarded.Expires()) RefreshVideoOnExpire();
        if (RewardedInterstitial.Expires()) RefreshRewardedInterstitialOnExpire();
    }
}
