namespace Gridlume;

/// <summary>How long the player has been at this level. What covers the puzzle doesn't count, nor does time away from the game.</summary>
public sealed class LevelSpentTimeController : Component, IUpdate
{
    internal const string SecondsKey = "LevelSpentTime";

    double reported;
    bool runs;

    public static LevelSpentTimeController? Instance => GamePlayData.instance?.SpentTime;

    public double TotalLevelSpentTime { get; private set; }

    /// <param name="isResumed">Goes on from where the level was left.</param>
    public void Prepare(bool isResumed) => (TotalLevelSpentTime, reported, runs) = (isResumed ? Run.Preferences.GetFloat(SecondsKey) : 0, 0, false);

    public void StartLevelSpendTime() => runs = true;

    /// <summary>Adds what is new since the last call to the player's total.</summary>
    public void EndLevelSpendTime()
    {
        UserProfile.Instance.UserProfileData_.UpdateTotalPlayedTime(TotalLevelSpentTime - reported);
        reported = TotalLevelSpentTime;
    }

    /// <summary>As the player reads it.</summary>
    public string GetLevelSpendTotalTime()
    {
        var (minutes, seconds) = ((int)TotalLevelSpentTime / 60, (int)TotalLevelSpentTime % 60);
        if (CSVManager.LanguageCode != "EN")
            return $"{minutes:00}:{seconds:00}";
        return LocaleManager.Instance.GetFormattedTextFromID("txtMinSec", new TextFormation("###", minutes), new TextFormation("@@@", seconds));
    }

    public void Update()
    {
        if (runs && PlayTime.Passes)
            TotalLevelSpentTime += Run.Clock.Delta;
    }

    protected override void OnEnable() => Run.Paused += Store;

    protected override void OnDisable()
    {
        Run.Paused -= Store;
        Store(true);
    }

    void Store(bool isPaused)
    {
        if (UserDataManager.instance.SavedGame.Classic is not null)
            Run.Preferences.SetFloat(SecondsKey, (float)TotalLevelSpentTime);
    }
}
