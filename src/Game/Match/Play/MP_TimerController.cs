using Gridlume;

namespace MULTI_PLAYER;

/// <summary>The clock that the player sees. It reads the shared end time in every frame, whatever covers the board.</summary>
public sealed class MP_TimerController : MatchService<MP_TimerController>, IUpdate
{
    /// <summary>Between the last second and what it leads to.</summary>
    const float Shock = .8f;

    /// <summary>Raised with "mm:ss" whenever that changes.</summary>
    public event Action<string>? TimerUpdateEvent;

    public double RemainingTime { get; private set; }

    public bool IsTicking { get; private set; }

    public string Text => $"{(int)RemainingTime / 60:00}:{(int)RemainingTime % 60:00}";

    public void StartTimer() => IsTicking = true;

    public void StopTimer() => IsTicking = false;

    public void ResetAllData()
    {
        (RemainingTime, IsTicking) = (0, false);
        CancelAll();
    }

    public void Update()
    {
        if (StatesManager.currentState is States.GamePlayCountDownStarted or States.IsCountDownFinished) ShowTime(MatchTimer.instance.matchTime);
        if (!IsTicking) return;
        ShowTime(MatchTimer.instance.MatchTimerValue);
        if (RemainingTime > 0) return;
        StopTimer();
        After(Shock, () => GamePlayUI.Instance?.OnTimerComplate());
    }

    protected override void OnWake() => ConnectionManager.instance.OnDisconnect += StopTimer;

    protected override void OnState(States entered)
    {
        if (entered is States.OnHomeScreen or States.OnPreWinnerScreen) ResetAllData();
        else if (entered != States.IsPlaying) StopTimer();
    }

    void ShowTime(double seconds)
    {
        var isNews = (int)seconds != (int)RemainingTime;
        RemainingTime = seconds;
        if (isNews) TimerUpdateEvent.Raise(Text);
    }
}
