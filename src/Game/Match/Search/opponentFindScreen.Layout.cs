/*
 * Builds the node tree of the search screen and wires it to the component that runs it. Layout
 * creates the sky, buttons, player panels, versus disc and bet board first, and collects the nodes
 * that will move or change later. It then adds the opponentFindScreen component with those nodes
 * as its required members, so the routines in the other half of the class needn't look most of
 * them up.
 */
using Gridlume;
using MULTI_PLAYER;

namespace PlayerSearch;

public sealed partial class opponentFindScreen
{
    public static Node Layout()
    {
        // The static instance finds the open screen by this root name, so both must use the same
        // constant.
        var screen = new Node(Name).Fill();
        screen.Add("Sky").Add(new Backdrop(SkyColor.Dusk) { Town = 988, Lamps = [(158, 330, 250, .75f)] });
        screen.Add("Lanterns").Add(new Lanterns((404, 1006, 22), (232, 990, 16), (88, 900, 28), (566, 872, 20)));

        // Handlers are bound once the screen is there to handle them.
        opponentFindScreen search = null!;

        // The lambdas capture the variable, not its present null, so a press reaches the component
        // that is assigned to it further down.
        var back = screen.AddButton("backButton", 24, 24, 56, Tone.Dusk, GlyphKind.Back, () => search.OnBackButtonClicked());
        screen.AddText("Title", 96, 24, 220, 52, new("txtTwoPlayers", 36, Palette.Cream) { Align = Align.Start, Shade = .4f });
        var coins = screen.AddWallet(GameDataType.Coin, 324, () => search.onAddCoinsBtnPressed(), width: 156);
        var lives = LifePanel.Add(screen, 492, 28);
        var spent = screen.AddText("energy_use", 484, 96, 60, 30, new("\u22121", 25, 0xFFFF9BAC)).Node;
        // Invisible until SpendLife has taken the life and lets it appear, rise and fade.
        spent.Opacity = 0;

        screen.AddTwine(182, 70);
        var own = PlayerItem_SearchScreen.Add(screen, isMe: true);
        var other = PlayerItem_SearchScreen.Add(screen, isMe: false);
        var versus = AddVersus(screen);
        var (pot, potCount) = AddBet(screen);

        var play = screen.AddButton("Playbutton", 80, 716, 480, 104, Tone.Gold, () => search.OnPlayButtonClick());
        play.Node.AddRow("Row", 0, 0, 480, 96, new Image(new Icon(IconKind.Heart, 52)), new Label("txtPlay", 44));
        var hand = screen.AddPicture("HandContent", 490, 790, new PointingHand(120, Pressing: true)).Node;
        hand.MoveY(hand.Y - 12, .6f, Ease.InOutSine).Loop();

        search = screen.Add(new opponentFindScreen
        {
            Canvas = screen.Add<MyCanvas>(),
            me = own,
            opponent = other,
            Reel = other.Node.GetBelow<FaceReel>()!,
            Versus = versus,
            Pot = pot,
            betCoinTxt = potCount,
            backButton = back.Node,
            Playbutton = play,
            PlusButton = coins.More!.Node,
            HandContent = hand,
            Lives = lives,
            energy_use = spent,
            Sounds = screen.Add(new animatorSounds { Source = screen.Add(new AudioSource { Loops = true }) }),
        });
        return screen;
    }

    static Node AddVersus(Node screen)
    {
        var versus = screen.AddPicture("Versus", 320, 330, new Aura(92, 92, 46, 9)).Node;
        versus.AddSlab("Disc", 0, 0, 92, 100, Tone.Gold, 46, 8).Node.AddText("Text", 8, 0, 76, 92, new("txtVersus", 44));
        return versus;
    }

    static (Node Pot, Label Count) AddBet(Node screen)
    {
        var well = screen.AddSurface("Bet", 40, 556, 560, 116, (w, h) => new Well(w, h)).Node;
        well.AddPicture("Line", 280, 58, new Scrap(2, 68, Palette.Dusk));
        // The result of the first call is dropped, as the player's own bet stays fixed. The second
        // call's icon becomes the target of the flying coins, and its label counts up. With a bet
        // of 100 the two labels start at 100 and 200.
        AddAmount(0, IconKind.Coins, "txtYourBet", MatchStakes.Bet);
        return AddAmount(280, IconKind.Crown, "txtWinnerTakes", 2 * MatchStakes.Bet);

        (Node, Label) AddAmount(float x, IconKind icon, string text, int coins)
        {
            well.AddText("Title", x + 112, 20, 156, 30, new(text, 21, Palette.QuietOnDusk, Fonts.Bold) { Align = Align.Start });
            var count = well.AddText("Count", x + 112, 48, 156, 52, Label.Golden($"{coins}", 44));
            count.Align = Align.Start;
            return (well.AddPicture("Icon", x + 60, 56, new Icon(icon, 72)).Node, count);
        }
    }
}
