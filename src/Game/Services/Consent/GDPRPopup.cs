namespace Gridlume;

/// <summary>The first question to a newcomer. Nothing starts before it is answered, and it can't be closed without an answer.</summary>
public sealed class GDPRPopup : Component
{
    /// <summary>It stands where the loading scene's lands and the home screen's is, so there is only ever one to be seen.</summary>
    public required Node Logo { get; init; }

    public static Node Layout()
    {
        var screen = new Node("GDPRPopup");
        var (_, sheet) = screen.AddPopup(404, 628, night: .56f);
        var logo = screen.AddPicture("Logo", MainScreen.LogoPlace.X, -MainScreen.LogoPlace.Y, new Logo(MainScreen.LogoTile)).Node;
        sheet.AddTitle("txtYourPrivacy");
        sheet.AddText("Free", 32, 64, 480, 36, new("txtPrivacyFree", 25, Palette.Ink));
        sheet.AddPoint(124, GlyphKind.Video, 0xFFF05A7C, "txtPrivacyAdverts");
        sheet.AddPoint(200, GlyphKind.Chart, 0xFF4A9BF0, "txtPrivacyCounts");
        sheet.AddPoint(276, GlyphKind.Shield, 0xFF4FB36C, "txtPrivacyChoice");
        var question = screen.Add(new GDPRPopup { Logo = logo });
        var popup = screen.Add<NewGdprPopup>();
        var accept = sheet.AddButton("btnAccept", 32, 356, 480, 104, Tone.Gold, "txtAccept", 44, popup.OnAcceptButton).Node;
        accept.Add(new Platfrom_APosition(accept.Position));
        sheet.AddButton("btnOptions", 32, 476, 480, 72, Tone.Dusk, "txtOptions", 25, popup.OnTermsAndPolicy);
        sheet.AddLegalLinks(582, question.OnPrivacyPolicyButtonPressed, question.OnTermsOfServicesButtonPressed);
        return screen;
    }

    public void OnPrivacyPolicyButtonPressed() => this.Press(LegalPages.OpenPrivacy);

    public void OnTermsOfServicesButtonPressed() => this.Press(LegalPages.OpenTerms);

    protected override void OnEnable() => Start(ShowLogo());

    IEnumerator<Wait> ShowLogo()
    {
        Logo.Active = false;
        yield return Wait.Until(() => LoadingScene.HasLeft);
        Logo.Active = true;
    }
}
