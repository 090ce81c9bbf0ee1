namespace Gridlume;

/// <summary>Says that only one theme at a time is unlocked by a timer.</summary>
public sealed class S_TimerInProgress : Component
{
    public static Node Layout()
    {
        var screen = new Node("P_TimerInProgress");
        screen.AddShopNotice("txtTimerInProgressTitle", new Icon(IconKind.Clock, 132), "txtTimerInProgress", screen.Add<S_TimerInProgress>().onOkBtnPressed);
        return screen;
    }

    public void onOkBtnPressed() => this.Press(this.GoBack);
}
