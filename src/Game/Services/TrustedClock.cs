using System.Globalization;

namespace Gridlume;

/// <summary>
/// Time that turning back the device's clock doesn't turn back: it remembers how far it had come. A clock that is set forward
/// while the game is closed can't be told from time that has passed.
/// </summary>
public sealed class TrustedClock
{
    const string Key = "LatestTime";

    /// <summary>How late the stored time may be. It would otherwise be written every second.</summary>
    static readonly TimeSpan Late = TimeSpan.FromMinutes(1);

    readonly TimeSpan ahead;
    DateTimeOffset stored;

    public TrustedClock()
    {
        var run = Run.Current;
        if (!long.TryParse(run.Preferences.GetString(Key), CultureInfo.InvariantCulture, out var seconds)) return;
        stored = DateTimeOffset.UnixEpoch.AddSeconds(seconds);
        if (stored > run.Clock.Now) ahead = stored - run.Clock.Now;
    }

    public static DateTimeOffset UtcNow => Run.Current.State<TrustedClock>().Now();

    DateTimeOffset Now()
    {
        var run = Run.Current;
        var now = run.Clock.Now.ToUniversalTime() + ahead;
        if (now - stored >= Late)
        {
            stored = now;
            run.Preferences.SetString(Key, $"{now.ToUnixTimeSeconds()}");
        }
        return now;
    }
}
