using MULTI_PLAYER;

namespace Gridlume;

public sealed partial class WinnerScreen
{
    const float SheetTop = 168, ActionsY = 778;

    public static Node Layout()
    {
        var result = GamePlayer_Manager.I_mWinner;
        var screen = new Node(Name).Fill();
        screen.Add("Sky").Add(new Backdrop(SkyColor.Match) { Town = 1064 });
        if (result == 1) screen.AddPicture("Beams", 320, 190, new Beams(620)).Node.BeamOut();
        var confetti = screen.Add("confeti").Fill();

        // Handlers are bound once the screen is there to handle them.
        WinnerScreen winner = null!;

        if (GamePlayer_Manager.LocalPlayer.score > 0) TournamentBadge.Add(screen, 24, 22);
        screen.AddWallet(GameDataType.Coin, 232, () => winner.onAddCoinsBtnPressed(), width: 168);
        var lives = LifePanel.Add(screen, 412, 28);
        screen.AddButton("btnClose", 556, 20, 60, Tone.Rose, GlyphKind.Close, () => winner.onCloseBtnPressed());

        var sheet = screen.AddSheet("Sheet", 48, SheetTop, 544, 594).Node;
        if (result == 1) sheet.AddRibbon("txtYouWonMultip", 400);
        else sheet.AddTitle(result == 0 ? "txtMatchTied" : "txtOpponentWonMultip");
        AddScore(sheet);
        var (own, other) = (AddPlayer(sheet, isMe: true, result == 1), AddPlayer(sheet, isMe: false, result == -1));
        var message = AddMessage(sheet);
        var field = sheet.AddSurface("Winnings", 32, 338, 480, 96, (w, h) => Field.Warm(w, h)).Node;
        var chat = screen.Add(new GameplayChat
        {
            Emoji_UserLeft = GameplayChat.AddBubble(sheet, "Emoji_UserLeft", 60, 88, new(76, 60, 14, 42)),
            Emoji_UserRight = GameplayChat.AddBubble(sheet, "Emoji_UserRight", 484, 88, new(76, 60, -14, 42)),
        });
        var again = AddMainButton(sheet, "PlayButton", "txtNewMatch", () => winner.OnNewOpponentBtnPressed()).Node;
        again.Active = false;

        winner = screen.Add(new WinnerScreen
        {
            opponent = message,
            Anims = screen.Add(new WinnerScreenAnims
            {
                Own = own,
                Other = other,
                Hearts = lives.Node.Find("Icon")!,
                coinCanvasGroup = field.AddRow("Pot", 0, 0, 480, 96, new Image(new Icon(IconKind.Coins, 76)), Amount($"{2 * MatchStakes.Bet}")).Node,
                Gains = AddGains(field, result),
                Confetti = confetti,
            }),
            rematchButton = AddMainButton(sheet, "rematchButton", "txtRematch", () => winner.OnRematchBtnPressed()),
            PlayButton = again,
            Lives = lives,
            Chat = chat,
        });
        AddActions(screen, winner, canShare: result == 1);
        return screen;
    }

    static Label Amount(string text) => new(text, 44, Palette.WarmInk) { Lip = Tone.Gold.Lip!.Value };

    static void AddScore(Node sheet)
    {
        var line = sheet.AddArea("resultText", 172, 156, 200, 64);
        line.AddText("Own", 0, 0, 76, 64, new($"{GamePlayer_Manager.LocalPlayer.score}", 56, 0xFF2F79D4) { Align = Align.End });
        line.AddText("Dash", 76, 0, 48, 60, new("-", 56, 0xFFC9B28A));
        line.AddText("Other", 124, 0, 76, 64, new($"{GamePlayer_Manager.GetOpponent_Vs2Player.score}", 56, 0xFFDC3E66) { Align = Align.Start });
    }

