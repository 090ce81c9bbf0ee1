/*
 * Collects a name, an optional address and a message, and sends them. Editing the name or the
 * message runs OnValueChangeText, which decides whether the button can be pressed. OnSend locks
 * the button until the answer comes, then passes the result to RateUs_Manage and tells the player.
 */
namespace Gridlume;

/// <summary>A player who doesn't like the game says why. After that nobody asks him for a rating again.</summary>
public sealed class FeedbackScreen : Component
{
    /// <summary>
    /// Stays true after a stored message, so the same form can't send twice.
    /// </summary>
    bool isSending;

    public required TextField NameText { get; init; }

    /// <summary>May stay empty.</summary>
    public required TextField EmailText { get; init; }

    public required TextField SubmissionText { get; init; }
    public required Button SendButton { get; init; }

    public static Node Layout()
    {
        FeedbackScreen form = null!;
        var screen = new Node("FeedbackScreen");
        var sheet = screen.AddForm("txtFeedbackTitle", () => form.OnCloseButtonPressed());
        form = screen.Add(new FeedbackScreen
        {
            NameText = sheet.AddField("NameText", 32, 64, 480, "txtYourName", size: 25),
            EmailText = sheet.AddField("EmailText", 32, 160, 480, "txtYourEmailOptional", size: 25),
            SubmissionText = sheet.AddMessage("SubmissionText", 256, 284, "txtWhatToImprove"),
            SendButton = sheet.AddButton("btnSend", 32, 572, 480, 104, Tone.Gold, "txtSend", 44, () => form.OnSendButtonPressed()),
        });
        form.EmailText.MaxLength = FormParts.LongestAddress;
        (form.NameText.Next, form.EmailText.Next, form.SubmissionText.Next) = (form.EmailText, form.SubmissionText, form.NameText);
        // The address may be empty and so has no say in whether the form can be sent.
        form.NameText.Edited += form.OnValueChangeText;
        form.SubmissionText.Edited += form.OnValueChangeText;
        form.SendButton.Interactable = false;
        return screen;
    }

    /// <summary>
    /// Spaces alone count as empty: a name with a message of three blanks keeps the button off.
    /// While sending, typing can't switch it on again.
    /// </summary>
    public void OnValueChangeText(string text) => SendButton.Interactable = !isSending && NameText.Value.Trim() != "" && SubmissionText.Value.Trim() != "";

    public void OnSendButtonPressed() => this.Press(OnSend);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    protected override void OnStart() => SubmissionText.Select();

    void OnSend()
    {
        if (!UserProfile.Instance.isInternetAvailable())
        {
            this.Open("Connection-Lost");
            return;
        }
        (isSending, SendButton.Interactable) = (true, false);
        // The answer comes later. If the message was stored, the button stays locked; if not, both
        // values flip back and the player can try again with the text still there.
        DataBaseManager.Instance.SendFeedbackDataToAWS(EmailText.Value.Trim(), SubmissionText.Value, NameText.Value.Trim(), isStored =>
        {
            (isSending, SendButton.Interactable) = (isStored, !isStored);
            RateUs_Manage.Instance.OnFeedBackResult(isStored);
            this.ReportDelivery(isStored);
        });
    }
}
