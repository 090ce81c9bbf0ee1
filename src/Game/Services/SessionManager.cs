using System.Globalization;

namespace Gridlume;

/// <param name="currentSessionCount">With this one.</param>
/// <param name="sessionCountOfDay">With this one.</param>
/// <param name="lastSessionLength">Of the session before; zero for the first.</param>
/// <param name="isFreshLaunchSession">The game was started, as opposed to coming back.</param>
/// <param name="sessionBackgroundDuration">How long it had been away.</param>
public sealed record SessionInfo(
    int currentSessionCount, int sessionCountOfDay, TimeSpan lastSessionLength, bool isFreshLaunchSession, TimeSpan sessionBackgroundDuration);

/// <summary>Counts sessions: one begins with the game, one with each new day, and one whenever the player comes back after some minutes.</summary>
public sealed class SessionManager : Singleton<SessionManager>
{
    internal const string StartLevelKey = "StartLevelinCurrentSession";

    const string Opened = "SessionLastOpenedTime", Closed = "SessionLastClosedTime", Left = "SessionPauseTime";

    const float BetweenLooks = 60;

    static readonly TimeSpan backgroundSessionTerminationTime = TimeSpan.FromMinutes(2);
    static readonly TimeSpan AdsExpirySession = TimeSpan.FromMinutes(15);

    sealed class Listeners
    {
        public Action<SessionInfo>? Changed;
        public Action? AdsExpired;
    }

    static Listeners Events => Run.Current.State<Listeners>();

    public static event Action<SessionInfo>? OnSessionChangedEvent { add => Events.Changed += value; remove => Events.Changed -= value; }

    /// <summary>The game was away for so long that adverts loaded before have run out.</summary>
    public static event Action? OnAdsExpireEvent { add => Events.AdsExpired += value; remove => Events.AdsExpired -= value; }

    public SessionInfo currentSessionInfo { get; private set; } = new(0, 0, default, true, default);

    DateTime Now => Run.Clock.Now.LocalDateTime;

    public TimeSpan GetCurrentSessionLength() => Read(Opened) is { } opened ? Whole(Now - opened) : default;

    /// <summary>Days, hours, minutes and seconds.</summary>
    public string GetCurrentSessionLengthString() => GetCurrentSessionLength().ToString(@"dd\:hh\:mm\:ss", CultureInfo.InvariantCulture);

    protected override void OnEnable() => Run.Paused += OnPaused;

    protected override void OnStart()
    {
        Run.Preferences.Delete(Left);
        BeginSession(isFresh: true, away: default);
        Every(BetweenLooks, CheckForNewDay, first: BetweenLooks);
    }

    protected override void OnDisable()
    {
        Run.Paused -= OnPaused;
        Write(Closed, Now);
    }

    void OnPaused(bool paused)
    {
        if (paused)
        {
            Write(Left, Now);
            Write(Closed, Now);
        }
        else
        {
            // The clock shows the time away from the next frame on.
            After(.1f, CheckForNewSessionOnResume);
        }
    }

    void CheckForNewSessionOnResume()
    {
        if (Read(Left) is not { } left) return;
        var away = Now - left;
        if (away >= backgroundSessionTerminationTime) BeginSession(isFresh: false, away);
        if (away >= AdsExpirySession) Events.AdsExpired.Raise();
        Run.Preferences.Delete(Left);
    }

    /// <summary>A game that stays open has each day's card and videos, too. A player who is only just back may begin a session anyway.</summary>
    void CheckForNewDay()
    {
        if (Read(Left) is not null || !(Read(Opened)?.Date < Now.Date)) return;
        Write(Closed, Now);
        BeginSession(isFresh: false, away: default);
    }

    void BeginSession(bool isFresh, TimeSpan away)
    {
        var stored = Run.Preferences;
        var now = Now;
        TimeSpan last = default;
        if (Read(Closed) is { } closed && Read(Opened) is { } opened)
        {
            last = closed - opened;
            if (opened.Date != now.Date) stored.Delete(DayKey(opened));
        }
        var total = Career.Sessions + 1;
        var today = stored.GetInt(DayKey(now)) + 1;
        Write(Opened, now);
        stored.SetInt(Career.SessionsKey, total);
        stored.SetInt(DayKey(now), today);
        stored.SetInt(StartLevelKey, 0);
        stored.SetInt(RewardedAdListener.ClosedKey, 0);
        if (today == 1) UserProfile.Instance.UpdateTotalPlayedDays(reset: false);
        currentSessionInfo = new(total, today, last, isFresh, Whole(away));
        Events.Changed.Raise(currentSessionInfo);
    }

    /// <summary>Year and day of the year.</summary>
    static string DayKey(DateTime day) => $"SD{day.Year}{day.DayOfYear}";

    static TimeSpan Whole(TimeSpan time) => TimeSpan.FromMilliseconds(Math.Round(time.TotalMilliseconds));

    void Write(string key, DateTime time) => Run.Preferences.SetString(key, time.ToBinary().ToString(CultureInfo.InvariantCulture));

    DateTime? Read(string key) =>
        long.TryParse(Run.Preferences.GetString(key), CultureInfo.InvariantCulture, out var time) ? DateTime.FromBinary(time) : null;
}
