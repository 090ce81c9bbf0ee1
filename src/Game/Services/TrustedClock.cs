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

    TimeSpan ahead;

    /// <summary>The latest that the device's clock has shown, and the latest of that which is stored.</summary>
    DateTimeOffset seen, stored;

    public TrustedClock()
    {
        var preferences = Run.Current.Preferences;
        ahead = TimeSpan.FromSeconds(preferences.GetInt(AheadKey));
        if (long.TryParse(preferences.GetString(SeenKey), CultureInfo.InvariantCulture, out var seconds))
            seen = stored = DateTimeOffset.UnixEpoch.AddSeconds(seconds);
    }

    public static DateTimeOffset UtcNow => Run.Current.State<TrustedClock>().Now();

    DateTimeOffset Now()
    {
        var (now, preferences) = (Run.Current.Clock.Now.ToUniversalTime(), Run.Current.Preferences);
        var isTurnedBack = now < seen;
        if (isTurnedBack)
        {
            ahead += seen - now;
            preferences.SetInt(AheadKey, (int)ahead.TotalSeconds);
        }
        if (isTurnedBack || now - stored >= Late)
            preferences.SetString(SeenKey, $"{(stored = now).ToUnixTimeSeconds()}");
        seen = now;
        return now + ahead;
    }
}
