using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Starts levels of the modes that choose their words themselves: new levels get the next category, played ones keep theirs.</summary>
static class LevelStarter
{
    const float LoadingTime = 1.3f;

    /// <summary>The special casual levels: 5, 10, then every multiple of 9.</summary>
    static readonly int[] SpecialCasualLevels = [5, 10, .. Enumerable.Range(2, UserProfile.TotalCasualLevels / 9 - 1).Select(n => n * 9)];

    /// <summary>Place among the special casual levels, from 1; -1 for an ordinary one.</summary>
    public static int SpecialCasualIndex(int levelNo) => Array.IndexOf(SpecialCasualLevels, levelNo) is >= 0 and var index ? index + 1 : -1;

    public static void LoadCasual(int levelNo, bool isFromLevelComplete, bool isNormalLevel)
    {
        var profile = UserProfile.Instance;
        var levels = UserDataManager.instance.CasualLevels;
        bool isReplay;
        if (isFromLevelComplete || isNormalLevel)
        {
            profile.WasPreviousCasualLevelSpecial &= profile.isSpecialLevel;
            isReplay = levelNo < Run.Current.Preferences.GetInt("CasualLastUnlockedLevel", 1);
        }
        else
        {
            profile.isSpecialLevel = profile.WasPreviousCasualLevelSpecial = true;
            isReplay = levels.IsWon(levelNo, LevelType.Special);
        }
        var type = profile.isSpecialLevel ? LevelType.Special : LevelType.Normal;
        Load(GameMode.Casual, levelNo, type, levels, isReplay, CSVManager.Instance.GetNextCategory, isFromLevelComplete);
    }

    public static void LoadRush(int levelNo, bool isFromLevelComplete)
    {
        UserProfile.Instance.isSpecialLevel = false;
        var isReplay = levelNo < Run.Current.Preferences.GetInt("RushLastUnlockedLevel", 1);
        Load(GameMode.RushMode, levelNo, LevelType.Normal, UserDataManager.instance.RushModeLevels, isReplay, CSVManager.Instance.GetNextCategory_RushMode, isFromLevelComplete);
    }

    public static void LoadRising(int levelNo, bool isFromLevelComplete)
    {
        var isReplay = levelNo < Run.Current.Preferences.GetInt("UpwordTimerLastUnlockedLevel", 1);
        Load(GameMode.UpWord_Timer, levelNo, LevelType.Normal, UserDataManager.instance.UpWordTimerLevels, isReplay, CSVManager.Instance.GetNextCategory_UpWord_Timer, isFromLevelComplete);
    }

    /// <summary>The next level of a twist.</summary>
    public static void LoadExtra(SubExtraMode twist)
    {
        UserProfile.CurrentSpecialMode = $"{twist}";
        Load(GameMode.ExtraMode, CSVManager.Instance.GetExtraModeCategory(), Run.Current.Preferences.GetInt($"Ext_Mode_{twist}", 1));
    }

    /// <param name="size">Of the board, from 1.</param>
    public static void LoadUntimedRising(int size)
    {
        UserProfile.Instance.upword_wot_grid_id = size;
        Load(GameMode.UpWord_NoTimer, CSVManager.Instance.Getpword_witoutTimerCategory(), Run.Current.Preferences.GetInt(UntimedRising.Completed) + 1);
    }

    public static void LoadDaily(DifficultyType difficulty, string theme)
    {
        UserProfile.mode = difficulty;
        Load(GameMode.DailyPuzzle, CSVManager.Instance.SetCategoryAsCurrent(theme), 1);
    }

    static void Load(GameMode mode, int levelNo, LevelType type, LevelRecords levels, bool isReplay, Func<string> nextCategory, bool isFromLevelComplete)
    {
        UserProfile.Instance.isResouceLevel = true;
        UserProfile.CurrentLevel = levelNo;
        UserProfile.CurrentGameMode = mode;

        UserProfile.category = isReplay && levels.Find(levelNo, type)?.categoryName is { } played && CanReplay(mode, played)
            ? CSVManager.Instance.SetCategoryAsCurrent(played)
            : nextCategory();
        if (!isReplay)
            levels.Begin(new() { LevelNo = levelNo, type = type, categoryName = UserProfile.category });

        // The puzzle screen is open already, and nothing loads.
        if (!isFromLevelComplete)
            OpenPuzzle();
    }

    /// <summary>A level that leaves no record of its own.</summary>
    static void Load(GameMode mode, string category, int levelNo)
    {
        (UserProfile.CurrentGameMode, UserProfile.category, UserProfile.CurrentLevel) = (mode, category, levelNo);
        UserProfile.Instance.isResouceLevel = true;
        UIAudioController.Instance.DisableBGSoundForUI();
        OpenPuzzle();
    }

    static void OpenPuzzle()
    {
        StackManager.Instance.DespawnLastScreenAndSpawningNewScreen("GamePlay", .5f);
        StackManager.Instance.StartLoadingScreen(LoadingTime);
    }

    /// <summary>Rising rows need more words than some themes have.</summary>
    static bool CanReplay(GameMode mode, string category) =>
        CSVManager.Instance.IsPlayable(category) && (mode != GameMode.UpWord_Timer || CSVManager.Instance.Find(category)!.IsUsedForUpWordMode);
}
