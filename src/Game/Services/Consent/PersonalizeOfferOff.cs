/*
 * Shows that adverts are tailored and offers to turn that off. OnOffButtonClick stores nothing
 * itself: it opens PersonalizeOfferOffConfirmation, whose OnAgree makes the choice and then goes
 * back twice, past this screen too.
 */
namespace Gridlume;

/// <summary>Adverts are tailored to the player, who can have that changed after one more question.</summary>
public sealed class PersonalizeOfferOff : LegalScreen
{
    public static Node Layout()
    {
        var screen = new Node("PersonalizeOfferOff");
        var offer = screen.Add<PersonalizeOfferOff>();
        var sheet = screen.AddQuestion(348, "txtTailoredAdverts", "txtTailoredOn", close: offer.OnCloseButonClick);
        sheet.AddButton("btnOff", 32, 172, 480, 84, Tone.Dusk, "txtTurnOff", 36, offer.OnOffButtonClick);
        sheet.AddLegalLinks(296, offer.onPrivacyPolicyClicked, offer.onTermsPolicyClicked);
        return screen;
    }

    /// <summary>
    /// The name must match the node that PersonalizeOfferOffConfirmation.Layout creates, spelling
    /// included.
    /// </summary>
    public void OnOffButtonClick() => this.Answer(() => this.Open("PersonalizeOfferOffConfiration"));

    public void OnCloseButonClick() => this.Answer(this.GoBack);
}
