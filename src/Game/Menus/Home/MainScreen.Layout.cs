using System.Numerics;
using SkiaSharp;

namespace Gridlume;

public sealed partial class MainScreen
{
    // The name flies here from the loading scene.
    public const float LogoTile = 92;
    public static readonly Vector2 LogoPlace = new(320, -228.6f);

    public static Node Layout()
    {
        var screen = new Node("MainScreen").Fill();
        screen.Add("Sky").Add(new Backdrop(SkyColor.Dusk) { Town = 988, Lamps = [(320, 278, 377, .5f)] });
        var dress = screen.Add("SaleTheme");
        dress.Add(new Image());
        dress.Add(new SaleThemeTextureSet(SaleArt.HomeBackdrop));
        screen.Add("Lanterns").Add(new Lanterns((404, 1006, 22), (232, 990, 16)));
        var panel = screen.Add("MainContent").Fill().Add("Panel").Fill().Add("Buttons").Fill();
        var logo = panel.AddPicture("Logo", LogoPlace.X, -LogoPlace.Y, new Logo(LogoTile)).Node;

        // Handlers are bound once the screen is there to handle them.
        MainScreen home = null!;

        var profile = panel.AddButton("btnProfile", 24, 24, 56, 56, Tone.Paper, () => home.OnProfileButtonPressed(), 18, 4);
        var face = profile.Node.AddArea("Face", 6, 4, 44, 44).Add<Image>(new());
        var coins = panel.AddPurse("Coins", 96, 28, 168, IconKind.Coin, "", more: "btnAddCoins");
        coins.More!.Pressed += () => home.onAddCoinsBtnPressed();
        var keys = panel.AddPurse("Keys", 276, 28, 124, IconKind.Key, "");
        var magnifiers = panel.AddPurse("Magnifiers", 412, 28, 124, IconKind.Magnifier, "");
        panel.AddButton("btnSettings", 560, 24, 56, Tone.Dusk, GlyphKind.Gear, () => home.OnSettingsButtonPressed());
        Count(GameDataType.Coin, coins);
        Count(GameDataType.Key, keys);
        Count(GameDataType.WordRevealPower, magnifiers);

        var awards = AddSide(panel, "btnAchievement", 24, 120, IconKind.Trophy, "txtAwards", () => home.OnAchievementButtonPressed());
        AddSide(panel, "btnDictionary", 24, 232, IconKind.WordBook, "txtWords", () => home.Btn_Dictionary_ToalWord());
        AddSide(panel, "btnLeaderboard", 548, 120, IconKind.Star, "txtMatchRanking", () => home.OnLeaderboardButtonClick());
        var noAds = AddSide(panel, "btnRemoveAds", 548, 232, IconKind.NoAds, "txtNoAds", () => home.OnRemoveAdsButtonPressed());
        var shop = AddSide(panel, "ShopButton", 548, 232, IconKind.Coins, "txtShop", () => home.OnShopButtonPressed());

        var classic = panel.AddButton("btnClassic", 24, 376, 592, 168, Tone.Gold);
        classic.Node.Add(new ButtonEvents(ButtonEventNames.OnClickClassic)).AddListener(() => home.OnClassicButtonPressed());
        classic.Node.AddPicture("Light", 296, 80, new Gleam(592, 160, 32, 0xFFFFF8D8, Palette.Gold, 456, 54, 240, .75f));
        var teaser = classic.Node.AddPicture("Board", 452, 68, LocaleManager.Instance.GetSpriteFromID("Home", "Teaser")!);
        teaser.Node.Add(new LocaleImage { loadFolderName = "Home", imageID = "Teaser" });
        classic.Node.AddText("Title", 32, 20, 290, 76, new("txtClassic", 56) { Align = Align.Start });
        var left = classic.Node.AddText("Info", 34, 90, 290, 56, Label.Reading("txtClassicInfo", 0xFF7A3C0C));
        (left.Align, left.VerticalAlign) = (Align.Start, Align.Start);

        var casual = panel.AddModeCard("btnCasual", 24, 560, 288, 120, IconKind.Cup, 0xFFFF86B8, "txtCasual", "txt_levelNo");
        casual.Button.Node.Add(new ButtonEvents(ButtonEventNames.OnClickCasual)).AddListener(() => home.OnCasualButtonPressed());
        var daily = panel.AddModeCard("btnDailyPuzzle", 328, 560, 288, 120, IconKind.Calendar, 0xFFFF6A7A, "txtDailyPuzzle", "txtDailyPuzzleInfo", () => home.OnDailyPuzzleButtonPressed());
        var rush = panel.AddModeCard("btnRush", 24, 696, 288, 120, IconKind.Bolt, 0xFFFFA23A, "txtRush", "txtRushInfo", () => home.OnRushModeButtonPressed());
        var rising = panel.AddModeCard("btnUpwords", 328, 696, 288, 120, IconKind.Rows, 0xFF3AD0A0, "txtRisingRows", "txtUniqueMode", () => home.OnUpwordPlayButtonPressed());
        rising.Info!.Node.Place(104, 62, 128, 26);
        rising.Button.Node.Find("Cells")!.Active = false;
        rising.Button.Node.AddButton("btnUpwordChooser", 236, 62, 44, 44, Tone.Paper, () => home.OnUpwordChooserButtonPressed(), 14, 4).Node.AddSign("Sign", 22, 20, GlyphKind.Cells, 26);
        var extra = panel.AddModeCard("btnExtraMode", 24, 832, 288, 120, IconKind.Puzzle, 0xFF42B4FF, "txtExtra", "txtExtraModeInfo", () => home.OnExtraModeButtonPressed());
        var match = panel.AddModeCard("btnMultiplayer", 328, 832, 288, 120, IconKind.Duo, 0xFFFF6A9A, "txtTwoPlayers", "");
        match.Button.Node.Add(new ButtonEvents(ButtonEventNames.OnClickMultiPlayerMode)).AddListener(() => home.OnMultiplayerButtonPressed());
        screen.Add(new ManageMainSceneForMultiplayer { MultiplayerButton = match.Button.Node, ProfileButton = profile.Node });
        // The bet is a number of coins.
        match.Button.Node.AddPicture("Coin", 116, 75, new Icon(IconKind.Coin, 26) { Shade = .2f });
        match.Info!.Node.Place(136, 62, 140, 26);

        // Each of these appears when there is something to it.
        var bottom = panel.AddArea("BottomContainer", 24, 1024, 592, 60).Add<CustomTransfromSetter>().Node;
        var extras = bottom.AddArea("HorizontalContainer", 0, 0, 592, 60).Add(new Row { Gap = 16 }).Node;
        HugeGiftHandler.Add(extras, 0, 0);
        var sale = SaleContainer.Add(extras, () => home.OnSingleDaySale());
        AddTournamentButton(extras, () => home.OnLeaderboardButtonClick());
        var promotion = SpotAdMainScreen.Add(extras, () => home.OnSpotAdButtonPressed());
        AddSignInButtons(extras, () => home.OnGPGSBtnPressed(), () => home.OnFBButtonPressed());
        AddExtra(extras, "rateUsButton", new Icon(IconKind.Heart, 42));
        extras.Find("rateUsButton")!.Get<Button>()!.Pressed += () => home.OnRateUsButtonPressed();

        panel.AddText("Maker", 220, 1094, 200, 24, new("Quillmoor", 16, Palette.Haze.Fade(.7f), Fonts.Bold.Spaced(.06f)));

        var night = screen.Add("BlackBg", n =>
        {
            n.Active = false;
            n.Fill().Add(new Night());
            n.Add<TouchShield>();
        });
        var hand = classic.Node.AddPicture("help_anim", 482, 108, new PointingHand(148, Pressing: true)).Node;
        hand.Active = false;
        var entrance = panel.Add(new MainScreenUiSetter
        {
            ButtonForScaleAnim = [classic.Node, casual.Button.Node, daily.Button.Node, rush.Button.Node, rising.Button.Node, extra.Button.Node, match.Button.Node],
            Logo = logo,
            Hand = hand,
            Night = night.Get<Night>()!,
        });
        night.Get<TouchShield>()!.Touched += entrance.EndHint;

        home = screen.Add(new MainScreen
        {
            Face = face,
            Extras = extras,
            achievementNotification = awards.AddBadge("achievementNotification", 64, 4, "", 28),
            AchievementHelp = AddRewardHint(awards, () => home.OnAchievementHelpBG()),
            TournamentButton = extras.Find("TournamentButton")!,
            rateUsButton = extras.Find("rateUsButton")!,
            classicText = left,
            casualText = casual.Info!,
            UpwordsDescText = rising.Info!,
            UpwordsReplayIcon = rising.Button.Node.AddSign("Replay", 184, 74, GlyphKind.Replay, 22, Palette.QuietOnDusk).Node,
            modesText = extra.Info!,
            MultiplayerBetValue = match.Info!,
            dpNotification = daily.Button.Node.AddBadge("New", 254, 4, "txtNew", 28).Node,
            btnRemoveAds = noAds,
            ShopButton = shop,
            btnSingleDaySale = sale,
            SpotAdObject = promotion,
        });
        return screen;
    }

    static void Count(GameDataType type, Purse purse) => purse.Node.Add(new TextStatusUpdater { curruntDataType = type, curruntText = purse.Count });

    static Node AddSide(Node panel, string name, float x, float y, IconKind icon, string text, Action pressed)
    {
        var button = panel.AddButton(name, x, y, 68, 70, Tone.Dusk, pressed).Node;
        button.AddPicture("Icon", 34, 32, new Icon(icon, 48));
        button.AddText("Text", -12, 73, 92, 44, new(text, 16, Palette.QuietOnDusk) { Wraps = true, VerticalAlign = Align.Start });
        return button;
    }

    static void AddExtra(Node extras, string name, Picture picture)
    {
        var button = extras.AddButton(name, 0, 0, 60, 60, Tone.Dusk, null, 18, 4).Node;
        button.AddPicture("Icon", 30, 28, picture);
        button.Active = false;
    }
}
