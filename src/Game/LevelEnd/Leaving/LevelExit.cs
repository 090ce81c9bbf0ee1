namespace Gridlume;

/// <summary>The way out of a level that isn't finished. Only a daily puzzle is kept; what the level brought a running tournament is lost.</summary>
static class LevelExit
{
    static Preferences Stored => Run.Current.Preferences;

    /// <summary>The points that leaving, or losing, would take from the tournament.</summary>
    public static int ScoreAtStake => StoredTournament.IsRunning ? UserProfile.Instance.TournamentScore : 0;

    /// <summary>What that means to the player.</summary>
    public static string Warning(int score) => score == 1 ? "txtyouWilllose1" : "txtyouWilllose";

    /// <summary>Gives the level up. Closing the screen that asked leads to where levels are chosen.</summary>
    public static void Leave()
    {
        UserProfile.Instance.isHomeScreenFromPaused = true;
        GamePlayData.instance?.OnHomeButtonPressed();
        if (UserProfile.CurrentGameMode != GameMode.DailyPuzzle) return;
        // Its words are kept.
        LevelFeats.ReportWords(Stored.GetInt(dailypuzzle_gameplay.ScoreKey));
        Stored.SetInt(dailypuzzle_gameplay.ScoreKey, 0);
    }
}
