using GamePlayLogic;

namespace Gridlume;

/// <summary>
/// One word at a time, each against the clock. A word that isn't found in its time is set aside; when all have had their turn, a rescue
/// brings those back.
/// </summary>
public abstract class WordByWordMode : PuzzleMode, IUpdate
{
    const string RescueScreen = "RescueForRushMode";

    WordQueue queue = new([]);
    WordBar bar = null!;
    WORD[] open = [];
    bool mayOffer;

    /// <summary>A word's turn has begun.</summary>
    public event Action<WORD>? Presented;

    public override ModeFacts Facts => new() { Icon = IconKind.Puzzle, BoardHeight = 600, Praises = false, Powers = new() { HasCombo = false } };

    /// <summary>The word whose turn it is; none between two words.</summary>
    public override IReadOnlyList<WORD> Open => open;

    /// <summary>The time of each word.</summary>
    public abstract int WordSeconds { get; }

    public override int RescueSeconds => WordSeconds;

    /// <summary>What an offer adds to it.</summary>
    protected abstract int OfferedSeconds { get; }

    /// <summary>With so many seconds left the clock warns, and the offer comes.</summary>
    protected abstract int LastSeconds { get; }

    /// <summary>Between a found word and the next.</summary>
    protected abstract float Rest { get; }

    protected abstract Clip WordSound { get; }

    protected TimeOffer Offer { get; private set; } = null!;

    protected float Left => Screen.Clock.Left;

    public override ITargets AddHud(HudSlots slots)
    {
        Offer = TimeOffer.Add(slots.Head, OnVideoButtonPressed, OnCoinButtonPressed);
        return bar = WordBar.Add(slots.Foot);
    }

    public override void Prepare()
    {
        queue = new(Board.Grid.filledWords);
        SetClock();
    }

    public override void Begin() => setTargetForRushWord(after: 0);

    /// <summary>Each has a check of its own around <see cref="TakeInTurn"/>.</summary>
    public abstract override bool Claim(WORD word, Finder by);

    public override void Found(WORD word, Finder by)
    {
        base.Found(word, by);
        if (!Profile.isLevelComplete) setTargetForRushWord(after: Rest);
    }

    public override void TimeUp()
    {
        if (open.Length == 0) return;
        queue.Miss();
        KillDailyPuzzleProgressBar();
        setTargetForRushWord(after: 0);
    }

    public override void Rescue()
    {
        queue.Refill();
        setTargetForRushWord(after: .5f);
    }

    public override void AddTime(int seconds)
    {
        Offer.Hide();
        if (open.Length > 0) Screen.Clock.AddTimerAnimation(seconds, total: Extended(Left + seconds));
    }

    public void Update()
    {
        if (open.Length == 0) return;
        bar.SetProgressBarOfDailyPuzzle(Left / WordSeconds);
        if (mayOffer && Left <= LastSeconds) mayOffer = !MakeOffer();
    }

    /// <returns>False when there is nothing to offer just now.</returns>
    protected abstract bool MakeOffer();

    protected abstract void OnVideoButtonPressed();

    protected abstract void OnCoinButtonPressed();

    /// <summary>Only the word whose turn it is can be found, and that ends its turn.</summary>
    protected bool TakeInTurn(WORD word)
    {
        if (!open.Contains(word)) return false;
        queue.Take();
        KillDailyPuzzleProgressBar();
        return true;
    }

    /// <summary>What the clock shows when an offer would make it show so much.</summary>
    protected virtual float Extended(float seconds) => seconds;

    /// <summary>All words have had their turn, and some were missed.</summary>
    protected virtual void OnWordsMissed() => Start(Screen.Clock.OpenRescueScreen(RescueScreen));

    /// <summary>The press on the offer of a video. The clock stands from the press on, and goes on whatever comes of it.</summary>
    protected void WatchForTime(AdPlacement placement, string location) => this.Press(() =>
    {
        Offer.Hide();
        VideoOffer.Show(this, placement, () =>
        {
            OnInGameWatchVideoReward();
            Analytics.LogWatchVideoOtherLocationEvent(location);
        });
    }, delay: 0);

    protected void PayForTime(int price) => this.Press(() =>
    {
        Offer.Hide();
        if (open.Length > 0 && this.Pay(price)) OnInGameWatchVideoReward();
    }, delay: 0);

    /// <summary>The offer was taken, for a video or for coins.</summary>
    void OnInGameWatchVideoReward() => AddTime(OfferedSeconds);

    /// <summary>Brings the next word, in the daily puzzle as in rush.</summary>
    void setTargetForRushWord(float after) => Start(Present(after));

    IEnumerator<Wait> Present(float wait)
    {
        yield return PlayTime.Seconds(wait);
        if (queue.Current is not { } word)
        {
            bar.Dismiss();
            OnWordsMissed();
            yield break;
        }
        (open, mayOffer) = ([word], true);
        bar.Present(word);
        Screen.PlayClip(WordSound);
        SetClock();
        Screen.Clock.Begin();
        Presented.Raise(word);
    }

    void SetClock() => Screen.Clock.SetGameplayTimerUI(WordSeconds, LastSeconds, TimerFor.DailyPuzzle);

    /// <summary>The word's turn is over: bar and clock stand, and its offer goes.</summary>
    void KillDailyPuzzleProgressBar()
    {
        open = [];
        Offer.Hide();
        Screen.Clock.pauseTimer();
    }
}
