/*
 * Shows two large cards, each of which leaves this screen for another: the timed one for the map,
 * the untimed one for the choice of boards. Layout builds both through AddCard and hangs a plate
 * with the unlocked level on the timed card. ShowNews writes that level from the stored progress,
 * so it needs the label to exist.
 */
namespace Gridlume;

/// <summary>The two ways to play the rising rows: level by level against a timer, or without one on a board of the player's choice.</summary>
public sealed class UpWordScreen : ModeChooser
{
    const float CardHeight = 388;

    /// <summary>
    /// Null until Layout has built the timed card; ShowNews fails before that.
    /// </summary>
    Label next = null!;

    public static Node Layout()
    {
        var screen = new Node("UpWordScreen");
        var chooser = screen.Add<UpWordScreen>();
        var body = screen.AddPage("txtRisingRows", chooser.OnColseButtonpressed, town: 1010).Body;
        var timed = AddCard(body, "btnWithTimer", 112, IconKind.Clock, Daylight.Aqua, "txtWithTimer", "txtRisingTimedInfo", chooser.OnWithTimerButtonpressed);
        // The first card ends at 112 + 388 = 500 and this one starts at 136 + 388 = 524, which
        // leaves a gap of 24.
        AddCard(
            body, "btnWithoutTimer", 136 + CardHeight, IconKind.Moon, Daylight.Lilac, "txt_withouttimer", "txtRisingUntimedInfo",
            chooser.OnWithOutTimerButtonpressed);
        var level = timed.AddSlab("Level", 448, 22, 124, 36, Tone.Paper, 16, 3).Node;
        chooser.next = level.AddText("Text", 8, 0, 108, 33, new("txt_levelNo", 21));
        chooser.ShowNews();
        return screen;
    }

    public void OnWithTimerButtonpressed() => this.Press(() => this.GoTo("EpisodeScreenUpWord_Timer"), closedFor: 2);

    public void OnWithOutTimerButtonpressed() => this.Press(() => this.GoTo("EpisodeUpwordNoTimer"), closedFor: 2);

    public void OnColseButtonpressed() => this.Press(this.GoBack, Tap.Close, closedFor: .5f);

    protected override void OnEnable()
    {
        base.OnEnable();
        // Seeing this screen is enough to set the mark; no game has to be started.
        Stored.SetInt(RisingMode.Played, 1);
    }

    /// <summary>
    /// Puts the level into the text "txt_levelNo"; a new player gets 1.
    /// </summary>
    protected override void ShowNews() => next.Fill(Stored.GetInt(TimedRising.Unlocked, 1));

    protected override void OnStart() => After(.5f, NewDailyChallangeCall);

    static Node AddCard(Node body, string name, float y, IconKind icon, Daylight light, string title, string info, Action pressed)
    {
        var card = body.AddButton(name, 24, y, 592, CardHeight, Tone.Paper, pressed, 32, 8).Node;
        var window = card.AddSurface("Picture", 8, 8, 576, 236, (w, h) => new Field(w, h, light.Top, light.Bottom, 24)).Node;
        window.AddPicture("Board", 208, 118, new MiniBoard(7, 7, 176, MiniBoard.Across));
        window.AddPicture("Icon", 392, 126, new Icon(icon, 132) { Shade = .25f });
        card.AddText("Title", 32, 256, 440, 52, new(title, 36) { Align = Align.Start });
        card.AddText("Info", 32, 304, 440, 60, Label.Reading(info, Palette.QuietOnPaper)).Align = Align.Start;
        // Just a picture of a button: the press belongs to the whole card.
        card.AddSlab("Go", 488, 272, 80, 80, Tone.Dusk).Node.AddSign("Sign", 42, 37, GlyphKind.Next, 44);
        return card;
    }
}
