using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>All that the player has and has achieved. Each file is read when it is first needed, and written whole with every change.</summary>
public sealed partial class UserDataManager
{
    sealed record CategoryLists(CategoryFile<CategoryDetails_WithTimer> Timed, CategoryFile<CategoryDetails_WithoutTimer> Untimed);

    public static UserDataManager instance => Run.Current.State<UserDataManager>();

    public UserProfileData Wallet { get => field ??= UserProfileData.Open(); private set; }

    public AggregateData Statistics => field ??= AggregateData.Open();

    /// <summary>Classic levels, with and without a clock.</summary>
    public LevelRecords ClassicLevels => field ??= new("ClassicLevelData", isClassic: true);

    public LevelRecords CasualLevels => field ??= new("CasualLevelData");

    public LevelRecords RushModeLevels => field ??= new("RushModeLevelData");

    /// <summary>Rising rows with a clock.</summary>
    public LevelRecords UpWordTimerLevels => field ??= new("UpWordTimerLevelData", hasTypes: false);

    public SavedGame SavedGame => field ??= new();

    public Word_Dictionary FoundWords => field ??= Word_Dictionary.Open();

    public CategoryFile<CategoryDetails_WithTimer> TimedCategories => Lists.Timed;

    public CategoryFile<CategoryDetails_WithoutTimer> UntimedCategories => Lists.Untimed;

    CategoryLists Lists => field ??= OpenCategories(anew: false);

    /// <summary>Reads everything at the start, so that no screen waits for it later.</summary>
    public void Open()
    {
        _ = (
            Wallet, Statistics, ClassicLevels, CasualLevels, RushModeLevels, UpWordTimerLevels,
            SavedGame, FoundWords, TimedCategories, UntimedCategories, Goals);
        CountFinishedThemes();
        if (Run.Current.Preferences.GetInt(Lesson.Gift.Key, -1) >= 0)
            Run.Current.Preferences.SetInt(ModeGift.LevelKey, Constants.GiftCapLevelNo + 1);
    }

    /// <summary>Reads the categories again.</summary>
    /// <param name="reset">Locks all but those that every player begins with.</param>
    public void ParseXML_CategoryDetails(bool reset)
    {
        var (old, fresh) = (Lists, OpenCategories(anew: reset));
        Replace(old.Timed, fresh.Timed);
        Replace(old.Untimed, fresh.Untimed);

        static void Replace<T>(CategoryFile<T> old, CategoryFile<T> fresh) where T : CategoryDetails, new()
        {
            old.Categories.Clear();
            old.Categories.AddRange(fresh.Categories);
        }
    }

    /// <summary>Gives the player the wallet of a newcomer.</summary>
    public void ResetWallet()
    {
        Wallet = UserProfileData.Create();
        Wallet.UserProfileDataClassToXml();
        Wallet.Announce();
    }

    /// <summary>Opens as many of the first categories as the makers want. None is locked again.</summary>
    public void OpenFirstCategories()
    {
        TimedCategories.OpenFirstOnes();
        UntimedCategories.OpenFirstOnes();
    }

    /// <summary>Opens the puzzle screen on the classic level that was left in the middle. One that can't go on is forgotten.</summary>
    public void ClassicDetail()
    {
        if (SavedGame.Classic is not { CanGoOn: true })
        {
            SavedGame.removeCurrentXmlProgress();
            return;
        }
        UserProfile.CurrentGameMode = GameMode.Classic_WithoutTimer;
        UserProfile.Instance.isProgressSave = false;
        UserProfile.Instance.isResouceLevel = true;
        StackManager.Instance.DespawnLastScreenAndSpawningNewScreen("GamePlay", .5f);
        GamePlayData.instance?.GetClassicData(DoLoadResourceLevel: false);
    }

    public void UpdateWithTimerXMLData() => TimedCategories.Save();

    public void UpdateWithoutTimerXMLData() => UntimedCategories.Save();

    public List<string> GetDictionaryFindWordDataFromClass(string language, string category) => FoundWords.In(language, category);

    public int GetDictionaryFindWordDataFromClassALlCAtegory(string language) => FoundWords.Count(language);

    // The records of each mode's levels: one is begun, looked up, stored, or has been lost once more.

    public void CreateNodeForClassicLevelData(LevelData level) => ClassicLevels.Begin(level);

    public void CreateNodeForCasualLevelData(LevelData level) => CasualLevels.Begin(level);

    public void CreateNodeForRushModeLevelData(LevelData level) => RushModeLevels.Begin(level);

    public void CreateNodeForUpWordTimerLevelData(LevelData level) => UpWordTimerLevels.Begin(level);

    public LevelData? GetClassicLevelData(int levelNo, LevelType type = LevelType.Normal) => ClassicLevels.Find(levelNo, type);

    public LevelData? GetCasualLevelData(int levelNo, LevelType type = LevelType.Normal) => CasualLevels.Find(levelNo, type);

    public LevelData? GetRushModeLevelData(int levelNo) => RushModeLevels.Find(levelNo);

    public LevelData? GetUpWordTimerLevelData(int levelNo) => UpWordTimerLevels.Find(levelNo);

