using Quillmoor.Controllers;

namespace Gridlume;

// What screens ask of the profile about the day of the daily puzzle.
public sealed partial class UserProfile
{
    /// <summary>Tells the player, once a day, that less than an hour of it is left.</summary>
    public void Remaining_1HourDailyChalange_popup()
    {
        if (Run.Preferences.GetInt(DailyPuzzleDay.LastHourToldKey) != 0) return;
        ManageCultureIssue_InDailyPuzzleTimer();
        if (DailyPuzzleDay.TimeLeft > TimeSpan.FromHours(1) || StackManager.Instance.SpawnUIScreen("NewDailyPuzzle") is null) return;
        Run.Preferences.SetInt(DailyPuzzleDay.LastHourToldKey, 1);
        FromEpisode_remainingDp = true;
    }

    /// <summary>Rewrites a start of the day that an earlier version has stored in the form of the device's language.</summary>
    public void ManageCultureIssue_InDailyPuzzleTimer() => DailyPuzzleDay.RewriteStart();

    /// <summary>Notes of each difficulty that it wasn't paid for, unless it was.</summary>
    public void DailyPuzzleUnlockedWithCoins()
    {
        foreach (var key in DailyPuzzleDay.Difficulties.Select(DailyPuzzleDay.PaidKey)) Run.Preferences.SetInt(key, Run.Preferences.GetInt(key));
    }

    public void ResetDailyPuzzleUnlockedWithCoins()
    {
        foreach (var difficulty in DailyPuzzleDay.Difficulties) Run.Preferences.Delete(DailyPuzzleDay.PaidKey(difficulty));
    }
}
