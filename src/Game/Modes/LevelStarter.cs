/*
 * Prepares the profile, theme and record of a level and then opens the puzzle screen. Casual, rush
 * and timed rising levels first settle whether the level is a replay, take its old theme or the
 * next one, record a new level, and go on through LoadOnRoad. Extra, untimed rising and daily
 * levels pass a theme to Load and write no record here. Both ways set mode and level through
 * Choose before the theme is parsed, because the chosen level is shared through static profile
 * state.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Starts levels of the modes that choose their words themselves: new levels get the next category, played ones keep theirs.</summary>
static class LevelStarter
{
    const float LoadingTime = 1.3f;

    /// <summary>The special casual levels: 5, 10, then every multiple of 9.</summary>
    static readonly int[] SpecialCasualLevels = [5, 10, .. Enumerable.Range(2, UserProfile.TotalCasualLevels / 9 - 1).Select(n => n * 9)];

    static UserDataManager Store => UserDataManager.instance;

    static CSVManager Themes => CSVManager.Instance;

    /// <summary>Place among the special casual levels, from 1; -1 for an ordinary one.</summary>
    public static int SpecialCasualIndex(int levelNo) => Array.IndexOf(SpecialCasualLevels, levelNo) is >= 0 and var index ? index + 1 : -1;

    /// <summary>
    /// Coming from a finished level or opened as a normal one, the level keeps isSpecialLevel as
    /// the profile has it; otherwise it is taken as special. That flag must therefore be right
    /// before the call, as it picks the store that is searched and the type that is recorded.
    /// </summary>
    public static void LoadCasual(int levelNo, bool isFromLevelComplete, bool isNormalLevel)
    {
        var profile = UserProfile.Instance;
        bool isReplay;
        if (isFromLevelComplete || isNormalLevel)
        {
            // The flag can only be cleared here: it stays true if it was true and the level now
            // loading is special too.
            profile.WasPreviousCasualLevelSpecial &= profile.isSpecialLevel;
            // The last unlocked level itself counts as new. With 10 unlocked, level 9 is a replay
            // and level 10 is not.
            isReplay = levelNo < Run.Current.Preferences.GetInt(CasualMode.Unlocked, 1);
        }
        else
        {
            profile.isSpecialLevel = profile.WasPreviousCasualLevelSpecial = true;
            // Special levels lie outside the unlocked count, so their own completion record
            // decides.
            isReplay = Store.CheckIfSpecialLevelCompleted_casual(levelNo);
        }
        var played = profile.isSpecialLevel ? Store.GetCasualCategoryNameForPlayedLevels_spceial(levelNo) : Store.GetCasualCategoryNameForPlayedLevels(levelNo);
        // Again yields null for a new level, an unknown theme or one that can't be played, and
        // then the next category is drawn. A replay that falls back this way still writes no new
        // record.
        var category = Again(isReplay, played) ?? Themes.GetNextCategory();
        var type = profile.isSpecialLevel ? LevelType.Special : LevelType.Normal;
        // The old category is looked up before this record is created, so the lookup can't find
        // the entry made for this very start.
        if (!isReplay) Store.CreateNodeForCasualLevelData(new() { LevelNo = levelNo, type = type, categoryName = category });
        LoadOnRoad(GameMode.Casual, levelNo, isFromLevelComplete);
    }

    public static void LoadRush(int levelNo, bool isFromLevelComplete)
    {
        // Clears what a special casual level may have left behind, since the flag is shared by the
        // whole profile.
        UserProfile.Instance.isSpecialLevel = false;
        var isReplay = levelNo < Run.Current.Preferences.GetInt(RushMode.Unlocked, 1);
        var category = Again(isReplay, Store.GetRushModeCategoryNameForPlayedLevels(levelNo)) ?? Themes.GetNextCategory_RushMode();
        if (!isReplay) Store.CreateNodeForRushModeLevelData(new() { LevelNo = levelNo, categoryName = category });
        LoadOnRoad(GameMode.RushMode, levelNo, isFromLevelComplete);
    }

    public static void LoadRising(int levelNo, bool isFromLevelComplete)
    {
        var isReplay = levelNo < Run.Current.Preferences.GetInt(TimedRising.Unlocked, 1);
        var category = Again(isReplay, Store.GetUpWordTimerCategoryNameForPlayedLevels(levelNo)) ?? Themes.GetNextCategory_UpWord_Timer();
        if (!isReplay) Store.CreateNodeForUpWordTimerLevelData(new() { LevelNo = levelNo, categoryName = category });
        LoadOnRoad(GameMode.UpWord_Timer, levelNo, isFromLevelComplete);
    }

    /// <summary>The next level of a twist.</summary>
    public static void LoadExtra(SubExtraMode twist)
    {
        UserProfile.CurrentSpecialMode = $"{twist}";
        // The twist is stored before the category is asked for. All arguments are evaluated before
        // Load runs, so CurrentGameMode still names the previous mode while the category is
        // picked.
        Load(GameMode.ExtraMode, Themes.GetExtraModeCategory(), Run.Current.Preferences.GetInt($"Ext_Mode_{twist}", 1));
    }

    /// <param name="size">Of the board, from 1.</param>
    public static void LoadUntimedRising(int size)
    {
        UserProfile.Instance.upword_wot_grid_id = size;
        // The preference holds the last completed level, hence the step: after 4 comes 5.
        Load(GameMode.UpWord_NoTimer, Themes.Getpword_witoutTimerCategory(), Run.Current.Preferences.GetInt(UntimedRising.Completed) + 1);
    }

    public static void LoadDaily(DifficultyType difficulty, string theme)
    {
        UserProfile.mode = difficulty;
        // A daily puzzle has a single level, so its number is fixed at 1.
        Load(GameMode.DailyPuzzle, Themes.SetCategoryAsCurrent(theme), 1);
    }

    /// <summary>The theme that a level had before, if it is played again and that theme can still be played.</summary>
    static string? Again(bool isReplay, string? played) =>
        isReplay && played is not null && Themes.IsPlayable(played) ? Themes.SetCategoryAsCurrent(played) : null;

    /// <summary>
    /// No theme is passed on to the parsing, so the caller must have settled it before coming here.
    /// </summary>
    static void LoadOnRoad(GameMode mode, int levelNo, bool isFromLevelComplete)
    {
        Choose(mode, levelNo);
        Themes.ParseCategoryDetails();
        // The puzzle screen is open already, and nothing loads.
        if (!isFromLevelComplete) OpenPuzzle();
    }

    /// <summary>A level that leaves no record of its own.</summary>
    static void Load(GameMode mode, string category, int levelNo)
    {
        Choose(mode, levelNo);
        Themes.ParseSpecificCategory_Only(category);
        UIAudioController.Instance.DisableBGSoundForUI();
        OpenPuzzle();
    }

    /// <summary>
    /// Sets the three values together, so that neither way of loading can parse a theme with a mode
    /// or level left from before.
    /// </summary>
    static void Choose(GameMode mode, int levelNo) =>
        (UserProfile.CurrentGameMode, UserProfile.CurrentLevel, UserProfile.Instance.isResouceLevel) = (mode, levelNo, true);

    static void OpenPuzzle()
    {
        StackManager.Instance.DespawnLastScreenAndSpawningNewScreen("GamePlay", .5f);
        StackManager.Instance.StartLoadingScreen(LoadingTime);
    }
}
