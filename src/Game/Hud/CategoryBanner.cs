namespace Gridlume;

/// <summary>Which words are looked for: the category's picture and name, and the level.</summary>
public sealed class CategoryBanner : Component
{
    public required Label Text { get; init; }
    public required Image Picture { get; init; }

    public void SetCategoryUI(ModeFacts facts)
    {
        var id = UserProfile.Instance.GetCurruntCategoryId(true);
        var name = $"Category_Name_{id}".GetTextFromID();
        var hasNumber = facts.ShowsLevel && !UserProfile.Instance.IsCurrentSpecialLevel;
        Text.Value = facts.Title ?? (hasNumber ? LevelName.Of(id, UserProfile.CurrentLevel) : name);
        Picture.Picture = facts.Title is null ? UserProfile.Instance.GetCategorySprite(46) : new Icon(facts.Icon, 46);
    }
}
