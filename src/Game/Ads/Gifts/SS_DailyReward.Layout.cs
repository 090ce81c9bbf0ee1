/*
 * Builds the daily card popup: nine card backs in a grid, and above them the dimming, the rays and
 * the one open card that the chosen back turns into. Layout makes the screen and Furnish fills the
 * fields that the rest of the class animates, so it has to run before any of them is used.
 */
namespace Gridlume;

public sealed partial class SS_DailyReward
{
    /// <summary>
    /// Middle is the centre of the grid: 204 + 1.5 * 204 + 16 = 526, half of its height of 644
    /// below Top. The open card comes to rest there.
    /// </summary>
    const float CardWidth = 168, CardHeight = 204, Gap = 16, Top = 204, Middle = Top + 1.5f * CardHeight + Gap;

    Node cards = null!, card = null!, yellowRays = null!, prompt = null!, backBtn = null!, doubleRewardBtn = null!, okBtn = null!;
    Night cardAnimBlackBg = null!;
    Image picture = null!;
    Label rewadTxt = null!;
    GainPurse purse = null!;

    public static Node Layout()
    {
        var screen = new Node();
        screen.Add<SS_DailyReward>().Furnish(screen.AddPopupBody(night: .56f));
        return screen;
    }

    void Furnish(Node body)
    {
        cards = body.AddArea("Cards", 52, Top, 3 * CardWidth + 2 * Gap, 3 * CardHeight + 2 * Gap);
        for (var i = 0; i < 9; i++)
        {
            // Pictures are placed by their centre. Card 5 is in column 2 and row 1, so x = 2 * 184
            // + 84 = 452 and y = 220 + 102 = 322.
            var (x, y) = (i % 3 * (CardWidth + Gap) + CardWidth / 2, i / 3 * (CardHeight + Gap) + CardHeight / 2);
            var back = cards.AddPicture($"card-{i}", x, y, new CardBack(CardWidth, CardHeight)).Node;
            back.Add(new Button(() => onCardSelected(back)));
        }
        cardAnimBlackBg = body.Add("cardAnimBlackBg").Fill().Add(new Night(.1f) { Opacity = 0 });
        yellowRays = body.AddPicture("yellowRays", 320, Middle, new Beams(420)).Node;
        yellowRays.AddPicture("Lamp", 420, 420, new Lamp(330, .95f));
        AddOpenCard(body);

        body.AddArea("Head", 48, 132, Popup.Width, 10).AddTitle("txtDailyReward");
        prompt = body.AddText("Prompt", 48, 892, 544, 48, new("txtPickACard", 30) { Shade = .45f }).Node;
        backBtn = body.AddButton("backBtn", 556, 20, 60, Tone.Rose, GlyphKind.Close, onCloseBtnPressed).Node;
        doubleRewardBtn = body.AddVideoButton("doubleRewardBtn", 80, 912, 480, 104, Tone.Gold, new("txt_CollectDouble", 44), onDoubleRewardBtnPressed).Node;
        // In the very place of the video button, so only one of the two may be active at a time.
        okBtn = body.AddButton("okBtn", 80, 912, 480, 104, Tone.Gold, "txtOk", 44, onOkBtnPressed).Node;
        purse = GainPurse.Add(body, IconKind.Coin, expected: 0);
        // Hidden until a card has been turned; the code that follows a pick switches each on when
        // its turn comes.
        yellowRays.Active = card.Active = backBtn.Active = doubleRewardBtn.Active = okBtn.Active = false;
    }

    void AddOpenCard(Node body)
    {
        const float width = 236, height = 292;
        card = body.AddPicture("card", 320, Middle, new Aura(width, height, 32, 12)).Node;
        var face = card.AddSlab("Face", 0, 0, width, height, Tone.Paper, 32, 8).Node;
        face.AddSurface("Field", 12, 12, width - 24, 196, Field.Warm);
        picture = face.AddPicture("Picture", width / 2, 110, new Icon(IconKind.Coin, 132));
        rewadTxt = face.AddText("rewadTxt", 12, 212, width - 24, 64, new("", 36));
    }
}
