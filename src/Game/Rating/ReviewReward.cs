using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>One of the two gifts that a player gets in certain levels, counted over all modes. Neither depends on a review.</summary>
/// <param name="ClaimedKey">The preference that exists once it has been given.</param>
/// <param name="List">As "Coin_20,Hint_1".</param>
public sealed record ReviewReward(string ClaimedKey, string List)
{
    static RemoteConfig Config => RemoteConfig.instance;
    static Preferences Stored => Run.Current.Preferences;

    /// <summary>The place of the level that is played among all that the player has won or lost.</summary>
    static int Level => Career.LevelEnds + 1;

    public static ReviewReward Current =>
        Level == Config.second_review_lv_no
            ? new("isSecondRewardClaimed", Config.second_review_reward)
            : new("isFirstRewardClaimed", Config.first_review_reward);

    static bool IsDue =>
        (Level == Config.first_review_lv_no || Level == Config.second_review_lv_no)
        && !Stored.Has(Current.ClaimedKey)
        && UserProfile.CurrentGameMode != GameMode.Multiplayer
        && UserProfile.Instance.isInternetAvailable();

    /// <summary>An item of another name is passed over; one without a number has the usual one.</summary>
    public List<RewardData> Content =>
    [
        .. from item in List.Split(',')
           let halves = item.Split('_', StringSplitOptions.TrimEntries)
           let kind = KindOf(halves[0])
           where kind is not null
           let count = int.TryParse(halves.ElementAtOrDefault(1), out var number) ? number : kind == GameDataType.Coin ? 10 : 1
           where count > 0
           select new RewardData(kind.Value, count),
    ];

    /// <summary>Runs from a level's start. The gift waits for a moment in which it interrupts nothing.</summary>
    public static IEnumerator<Wait> Offer()
    {
        yield return Wait.Seconds(2);
        if (!IsDue) yield break;
        yield return Wait.Until(() => PlayTime.Passes && InputController.MayInterrupt);
        if (IsDue) StackManager.Instance.SpawnUIScreen("InGameReviewRewards");
    }

    /// <summary>Gives it and notes that, in one step.</summary>
    public void Claim()
    {
        if (Stored.Has(ClaimedKey)) return;
        Stored.SetInt(ClaimedKey, 1);
        foreach (var reward in Content) UserProfile.Instance.UpdateReward(reward);
    }

    static GameDataType? KindOf(string name) => name switch
    {
        "Coin" => GameDataType.Coin,
        "Hint" => GameDataType.CharRevealPower,
        "Magnify" => GameDataType.WordRevealPower,
        _ => null,
    };
}
