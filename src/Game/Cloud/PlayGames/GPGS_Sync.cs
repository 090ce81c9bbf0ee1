namespace Gridlume;

/// <summary>Tells how connecting the saved game went, and where its copy lies.</summary>
public sealed class GPGS_Sync : Component
{
    /// <summary>The sentence that says truly where the player's progress is kept.</summary>
    static string Copy => AWSManager.IsLocal ? "txtCopyOnDevice" : DataBaseManager.Instance.HasAnswer ? "txtCopyOnServer" : "txtCopyOnlyHere";

    public static Label Whereabouts(float size = 21)
    {
        var sentence = Label.Reading(Copy, Palette.Ink, size);
        sentence.Fill(CloudLink.HostName);
        return sentence;
    }

    /// <summary>Only the saved game stops. The server's copy of the profile goes on.</summary>
    public static void TellDisconnected() => Toast.Show(new Icon(IconKind.Globe, 70), title: null, Copy, CloudLink.HostName);

    public static Node Connected() => Layout("GPGS_Sync-Connected", "txtSyncOnTitle", Tone.Mint, GlyphKind.Check, Whereabouts(25));

    public static Node Failed() =>
        Layout("GPGS_Sync-Failed", "txtSyncFailedTitle", Tone.Rose, GlyphKind.Close, Label.Reading("txtSyncFailed", Palette.Ink, 25));

    public void OnCloseButtonPressed() => this.Press(this.GoBack);

    static Node Layout(string name, string title, Tone tone, GlyphKind outcome, Label text)
    {
        var screen = new Node(name);
        var notice = screen.Add<GPGS_Sync>();
        var sheet = screen.AddPopup(320, 496).Sheet;
        sheet.AddTitle(title);
        sheet.AddClose("btnClose", notice.OnCloseButtonPressed);
        var field = sheet.AddSurface("Picture", 32, 72, 480, 152, (w, h) => Field.Warm(w, h)).Node;
        field.AddPicture("Globe", 240, 74, new Icon(IconKind.Globe, 120) { Shade = .3f });
        field.AddSlab("Outcome", 266, 86, 48, 50, tone, 24, 3).Node.AddSign("Sign", 24, 23.5f, outcome, 30);
        sheet.AddText("Text", 32, 236, 480, 130, text);
        sheet.AddButton("btnOk", 132, 376, 280, 84, Tone.Gold, "txtOk", 36, notice.OnCloseButtonPressed);
        return screen;
    }
}
