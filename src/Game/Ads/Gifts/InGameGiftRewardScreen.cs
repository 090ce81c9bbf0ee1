namespace Gridlume;

/// <summary>The gift that levels have filled. It was credited with the win that filled it; the video brings its coins once more.</summary>
public sealed class InGameGiftRewardScreen : GiftRewardScreen
{
    const string GiftInRound = "RateUsCntforRewardScreen";

    protected override int VideoCoins => Coins;

    protected override bool LeadsToNextLevel => true;

    public static Node Layout() => new InGameGiftRewardScreen().Build(GiftColor.Rose, "txtGiftHere", "btn_WatchVideo-Gift");

    protected override IReadOnlyList<RewardData> Unwrap()
    {
        if (IsTimedClassic) PrepareReview();
        else OfferRating();
        return LevelGains.Last.Gift?.Content ?? [];
    }

    protected override void OnOpened() => After(2, CallRateUs);

    protected override void OnVideoAdCompleted()
    {
        Profile.UpdateReward(new(GameDataType.Coin, VideoCoins));
        ShowMore(GameDataType.Coin, VideoCoins, coins: VideoCoins);
    }

    /// <summary>Who gave many stars before, but never went to the store, finds the button on all gifts but every fifth.</summary>
    void OfferRating()
    {
        var stored = Run.Preferences;
        var round = RemoteConfig.instance.rateus_show_giftreward_count;
        var gifts = stored.GetInt(GiftInRound) + 1;
        stored.SetInt(GiftInRound, gifts > round ? 1 : gifts);
        RateUsBtn.Active = RateUs_Manage.MayShowButton && stored.GetInt(GiftInRound) != round;
    }

    void PrepareReview()
    {
        if (RateUs_Manage.Instance.IsRateUSFlowEnabled() && StoreReview.IsWanted) NativeReview_Manager.Instance.RequestReviewFlow();
    }

    void CallRateUs()
    {
        var review = NativeReview_Manager.Instance;
        if (!IsTimedClassic || !this.IsOnTop() || !RateUs_Manage.Instance.IsRateUSFlowEnabled() || !review.isRequestSuccess) return;
        review.LaunchReviewFlow();
        StoreReview.LetAdsGoOn();
    }
}
