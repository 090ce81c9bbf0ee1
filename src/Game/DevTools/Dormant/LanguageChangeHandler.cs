namespace Gridlume;

/// <summary>Steps through the languages, on any screen. It removes itself.</summary>
public sealed class LanguageChangeHandler : Component
{
    const float FirstShown = 5;

    /// <summary>Only the gallery keeps it.</summary>
    public bool IsKept { get; init; }

    public required Label languageName { get; init; }

    static LocaleManager Languages => LocaleManager.Instance;

    public static Node Layout(bool isKept = false)
    {
        var root = new Node("LanguagePanel").Fill();
        root.Add<_languagChangeHandlerParent>();
        var strip = root.Add("content").Fill().AddReadout("Language", 140, 960, 360, 56);
        var handler = strip.Add(new LanguageChangeHandler { IsKept = isKept, languageName = strip.AddFigure("languageName", 64, 232, 25) });
        strip.AddButton("btnPrevious", 0, 0, 56, Tone.Blue, GlyphKind.Back, handler.OnPreviousButtonPressed);
        strip.AddButton("btnNext", 304, 0, 56, Tone.Blue, GlyphKind.Next, handler.OnNextButtonPressed);
        return root;
    }

    public void OnNextButtonPressed() => Turn(1);

    public void OnPreviousButtonPressed() => Turn(-1);

    protected override void OnWake()
    {
        if (!IsKept) Node.Destroy();
    }

    protected override void OnEnable() => LocaleManager.OnLocaleChangedEvent += Show;

    protected override void OnStart() => After(FirstShown, () => Show(Languages.currentLocale));

    protected override void OnDisable() => LocaleManager.OnLocaleChangedEvent -= Show;

    static void Turn(int step)
    {
        var ring = Languages.locales.FindAll(locale => locale.isAvailable);
        if (ring.IndexOf(Languages.currentLocale) is >= 0 and var place) Languages.ChangeLocale(ring[(place + step + ring.Count) % ring.Count]);
    }

    void Show(Locale locale) => languageName.Value = locale.languageName;
}
