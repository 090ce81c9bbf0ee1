namespace Gridlume;

/// <summary>What a win has done for the player's way through a mode.</summary>
/// <param name="IsFurther">The player has come further than ever.</param>
/// <param name="AddsToGift">The level brings the next gift nearer.</param>
public readonly record struct LevelProgress(bool IsFurther, bool AddsToGift)
{
    public static LevelType CurrentType => UserProfile.Instance.IsCurrentSpecialLevel ? LevelType.Special : LevelType.Normal;

    /// <summary>Notes that the current level is won. One that has brought a gift nearer stays as it is.</summary>
    /// <param name="stored">Its record so far, if it has one.</param>
    /// <param name="update">Puts the new one among the mode's records.</param>
    public static void Record(LevelData? stored, Action<LevelData> update, bool addsToGift)
    {
        if (stored is { IsWon: true, rewardGiven: > 0 }) return;
        update(new()
        {
            LevelNo = UserProfile.CurrentLevel,
            type = CurrentType,
            Status = 1,
            retryCount = stored?.retryCount ?? 0,
            rewardGiven = addsToGift || GamePlayData.instance is { isGotInGameGift: true } ? 1 : 0,
            Slot = UserProfile.slotno,
            categoryName = UserProfile.category,
            ExtraModeIndex = GamePlayData.thisLevelData?.SpecialModeId ?? 0,
        });
    }

    /// <summary>Opens a level of a mode that is one long road, unless the player has been further already.</summary>
    /// <param name="key">The preference that holds the last open level.</param>
    public static bool Unlock(string key, int level)
    {
        var stored = Run.Current.Preferences;
        if (level < stored.GetInt(key, 1)) return false;
        stored.SetInt(key, level);
        return true;
    }
}
