namespace Gridlume;

/// <summary>How much the player has played. Offers, ads, helps and requests for a rating all wait for one of these numbers.</summary>
public static class Career
{
    public const string SessionsKey = "currentSessionCount";
    public const string LevelsWonKey = "TotalCompletedLevels";
    public const string ExtraLevelsWonKey = "ExtraModeCompleteLevels";
    public const string LevelEndsKey = "TotalCompletedLevelsForReview";

    /// <summary>With the one that is running.</summary>
    public static int Sessions => Count(SessionsKey);

    /// <summary>Of all modes, without special levels.</summary>
    public static int LevelsWon => Count(LevelsWonKey);

    /// <summary>Of the extra modes and of rush.</summary>
    public static int ExtraLevelsWon => Count(ExtraLevelsWonKey);

    /// <summary>Won or lost, special levels too.</summary>
    public static int LevelEnds => Count(LevelEndsKey);

    static int Count(string key) => Run.Current.Preferences.GetInt(key);
}
