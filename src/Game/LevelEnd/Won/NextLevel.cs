using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>What follows a won level.</summary>
static class NextLevel
{
    /// <summary>Another level of the same kind. If there is none, the player chooses what to play.</summary>
    public static bool Exists => UserProfile.CurrentGameMode switch
    {
        GameMode.DailyPuzzle => false,
        GameMode.Classic_WithTimer => UserDataManager.instance.TimedCategories.Current is { isCategoryCompleted: false },
        GameMode.Classic_WithoutTimer => UserDataManager.instance.UntimedCategories.Current is { isCategoryCompleted: false } category
            && UserProfile.CurrentLevel < category.LevelsOfDifficulty,
        GameMode.Casual => UserProfile.CurrentLevel < Constants.CasualEpisodeTotalLevels,
        GameMode.RushMode => UserProfile.CurrentLevel < UserProfile.TotalRushLevels,
        GameMode.UpWord_Timer => UserProfile.CurrentLevel < UserProfile.TotalUpWardTimerLevels,
        _ => true,
    };

    /// <summary>Starts it on the puzzle screen, which is seen once the screen in front of it has closed.</summary>
    public static void Start()
    {
        GamePlayData.instance?.OnLevelCompleteButtonPressed();
        UserProfile.Instance.isOpenNextlevel = true;
        UIAudioController.Instance.DisableBGSoundForUI();
    }
}
