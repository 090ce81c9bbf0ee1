namespace Gridlume;

/// <summary>Asks about tailored ads where the settings say that the player's region wants a form of its own.</summary>
sealed class HouseConsent(HouseAds network) : IAdConsent
{
    const string AnsweredKey = "AdConsentAnswered";

    bool isKnown;

    public ConsentStatus Status =>
        !isKnown ? ConsentStatus.Unknown
        : !Settings.IsOn("adConsentRegion") ? ConsentStatus.NotRequired
        : network.Run.Preferences.Has(AnsweredKey) ? ConsentStatus.Obtained
        : ConsentStatus.Required;

    /// <summary>Either answer will do: a no only switches the tailoring off.</summary>
    public bool CanRequestAds => Status is ConsentStatus.NotRequired or ConsentStatus.Obtained;

    public bool IsPrivacyOptionsRequired => Status is ConsentStatus.Required or ConsentStatus.Obtained;

    string? Error => network.Fault == HouseAds.Trouble.ConsentUnreachable ? "txtPrivacyFormError".GetTextFromID() : null;

    public void Update(Action<string?> done) => network.Answer(() =>
    {
        isKnown |= Error is null;
        done(Error);
    });

    public void ShowFormIfRequired(Action<string?> done)
    {
        if (Status == ConsentStatus.Required) ShowPrivacyOptionsForm(done);
        else network.Answer(() => done(null));
    }

    public void ShowPrivacyOptionsForm(Action<string?> done)
    {
        if (Error is { } error)
        {
            network.Answer(() => done(error));
            return;
        }
        AdConsentForm.Ask(isTailored =>
        {
            network.Run.Preferences.SetInt(AnsweredKey, 1);
            GDPRController.ChoosePersonalizedAds(isTailored);
            done(null);
        });
    }

    public void Reset() => network.Run.Preferences.Delete(AnsweredKey);
}
