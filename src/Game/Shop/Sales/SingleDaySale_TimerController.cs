namespace Gridlume;

/// <summary>Counts the sale down, and ends it. It goes by the clock, so time away from the game counts too.</summary>
public sealed class SingleDaySale_TimerController : Singleton<SingleDaySale_TimerController>
{
    sealed class Listeners
    {
        public Action<string>? Updated;
    }

    /// <summary>Every second, with the time left as it is shown.</summary>
    public static event Action<string>? OfferTimerUpdateEvent
    {
        add => Run.Current.State<Listeners>().Updated += value;
        remove => Run.Current.State<Listeners>().Updated -= value;
    }

    /// <summary>In seconds.</summary>
    public double OfferRemainingTime =>
        SingleDaySaleController.Instance is { isSingleDaySaleAvailable: true, Window: { } window }
            ? Math.Max(0, (window.endDateSale - WindowSaleHandler.Now).TotalSeconds)
            : 0;

    /// <summary>As tournaments count down.</summary>
    public static string ConvertSectoDay(double seconds) => TournamentTimerController.ConvertSectoDay(seconds);

    public void StartTimer()
    {
        StopTimer();
        Every(1, CalculateTimer);
    }

    public void StopTimer() => Cancel(CalculateTimer);

    public void UpdateTimer() => Run.State<Listeners>().Updated.Raise(ConvertSectoDay(OfferRemainingTime));

    void CalculateTimer()
    {
        UpdateTimer();
        if (OfferRemainingTime <= 0) SingleDaySaleController.Instance.StopSingleDaySale();
    }
}
