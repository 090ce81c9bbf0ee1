namespace Gridlume;

/// <summary>A placeholder in a text, and what stands there: "###" for the first value, "@@@" for the second.</summary>
public readonly record struct TextFormation(string Key, object Value)
{
    internal string Fill(string text) => text.Replace(Key, Value.ToString());
}

/// <summary>
/// The language in use and its texts, by id. What a language lacks is shown in English. Stays from scene to scene.
/// </summary>
public sealed class LocaleManager : Singleton<LocaleManager>
{
    internal const string CodeKey = "CurrentLanguageShortFrom";

    sealed class Listeners
    {
        public Action<Locale>? Changed;
    }

    /// <summary>Read on a pool thread. Whoever needs a text before that is done waits for it.</summary>
    Task<LocaleTexts> texts = null!;

    /// <summary>Raised when the game speaks another language.</summary>
    public static event Action<Locale>? OnLocaleChangedEvent
    {
        add => Run.Current.State<Listeners>().Changed += value;
        remove => Run.Current.State<Listeners>().Changed -= value;
    }

    public List<Locale> locales { get; } = [.. LocaleData.LocaleManagerData];

    public Locale currentLocale { get; private set; } = null!;

    /// <summary>Empty if there is no such text.</summary>
    public string GetTextFromID(string txtID) => texts.Result.ById.GetValueOrDefault(txtID, "");

    public string GetFormattedTextFromID(string txtID, params ReadOnlySpan<TextFormation> formations)
    {
        var text = GetTextFromID(txtID);
        foreach (var formation in formations) text = formation.Fill(text);
        return text;
    }

    /// <summary>The first id with this very text, or an empty one.</summary>
    public string GetIDFromText(string text) => texts.Result.Ids.GetValueOrDefault(text, "");

    /// <summary>The picture that stands for something in the language in use.</summary>
    public Picture? GetSpriteFromID(string folderName, string imgID) =>
        Run.Resources.Picture($"{folderName}/{imgID}_{currentLocale.languageLocale}");

    /// <summary>The language that the player chose. One that no longer exists counts as English.</summary>
    public Locale GetCurrentLocale() => GetLocaleFromName(Run.Preferences.GetString("CurrentLanguage")) ?? locales[0];

    public Locale? GetLocaleFromName(string LanguageName) => locales.Find(l => l.languageName == LanguageName);

    public void ChangeLocale(string languageName) => ChangeLocale(GetLocaleFromName(languageName));

    public void ChangeLocale(Locale? locale)
    {
        if (locale is null || locale == currentLocale || !Run.Resources.Has(FileOf(locale))) return;
        Speak(locale);
        Run.Preferences.SetString("CurrentLanguage", locale.languageName);
        foreach (var label in Run.Root.GetAllBelow<LocalizeText>(inactiveToo: true)) label.Translate();
        Run.State<Listeners>().Changed.Raise(locale);
    }

    /// <summary>The code of the device's language if the game speaks it, otherwise English.</summary>
    public string getSystemLanguage()
    {
        // Two languages have a code of their own here.
        var code = Run.Platform.Language switch { "ID" => "IN", "NB" or "NN" => "NO", var usual => usual };
        return locales.Exists(l => l.languageLocale == code) ? code : "EN";
    }

    /// <summary>Once, when the game has just been installed.</summary>
    public void UseDeviceLanguage()
    {
        if (Run.Preferences.GetInt("DefaultLanguage") != 0) return;
        Run.Preferences.SetInt("DefaultLanguage", 1);
        ChangeLocale(locales.Find(l => l.languageLocale == getSystemLanguage()));
    }

    protected override void OnWake()
    {
        base.OnWake();
        Run.Scenes.Keep(Node);
        Speak(GetCurrentLocale());
        UseDeviceLanguage();
    }

    static string FileOf(Locale locale) => "Locales/strings-" + locale.languageLocale;

    void Speak(Locale locale)
    {
        currentLocale = locale;
        Run.Preferences.SetString(CodeKey, locale.languageLocale);
        var files = new[] { locale, locales[0] }.Distinct().Select(l => Run.Resources.Text(FileOf(l)) ?? "").ToArray();
        texts = Task.Run(() => new LocaleTexts(files));
        Cancel(ReportFaults);
        After(0, ReportFaults);
    }

    void ReportFaults()
    {
        foreach (var fault in texts.Result.Faults) Run.Log.Error($"Texts of {currentLocale.languageName} can't be read: {fault}");
    }
}
