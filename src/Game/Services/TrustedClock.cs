using System.Globalization;

namespace Gridlume;

/// <summary>
/// Time that turning back the device's clock doesn't turn back: from then on it is that much ahead, until the clock has caught up. A clock
/// that is set forward while the game is closed can't be told from time that has passed.
/// </summary>
public sealed class TrustedClock
{
    const string SeenKey = "LatestTime";
    const string AheadKey = "ClockTurnedBack";
    const string BeforeKey = "ClockTurnedBackBefore";

    /// <summary>How late the stored time may be. It would otherwise be written every second.</summary>
    static readonly TimeSpan Late = TimeSpan.FromMinutes(1);

    /// <summary>No device's clock comes further. A later time is damage, and could not be reckoned with.</summary>
    static readonly TimeSpan Latest = TimeSpan.FromDays(365 * 1000);

    /// <summary>How far it is ahead now, and how far it was before the clock was turned back the furthest.</summary>
    TimeSpan ahead, before;

    /// <summary>The latest that the device's clock has shown, and the latest of that which is stored.</summary>
    DateTimeOffset seen, stored;

    public TrustedClock()
    {
        var preferences = Run.Current.Preferences;
        // It was a whole number once, which holds no more than 68 years.
        ahead = Read(AheadKey) ?? TimeSpan.FromSeconds(preferences.GetInt(AheadKey));
        before = Read(BeforeKey) ?? default;
        if (Read(SeenKey) is { } time) seen = stored = DateTimeOffset.UnixEpoch + time;
        else before = ahead;
    }

    public static DateTimeOffset UtcNow => Run.Current.State<TrustedClock>().Now();

    static TimeSpan? Read(string key) =>
        long.TryParse(Run.Current.Preferences.GetString(key), CultureInfo.InvariantCulture, out var seconds) && seconds >= 0 && seconds <= Latest.TotalSeconds
            ? TimeSpan.FromSeconds(seconds)
            : null;

    DateTimeOffset Now()
    {
        var (now, preferences) = (Run.Current.Clock.Now.ToUniversalTime(), Run.Current.Preferences);
        var isTurnedBack = now < seen;
        if (isTurnedBack)
        {
            // Without a battery a clock begins in the same old year at each start. It is right again for all of these starts at once.
            // An earlier version may have added many such starts up, and didn't note what was before.
            if (!preferences.Has(BeforeKey) || seen - now > ahead - before) before = ahead;
            Store(ahead + (seen - now));
        }
        else if (before < ahead && now + before >= seen + ahead)
        {
            Store(before);
        }
        if (isTurnedBack || now - stored >= Late)
            preferences.SetString(SeenKey, $"{(stored = now).ToUnixTimeSeconds()}");
        seen = now;
        return now + ahead;
    }

    void Store(TimeSpan value)
    {
        ahead = value;
        Run.Current.Preferences.SetString(AheadKey, $"{(long)ahead.TotalSeconds}");
        Run.Current.Preferences.SetString(BeforeKey, $"{(long)before.TotalSeconds}");
    }
}
