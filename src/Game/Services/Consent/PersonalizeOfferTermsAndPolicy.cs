/*
 * Keeps two switches opposite to each other and in step with ads_personalized_status. Turning
 * tailoring on is applied at once and closes the screen. Turning it off only opens
 * TermsAndPolicyConfirmation, which makes the choice if the player agrees and otherwise calls
 * OnBackFromConfirmation here.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The choice about adverts as two switches, of which one is on.</summary>
public sealed class PersonalizeOfferTermsAndPolicy : LegalScreen
{
    public required Toggle PersonalizeOn { get; init; }
    public required Toggle Personalizeoff { get; init; }

    public static Node Layout()
    {
        var screen = new Node("PersonalizeOfferTermsAndPolicy");
        var (_, sheet) = screen.AddPopup(400, 336);
        sheet.AddTitle("txtTailoredAdverts");
        var terms = new PersonalizeOfferTermsAndPolicy
        {
            PersonalizeOn = sheet.AddSwitchRow("btnOn", 72, GlyphKind.Check, 0xFF4FB36C, "txtTurnOn"),
            Personalizeoff = sheet.AddSwitchRow("btnOff", 148, GlyphKind.Close, 0xFFF05A7C, "txtTurnOff"),
        };
        // Each is turned off by the other one.
        foreach (var toggle in new[] { terms.PersonalizeOn, terms.Personalizeoff }) toggle.Yields = () => !toggle.IsOn;
        sheet.AddClose("btnClose", terms.OnCloseButtonClick);
        sheet.AddLegalLinks(280, terms.onPrivacyPolicyClicked, terms.onTermsPolicyClicked);
        screen.Add(terms);
        return screen;
    }

    public void OnCloseButtonClick() => this.Answer(this.GoBack);

    /// <summary>
    /// With the status true, pressing off leaves the switches at (false, true); closing the
    /// question without agreeing puts them back to (true, false).
    /// </summary>
    public void OnBackFromConfirmation() => (PersonalizeOn.IsOn, Personalizeoff.IsOn) = (true, false);

    protected override void OnEnable()
    {
        var on = GDPRController.UserGDPR_Data.ads_personalized_status;
        (PersonalizeOn.IsOn, Personalizeoff.IsOn) = (on, !on);
        // Attached only after the switches are set, so showing the stored status can't be taken
        // for a player's choice.
        PersonalizeOn.Switched += OnPersonalizeAccept;
        Personalizeoff.Switched += OnDeniedPersonalize;
    }

    protected override void OnDisable()
    {
        PersonalizeOn.Switched -= OnPersonalizeAccept;
        Personalizeoff.Switched -= OnDeniedPersonalize;
    }

    void OnPersonalizeAccept(bool on)
    {
        Personalizeoff.IsOn = !on;
        // With the status already true there is nothing to choose, so putting the switches back
        // after a declined question doesn't close this screen.
        if (!on || GDPRController.UserGDPR_Data.ads_personalized_status) return;
        GDPRController.ChoosePersonalizedAds(true);
        UIAudioController.Instance.PlayButtonTapSound();
        this.GoBack();
    }

    void OnDeniedPersonalize(bool off)
    {
        PersonalizeOn.IsOn = !off;
        if (!off) return;
        UIAudioController.Instance.PlayButtonTapSound();
        // If the status is already false, there is nothing to confirm.
        if (!GDPRController.UserGDPR_Data.ads_personalized_status) return;
        // The question needs this reference to put the switches back.
        if (this.Open("PersonalizeOfferTemsPolicyConfirmation")?.Get<TermsAndPolicyConfirmation>() is { } question) question.TermsAndPolicyObj = this;
    }
}
