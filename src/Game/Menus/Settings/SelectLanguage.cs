/*
 * Builds a popup with an entry for each available locale and changes the game's language when one
 * is pressed. Layout names an entry after its locale's languageName, and by that name a press
 * tells LocaleManager what to change to and OnLocaleChanged finds the entry to mark. The manager's
 * event leads back to OnLocaleChanged, which OnEnable also calls to set the first marks.
 */
namespace Gridlume;

/// <summary>The languages that the game speaks, the one in use on top. A touch changes it at once.</summary>
public sealed class SelectLanguage : Component
{
    const float Above = 60, Below = 40, LongestList = 760;

    /// <summary>Until the player has chosen, a change of the language isn't his.</summary>
    bool isOnScreenUpdate = true;

    /// <summary>Holds an entry for each language, under its English name.</summary>
    public required Node languagePanel { get; init; }

    public static Node Layout()
    {
        var languages = LocaleManager.Instance;
        // False sorts before true, so the locale in use comes first and English next. The sort is
        // stable, which leaves the others in the order of the manager's list.
        var offered = languages.locales.Where(locale => locale.isAvailable)
            .OrderBy(locale => locale != languages.currentLocale).ThenBy(locale => locale.languageName != "English").ToList();
        var length = offered.Count * Parts.RowPitch + 24;
        // The sheet grows with the list up to 760. Beyond that the list scrolls, because the panel
        // keeps its full length.
        var height = Math.Min(length, LongestList);

        SelectLanguage screen = null!;
        var root = new Node("SelectLanguage");
        var (_, sheet) = root.AddPopup(MathF.Round((Stage.Height - height - Above - Below) / 2), height + Above + Below - 24);
        var panel = sheet.AddSheetScroll("scrollContent", Above - 12, height).Content;
        panel.Height = length;
        sheet.AddTitle("txtLanguage");
        sheet.AddClose("btnClose", () => screen.OnCloseButtonPressed());
        foreach (var (i, locale) in offered.Index())
        {
            // Declared inside the loop, so that each button's callback keeps its own entry.
            var entry = AddEntry(panel, 8 + i * Parts.RowPitch, locale);
            entry.Add(new Button(() => screen.OnLanguageSelected(entry)));
        }
        screen = root.Add(new SelectLanguage { languagePanel = panel });
        return root;
    }

    public void OnLanguageSelected(Node languageButton) => this.Press(delay: 0, action: () =>
    {
        // Must be cleared before the language changes, or OnLocaleChanged would move the marks and
        // return without storing or logging the choice. It stays false for the life of this
        // screen.
        isOnScreenUpdate = false;
        var languages = LocaleManager.Instance;
        // Choosing the one in use changes nothing, and so raises no event; it is a choice all the same.
        if (languageButton.Name == languages.currentLocale.languageName) OnLocaleChanged(languages.currentLocale);
        else languages.ChangeLocale(languageButton.Name);
    });

    public void OnLocaleChanged(Locale locale)
    {
        foreach (var entry in languagePanel.Children)
            entry.Find("Toggle")!.Active = entry.Find("Light")!.Active = entry.Name == locale.languageName;
        if (isOnScreenUpdate) return;
        languagePanel.Find(locale.languageName)?.Find("Toggle")!.Kindle();
        Run.Preferences.SetInt(CategoryList.LastPlayedKey, 0);
        Analytics.LogChangeLanguageEvent(locale.languageName);
    }

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close, delay: .5f);

    protected override void OnEnable()
    {
        LocaleManager.OnLocaleChangedEvent += OnLocaleChanged;
        // The event tells only of changes, so the language in use is marked by hand. Before a
        // choice this does no more than set the marks.
        OnLocaleChanged(LocaleManager.Instance.currentLocale);
    }

    protected override void OnDisable() => LocaleManager.OnLocaleChangedEvent -= OnLocaleChanged;

    /// <summary>
    /// OnLocaleChanged looks up Light and Toggle by these names and shows them in one entry only.
    /// Hollow has the same centre as Toggle and stays visible when the mark is hidden.
    /// </summary>
    static Node AddEntry(Node panel, float y, Locale locale)
    {
        const float width = 512, height = 72;
        var entry = panel.AddArea(locale.languageName, 16, y, width, height);
        entry.AddSurface("Light", 0, 2, width, height - 4, (w, h) => new Highlight(w, h));
        entry.AddPicture("Image-icon", 50, height / 2, new Flag(locale.languageLocale, 60));
        entry.AddText("Text-LangName", 100, 0, 340, height, Label.Plain(locale.languageTitle, 25, Palette.Ink, Fonts.Bold)).Align = Align.Start;
        entry.AddPicture("Hollow", 476, height / 2, new Dent(34, 34, 17));
        entry.AddPicture("Toggle", 476, height / 2, new DoneMark { Width = 36, Height = 36 });
        return entry;
    }
}
