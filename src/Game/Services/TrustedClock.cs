using System.Globalization;

namespace Gridlume;

/// <summary>
/// Time that turning back the device's clock doesn't turn back: from then on it is that much ahead. A clock that is set forward
/// while the game is closed can't be told from time that has passed.
/// </summary>
public sealed class TrustedClock
{
    const string SeenKey = "LatestTime";
    const string AheadKey = "ClockTurnedBack";

    /// <summary>How late the stored time may be. It would otherwise be written every second.</summary>
    static readonly TimeSpan Late = TimeSpan.FromMinutes(1);

    readonly TimeSpan ahead;

    /// <summary>The latest that the device's clock has shown.</summary>
    DateTimeOffset seen;

    public TrustedClock()
    {
        var run = Run.Current;
        ahead = TimeSpan.FromSeconds(run.Preferences.GetInt(AheadKey));
        if (!long.TryParse(run.Preferences.GetString(SeenKey), CultureInfo.InvariantCulture, out var seconds)) return;
        seen = DateTimeOffset.UnixEpoch.AddSeconds(seconds);
        if (seen <= run.Clock.Now) return;
        ahead += seen - run.Clock.Now;
        run.Preferences.SetInt(AheadKey, (int)ahead.TotalSeconds);
        Note(run.Clock.Now);
    }

    public static DateTimeOffset UtcNow => Run.Current.State<TrustedClock>().Now();

    DateTimeOffset Now()
    {
        var now = Run.Current.Clock.Now.ToUniversalTime();
        if (now - seen >= Late) Note(now);
        return now + ahead;
    }

    void Note(DateTimeOffset now)
    {
        seen = now;
        Run.Current.Preferences.SetString(SeenKey, $"{now.ToUnixTimeSeconds()}");
    }
}