    /// <returns>The portrait.</returns>
    static Node AddPlayer(Node sheet, bool isMe, bool hasWon)
    {
        var player = isMe ? GamePlayer_Manager.LocalPlayer : GamePlayer_Manager.GetOpponent_Vs2Player;
        var (x, inwards) = isMe ? (104f, 1) : (440f, -1);
        if (hasWon) sheet.AddPicture("Glow", x, 190, new Aura(128, 136, 32, 7) { Strength = .55f });
        var portrait = sheet.AddPortrait(isMe ? "me" : "opponent", x - 64, 124, 128, Avatar.Stranger, isMe ? Tone.Blue : Tone.Rose);
        if (hasWon) sheet.AddPicture(isMe ? "LeftCrown" : "RightCrown", x, 104, new Icon(IconKind.Crown, 72)).Node.Kindle(.5f);
        var (star, ring) = sheet.AddLeague("League", x + inwards * 60, 240, 56, 1, 0);
        if (isMe) ring.Node.Add(new setPlayerLeague { starimg = star, BlueRing = ring, isWinnerScreen = true });
        portrait.Node.Add(new UpdatePlayerInfo { isOtherPlayer = !isMe, playerPhoto = portrait, PlayerRankImg = isMe ? null : star });
        // The tournament's board, which opens over this screen, leads to the avatars.
        if (isMe) portrait.Node.Add(new LeaderboardAvtar { Avtar = portrait });
        var name = sheet.AddText("Name", x - 84, 270, 168, 28, Label.Plain(player.ShortName, 21, Palette.Ink));
        if (isMe) name.Node.Add(new OwnName(name));
        sheet.AddComputerTag(x, 314).Active = player.isAI;
        return portrait.Node;
    }

    static USER AddMessage(Node sheet)
    {
        var popup = sheet.AddPicture("rematchMsgPopUp", 284, 100, new SpeechBubble(216, 60, 104, 44)).Node;
        popup.Active = false;
        return new(popup, popup.AddText("Text", 14, 0, 188, 54, new("", 21, Palette.Ink)));
    }

    static Node AddGains(Node field, int result)
    {
        Graphic[] coins = [new Image(new Icon(IconKind.Coin, 68) { Shade = .3f }), Amount($"+{MatchStakes.instance.Paid}")];
        var items = result switch
        {
            1 => [.. coins, new Label("  ", 44), new Image(new Icon(IconKind.Heart, 64) { Shade = .3f }), Amount("+1")],
            0 => coins,
            _ => [new Label("txtBetterLuck", 25, Palette.WarmInk)],
        };
        var gains = field.AddRow("Gains", 16, 0, 448, 96, items).Node;
        gains.Opacity = 0;
        return gains;
    }

    static Button AddMainButton(Node sheet, string name, string text, Action pressed)
    {
        var button = sheet.AddButton(name, 32, 454, 480, 104, Tone.Gold, pressed);
        button.Node.AddRow("Row", 16, 0, 448, 96, new Image(new Icon(IconKind.Heart, 52) { Shade = .3f }), new Label(text, 44));
        return button;
    }

    static void AddActions(Node screen, WinnerScreen winner, bool canShare)
    {
        const float side = 80, pitch = 108;
        List<(string Name, Picture Icon, string Text, Action Pressed)> actions =
        [
            ("btnNewOpponent", new Icon(IconKind.Duo, 54), "txtNewOpponent", winner.OnNewOpponentBtnPressed),
            ("btnLeagueInfo", new Icon(IconKind.Star, 54), "txtLeagues", winner.onLeagueInfoBtnPressed),
        ];
        if (TournamentController.IsOffered)
            actions.Insert(1, ("btnLeaderboard", new Icon(IconKind.Crown, 54), "txtMatchRanking", winner.OnLeaderboardButtonPressed));
        if (canShare) actions.Add(("btnShare", new Glyph(GlyphKind.Share, 44, Palette.Cream), "txtShare", winner.OnShareBtnPressed));
        if (GameplayChat.IsOn) actions.Add(("btnEmoji", new Emoji(EmojiKind.Laughing, 54), "txtMatchEmojis", winner.Chat.OnEmojiBtnPressed));
        var x = (Stage.Width - side - (actions.Count + 1) * pitch) / 2;
        foreach (var (name, icon, text, pressed) in actions)
        {
            var button = screen.AddButton(name, x += pitch, ActionsY, side, side, Tone.Dusk, pressed);
            button.Node.AddPicture("Icon", side / 2, 37, icon);
            button.Reach = button.Node.AddText("Text", -12, 86, side + 24, 22, new(text, 16, Palette.QuietOnDusk)).Node;
        }
        winner.Chat.AddPanel(screen, 48, ActionsY + 128, tailX: x + side / 2, tailY: ActionsY + 112);
    }
}
