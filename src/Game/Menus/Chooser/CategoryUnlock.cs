using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Offers to open a locked theme, lights it up when it was paid for, and locks it again when its time is over.</summary>
public sealed class CategoryUnlock : Component
{
    /// <summary>Until the popup has gone.</summary>
    const float PopupGone = .3f;

    /// <summary>The player is to see where he is before he is told what he lost.</summary>
    const float Arrival = 2;

    /// <summary>The theme that was opened last. The one before it is stored.</summary>
    string LastPlayedCategoryWOT = "Valentine";

    public required IReadOnlyList<CategoryList> Lists { get; init; }

    /// <summary>The theme that is being offered.</summary>
    public int Offered { get; set; }

    public void Offer(int category, bool isTimeOver = false)
    {
        Offered = category;
        if (this.Open("ReunlockCategory")?.Get<ReunlockCategory>() is { } offer) (offer.categoryIndex, offer.isTimerCompleted) = (category, isTimeOver);
    }

    /// <summary>The player has just paid for the theme that was offered. It is his before anything is shown.</summary>
    public void UnlockCategory(bool isFromVideo)
    {
        CategoryLocks.Open(Offered);
        var name = UserProfile.Instance.GetNameFromCategoryId(Offered);
        if (isFromVideo) Analytics.LogWatchVideoCategoryUnlockEvent(name);
        Run.Preferences.SetString(nameof(LastPlayedCategoryWOT), LastPlayedCategoryWOT);
        LastPlayedCategoryWOT = name;
        this.GoBack();
        After(PopupGone, LightUp);
    }

    /// <summary>Locks a theme whose time is over, and offers to open it again.</summary>
    void ManageCategoryTimer(int category)
    {
        if (!this.IsOnTop()) return;
        CategoryLocks.EndTime(category);
        foreach (var list in Lists) list.UpdateCategoryData();
        if (!CategoryLocks.IsOpen(category) && !UserProfile.Instance.hasShownPopUpInLC) Offer(category, isTimeOver: true);
    }

    protected override void OnWake()
    {
        foreach (var list in Lists) list.TimeEnded += ManageCategoryTimer;
    }

    protected override void OnEnable() => After(Arrival, CheckForCategoryTimers);

    protected override void OnDisable() => CancelAll();

    /// <summary>One at a time: the next one's turn is on the next visit.</summary>
    void CheckForCategoryTimers()
    {
        var ended = Lists[0].Displayed.FirstOrDefault(category => CategoryLocks.TimeLeft(category) <= TimeSpan.Zero);
        if (ended > 0) ManageCategoryTimer(ended);
    }

    void LightUp()
    {
        UIAudioController.Instance.PlaySoundClip(Clips.categoryUnlockSound);
        foreach (var list in Lists)
        {
            list.UpdateCategoryData();
            list.Current = Offered;
            if (list.Find(Offered)?.Node is not { IsRunning: true } tile) continue;
            tile.Swell(1.1f);
            tile.AddSpray(Spray.Burst with { Count = 30, Speed = 420 }, Tile.Width / 2, Tile.Height / 2, Tile.Width, Tile.Height);
        }
    }
}
