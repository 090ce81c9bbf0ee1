namespace Gridlume;

/// <summary>Levels with a twist, which follow some ordinary ones.</summary>
public static class SpecialLevels
{
    /// <summary>Place of the current level among the special ones, from 1; 0 or less when it is none.</summary>
    public static int GetSpecilLevelNo() => UserProfile.CurrentGameMode switch
    {
        GameMode.Classic_WithTimer => PlaceIn(Before(DifficultyType.WithTimer)),
        GameMode.Classic_WithoutTimer => PlaceIn(Before(UserProfile.mode)),
        GameMode.Casual => UserProfile.Instance.GetCasualSpecialLevelIndex(UserProfile.CurrentLevel),
        _ => 0,
    };

    /// <summary>The ordinary classic levels that a special one follows.</summary>
    public static IReadOnlyList<int> Before(DifficultyType difficulty) => difficulty switch
    {
        DifficultyType.WithTimer => Constants.withTimerSpecialLevels,
        DifficultyType.Easy => Constants.easyModeSpecialLevels,
        DifficultyType.Medium => Constants.mediumModeSpecialLevels,
        DifficultyType.Hard => Constants.hardModeSpecialLevels,
        DifficultyType.Extreme => Constants.extremeModeSpecialLevels,
        _ => [],
    };

    static int PlaceIn(IReadOnlyList<int> levels)
    {
        for (var i = 0; i < levels.Count; i++)
        {
            if (levels[i] == UserProfile.CurrentLevel - 1)
                return i + 1;
        }
        return 0;
    }
}
