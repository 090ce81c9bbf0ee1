namespace Gridlume;

/// <summary>Keeps a button's words hidden, also when another language has set them anew.</summary>
public sealed class MainScreen_BtnTextSetter(Node txt_manage) : Component
{
    protected override void OnEnable()
    {
        LocaleManager.OnLocaleChangedEvent += OnLocaleChanged;
        HideSoon();
    }

    protected override void OnDisable() => LocaleManager.OnLocaleChangedEvent -= OnLocaleChanged;

    void OnLocaleChanged(Locale locale) => HideSoon();

    void HideSoon() => After(.1f, () => txt_manage.Active = false);
}
