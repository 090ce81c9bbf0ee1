namespace Gridlume;

/// <summary>All of the day's puzzles are solved. It goes by itself when there are new ones.</summary>
public sealed class DailyChallengeUnavailable : Component
{
    public required Label txtToSet { get; init; }

    public static Node Layout()
    {
        var screen = new Node("DailyChallengeUnavailable");
        var sheet = screen.AddPopup(268, 600).Sheet;
        var text = sheet.AddText("Text", 32, 240, 480, 64, Label.Reading("txrDRTomorrow1", Palette.Ink, 25));
        var notice = screen.Add(new DailyChallengeUnavailable { txtToSet = text });
        sheet.AddTitle("txtDailyPuzzle");
        sheet.AddPicture("Picture", 272, 150, new Scene(new Icon(IconKind.Calendar, 120), 480, 164) { Corner = 24 });
        sheet.AddPicture("Mark", 326, 198, new DoneMark());
        DailyCountdown.Add(sheet, 312, Palette.QuietOnPaper).DayChanged += notice.OnDayChanged;
        sheet.AddButton("btnOk", 32, 456, 480, 104, Tone.Gold, "txtOk", 44, notice.OnOkButtonPressed);
        return screen;
    }

    public void OnOkButtonPressed() => this.Press(this.GoBack);

    protected override void OnStart() => txtToSet.setTextWithID($"txrDRTomorrow{Run.Ambience.Next(1, 3)}");

    void OnDayChanged()
    {
        MainScreen.instance?.Daily_Puzzle_timer();
        this.CloseItself();
    }
}
