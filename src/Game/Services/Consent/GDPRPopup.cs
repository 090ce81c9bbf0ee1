using Quillmoor.Controllers;
using SkiaSharp;

namespace Gridlume;

/// <summary>The first question to a newcomer. Nothing starts before it is answered, and it can't be closed without an answer.</summary>
public sealed class GDPRPopup : Component
{
    public static Node Layout()
    {
        var screen = new Node("GDPRPopup");
        var (body, sheet) = screen.AddPopup(332, 628, night: .56f);
        body.AddPicture("Logo", 320, 160, new Logo(84));
        sheet.AddTitle("txtYourPrivacy");
        sheet.AddText("Free", 32, 64, 480, 36, new("txtPrivacyFree", 25, Palette.Ink));
        sheet.AddPoint(124, GlyphKind.Video, 0xFFF05A7C, "txtPrivacyAdverts");
        sheet.AddPoint(200, GlyphKind.Chart, 0xFF4A9BF0, "txtPrivacyCounts");
        sheet.AddPoint(276, GlyphKind.Shield, 0xFF4FB36C, "txtPrivacyChoice");
        var popup = screen.Add<GDPRPopup>();
        sheet.AddButton("btnAccept", 32, 356, 480, 104, Tone.Gold, "txtAccept", 44, popup.OnAcceptButton);
        sheet.AddButton("btnOptions", 32, 476, 480, 72, Tone.Dusk, "txtOptions", 25, popup.OnTermsAndPolicy);
        sheet.AddLegalLinks(582);
        return screen;
    }

    public void OnAcceptButton() => this.Press(Accept, closedFor: 1);

    public void OnTermsAndPolicy() => this.Press(() => this.Open(GDPRController.UserGDPR_Data.ads_personalized_status ? "PersonalizeOfferOff" : "PersonalizeOfferOn"));

    protected override void OnStart() => InputController.Instance.EnableInput();

    void Accept()
    {
        var consent = GDPRController.UserGDPR_Data;
        // Who has chosen already keeps the choice.
        if (!consent.ads_personalized_modified) (consent.ads_personalized_status, consent.ads_personalized_timeStamp) = (true, GDPRController.GetCurrentTime());
        Run.Preferences.SetInt("GDPRPopup", 1);
        GDPRController.Agree();
        this.GoBack();
    }
}

/// <summary>What privacy popups share.</summary>
static class ConsentParts
{
    /// <summary>A coloured square with a glyph, and a sentence of up to two lines.</summary>
    public static void AddPoint(this Node sheet, float y, GlyphKind glyph, SKColor color, string text)
    {
        sheet.AddPicture("Glyph", 54, y + 22, new GlyphTile(glyph, color));
        sheet.AddText("Text", 94, y - 8, 410, 60, Label.Reading(text, Palette.Ink)).Align = Align.Start;
    }

    /// <summary>A small popup that says one thing.</summary>
    public static Node AddQuestion(this Node screen, float height, string title, string text, float textHeight = 84, Action? close = null)
    {
        var (_, sheet) = screen.AddPopup(MathF.Round((Stage.Height - height) / 2), height);
        sheet.AddTitle(title);
        sheet.AddText("Text", 40, 64, 464, textHeight, Label.Reading(text, Palette.Ink, 25));
        if (close is not null) sheet.AddClose("btnClose", close);
        return sheet;
    }

    /// <summary>Asked once more before adverts cease to be tailored.</summary>
    public static void AddTurnOffQuestion(this Node screen, Action agree, Action goBack)
    {
        var sheet = screen.AddQuestion(296, "txtTurnOffTitle", "txtTurnOffDesc");
        sheet.AddButton("btnAgree", 32, 172, 232, 84, Tone.Dusk, "txtTurnOff", 30, agree);
        sheet.AddButton("btnGoBack", 280, 172, 232, 84, Tone.Gold, "txtGoBack", 30, goBack);
    }
}
