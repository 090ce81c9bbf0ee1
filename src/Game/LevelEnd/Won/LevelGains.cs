namespace Gridlume;

/// <summary>What a won level has brought its player.</summary>
public sealed record LevelGains
{
    sealed class Latest
    {
        public LevelGains Gains = new();
    }

    public int Coins { get; init; }
    public int Keys { get; init; }

    /// <summary>None in modes without a gift.</summary>
    public GiftProgress? Gift { get; init; }

    public int GiftCoins => Gift?.Content.FirstOrDefault(reward => reward.RewardType == GameDataType.Coin).Value ?? 0;

    /// <summary>Those of the level that was won last.</summary>
    public static LevelGains Last => Run.Current.State<Latest>().Gains;

    /// <summary>Adds them to what the player has.</summary>
    /// <param name="addsToGift">The level brings the next gift nearer.</param>
    public static void Give(bool addsToGift)
    {
        var profile = UserProfile.Instance;
        var (coins, keys) = PuzzleModes.Of(UserProfile.CurrentGameMode).Pay();
        var gains = new LevelGains
        {
            Coins = coins,
            Keys = keys,
            Gift = ModeGift.Current is { } bar ? GiftProgress.Make(bar, addsToGift ? profile.GetInGameGiftFillAmount() : 0) : null,
        };
        profile.UpdateReward(new(GameDataType.Coin, gains.Coins));
        profile.UpdateReward(new(GameDataType.Key, gains.Keys));
        foreach (var reward in gains.Gift?.Content ?? []) profile.UpdateReward(reward);
        if (gains.Gift is { IsFull: true }) CountGift();
        Run.Current.State<Latest>().Gains = gains;
    }

    static void CountGift()
    {
        UserDataManager.instance.UpdateAchievementsProgress(AchievementIds.GiftsOpened);
        GPGSHelper.Instance.UpdateAchievementsProgress(FeatIds.GiftsOpened, 1);
    }
}
