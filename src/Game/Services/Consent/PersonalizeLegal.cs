using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>All about the player's rights: the legal pages, and the way to the data that is kept.</summary>
public sealed class PersonalizeLegal : LegalScreen
{
    public static Node Layout()
    {
        var screen = new Node("PersonalizeOfferLegal");
        var legal = screen.Add<PersonalizeLegal>();
        var (_, sheet) = screen.AddPopup(356, 424);
        sheet.AddTitle("txtLegal");
        sheet.AddClose("btnClose", legal.OnCloseButtonClick);
        sheet.AddLinkRow("btnPrivacyPolicy", 72, GlyphKind.Shield, 0xFF4FB36C, "txtPrivacyPolicy").Pressed += legal.onPrivacyPolicyClicked;
        sheet.AddLinkRow("btnTermsOfService", 148, GlyphKind.Info, 0xFF4A9BF0, "txtTermsOfService").Pressed += legal.onTermsPolicyClicked;
        sheet.AddLinkRow("btnDataRequest", 224, GlyphKind.Person, 0xFF9A6BF2, "txtYourData", line: false).Pressed += legal.OnDataRequestButtonPress;
        var copyright = LocaleManager.Instance.GetFormattedTextFromID("txtCopyright", new TextFormation("###", screen.Run.Clock.Now.Year));
        sheet.AddText("CopyRightText", 32, 336, 480, 40, new(copyright, 18, Palette.QuietOnPaper, Fonts.Reading));
        return screen;
    }

    public void OnDataRequestButtonPress() => this.Answer(() =>
    {
        var next = GDPRController.IsErasurePending ? "PersonalizeDataDeleteInfo" : "PersonalizeDataDeleteRequest";
        this.GoBack();
        StackManager.Instance.SpawnUIScreen(next);
    });

    public void OnCloseButtonClick() => this.Press(this.GoBack, closedFor: .5f, delay: .5f);
}
