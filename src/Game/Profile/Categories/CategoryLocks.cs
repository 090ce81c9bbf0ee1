namespace Gridlume;

/// <summary>Which categories are open, and for how long. Levels with and without a clock share one lock.</summary>
public static class CategoryLocks
{
    static UserDataManager Store => UserDataManager.instance;

    static IEnumerable<CategoryDetails> OpenForATime => Store.TimedCategories.Categories.Where(category => category.isUnlockedThroughVideo);

    public static bool IsOpenForGood(int id) => Store.TimedCategories.Categories.ElementAtOrDefault(id - 1) is { IsOpenForGood: true };

    public static bool IsOpen(int id) => Store.TimedCategories.Categories.ElementAtOrDefault(id - 1) is { isCategoryUnlocked: true };

    /// <summary>How long a category stays open that was opened for a while; below zero when it locks now. None for all others.</summary>
    public static TimeSpan? TimeLeft(int id) =>
        Store.TimedCategories.Categories[id - 1] is { isUnlockedThroughVideo: true } category ? TimeLeft(category) : null;

    /// <summary>Opens a category for good. To be called in the very step in which it is paid for.</summary>
    public static void Open(int id) => Set(id, isOpen: true);

    /// <summary>Opens a category for a while. One that the player owns stays open.</summary>
    public static void OpenFor(int id, TimeSpan time)
    {
        if (!IsOpenForGood(id)) Set(id, isOpen: true, until: TrustedClock.UtcNow + time);
    }

    /// <summary>Locks a category whose time is up. One that is in season stays open.</summary>
    public static void EndTime(int id)
    {
        var name = Categories.NameOf(id);
        Set(id, isOpen: name == Categories.OnTop || UserProfile.Instance._currentTheme.Contains(name));
    }

    /// <summary>Whether the current category is locked. One whose time is up locks here.</summary>
    public static bool IsCategoryLocked()
    {
        if (Categories.CurrentId < 0)
            return false;
        var id = Math.Max(1, Categories.CurrentId);
        if (TimeLeft(id) <= TimeSpan.Zero)
            EndTime(id);
        return !IsOpen(id);
    }

    public static bool IsTimeRunning() => OpenForATime.Any(category => TimeLeft(category) > TimeSpan.Zero);

    /// <summary>Seconds until the next category locks, not counting those with less than two hours left.</summary>
    public static double ShortestTime() => OpenForATime.Select(category => TimeLeft(category).TotalSeconds).Where(left => left > 7200)
        .Append(RemoteConfig.instance.category_unlock_with_video_hours * 3600).Min();

    /// <summary>Nothing is left of an end that can't be read.</summary>
    static TimeSpan TimeLeft(CategoryDetails category) =>
        StoredTime.ReadUtc(category.unlockTimer) is { } end ? end - TrustedClock.UtcNow : TimeSpan.Zero;

    static void Set(int id, bool isOpen, DateTimeOffset? until = null)
    {
        foreach (var category in new CategoryDetails[] { Store.TimedCategories.Categories[id - 1], Store.UntimedCategories.Categories[id - 1] })
        {
            (category.isCategoryUnlocked, category.isUnlockedThroughVideo) = (isOpen, until is not null);
            category.unlockTimer = until is { } end ? StoredTime.Write(end) : "0";
        }
        Store.TimedCategories.Save();
        Store.UntimedCategories.Save();
    }
}
