namespace Gridlume;

/// <summary>The gift for several videos in one session, or for a long wait. It may hold a pattern or an avatar.</summary>
public sealed class HugeGiftRewardsScreen : GiftRewardScreen
{
    const string MultiGifts = "ClaimedMultiGift", HugeGifts = "ClaimedHugeGift";

    /// <summary>With the video the coins become four times as many; in the timed classic game it brings only a few.</summary>
    const int CoinFactor = 4, TimedCoins = 10;

    readonly Dictionary<GameDataType, Picture> items = [];

    public bool IsFromRewardedAdsRewards { get; set; }

    public bool IsFromLevelCompleteScreen { get; set; }

    /// <summary>The player has watched enough videos in this session, and hasn't had their gift yet.</summary>
    public static bool IsMultiGiftDue =>
        Profile.RewardedAdsSeenInSession >= RemoteConfig.instance.free_gift_multi_watchvideo_video_count
        && !Profile.IsRewardedAdsRewardsClaimedInSession
        && Profile.Run.Preferences.GetInt(MultiGifts) < RemoteConfig.instance.show_free_gift_multi_watchvideo_lifetime;

    protected override int VideoCoins => IsTimedClassic ? TimedCoins : Coins * (CoinFactor - 1);

    protected override bool LeadsToNextLevel => IsFromLevelCompleteScreen || IsFromRewardedAdsRewards;

    string Content =>
        IsFromRewardedAdsRewards ? RemoteConfig.instance.free_gift_multi_watchvideo_reward
        : Run.Preferences.GetInt(HugeGifts) == 0 ? RemoteConfig.instance.huge_gift_reward1
        : RemoteConfig.instance.huge_gift_reward2;

    public static Node Layout() => new HugeGiftRewardsScreen().Build(GiftColor.Blue, "txtHugeGiftHere", "WatchVideoBtn");

    protected override IReadOnlyList<RewardData> Unwrap()
    {
        List<RewardData> given = [];
        var rewards = UserProfile.Instance.GetRewardDataFromString(Content);
        foreach (var reward in rewards.DistinctBy(reward => reward.RewardType).OrderBy(reward => reward.RewardType))
        {
            Profile.UpdateReward(reward);
            if (!IsItem(reward)) given.Add(reward);
            else if (GiveItem(reward.RewardType)) given.Add(reward with { Value = 1 });
        }
        CountClaim();
        return given;
    }

    protected override Picture? PictureOf(RewardData reward) => items.GetValueOrDefault(reward.RewardType);

    protected override void OnVideoAdCompleted()
    {
        if (IsTimedClassic)
        {
            S_ThankYou.Give(Thanks.VideoCoins, TimedCoins);
            return;
        }
        foreach (var reward in RewardList.Where(reward => !IsItem(reward)))
        {
            var isCoins = reward.RewardType == GameDataType.Coin;
            var more = isCoins ? VideoCoins : reward.Value;
            Profile.UpdateReward(reward with { Value = more });
            ShowMore(reward.RewardType, reward.Value + more, coins: isCoins ? more : 0);
        }
    }

    static bool IsItem(RewardData reward) => reward.RewardType is GameDataType.Avatar or GameDataType.Pattern;

    /// <summary>One of those that videos buy, or else the cheapest. Answers whether any was left to give.</summary>
    bool GiveItem(GameDataType type)
    {
        var kind = type == GameDataType.Avatar ? ItemKind.Avatar : ItemKind.Pattern;
        var missing = kind.Items.Where(item => !kind.Owns(item.Id)).ToLookup(item => item.productType);
        var forVideos = missing[ProductType.Video].ToArray();
        var chosen = forVideos.Length > 0 ? forVideos[Run.Random.Next(forVideos.Length)] : missing[ProductType.Coin].MinBy(item => item.Coins);
        if (chosen is null) return false;
        kind.SwitchOn(chosen.Id);
        items[type] = chosen is AvatarDetails avatar
            ? avatar.AvatarImage(104)
            : new WordLine(new(62, -30), 72, Hue.Violet.Deep) { Pattern = ((PatternDetails)chosen).OriginalPattern };
        return true;
    }

    /// <summary>In the step that credits it, so that it can't be had twice.</summary>
    void CountClaim()
    {
        Run.Preferences.Increment(IsFromRewardedAdsRewards ? MultiGifts : HugeGifts);
        if (IsFromRewardedAdsRewards) Profile.IsRewardedAdsRewardsClaimedInSession = true;
    }
}
