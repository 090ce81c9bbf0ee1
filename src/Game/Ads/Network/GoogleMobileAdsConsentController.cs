namespace Gridlume;

/// <summary>The ad network's own question, which in some regions comes on top of the game's privacy popup.</summary>
public sealed class GoogleMobileAdsConsentController : Singleton<GoogleMobileAdsConsentController>
{
    Action<bool>? statusChanged;

    /// <summary>With <see cref="_privacyButton"/>, whenever that has been looked up.</summary>
    public static event Action<bool>? OnConsentStatusChanged { add => Instance.statusChanged += value; remove => Instance.statusChanged -= value; }

    /// <summary>The privacy entries lead to the network's form, not to the game's own screens.</summary>
    public bool _privacyButton { get; private set; }

    /// <summary>Nothing could be learned at the launch, so nobody is asked.</summary>
    public bool isUserConsentInfoError { get; private set; }

    public bool CanRequestAds => Consent.CanRequestAds;

    static IAdConsent Consent => GoogleAdMobController.Instance.Network.Consent;

    /// <param name="done">With an error's message, or none.</param>
    public void GatherConsent(Action<string?> done) => Consent.Update(error =>
    {
        UpdatePrivacyButton();
        var hasOwnForm = Consent.Status is ConsentStatus.Obtained or ConsentStatus.Required;
        if (error is null && hasOwnForm) GoogleAdMobController.Instance.isConsentUser = true;
        if (error is not null || CanRequestAds) done(error);
        else Consent.ShowFormIfRequired(AfterForm(done));
    });

    public void ShowPrivacyOptionsForm(Action<string?> done) => Consent.ShowPrivacyOptionsForm(AfterForm(done + UpdateErrorPopup));

    public void UpdatePrivacyButton()
    {
        _privacyButton = Consent.IsPrivacyOptionsRequired;
        statusChanged.Raise(_privacyButton);
        GoogleAdMobController.Instance.isConsentUser = _privacyButton;
    }

    public void UpdatePrivacyButton_FromSettings() => UpdatePrivacyButton();

    public void ResetConsentInformation()
    {
        Consent.Reset();
        UpdatePrivacyButton();
    }

    public void UpdateErrorPopup(string? error)
    {
        if (string.IsNullOrEmpty(error)) return;
        this.Open("PrivacyOptionsFormError")?.Get<PrivacyOptionsFormError>()?.FailError = error;
    }

    protected override void OnStart() => Consent.Update(error =>
    {
        UpdatePrivacyButton();
        isUserConsentInfoError = error is not null;
    });

    Action<string?> AfterForm(Action<string?> done) => error =>
    {
        UpdatePrivacyButton();
        done(error);
    };
}
