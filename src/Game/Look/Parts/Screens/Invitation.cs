namespace Gridlume;

public static partial class Parts
{
    /// <summary>Makes a screen a popup that asks the player to do one thing: a picture, a sentence, and the button for it.</summary>
    /// <returns>The sentence.</returns>
    public static Label AddInvitation(
        this Node screen, Figure picture, string title, string text, (string Name, string Text, Action Pressed) button, Action close)
    {
        var sheet = screen.AddPopup(300, 528).Sheet;
        sheet.AddTitle(title);
        sheet.AddClose("btnClose", close);
        sheet.AddPicture("Picture", 272, 166, new Scene(picture, 480, 196) { Corner = 24 });
        sheet.AddButton(button.Name, 32, 384, 480, 104, Tone.Gold, button.Text, 44, button.Pressed);
        return sheet.AddText("Text", 40, 276, 464, 96, Label.Reading(text, Palette.Ink, 25));
    }
}
