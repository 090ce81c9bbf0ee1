/*
 * Lists three board sizes as rows and starts an untimed game with the id of the row that is
 * pressed. Layout adds the component first, because the page's back button, the gift strip and the
 * rows call its methods. An id from 1 to 3 ties together the entry in Sizes, the RisingSize, the
 * row's place and the level that is loaded.
 */
namespace Gridlume;

/// <summary>The rising rows without a timer are played on a board of one of three sizes.</summary>
public sealed class EpisodeUpwordNoTimer : ModeChooser
{
    static readonly IReadOnlyList<(string Name, Daylight Light)> Sizes =
        [("txtSmallBoard", Daylight.Mint), ("txtMediumBoard", Daylight.Blue), ("txtLargeBoard", Daylight.Honey)];

    public static Node Layout()
    {
        var screen = new Node("EpisodeUpwordNoTimer");
        var chooser = screen.Add<EpisodeUpwordNoTimer>();
        var body = screen.AddPage("txtRisingRows", chooser.OnBackButtonPressed, town: 1010).Body;
        GiftStrip.Add(body, UserProfile.Instance.UPNoTimer_InGameGiftBarAmount, chooser.OnGiftInfoButtonPressed);
        // The height holds three rows, so a fourth entry in Sizes would need a taller panel.
        var panel = body.AddArea("BtnPannel", 0, GiftStrip.Bottom + 24, Stage.Width, 3 * BoardRow.Pitch);
        for (var id = 1; id <= Sizes.Count; id++) chooser.AddSize(panel, id);
        return screen;
    }

    /// <param name="id">Of the board's size, from 1.</param>
    public void OnPlayButtonPressed(int id) => this.Press(() => LevelStarter.LoadUntimedRising(id));

    public void OnGiftInfoButtonPressed() => this.Press(() => this.Open("GiftBoxInfo_UP"));

    public void OnBackButtonPressed() => OnCloseButtonPressed();

    protected override void OnEnable()
    {
        base.OnEnable();
        // The mode is shared by all screens and others set their own, so it is set anew whenever
        // this one is enabled.
        UserProfile.CurrentGameMode = GameMode.UpWord_NoTimer;
    }

    void AddSize(Node panel, int id)
    {
        // Ids count from 1 and the list from 0: id 3 takes Sizes[2], lies two pitches down and has
        // a picture of size 136.
        var (size, (name, light)) = (RisingSize.Numbered(id), Sizes[id - 1]);
        var board = new MiniBoard(size.Columns, size.Rows, 100 + 12 * id, MiniBoard.Across);
        var row = BoardRow.Add(panel, size.Name, (id - 1) * BoardRow.Pitch, name, light, board);
        var text = new Label($"{size.Columns} × {size.Rows}", 25, Palette.QuietOnPaper, Fonts.Reading) { Align = Align.Start };
        row.Node.AddText("Size", BoardRow.TextLeft, 100, 220, 32, text);
        BoardRow.AddPlay(row.Node, $"btnPlay-{id}", Tone.Dusk, () => OnPlayButtonPressed(id));
    }
}
