namespace Gridlume;

/// <summary>Which words are looked for: the category's picture and name, and the level.</summary>
public sealed class CategoryBanner : Component
{
    public required Label Text { get; init; }
    public required Image Picture { get; init; }

    /// <summary>These modes don't count levels, or not in this way.</summary>
    static bool HasNumber =>
        UserProfile.CurrentGameMode is not (GameMode.UpWord_NoTimer or GameMode.ExtraMode or GameMode.Multiplayer)
        && !UserProfile.Instance.IsCurrentSpecialLevel;

    public void Show()
    {
        var id = UserProfile.Instance.GetCurruntCategoryId(true);
        var name = LocaleManager.Instance.GetTextFromID($"Category_Name_{id}");
        Text.Value = HasNumber ? $"{name} - {UserProfile.CurrentLevel}" : name;
        Picture.Picture = new CategoryPicture(id, 46);
    }
}
