namespace Gridlume;

public enum TimerFor
{
    None,
    InGameGift,
    withTimerMode,
    DailyPuzzle,
}

/// <summary>The countdown of a level. Time passes only while the puzzle is in front and no help explains anything.</summary>
public sealed class TimerController : Singleton<TimerController>, IUpdate
{
    sealed class Listeners
    {
        public Action<string>? Second;
        public Action? TimeUp;
    }

    bool ticks;

    /// <summary>Raised with "mm:ss" whenever that changes.</summary>
    public static event Action<string>? TimerUpdateEvent
    {
        add => State.Second += value;
        remove => State.Second -= value;
    }

    public static event Action? TimeUp
    {
        add => State.TimeUp += value;
        remove => State.TimeUp -= value;
    }

    public TimerFor CurrentTimerFor { get; set; }

    public float RemainingTime { get; private set; }

    public bool IsTicking => ticks && PlayTime.Passes;

    static Listeners State => Engine.Run.Current.State<Listeners>();

    /// <summary>Sets the time, and shows it.</summary>
    public void Set(float seconds)
    {
        RemainingTime = Math.Max(0, seconds);
        State.Second.Raise(Text(RemainingTime));
    }

    public void StartTimer() => ticks = RemainingTime > 0;

    public void StopTimer() => ticks = false;

    public void ResetAllData() => (CurrentTimerFor, ticks, RemainingTime) = (TimerFor.None, false, 0);

    public void Update()
    {
        if (!IsTicking)
            return;
        var before = MathF.Ceiling(RemainingTime);
        RemainingTime = Math.Max(0, RemainingTime - Run.Clock.Delta);
        if (MathF.Ceiling(RemainingTime) != before)
            State.Second.Raise(Text(RemainingTime));
        if (RemainingTime > 0)
            return;
        ticks = false;
        State.TimeUp.Raise();
    }

    /// <summary>The second that is running counts whole: 0 is shown only when time is up.</summary>
    public static string Text(float seconds)
    {
        var whole = (int)MathF.Ceiling(seconds);
        return $"{whole / 60:00}:{whole % 60:00}";
    }
}
