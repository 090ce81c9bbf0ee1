using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>What the testers' panels are made of. Their status lines quote files and servers, so they are in English only.</summary>
static class TesterParts
{
    /// <summary>From one captioned input to the next.</summary>
    public const float Pitch = 120;

    const float CaptionHeight = 30;

    /// <summary>A popup in the middle of the canvas, with its title and cross.</summary>
    public static Popup AddToolPanel(this Node panel, string title, float height, Action close)
    {
        var popup = panel.AddPopup(MathF.Round((Stage.Height - height) / 2), height);
        popup.Sheet.AddTitle(title);
        popup.Sheet.AddClose("btnClose", close);
        return popup;
    }

    /// <summary>Takes away a panel that lies on the canvas without being on the screen stack.</summary>
    public static void Dismiss(this Node panel, float seconds)
    {
        UIAudioController.Instance.PlayButtonCloseSound();
        panel.Find("MainContent")!.Touchable = false;
        panel.Find("MainContent")!.Vanish();
        panel.Find("BlackBg")!.FadeTo(0, seconds);
        panel.Destroy(seconds);
    }

    /// <summary>A choice among names, which begins at the first.</summary>
    /// <param name="chosen">Gets the place in <paramref name="names"/>.</param>
    public static void AddPicker(this Node sheet, string name, float y, string caption, IReadOnlyList<string> names, Action<int> chosen)
    {
        sheet.AddCaptionAbove(name, 32, y, 480, caption);
        var picker = sheet.AddChoice(name, 32, y + CaptionHeight, 480, ["", .. names]);
        picker.Caption.IsPlain = true;
        picker.Chosen += index => chosen(index - 1);
        picker.Node.Touchable = names.Count > 0;
        if (names.Count > 0) picker.Show(1);
    }

    public static TextField AddNumberField(this Node sheet, string name, float x, float y, float width, string caption)
    {
        sheet.AddCaptionAbove(name, x, y, width, caption);
        var field = sheet.AddField(name, x, y + CaptionHeight, width, "", 25);
        field.MaxLength = 9;
        return field;
    }

    public static Label AddStatus(this Node sheet, string name, float y, float height)
    {
        var status = sheet.AddText(name, 32, y, 480, height, Label.Plain("", 21, Palette.QuietOnPaper, Fonts.Reading));
        status.Wraps = true;
        return status;
    }

    /// <summary>Small figures over a screen of the game, on a dark strip.</summary>
    public static Node AddReadout(this Node screen, string name, float x, float y, float width, float height) =>
        screen.AddSurface(name, x, y, width, height, (w, h) => new Well(w, h, h / 2)).Node;

    public static Label AddFigure(this Node readout, string name, float x, float width, float size) =>
        readout.AddText(name, x, 0, width, readout.Height, Label.Plain("", size, Palette.Cream, Fonts.Bold));

    static void AddCaptionAbove(this Node sheet, string name, float x, float y, float width, string caption) =>
        sheet.AddText($"{name}-Caption", x + 8, y, width - 16, CaptionHeight - 2, new(caption, 19, Palette.QuietOnPaper, Fonts.Bold) { Align = Align.Start });
}
