namespace Gridlume;

/// <summary>What the offers of more time share.</summary>
static class TimeParts
{
    /// <summary>A clock on a warm field at the top of a sheet, and beside it the seconds over a word about them.</summary>
    /// <param name="text">Has a place for the seconds.</param>
    public static void AddSeconds(this Node sheet, string text, int seconds, string note)
    {
        var field = sheet.AddSurface("GetExtraSec", 32, 72, 480, 152, (w, h) => Field.Warm(w, h)).Node;
        var time = new Label(text, 44, Palette.WarmInk) { Lip = Tone.Gold.Lip!.Value, Align = Align.Start };
        var purpose = new Label(note, 21, 0xFF8A4A12, Fonts.Reading) { Align = Align.Start };
        time.Fill(seconds);
        // All stands in the middle as one.
        var textLeft = (field.Width + 132 - Math.Max(time.PreferredWidth, purpose.PreferredWidth)) / 2;
        field.AddPicture("Clock", textLeft - 74, 76, new Icon(IconKind.Clock, 116) { Shade = .3f });
        field.AddText("Seconds", textLeft, 28, field.Width - textLeft, 62, time);
        field.AddText("Note", textLeft + 2, 88, field.Width - textLeft - 2, 32, purpose);
    }

    /// <summary>The main button of a sheet, for a video.</summary>
    public static Node AddWatchButton(this Node sheet, string name, float y, Action pressed)
    {
        var button = sheet.AddButton(name, 32, y, 480, 104, Tone.Gold, pressed).Node;
        button.AddRow("Row", 16, 0, 448, 96, new Image(new Icon(IconKind.Video, 64) { Shade = .25f }), new Label("txtWatch", 44));
        return button;
    }
}
