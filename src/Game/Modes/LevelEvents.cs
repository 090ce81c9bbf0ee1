/*
 * Turns the begin and end of a level into analytics events. Both entry points read mode,
 * difficulty, category, size and level from the current profile, so they must be called while it
 * still describes the level concerned. The start also notes the session's first level and moves a
 * stored mark per category and size, and the end compares the level with that mark to decide
 * whether a rating event is due.
 */
namespace Gridlume;

/// <summary>What the makers learn of a level's beginning and end.</summary>
public static class LevelEvents
{
    static Preferences Stored => Run.Current.Preferences;

    static string Size => UserProfile.Instance.CurrentGridSize;

    /// <summary>The furthest level of a category and size that began while players were rated.</summary>
    static string RatedKey => $"cwot_start_{UserProfile.category}_{Size}";

    static bool IsRated => UserProfile.CurrentGameMode == GameMode.Classic_WithoutTimer && RemoteConfig.instance.dd_enable == 1;

    /// <summary>
    /// Classic without a timer reports its difficulty, extra modes their twist, and the rest a text
    /// such as "Level_12".
    /// </summary>
    static string Value => UserProfile.CurrentGameMode switch
    {
        GameMode.Classic_WithoutTimer => $"{UserProfile.mode}",
        GameMode.ExtraMode => UserProfile.CurrentSpecialMode,
        _ => $"Level_{UserProfile.CurrentLevel}",
    };

    public static void LogLevelStartEventsToFirebase()
    {
        NoteSession();
        Analytics.LogLevelStartEvent(UserProfile.CurrentGameMode, Value, UserProfile.CurrentLevel);
        // With a mark of 7, level 8 is reported and becomes the mark; starting 8 again, or going
        // back to 5, sends no rating.
        if (IsRated && Stored.GetInt(RatedKey) < UserProfile.CurrentLevel)
        {
            SendRating("dd_level_start_");
            Stored.SetInt(RatedKey, UserProfile.CurrentLevel);
        }
        if (PlayedMode() is { } mode)
            Analytics.LogModePlayedEvent(mode);
    }

    public static void LogLevelEndEventsToFirebase(int level)
    {
        Analytics.ClassicLevelCompleteLogEvent();
        // A timed classic level of random difficulty is reported under the untimed mode's name,
        // with "Random" as its value.
        if (UserProfile.CurrentGameMode == GameMode.Classic_WithTimer && UserProfile.mode == DifficultyType.Random)
            Analytics.LogLevelEndEvent(GameMode.Classic_WithoutTimer, "Random", level);
        else
            Analytics.LogLevelEndEvent(UserProfile.CurrentGameMode, Value, level);
        // Equality ties the end to the level that last moved the mark, so the end of an older
        // level sends no rating.
        if (IsRated && Stored.GetInt(RatedKey) == UserProfile.CurrentLevel)
            SendRating("dd_level_end_");
    }

    /// <summary>Which level of their life the player began this session with.</summary>
    static void NoteSession()
    {
        var session = Career.Sessions;
        // A level start in a session that is already noted leaves the stored start level alone.
        if (Stored.GetInt("CurrentSessionLevel") == session)
            return;
        Stored.SetInt(SessionManager.StartLevelKey, Career.LevelsWon + 1);
        Stored.SetInt("CurrentSessionLevel", session);
    }

    static void SendRating(string name)
    {
        var player = $"{UserProfile.Instance.DD_Instance.GetPlayerType(UserProfile.mode)}";
        Analytics.LogEventWithSingleParameter(name + UserProfile.category, GetNameOfGird(Size), player);
        // Here the size goes into the event's name as it stands, such as "dd_level_start_9X11",
        // while the event before spells it out as a parameter.
        Analytics.LogEventWithSingleParameter(name + Size, player, $"level_{UserProfile.CurrentLevel}");
    }

    static string GetNameOfGird(string size) => size switch
    {
        "5X7" => "FiveBySeven",
        "7X9" => "SevenByNine",
        "9X11" => "NineByEleven",
        "11X13" => "ElevenByThirteen",
        _ => "Other",
    };

    /// <summary>
    /// Null means that no mode event is sent: for matches, for Other, and for untimed rising rows
    /// whose size has no difficulty.
    /// </summary>
    static string? PlayedMode() => UserProfile.CurrentGameMode switch
    {
        GameMode.Classic_WithTimer when UserProfile.mode == DifficultyType.Random => "Classic_WithoutTimer_Random",
        GameMode.Classic_WithoutTimer => $"Classic_WithoutTimer_{UserProfile.mode}",
        GameMode.ExtraMode => $"ExtraMode_{UserProfile.CurrentSpecialMode}",
        GameMode.UpWord_NoTimer => UserProfile.GetDifficultyType(Size) is not DifficultyType.None and var difficulty ? $"UpWord_NoTimer_{difficulty}" : null,
        GameMode.Multiplayer or GameMode.Other => null,
        var mode => $"{mode}",
    };
}
