using SkiaSharp;

namespace Gridlume;

/// <summary>What privacy popups share.</summary>
static class ConsentParts
{
    /// <summary>A press on a screen about tailored adverts, which acts a little later than others.</summary>
    public static void Answer(this Component screen, Action action) => screen.Press(action, closedFor: .5f, delay: .3f);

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
