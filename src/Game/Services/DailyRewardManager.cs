/*
 * Compares the stored day and year of the last collection with today's local date. The check runs
 * on enabling, on a session change and shortly after a pause ends; DailyRewardCollected stores the
 * new date.
 */
namespace Gridlume;

/// <summary>Whether today's reward can still be collected.</summary>
public sealed class DailyRewardManager : Singleton<DailyRewardManager>
{
    const string Day = "LastDailyRewardCollectedDay", Year = "LastDailyRewardCollectedYear", Next = "NextDailyRewardDate";

    public bool isDailyRewardAvailable { get; private set; }

    public void CheckForDailyReward()
    {
        var stored = Run.Preferences;
        if (!GDPRController.HasConsent) return;
        var today = TrustedClock.UtcNow.ToLocalTime();
        // Once true, the flag stays so until DailyRewardCollected clears it. The year covers the
        // turn of the year: collected on day 365 of 2024, day 1 of 2025 isn't later by day, but
        // 2024 < 2025 makes it available.
        isDailyRewardAvailable |= !stored.Has(Day) || today.DayOfYear > stored.GetInt(Day, 1) || stored.GetInt(Year, 1) < today.Year;
        if (isDailyRewardAvailable) stored.Delete(Next);
    }

    public void DailyRewardCollected()
    {
        isDailyRewardAvailable = false;
        var today = TrustedClock.UtcNow.ToLocalTime();
        Run.Preferences.SetInt(Day, today.DayOfYear);
        Run.Preferences.SetInt(Year, today.Year);
        // A DateTime in binary form takes 64 bits, so it is kept as text.
        Run.Preferences.SetString(Next, $"{Run.Clock.Now.LocalDateTime.AddDays(1).ToBinary()}");
    }

    protected override void OnEnable()
    {
        Run.Paused += OnPaused;
        SessionManager.OnSessionChangedEvent += OnSessionChanged;
        CheckForDailyReward();
    }

    protected override void OnDisable()
    {
        Run.Paused -= OnPaused;
        SessionManager.OnSessionChangedEvent -= OnSessionChanged;
    }

    void OnSessionChanged(SessionInfo session) => CheckForDailyReward();

    void OnPaused(bool paused)
    {
        if (!paused) After(.1f, CheckForDailyReward);
    }
}
