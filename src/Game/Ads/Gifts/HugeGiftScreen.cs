/*
 * Shows a popup with the gift box and a running countdown. Layout builds it around a
 * HugeGiftTimer, the opener sets RemainingTime after the spawn, and OnEnable starts the count from
 * that value. When the count ends, the timer itself marks the gift as free and tells the button.
 */
namespace Gridlume;

/// <summary>Says how long the huge gift stays closed.</summary>
public sealed class HugeGiftScreen : Component
{
    HugeGiftTimer timer = null!;

    /// <summary>Seconds; set by the opener.</summary>
    public double RemainingTime { get; set; }

    public static Node Layout()
    {
        var screen = new Node();
        var popup = screen.Add<HugeGiftScreen>();
        var (_, sheet) = screen.AddPopup(292, 552);
        sheet.AddTitle("txtHugeGift");
        sheet.AddSurface("Field", 32, 68, 480, 208, Field.Warm).Node.AddPicture("GiftImages", 240, 100, new GiftBox(GiftColor.Blue, 188));
        sheet.AddText("Text", 32, 288, 480, 36, Label.Reading("txtHugeGiftWait", Palette.QuietOnPaper));
        var time = sheet.AddText("TimerContainer", 32, 324, 480, 76, new("", 56, Palette.Ink));
        popup.timer = time.Node.Add(new HugeGiftTimer { txtToSet = time, IsFromHugeGiftPopup = true });
        sheet.AddButton("btnOk", 132, 424, 280, 84, Tone.Gold, "txtOk", 36, popup.OnOkButtonPressed);
        return screen;
    }

    public void OnOkButtonPressed() => this.Press(this.GoBack);

    public void StartTimer() => timer.StartTimer(RemainingTime);

    /// <summary>
    /// The short delay leaves the opener time to set RemainingTime, which it can do only once the
    /// spawn has returned.
    /// </summary>
    protected override void OnEnable() => After(.1f, StartTimer);
}
