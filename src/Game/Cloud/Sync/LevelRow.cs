using System.Globalization;

namespace Gridlume;

/// <summary>How far the player has come in each mode and category, as a row of the cloud. Reading one never takes anything away.</summary>
public static class LevelRow
{
    const string Timed = "Timer", Unlocked = "UnlockedCatagory", None = UserProfileData.Unset;

    public static IEnumerable<ModeLevel> Roads => PuzzleModes.All.Select(mode => mode.Road).OfType<ModeLevel>();

    static UserProfile Profile => UserProfile.Instance;

    public static List<AttributeField> GetLevelDataAttributesForLaunch() =>
    [
        .. Roads.Select(road => new AttributeField(road.Column, road.Value)),
        .. CategoryDetails_WithoutTimer.Difficulties.Select(difficulty =>
            Levels($"{difficulty}", Profile.CatDetailsList_WithoutTimer, category => category.LastUnlockedLevel(difficulty))),
        Levels(Timed, Profile.CatDetailsList_WithTimer, category => category.categoryLastUnlockedLevels),
        List(Unlocked, Profile.CatDetailsList_WithTimer.Where(category => category.IsOpenForGood).Select(category => $"{category.categoryId}")),
    ];

    /// <summary>Reads "7=5,12=3": levels by the ids of their categories. A pair that makes no sense is passed over.</summary>
    public static Dictionary<int, int> GetDictionaryFromLevelString(string? LevelsString)
    {
        var levels = new Dictionary<int, int>();
        foreach (var pair in LevelsString?.Split(',') ?? [])
        {
            if (pair.Split('=') is [var id, var level] && Whole(id) is { } category && Whole(level) is { } reached) levels[category] = reached;
        }
        return levels;
    }

    public static void Merge(CloudRow row)
    {
        var store = UserDataManager.instance;
        foreach (var difficulty in CategoryDetails_WithoutTimer.Difficulties)
            Raise(store.UntimedCategories, difficulty, row.Text($"{difficulty}"), keysBehind: 1);
        Raise(store.TimedCategories, DifficultyType.WithTimer, row.Text(Timed), keysBehind: 0);
        var open = row.Text(Unlocked)?.Split(',') ?? [];
        foreach (var category in store.TimedCategories.Categories.Where(category => !category.IsOpenForGood && open.Contains($"{category.categoryId}")))
            CategoryLocks.Open(category.categoryId);
        foreach (var road in Roads) road.RaiseTo(row.Number(road.Column) ?? 1);
    }

    /// <param name="keysBehind">The row holds no keys: they are taken to be this many fewer than the level.</param>
    static void Raise<T>(CategoryFile<T> file, DifficultyType difficulty, string? text, int keysBehind) where T : CategoryDetails, new()
    {
        var levels = GetDictionaryFromLevelString(text);
        var isFurther = false;
        foreach (var category in file.Categories)
        {
            if (levels.TryGetValue(category.categoryId, out var level)) isFurther |= category.RaiseTo(difficulty, level, level - keysBehind);
        }
        if (isFurther) file.Save();
    }

    static AttributeField Levels<T>(string name, IEnumerable<T> categories, Func<T, int> level) where T : CategoryDetails =>
        List(name, categories.Where(category => level(category) > 1).Select(category => $"{category.categoryId}={level(category)}"));

    static AttributeField List(string name, IEnumerable<string> items) => new(name, string.Join(',', items.DefaultIfEmpty(None)));

    static int? Whole(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
}
