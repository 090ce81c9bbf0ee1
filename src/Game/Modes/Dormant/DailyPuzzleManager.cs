using System.Globalization;

namespace Gridlume;

/// <summary>Says whether a day has passed since something, by the device's own clock. The puzzle's day is <see cref="DailyPuzzleDay"/>.</summary>
public sealed class DailyPuzzleManager : Singleton<DailyPuzzleManager>
{
    const string Started = "DailyPuzzleStartTime", Purchased = "InAppPurchasedDay";

    static readonly TimeSpan Day = TimeSpan.FromDays(1);

    /// <summary>The last check has found a day gone.</summary>
    public bool DailyPuzzle_time { get; private set; }

    public void CheckDailyPuzzleTimer()
    {
        var now = Run.Clock.Now.UtcDateTime;
        DailyPuzzle_time = !long.TryParse(Run.Preferences.GetString(Started), out var start) || now.ToBinary() - start >= (Day + TimeSpan.FromSeconds(1)).Ticks;
        if (DailyPuzzle_time) Run.Preferences.SetString(Started, $"{now.ToBinary()}");
    }

    public bool IsDayChange()
    {
        if (!Run.Preferences.Has(Started)) return true;
        if (Since(Started) <= Day) return false;
        Run.Preferences.SetString(Started, StoredTime.Write(Run.Clock.Now));
        return true;
    }

    public bool IsDayHigherFromLastPurchase()
    {
        if (Run.Preferences.Has(Purchased) && Since(Purchased) < Day) return false;
        Run.Preferences.Delete(Purchased);
        return true;
    }

    /// <summary>A date that can't be read counts as now.</summary>
    TimeSpan Since(string key) =>
        DateTime.TryParse(Run.Preferences.GetString(key), CultureInfo.InvariantCulture, out var then) ? Run.Clock.Now.DateTime - then : TimeSpan.Zero;
}
