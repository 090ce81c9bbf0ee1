namespace Gridlume;

/// <summary>What the game knows of the category that is played.</summary>
static class Categories
{
    /// <summary>The one whose season it is. It stands on top of the list, unlocked.</summary>
    public const string OnTop = "ThanksGiving";

    /// <summary>The time of the year. It may name a category, which then goes to the top too.</summary>
    public const string Theme = "Regular";

    /// <summary>Its id in classic levels. Casual levels have -1 and the extra modes -2 to -4, all others 0.</summary>
    public static int CurrentId => UserProfile.CurrentGameMode switch
    {
        GameMode.Classic_WithTimer => TimedId,
        GameMode.Classic_WithoutTimer => IdIn(UserDataManager.instance.UntimedCategories.Categories),
        GameMode.Casual => -1,
        GameMode.ExtraMode => UserProfile.CurrentSpecialMode switch
        {
            "UpperLower" => -2,
            "FillInTheBlanks" => -3,
            "FindTheWord" => -4,
            _ => 0,
        },
        _ => 0,
    };

    /// <summary>The id that it has in classic levels with a clock, whatever is played.</summary>
    public static int TimedId => IdIn(UserDataManager.instance.TimedCategories.Categories);

    public static string NameOf(int id) =>
        UserDataManager.instance.TimedCategories.Categories.Find(category => category.categoryId == id)?.categoryName ?? "NA";

    /// <summary>Switches off what the makers don't want to be chosen at the moment. Some countries keep theirs.</summary>
    public static void ApplyDisabled()
    {
        var config = RemoteConfig.instance;
        var disabled = ReadIds(config.categories_disabled).Except(ReadIds(config.categories_enabled_country_specific)).ToHashSet();
        var all = UserDataManager.instance.UntimedCategories.Categories;
        // A list that leaves nothing to play is a mistake.
        if (all.TrueForAll(category => disabled.Contains(category.categoryId))) return;
        var names = all.Where(category => disabled.Contains(category.categoryId)).Select(category => category.categoryName);
        CSVManager.Instance.UpdateDisableCategories([.. names]);
    }

    static IEnumerable<int> ReadIds(string text) => text.Split(',').Select(part => int.TryParse(part, out var id) ? id : 0);

    static int IdIn(IEnumerable<CategoryDetails> categories) =>
        categories.FirstOrDefault(category => category.categoryName == UserProfile.category)?.categoryId ?? 0;
}
