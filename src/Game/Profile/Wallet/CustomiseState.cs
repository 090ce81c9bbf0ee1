namespace Gridlume;

/// <summary>Which of the items that the player owns are in use: any number of colours, one of everything else.</summary>
static class CustomiseState
{
    const string SetUpKey = "CustomiseSetup";

    public static bool IsOn(string kind, int id) => Run.Current.Preferences.GetString($"status{kind}{id}", "0") == "1";

    /// <summary>Those that are in use. An item that the player no longer owns isn't.</summary>
    public static IEnumerable<T> InUse<T>(string kind, IReadOnlyList<T> items, IReadOnlyList<string> owned) where T : CustomiseItem =>
        items.Where(item => IsOn(kind, item.Id) && owned.Contains($"{item.Id}"));

    /// <summary>Puts the free items into use, or not, as the catalogue says. Once for each player.</summary>
    public static void SetUp(CustomiseData_Scriptable catalogue)
    {
        var preferences = Run.Current.Preferences;
        if (preferences.GetInt(SetUpKey) != 0)
            return;
        preferences.SetInt(SetUpKey, 1);
        foreach (var (kind, items) in new (string, IReadOnlyList<CustomiseItem>)[]
        {
            ("Pattern", catalogue.PatternDataList), ("Font", catalogue.FontDataList),
            ("Color", catalogue.ColorDataList), ("Avatar", catalogue.AvatarDataList),
        })
        {
            foreach (var item in items.Where(item => item.productType is ProductType.DefaultOn or ProductType.DefaultOff))
                preferences.SetString($"status{kind}{item.Id}", item.productType == ProductType.DefaultOn ? "1" : "0");
        }
    }
}
