namespace Gridlume;

/// <summary>How a gift has come nearer, in percent.</summary>
/// <param name="Content">What was in it, once it is full.</param>
public sealed record GiftProgress(int From, int To, IReadOnlyList<RewardData> Content)
{
    public bool IsFull => To >= 100;

    /// <summary>The makers keep gifts from a player's first levels, and this was one of them.</summary>
    public bool IsLocked { get; init; }

    /// <summary>Fills a bar. A full one begins anew.</summary>
    internal static GiftProgress Make(ModeGift bar, int added)
    {
        var before = bar.Amount;
        // The level has been counted already.
        if (Run.Current.Preferences.GetInt(ModeGift.LevelKey) - 1 <= Constants.GiftCapLevelNo) return new(before, before, []) { IsLocked = true };
        if (added > 0) bar.Add(added);
        var after = Math.Min(100, before + added);
        return new(before, after, after == 100 ? UserProfile.Instance.GetRewardDataFromString(bar.Prize) : []);
    }
}
