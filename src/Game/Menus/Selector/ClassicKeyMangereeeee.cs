namespace Gridlume;

/// <summary>Counts the stars in the plain list of themes: one for each won level.</summary>
public sealed class ClassicKeyMangereeeee : Component
{
    public required Label txt_LanguageStar { get; init; }

    /// <summary>Holds the themes' panels.</summary>
    public required Node ClassicCategory { get; init; }

    public void SetLanguageStars() => txt_LanguageStar.Value = UserDataManager.instance.GetTotalLanguageStarsOfClassic(UserProfile.language).Grouped();

    public void SetCategoryStars()
    {
        foreach (var panel in ClassicCategory.GetAllBelow<ThemePanel>(inactiveToo: true))
            panel.txt_lvlcount.Value = $"{UserDataManager.instance.GetTotalCategoryStarsOfClassic(panel.Theme.Name)}/{UserProfile.TotalLevel}";
    }

    protected override void OnEnable()
    {
        SetLanguageStars();
        SetCategoryStars();
    }
}
