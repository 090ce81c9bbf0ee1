namespace Gridlume;

/// <summary>A notice with an OK. Whoever opens it may say what went wrong.</summary>
public sealed class ConsentNotice : Component
{
    public required Text TextMessage { get; init; }

    /// <summary>In place of the usual words.</summary>
    public string FailError { get; set; } = "";

    public static Node ConnectionError() => Layout("GDPRConnectionError", "txtNoAnswerTitle", "txtNoAnswer");

    public static Node PrivacyFormError() => Layout("PrivacyOptionsFormError", "txt_note", "txtPrivacyFormError");

    public void OnOkButtonPressed() => this.Press(this.GoBack);

    protected override void OnStart()
    {
        if (FailError != "") TextMessage.Value = FailError;
    }

    static Node Layout(string name, string title, string text)
    {
        ConsentNotice notice = null!;
        var screen = new Node(name);
        var sheet = screen.AddQuestion(304, title, text, close: () => notice.OnOkButtonPressed());
        sheet.AddButton("btnOk", 132, 176, 280, 84, Tone.Gold, "txtOk", 36, () => notice.OnOkButtonPressed());
        notice = screen.Add(new ConsentNotice { TextMessage = sheet.Find("Text")!.Get<Label>()! });
        return screen;
    }
}
