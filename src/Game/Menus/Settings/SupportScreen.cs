/*
 * Lets the player fill in a support message, checks it and sends it. Layout ties both texts to
 * OnValueChange and the dropdown to Dropdown_ChangedIndex, which set the send button and the
 * complaints. OnSendButton checks all three inputs again, because the button can be lit with only
 * a topic chosen, and then passes them to DataBaseManager. The answer comes back in a callback,
 * and ReportDelivery tells it and closes the form if the message is stored.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Gridlume;

/// <summary>The player writes to the makers: an address to answer to, a topic and a message.</summary>
public sealed partial class SupportScreen : Component
{
    /// <summary>
    /// Allows parts joined by dots, a single Latin letter, or two or more word characters and
    /// hyphens. So "a", "ab" and "a.b" pass, but "7" alone doesn't.
    /// </summary>
    const string LocalPart = @"(?:[\w-]+\.)+[\w-]+|[a-zA-Z]|[\w-]{2,}";
    /// <summary>
    /// A number from 0 to 255, in three ranges: up to 199 with leading zeros allowed, 200 to 249,
    /// and 250 to 255.
    /// </summary>
    const string Number = "(?:[01]?[0-9]{1,2}|2[0-4][0-9]|25[0-5])";
    /// <summary>
    /// Either four such numbers with dots between, or a name. In a name each label before the last
    /// has two or more characters, and the last starts with a letter and has 2 to 24.
    /// </summary>
    const string Domain = @"(?:" + Number + @"\.){3}" + Number + @"|(?:[a-zA-Z0-9][\w-]+\.)+[a-zA-Z][a-zA-Z0-9-]{1,23}";

    /// <summary>
    /// Set while a message is on its way. It stays true once one is stored, so that no later edit
    /// can light the button again; a failure clears it.
    /// </summary>
    bool isSending;

    public required TextField EmailText { get; init; }
    public required Dropdown dropdown { get; init; }
    public required TextField MessageText { get; init; }
    public required Button SendButton { get; init; }

    public required Node EmailFailed { get; init; }
    public required Node DropDownFailed { get; init; }
    public required Node ContentFailed { get; init; }

    /// <summary>
    /// The entry at index 0 counts as no choice.
    /// </summary>
    bool HasTopic => dropdown.Index != 0;

    public static Node Layout()
    {
        SupportScreen form = null!;
        var screen = new Node("SupportScreen");
        var sheet = screen.AddForm("txtContactUs", () => form.OnCloseButtonPressed());
        form = screen.Add(new SupportScreen
        {
            EmailText = sheet.AddField("EmailText", 32, 64, 480, "txtYourEmail", size: 25),
            EmailFailed = sheet.AddComplaint("EmailFailed", 140, "txtEmailFailed"),
            dropdown = sheet.AddChoice("dropdown", 32, 172, 480, ["txt_support_type1", "txt_support_type2", "txt_support_type3", "txt_support_type4"]),
            DropDownFailed = sheet.AddComplaint("DropDownFailed", 248, "txtTopicFailed"),
            MessageText = sheet.AddMessage("MessageText", 280, 248, "txtYourMessage"),
            ContentFailed = sheet.AddComplaint("ContentFailed", 528, "txtMessageFailed"),
            SendButton = sheet.AddButton("btnSend", 32, 572, 480, 104, Tone.Gold, "txtSend", 44, () => form.OnSendButtonPressed()),
        });
        (form.EmailText.MaxLength, form.EmailText.Accepts) = (FormParts.LongestAddress, OnValidateInput);
        (form.EmailText.Next, form.MessageText.Next) = (form.MessageText, form.EmailText);
        form.EmailText.Edited += form.OnValueChange;
        form.MessageText.Edited += form.OnValueChange;
        form.dropdown.Chosen += form.Dropdown_ChangedIndex;
        form.SendButton.Interactable = false;
        return screen;
    }

    /// <summary>
    /// Spaces around the address are ignored here and trimmed again before sending, so what was
    /// checked is what goes out.
    /// </summary>
    public static bool IsEmail(string address) => Email().IsMatch(address.Trim());

    /// <summary>Keeps emojis, and what modifies them, out of an address.</summary>
    public static bool OnValidateInput(char addedChar) => char.GetUnicodeCategory(addedChar)
        is not (UnicodeCategory.NonSpacingMark or UnicodeCategory.Surrogate or UnicodeCategory.ModifierSymbol or UnicodeCategory.OtherSymbol);

    /// <summary>Complaints go as the player mends their cause. With a topic he may try to send, and hears then what is missing.</summary>
    public void OnValueChange(string text)
    {
        if (IsEmail(EmailText.Value)) EmailFailed.Active = false;
        if (MessageText.Value != "") ContentFailed.Active = false;
        SendButton.Interactable = HasTopic && !isSending;
    }

    public void Dropdown_ChangedIndex(int index)
    {
        // This can only hide the complaint; going back to entry 0 leaves it as it was.
        DropDownFailed.Active &= !HasTopic;
        // Asks for more than OnValueChange, which lights the button for a topic alone at the next
        // edit of a text.
        SendButton.Interactable = HasTopic && !isSending && IsEmail(EmailText.Value) && MessageText.Value != "";
        // The button stays dark, so the player needs to hear why.
        EmailFailed.Active = EmailText.Value != "" && !IsEmail(EmailText.Value);
    }

    public void OnSendButtonPressed() => this.Press(OnSendButton);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    protected override void OnStart() => EmailText.Select();

    void OnSendButton()
    {
        // Without a connection the complaints stay as they are and nothing is sent.
        if (!this.IsOnline()) return;
        (EmailFailed.Active, ContentFailed.Active, DropDownFailed.Active) = (!IsEmail(EmailText.Value), MessageText.Value == "", !HasTopic);
        if (EmailFailed.Active || ContentFailed.Active || DropDownFailed.Active) return;

        (isSending, SendButton.Interactable) = (true, false);
        // The flag and the button are set before this call, so the answer has the last word even
        // if it comes at once.
        DataBaseManager.Instance.SendSupportDataToAWS(EmailText.Value.Trim(), MessageText.Value, dropdown.Caption.Value, isStored =>
        {
            (isSending, SendButton.Interactable) = (isStored, !isStored);
            this.ReportDelivery(isStored);
        });
    }

    /// <summary>
    /// Both parts are grouped, as their alternatives would otherwise split the whole pattern.
    /// Unlike $, \z doesn't accept a line break at the end.
    /// </summary>
    [GeneratedRegex(@"^(?:" + LocalPart + ")@(?:" + Domain + @")\z")]
    private static partial Regex Email();
}
