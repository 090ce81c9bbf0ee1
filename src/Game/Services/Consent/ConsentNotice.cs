namespace Gridlume;

/// <summary>A notice with an OK. Whoever opens it may say what went wrong.</summary>
public abstract class ConsentNotice : Component
{
    Text? message;

    /// <summary>In place of the usual words.</summary>
    public string FailError { get; set; } = "";

    public void OnOkButtonPressed() => this.Press(this.GoBack);

    public virtual void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    protected override void OnStart()
    {
        if (FailError != "") message!.Value = FailError;
    }

    protected static Node Layout(ConsentNotice notice, string title, string text)
    {
        var screen = new Node(notice.GetType().Name);
        var sheet = screen.AddQuestion(304, title, text, close: notice.OnCloseButtonPressed);
        sheet.AddButton("btnOk", 132, 176, 280, 84, Tone.Gold, "txtOk", 36, notice.OnOkButtonPressed);
        notice.message = sheet.Find("Text")!.Get<Label>();
        screen.Add(notice);
        return screen;
    }
}
