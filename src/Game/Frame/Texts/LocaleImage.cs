namespace Gridlume;

/// <summary>Shows, on the image of its node, the picture that the language in use has for it.</summary>
public sealed class LocaleImage : Component
{
    public required string loadFolderName { get; init; }
    public required string imageID { get; init; }

    protected override void OnEnable()
    {
        LocaleManager.OnLocaleChangedEvent += OnLocaleChanged;
        OnLocaleChanged(LocaleManager.Instance.currentLocale);
    }

    protected override void OnDisable() => LocaleManager.OnLocaleChangedEvent -= OnLocaleChanged;

    void OnLocaleChanged(Locale locale)
    {
        if (LocaleManager.Instance.GetSpriteFromID(loadFolderName, imageID) is { } picture) Node.Get<Image>()!.Picture = picture;
        // Finnish needs one word where the others need two.
        Node.Scale = new(locale.languageLocale == "FI" && Node.Name == "Search" ? 0 : 1);
    }
}
