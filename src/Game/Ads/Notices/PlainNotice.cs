namespace Gridlume;

/// <summary>Says why something can't be had just now.</summary>
public sealed class PlainNotice : Component
{
    public static Node Layout(IconKind icon, string title, string text)
    {
        var screen = new Node();
        var notice = screen.Add<PlainNotice>();
        var (_, sheet) = screen.AddPopup(336, 464);
        sheet.AddTitle(title);
        sheet.AddClose("btnClose", notice.OnCloseButtonPressed);
        sheet.AddPicture("Picture", 272, 146, new Scene(new Icon(icon, 112), 480, 156) { Corner = 24 });
        sheet.AddText("Text", 40, 236, 464, 88, Label.Reading(text, Palette.Ink, 25));
        sheet.AddButton("btnOk", 132, 340, 280, 84, Tone.Gold, "txtOk", 36, notice.OnOkButtonPressed);
        return screen;
    }

    public void OnOkButtonPressed() => this.Press(this.GoBack);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);
}
