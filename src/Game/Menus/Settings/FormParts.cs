using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>What the forms share on which a player writes to the makers.</summary>
static class FormParts
{
    public const int LongestAddress = 100;

    /// <summary>The sheet of a form. Its inputs begin at 64, its button stands at 572.</summary>
    public static Node AddForm(this Node screen, string title, Action close)
    {
        var (_, sheet) = screen.AddPopup(206, 724);
        sheet.AddTitle(title);
        sheet.AddClose("btnClose", close);
        return sheet;
    }

    /// <summary>A line below an input that says what is wrong with it; hidden until then.</summary>
    public static Node AddComplaint(this Node sheet, string name, float y, string text)
    {
        var line = sheet.AddText(name, 44, y + 2, 456, 26, new(text, 18, Palette.Rose.Dim(.12f), Fonts.Reading) { Align = Align.Start }).Node;
        line.Active = false;
        return line;
    }

    /// <summary>The large input of a form. A line below it says so when something that was typed or pasted found no room.</summary>
    public static TextField AddMessage(this Node sheet, string name, float y, float height, string placeholder)
    {
        var field = sheet.AddNote(name, 32, y, 480, height, placeholder);
        var line = sheet.AddComplaint("TooLong", y + height, "txtAtMostLetters");
        line.Get<Label>()!.Fill(field.MaxLength);
        field.Edited += _ => line.Active = false;
        field.Overflowed += () => line.Active = true;
        return field;
    }

    /// <summary>Says what has really become of a message. One that is stored closes its form; otherwise the text stays for another try.</summary>
    public static void ReportDelivery(this Component form, bool isStored)
    {
        var icon = new GlyphTile(GlyphKind.Mail, isStored ? Palette.Easy : Palette.Rose);
        if (!isStored)
        {
            Toast.Show(icon, "txtNotSent", "txtNotSentInfo");
            return;
        }
        Toast.Show(icon, "txtThanksForWriting", AWSManager.IsLocal ? "txtMessageSavedHere" : "txtMessageSent", name: "Support_Notification");
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.Notification_Sound, 0);
        form.Live()?.CloseItself();
    }
}
