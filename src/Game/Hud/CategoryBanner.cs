namespace Gridlume;

/// <summary>Which words are looked for: the category's picture and name, and the level.</summary>
public sealed class CategoryBanner : Component
{
    public required Label Text { get; init; }
    public required Image Picture { get; init; }

    public void SetCategoryUI(ModeFacts facts)
    {
        Text.Node.Active = Picture.Node.Active = !facts.HasClockInBanner;
        if (facts.HasClockInBanner) return;
        var id = UserProfile.Instance.GetCurruntCategoryId(true);
        var name = $"Category_Name_{id}".GetTextFromID();
        var hasNumber = facts.ShowsLevel && !UserProfile.Instance.IsCurrentSpecialLevel;
        Text.Value = hasNumber ? LevelName.Of(id, UserProfile.CurrentLevel) : name;
        Picture.Picture = UserProfile.Instance.GetCategorySprite(46);
    }
}
