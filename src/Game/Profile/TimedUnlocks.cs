namespace Gridlume;

/// <summary>What comes back with time: the free tap power, and the lock of a category that a video opened.</summary>
static class TimedUnlocks
{
    /// <summary>Since when the player waits for a tap power. There is none while no wait runs.</summary>
    const string TapWaitKey = "TapPower_Timer";

    static TimeSpan TapWait => TimeSpan.FromHours(RemoteConfig.instance.tappower_hour);

    static TimeSpan TapWaited => StoredTime.ReadUtc(Run.Current.Preferences.GetString(TapWaitKey)) is { } start
        ? TrustedClock.UtcNow - start
        : TimeSpan.Zero;

    /// <summary>Begins the wait, or ends it with new tap powers. They come only while a level is played.</summary>
    public static void ManageTapPower()
    {
        var preferences = Run.Current.Preferences;
        if (StoredTime.ReadUtc(preferences.GetString(TapWaitKey)) == null)
        {
            preferences.SetString(TapWaitKey, StoredTime.Write(TrustedClock.UtcNow));
        }
        else if (TapWaited > TapWait && UserProfile.Instance.isGameplay)
        {
            var count = RemoteConfig.instance.tappower_free;
            UserProfile.Instance.SetPowerCount(GameDataType.TapRevealPower, count);
            UserProfile.Instance.currentTapPower_Count = count;
            preferences.SetInt("istapCountZero", 1);
            preferences.Delete(TapWaitKey);
        }
    }

    public static string TapTimeLeft()
    {
        var left = TapWait - TapWaited;
        return left <= TimeSpan.Zero ? "00:00:00" : $"{(int)left.TotalHours:00}:{left.Minutes:00}:{left.Seconds:00}";
    }

    /// <summary>Whether the current category is locked. One whose video has run out locks here.</summary>
    public static bool IsCategoryLocked()
    {
        var store = UserDataManager.instance;
        var index = Math.Max(0, Categories.CurrentId - 1);
        if (Categories.CurrentId < 0 || store.TimedCategories.Categories.ElementAtOrDefault(index) is not { } timed)
        {
            return false;
        }
        if (timed.isUnlockedThroughVideo && timed.categoryName == UserProfile.category)
        {
            if (VideoLeft(timed) > TimeSpan.Zero)
            {
                return false;
            }
            if (timed.isCategoryUnlocked)
            {
                timed.isCategoryUnlocked = false;
                store.UntimedCategories.Categories[index].isCategoryUnlocked = false;
                store.TimedCategories.Save();
                store.UntimedCategories.Save();
            }
        }
        return !timed.isCategoryUnlocked;
    }

    public static bool IsVideoRunning() => Opened.Any(category => VideoLeft(category) > TimeSpan.Zero);

    /// <summary>Seconds until the next category locks, not counting those with less than two hours left.</summary>
    public static double ShortestVideo() => Opened.Select(category => VideoLeft(category).TotalSeconds).Where(left => left > 7200)
        .Append(RemoteConfig.instance.category_unlock_with_video_hours * 3600).Min();

    static IEnumerable<CategoryDetails> Opened => UserDataManager.instance.TimedCategories.Categories.Where(category => category.isUnlockedThroughVideo);

    /// <summary>Nothing is left of an end that can't be read.</summary>
    static TimeSpan VideoLeft(CategoryDetails category) =>
        StoredTime.ReadUtc(category.unlockTimer) is { } end ? end - TrustedClock.UtcNow : TimeSpan.Zero;
}
