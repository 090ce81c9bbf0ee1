namespace Gridlume;

/// <summary>Says what has come of a rewarded interstitial. No screen offers one.</summary>
public sealed class RewardedIntestitalAdListener : AdListener<RewardedIntestitalAdListener>
{
    Action<string>? completed, failed;

    public static event Action<string>? OnAdRewardInterstitalCompleted { add => Instance.completed += value; remove => Instance.completed -= value; }

    public static event Action<string>? OnAdRewardInterstitalFailed { add => Instance.failed += value; remove => Instance.failed -= value; }

    public string current_Screen { get; set; } = "NONE";

    public bool iswatchedAdSuccesfully { get; set; }

    protected override AdSlot Slot => Controller.RewardedInterstitial;

    public void AdsSuccessfullyCallback() => completed.Raise(current_Screen);

    public void AdsfailedCallback() => failed.Raise(current_Screen);

    protected override void OnAdClosed()
    {
        if (iswatchedAdSuccesfully) AdsSuccessfullyCallback();
        else AdsfailedCallback();
        After(1, Controller.RequestAndLoadRewardedInterstitialAd);
    }
}
