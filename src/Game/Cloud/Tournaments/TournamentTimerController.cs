namespace Gridlume;

/// <summary>Counts down to the end of the tournament, and closes it. The time left is read off the clock, so no pause can stretch it.</summary>
public sealed class TournamentTimerController : Singleton<TournamentTimerController>
{
    const int Hour = 3600, Day = 24 * Hour;

    sealed class Listeners
    {
        public Action<string>? Ticked;
    }

    DateTime? end;

    /// <summary>Raised each second with the time left, as it is shown.</summary>
    public static event Action<string>? OnTournamentTimerUpdateEvent
    {
        add => Run.Current.State<Listeners>().Ticked += value;
        remove => Run.Current.State<Listeners>().Ticked -= value;
    }

    /// <summary>Seconds; 0 while no tournament runs.</summary>
    public double TournamentRemainingTime => Math.Max(0, (end - IpAddressManager.Instance.newServerTime)?.TotalSeconds ?? 0);

    public string TimeLeft => TournamentRemainingTime is > 0 and var left ? ConvertSectoDay(left) : LocaleManager.Instance.GetTextFromID("txtTournamentOver");

    /// <summary>Whole days while there are at least two; then hours, minutes and seconds.</summary>
    public static string ConvertSectoDay(double seconds)
    {
        var whole = (long)seconds;
        return whole >= 2 * Day
            ? LocaleManager.Instance.GetFormattedTextFromID("txtDays", new TextFormation("###", whole / Day))
            : $"{whole / Hour:00}:{whole % Hour / 60:00}:{whole % 60:00}";
    }

    public void StartTimer(DateTime endsAt)
    {
        StopTimer();
        end = endsAt;
        Every(1, UpdateTimer);
    }

    public void StopTimer()
    {
        end = null;
        Cancel(UpdateTimer);
    }

    void UpdateTimer()
    {
        Run.State<Listeners>().Ticked.Raise(TimeLeft);
        if (TournamentRemainingTime > 0) return;
        StopTimer();
        TournamentController.Instance.TournamentClose();
    }
}
