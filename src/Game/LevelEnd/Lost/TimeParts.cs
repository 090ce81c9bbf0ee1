namespace Gridlume;

/// <summary>What the offers of more time share.</summary>
static class TimeParts
{
    /// <summary>A clock on a warm field at the top of a sheet, and beside it the seconds over a word about them.</summary>
    /// <param name="text">Has a place for the seconds.</param>
    public static void AddSeconds(this Node sheet, string text, int seconds, string note)
    {
        var field = sheet.AddSurface("GetExtraSec", 32, 72, 480, 152, (w, h) => Field.Warm(w, h)).Node;
        field.AddPicture("Clock", 92, 76, new Icon(IconKind.Clock, 116) { Shade = .3f });
        field.AddText("Seconds", 166, 28, 298, 62, new(text, 44, Palette.WarmInk) { Lip = Tone.Gold.Lip!.Value, Align = Align.Start }).Fill(seconds);
        field.AddText("Note", 168, 88, 296, 32, new(note, 21, 0xFF8A4A12, Fonts.Reading) { Align = Align.Start });
    }

    /// <summary>The main button of a sheet, for a video.</summary>
    public static Node AddWatchButton(this Node sheet, string name, float y, Action pressed)
    {
        var button = sheet.AddButton(name, 32, y, 480, 104, Tone.Gold, pressed).Node;
        button.AddRow("Row", 16, 0, 448, 96, new Image(new Icon(IconKind.Video, 64) { Shade = .25f }), new Label("txtWatch", 44));
        return button;
    }
}
