using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Consent in its shortest form: one page to read, one word to say.</summary>
public sealed class GDPRScreen : Component
{
    public static Node Layout()
    {
        var screen = new Node("GDPRScreen");
        var question = screen.Add<GDPRScreen>();
        var sheet = screen.AddQuestion(364, "txtYourPrivacy", "txtPrivacyAgree");
        sheet.AddButton("btnYes", 32, 164, 480, 104, Tone.Gold, "txtAgree", 44, question.OnYesPressed);
        sheet.AddLegalLinks(312, question.OnPrivacyPolicyClick, question.OnTermsOfServiceClick);
        return screen;
    }

    public void OnYesPressed() => this.Press(OnYesClicked, delay: .02f);

    public void OnPrivacyPolicyClick() => this.Press(LegalPages.OpenPrivacy);

    public void OnTermsOfServiceClick() => this.Press(LegalPages.OpenTerms);

    protected override void OnStart() => InputController.Instance.EnableInput();

    void OnYesClicked()
    {
        GDPRController.Agree();
        After(.5f, this.GoBack);
    }
}
