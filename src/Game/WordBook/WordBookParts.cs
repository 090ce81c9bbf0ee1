namespace Gridlume;

/// <summary>What the pages and notices of the word book share.</summary>
static class WordBookParts
{
    /// <summary>The line below the title that says how many words there are.</summary>
    public static void AddWordCount(this Page page, string text, int count, string theme = "")
    {
        var strip = page.Body.AddSurface("Count", 24, 100, 592, 64, (w, h) => new Sheet(w, h, 24, 4)).Node;
        var label = new Label(text, 25, Palette.Ink, Fonts.Bold);
        label.Fill($"<color=#EB4026>{count.Grouped()}</color>", theme);
        strip.AddRow("Row", 16, 0, 560, 60, new Image(new Icon(IconKind.WordBook, 46) { Shade = .25f }), label);
    }

    /// <summary>Says why a theme has no words to show.</summary>
    public static Node AddThemeNotice(this Node screen, string text, bool isLocked, Action close)
    {
        var (_, sheet) = screen.AddPopup(328, 480);
        sheet.AddTitle(WordDictionary.My_Current_Category);
        sheet.AddClose("btnClose", close);
        var theme = new CategoryPicture(Math.Max(1, WordDictionary.CurrentCategoryId), 128);
        sheet.AddPicture("Theme", 272, 146, new Scene(theme, 480, 156) { Lit = !isLocked, Corner = 24 });
        if (isLocked) sheet.AddPicture("Lock", 472, 106, new Icon(IconKind.Lock, 52));
        sheet.AddText("Text", 40, 236, 464, 104, Label.Reading(text, Palette.Ink, 25));
        sheet.AddButton("btnOk", 132, 352, 280, 84, Tone.Gold, "txtOk", 36, close);
        return screen;
    }
}
