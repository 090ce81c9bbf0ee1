namespace Gridlume;

/// <summary>Says what has come of each rewarded video, counts it, and sees to the next one.</summary>
public sealed class RewardedAdListener : AdListener<RewardedAdListener>
{
    internal const string ClosedKey = "WatchVideoPerSession_C";

    const string EarnedKey = "ADViewCount";
    const float NextAfter = 1;

    Action<AdPlacement>? completed, failed;
    Action<bool>? tellAsker;

    public static event Action<AdPlacement>? OnAdVideoCompleted { add => Instance.completed += value; remove => Instance.completed -= value; }

    /// <summary>Closed early, or never shown.</summary>
    public static event Action<AdPlacement>? OnAdVideoFailed { add => Instance.failed += value; remove => Instance.failed -= value; }

    public bool iswatchedAdSuccesfully { get; set; }

    public AdPlacement currentAd { get; set; } = AdPlacement.Other;

    /// <summary>Videos of this session, earned or not.</summary>
    public int ClosedInSession => Run.Preferences.GetInt(ClosedKey);

    protected override AdSlot Slot => Controller.Rewarded;

    /// <summary>Shows the video that is ready, and says once, later, whether its reward was earned.</summary>
    public void Show(AdPlacement placement, Action<bool> ended)
    {
        tellAsker = ended;
        Controller.ShowRewardedAd(placement);
    }

    public void OnRewardedAdShow()
    {
        UserProfile.Instance.isFromWatchVideo = true;
        Analytics.LogFirebaseEvent("ads_video_show");
        NoteLowMemory("admob_video_show_low_memory");
    }

    public void AdsSuccessfullyCallback()
    {
        var profile = UserProfile.Instance;
        Run.Preferences.Increment(EarnedKey);
        profile.RewardedAdsSeenInSession++;
        profile.UpdateTotalAdsSeen(reset: false, isRescue: currentAd is AdPlacement.InGameGiftRescue or AdPlacement.RescueForCWT);
        End(isEarned: true);
    }

    public void AdsfailedCallback() => End(isEarned: false);

    protected override void OnAdRequested()
    {
        Analytics.LogFirebaseEvent("ads_video_request");
        NoteLowMemory("admob_video_request_low_memory");
    }

    protected override void OnAdLoaded()
    {
        NoteResponse("video");
        Analytics.LogFirebaseEvent("ads_video_loaded");
    }

    protected override void OnAdFailedToLoaded()
    {
        Controller.RetryRewardedAd();
        if (Slot.Error is not { } error) return;
        Analytics.LogFirebaseEvent("ads_video_failtoload");
        Analytics.LogVideoAdsFailInfo(error.Domain, error.Code, error.Message, flag: 1);
    }

    protected override void OnAdFailedToShow() => AdsfailedCallback();

    protected override void OnAdClosed()
    {
        Run.Preferences.Increment(ClosedKey);
        Analytics.LogFirebaseEvent(iswatchedAdSuccesfully ? "ads_video_rewarded" : "ads_video_cancel");
        if (iswatchedAdSuccesfully) AdsSuccessfullyCallback();
        else AdsfailedCallback();
    }

    void End(bool isEarned)
    {
        var tell = tellAsker;
        tellAsker = null;
        UserProfile.Instance.CallSetWatchVideo_Status();
        After(NextAfter, Controller.RequestAndLoadRewardedAd);
        tell.Raise(isEarned);
        (isEarned ? completed : failed).Raise(currentAd);
    }
}
