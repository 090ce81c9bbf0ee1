using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Decides whether an ad may come between two levels.</summary>
public sealed class InterstitalAdListener : AdListener<InterstitalAdListener>
{
    /// <summary>What the number of played levels allows.</summary>
    public enum LevelRule { None, ByAttempts, AtThisLevel }

    /// <summary>The last one is long enough ago.</summary>
    public bool ShowAdInInterval => !IsPending(EndCoolDown);

    protected override AdSlot Slot => Controller.Interstitial;

    static bool IsLevelRunning => StackManager.Instance.PeekScreenName() == "GamePlay" && !UserProfile.Instance.isLevelComplete;

    /// <summary>What the end of a level calls. Who has watched a video to save the level has seen enough.</summary>
    public static void OfferAtLevelEnd()
    {
        if (!UserProfile.Instance.isAdSeenOnRescue && Controller.isInternetAvailable() && Controller.isInterstitalLoaded()) Instance.ShowInterstitial();
    }

    public void CheckAndLoadInterstitalAds() => Controller.RequestAndLoadInterstitialAd();

    public void ShowInterstitial()
    {
        if (IsLevelRunning || !ShowAd()) return;
        AdsManager.Instance.ResetAttemptCount();
        Controller.ShowInterstitialAd();
    }

    public bool ShowAd()
    {
        if (Controller.IsremoveAdsDone()) return false;
        var rule = DoShowAd();
        if (rule == LevelRule.None) return false;
        var hasAttempts = AdsManager.Instance.DoShowAd();
        var shows = Controller.isInterstitalLoaded() && (hasAttempts && ShowAdInInterval || rule == LevelRule.AtThisLevel);
        if (!shows && hasAttempts) InterstitialAdsEvents("total_ads_level_skip");
        return shows;
    }

    public LevelRule DoShowAd()
    {
        var config = RemoteConfig.instance;
        if (Career.LevelsWon < config.inter_ads_cap_level) return LevelRule.None;

        var levelEnds = Career.LevelEnds;
        var rule = LevelRule.None;
        if (levelEnds > config.first_review_lv_no)
        {
            InterstitialAdsEvents("total_ads_level_attempt");
            rule = LevelRule.ByAttempts;
        }
        else if (UserProfile.CurrentGameMode != GameMode.Multiplayer && config.before_first_review_ads_lvls_list.Contains(levelEnds))
        {
            AdsManager.Instance.SetAttemptCountToShow();
            InterstitialAdsEvents("total_ads_level_fix");
            rule = LevelRule.AtThisLevel;
        }
        return IsBeforeSecondReview(levelEnds) ? LevelRule.None : rule;
    }

    /// <summary>Reports a decision of the level rule, and counts it.</summary>
    public void InterstitialAdsEvents(string decision)
    {
        Run.Preferences.Increment($"{decision}_CN");
        Analytics.LogEventWithoutParameters(decision);
    }

    public void StartTimerCountdoenforShow()
    {
        Cancel(EndCoolDown);
        After(Math.Max(1, RemoteConfig.instance.ab_ads_inter_cap_sec), EndCoolDown);
    }

    public void OnShowInterstitalAds()
    {
        Analytics.LogFirebaseEvent("ads_inter_show");
        NoteLowMemory("admob_interstitial_show_low_memory");
    }

    protected override void OnAdRequested()
    {
        Analytics.LogFirebaseEvent("ads_inter_request");
        NoteLowMemory("admob_interstitial_request_low_memory");
    }

    protected override void OnAdLoaded()
    {
        NoteResponse("inter");
        Analytics.LogFirebaseEvent("ads_inter_loaded");
    }

    protected override void OnAdFailedToLoaded()
    {
        if (Slot.Error is { } error) Analytics.LogInterstitialAdsFailInfo(error.Domain, error.Code, error.Message);
    }

    protected override void OnAdOpening() => FirebaseController.LogCrashlyticsLogs("admob_interstitial_open");

    protected override void OnAdFailedToShow() => FirebaseController.LogCrashlyticsLogs("admob_inter_failtoshow");

    protected override void OnAdClosed()
    {
        AdsManager.Instance.checkForRemoveAdPopup();
        StartTimerCountdoenforShow();
        Analytics.LogFirebaseEvent("ads_inter_close");
    }

    /// <summary>The player is left in peace for some levels before being asked for a review again.</summary>
    bool IsBeforeSecondReview(int levelEnds)
    {
        var config = RemoteConfig.instance;
        var sessionsSinceReview = Career.Sessions - Run.Preferences.GetInt(StoreReview.AskedInKey);
        var levelsToGo = config.second_review_lv_no - levelEnds;
        return sessionsSinceReview >= config.second_review_session_count && levelsToGo >= 0 && levelsToGo <= config.lv_to_stop_ads_before_review;
    }

    void EndCoolDown() => Run.Log.Debug("Interstitials may come again.");
}
