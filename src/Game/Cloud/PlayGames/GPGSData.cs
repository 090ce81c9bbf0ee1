using System.Text.Json;
using System.Text.Json.Serialization;

namespace Gridlume;

/// <summary>The saved game: progress in all modes, and the coins. Members are named and ordered as in its JSON text.</summary>
public sealed partial record GPGSData(
    string? GPGS_Id,
    string? UniqueId,
    int CasualLastUnlockedLevel,
    int UpwordTimerLastUnlockedLevel,
    int RushLastUnlockedLevel,
    int ExtraModeCompleteLevels,
    int TotalCompletedLevels,
    int coinBalance,
    List<GPGSData.Timed?>? CatDetailsList_WithTimer,
    List<GPGSData.Untimed?>? CatDetailsList_WithoutTimer)
{
    public sealed record Timed(
        int _categoryId, string? _categoryName, int _orderId, bool _isCategoryUnlocked, int _categoryTotalLevels, int _categoryLastUnlockedLevels,
        int _totalKeys, int _collectedKeys, int _requiredKeys, string? _unlockTimer, bool _isUnlockedThroughVideo, bool _isCategoryCompleted);

    public sealed record Untimed(
        int _categoryId, string? _categoryName, int _orderId, bool _isCategoryUnlocked, int _categoryTotalLevels,
        int _lastUnlockedLevelEasy, int _lastUnlockedLevelMedium, int _lastUnlockedLevelHard, int _lastUnlockedLevelExtreme, int _totalKeys,
        int _collectedKeysEasy, int _collectedKeysMedium, int _collectedKeysHard, int _collectedKeysExtreme, int _requiredKeys,
        string? _unlockTimer, bool _isUnlockedThroughVideo,
        bool _isEasyModeCompleted, bool _isMediumModeCompleted, bool _isHardModeCompleted, bool _isExtremeModeCompleted, bool _isCategoryCompleted);

    [JsonSerializable(typeof(GPGSData))]
    sealed partial class SavedGameJson : JsonSerializerContext;

    static UserDataManager Store => UserDataManager.instance;

    public static GPGSData OfThisDevice() => new(
        GPGSHelper.Instance.MeId,
        AWSManager.Instance.UniqueId,
        ModeLevel.Casual.Value,
        ModeLevel.Rising.Value,
        ModeLevel.Rush.Value,
        ModeLevel.Extra.Value,
        ModeLevel.Total.Value,
        UserProfile.Instance.GetTotalCoin(),
        [.. Store.TimedCategories.Categories.Select(Describe)],
        [.. Store.UntimedCategories.Categories.Select(Describe)]);

    /// <summary>None for a text that is no saved game, or nobody's.</summary>
    public static GPGSData? Read(string text)
    {
        try
        {
            return JsonSerializer.Deserialize(text, SavedGameJson.Default.GPGSData) is { UniqueId.Length: > 0, coinBalance: >= 0 } saved ? saved : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>The first text takes several frames' time to write and read, so an empty one is practised on beforehand, on any thread.</summary>
    public static void Rehearse() =>
        Read("""{"UniqueId":"-","CatDetailsList_WithTimer":[{}],"CatDetailsList_WithoutTimer":[{}]}""")!.ToJson();

    public string ToJson() => JsonSerializer.Serialize(this, SavedGameJson.Default.GPGSData);

    /// <summary>Gives this device all levels and categories that it lacks. Categories are matched by id.</summary>
    public void MergeProgress()
    {
        ModeLevel.Casual.RaiseTo(CasualLastUnlockedLevel);
        ModeLevel.Rising.RaiseTo(UpwordTimerLastUnlockedLevel);
        ModeLevel.Rush.RaiseTo(RushLastUnlockedLevel);
        ModeLevel.Extra.RaiseTo(ExtraModeCompleteLevels);
        ModeLevel.Total.RaiseTo(TotalCompletedLevels);
        if (MergeEach(CatDetailsList_WithTimer, Merge)) Store.UpdateWithTimerXMLData();
        if (MergeEach(CatDetailsList_WithoutTimer, Merge)) Store.UpdateWithoutTimerXMLData();
    }

    /// <summary>Answers, as each merge does, whether the device has come further by it.</summary>
    static bool MergeEach<T>(List<T?>? categories, Func<T, bool> merge) where T : class
    {
        var isFurther = false;
        foreach (var saved in categories?.OfType<T>() ?? []) isFurther |= merge(saved);
        return isFurther;
    }

    /// <summary>Both kinds of level share one lock, so the timed record speaks for it.</summary>
    static bool Merge(Timed saved)
    {
        if (Store.TimedCategories.Categories.Find(category => category.categoryId == saved._categoryId) is not { } own) return false;
        if (saved is { _isCategoryUnlocked: true, _isUnlockedThroughVideo: false } && !own.IsOpenForGood) CategoryLocks.Open(own.categoryId);
        return own.RaiseTo(DifficultyType.WithTimer, saved._categoryLastUnlockedLevels, saved._collectedKeys);
    }

    static bool Merge(Untimed saved)
    {
        if (Store.UntimedCategories.Categories.Find(category => category.categoryId == saved._categoryId) is not { } own) return false;
        var isFurther = own.RaiseTo(DifficultyType.Easy, saved._lastUnlockedLevelEasy, saved._collectedKeysEasy);
        isFurther |= own.RaiseTo(DifficultyType.Medium, saved._lastUnlockedLevelMedium, saved._collectedKeysMedium);
        isFurther |= own.RaiseTo(DifficultyType.Hard, saved._lastUnlockedLevelHard, saved._collectedKeysHard);
        isFurther |= own.RaiseTo(DifficultyType.Extreme, saved._lastUnlockedLevelExtreme, saved._collectedKeysExtreme);
        return isFurther;
    }

    static Timed Describe(CategoryDetails_WithTimer own) => new(
        own.categoryId, own.categoryName, own.orderId, own.isCategoryUnlocked, own.categoryTotalLevels, own.categoryLastUnlockedLevels,
        own.totalKeys, own.collectedKeys, own.requiredKeys, own.unlockTimer, own.isUnlockedThroughVideo, own.isCategoryCompleted);

    static Untimed Describe(CategoryDetails_WithoutTimer own) => new(
        own.categoryId, own.categoryName, own.orderId, own.isCategoryUnlocked, own.categoryTotalLevels,
        own.lastUnlockedLevelEasy, own.lastUnlockedLevelMedium, own.lastUnlockedLevelHard, own.lastUnlockedLevelExtreme, own.totalKeys,
        own.collectedKeysEasy, own.collectedKeysMedium, own.collectedKeysHard, own.collectedKeysExtreme, own.requiredKeys,
        own.unlockTimer, own.isUnlockedThroughVideo,
        own.isEasyModeCompleted, own.isMediumModeCompleted, own.isHardModeCompleted, own.isExtremeModeCompleted, own.isCategoryCompleted);
}