    public void UpdateXMlDataforClassicLevelData(LevelData level) => ClassicLevels.Store(level);

    public void UpdateXMlDataforCasualLevelData(LevelData level) => CasualLevels.Store(level);

    public void UpdateXMlDataforRushModeLevelData(LevelData level) => RushModeLevels.Store(level);

    public void UpdateXMlDataforUpWordTimerLevelData(LevelData level) => UpWordTimerLevels.Store(level);

    public void CallUpdateXmlDataForClassicModeForLevelRetryCount() => ClassicLevels.CountLostTry();

    public void UpdateXmlDataForRushModeForLevelRetryCount() => RushModeLevels.CountLostTry();

    public void UpdateXmlDataForUpWordTimerForLevelRetryCount() => UpWordTimerLevels.CountLostTry();

    // What screens ask. Where nothing else is said, it is about the current language, category and difficulty.

    public bool CheckIfLevelCompleted_Classic(int levelNo, LevelType type) => ClassicLevels.IsWon(levelNo, type);
    public bool CheckIfLevelCompleted_casual(int levelNo, LevelType type) => CasualLevels.IsWon(levelNo, type);
    public bool CheckIfLevelCompleted_RushMode(int levelNo) => RushModeLevels.IsWon(levelNo);
    public bool CheckIfLevelCompleted_UpWordTimer(int levelNo) => UpWordTimerLevels.IsWon(levelNo);
    public bool CheckIfSpecialLevelCompleted_casual(int levelNo) => CasualLevels.IsWon(levelNo, LevelType.Special);

    public bool CheckIfSpecialLevelCompleted(string category, DifficultyType mode, int levelNo) =>
        ClassicLevels.Find(new(UserProfile.language, category, mode), levelNo, LevelType.Special) is { IsWon: true };

    /// <summary>The special level was begun and not won yet.</summary>
    public bool GetSpecialLevelStatus(string category, DifficultyType mode, int levelNo) =>
        ClassicLevels.Find(new(UserProfile.language, category, mode), levelNo, LevelType.Special) is { IsWon: false };

    /// <summary>Each won level is a star.</summary>
    public int GetTotalLanguageStarsOfClassic(Language language) => ClassicLevels.CountWon(group => group.language == language);

    public int GetTotalCategoryStarsOfClassic(string category) =>
        ClassicLevels.CountWon(group => group.language == UserProfile.language && group.categoryName == category);

    /// <summary>How often the current level was lost.</summary>
    public int GetClassicLevelRetryCount() => GetClassicLevelData(UserProfile.CurrentLevel)?.retryCount ?? 0;

    // What a level was played with, so that it comes the same way again. None for a level without a record.

    public string? GetCasualCategoryNameForPlayedLevels(int levelNo) => GetCasualLevelData(levelNo)?.categoryName;

    public string? GetCasualCategoryNameForPlayedLevels_spceial(int levelNo) => GetCasualLevelData(levelNo, LevelType.Special)?.categoryName;

    public int? GetCasualExtraModeForPlayedLevels_spceial(int levelNo) => GetCasualLevelData(levelNo, LevelType.Special)?.ExtraModeIndex;

    public string? GetRushModeCategoryNameForPlayedLevels(int levelNo) => GetRushModeLevelData(levelNo)?.categoryName;

    /// <summary>None, too, for a theme that has ceased to serve the rising rows: they need more words than some have.</summary>
    public string? GetUpWordTimerCategoryNameForPlayedLevels(int levelNo) =>
        GetUpWordTimerLevelData(levelNo)?.categoryName is { } name && CSVManager.Instance.Find(name) is { IsUsedForUpWordMode: true } ? name : null;

    /// <summary>The last open level of the current category.</summary>
    public int GetLastUnlockLevelOfClassic(DifficultyType mode)
    {
        var index = Categories.CurrentId - 1;
        return mode == DifficultyType.WithTimer
            ? TimedCategories.Categories.ElementAtOrDefault(index)?.categoryLastUnlockedLevels ?? 1
            : UntimedCategories.Categories.ElementAtOrDefault(index)?.LastUnlockedLevel(mode) ?? 1;
    }

    CategoryLists OpenCategories(bool anew)
    {
        const string seasons = $"{Categories.Theme} {Categories.OnTop}";
        var reorder = IsFirstTime("CategoryReordered2020");
        var timed = CategoryFile<CategoryDetails_WithTimer>.Open(anew, seasons, reorder);
        // Keys became coins once. The preference alone doesn't show who has been through that: it can be lost.
        if (IsFirstTime("ConvertedKeysToCoins2021") && timed.IsInherited)
        {
            Wallet.BookCoins((int)(Wallet.TotalKeys * 3.5), CoinType.convertedFromKeys, coinsFromAdmin: false);
            Wallet.EmptyKeys();
        }
        return new(timed, CategoryFile<CategoryDetails_WithoutTimer>.Open(anew, seasons, reorder));
    }

    static bool IsFirstTime(string key)
    {
        var isFirst = Run.Current.Preferences.GetInt(key) == 0;
        Run.Current.Preferences.SetInt(key, 1);
        return isFirst;
    }
}
