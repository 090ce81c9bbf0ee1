namespace Gridlume;

/// <summary>Says that the device's date is wrong, and leads to where it is set.</summary>
public sealed class DateTimeInAccurate : Component
{
    public static Node Layout()
    {
        var screen = new Node("DateTimeInAccurate");
        var notice = screen.Add<DateTimeInAccurate>();
        screen.AddInvitation(new Icon(IconKind.Clock, 140), "txt_note", "txtDateInaccurate",
            ("btnLeave", "txtDateInaccurateBtn", notice.OnLeaveButtonPressed), notice.OnCloseButtonPressed);
        return screen;
    }

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    public void OnLeaveButtonPressed() => this.Press(() =>
    {
        this.GoBack();
        Open_DateTime_Setting();
    });

    public void Open_DateTime_Setting() => Run.Platform.OpenDateSettings();
}
