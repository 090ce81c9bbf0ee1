/*
 * Shows that adverts aren't tailored and offers to turn that on. Unlike turning off, this needs no
 * second question, so OnPersonalizeOn makes the choice at once and a single step back is enough.
 * Closing goes back without touching the choice.
 */
namespace Gridlume;

/// <summary>Adverts aren't tailored to the player, who can have that changed.</summary>
public sealed class PersonalizeOfferOn : LegalScreen
{
    public static Node Layout()
    {
        var screen = new Node("PersonalizeOfferOn");
        var offer = screen.Add<PersonalizeOfferOn>();
        var sheet = screen.AddQuestion(348, "txtTailoredAdverts", "txtTailoredOff", close: offer.OnCloseButton);
        sheet.AddButton("btnOn", 32, 172, 480, 84, Tone.Gold, "txtTurnOn", 36, offer.OnPersonalizeOn);
        sheet.AddLegalLinks(296, offer.onPrivacyPolicyClicked, offer.onTermsPolicyClicked);
        return screen;
    }

    public void OnPersonalizeOn() => this.Answer(() =>
    {
        GDPRController.ChoosePersonalizedAds(true);
        AWSManager.Instance.UpdatePersonalizeData();
        this.GoBack();
    });

    public void OnCloseButton() => this.Answer(this.GoBack);
}
