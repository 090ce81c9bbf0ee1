using System.Numerics;

namespace Gridlume;

public sealed partial class MainScreen
{
    // The name flies here from the loading scene.
    public const float LogoTile = 92;
    public static readonly Vector2 LogoPlace = new(320, -228.6f);

    /// <summary>For the buttons' handlers: the screen is there by the time that one of them is pressed.</summary>
    static MainScreen Home => instance!;

    public static Node Layout()
    {
        var screen = new Node("MainScreen").Fill();
        AddSky(screen);
        var panel = screen.Add("MainContent").Fill().Add("Panel").Fill().Add("Buttons").Fill();
        var logo = panel.AddPicture("Logo", LogoPlace.X, -LogoPlace.Y, new Logo(LogoTile)).Node;
        var face = AddHead(panel);

        var awards = AddSide(panel, "btnAchievement", 24, 120, IconKind.Trophy, "txtAwards", () => Home.OnAchievementButtonPressed());
        AddSide(panel, "btnDictionary", 24, 232, IconKind.WordBook, "txtWords", () => Home.Btn_Dictionary_ToalWord());
        var ranking = AddSide(panel, "btnLeaderboard", 548, 120, IconKind.Crown, "txtMatchRanking", () => Home.OnLeaderboardButtonClick());
        var noAds = AddSide(panel, "btnRemoveAds", 548, 232, IconKind.NoAds, "txtNoAds", () => Home.OnRemoveAdsButtonPressed());
        var shop = AddSide(panel, "ShopButton", 548, 232, IconKind.Coins, "txtShop", () => Home.OnShopButtonPressed());

        var classic = AddClassic(panel);
        var casual = AddMode(panel, GameMode.Casual, 0, "txt_levelNo");
        var daily = AddMode(panel, GameMode.DailyPuzzle, 1, "txtDailyPuzzleInfo", () => Home.OnDailyPuzzleButtonPressed());
        var rush = AddMode(panel, GameMode.RushMode, 2, "txtRushInfo", () => Home.OnRushModeButtonPressed());
        var rising = AddRising(panel, 3);
        var extra = AddMode(panel, GameMode.ExtraMode, 4, "txtExtraModeInfo", () => Home.OnExtraModeButtonPressed());
        var match = AddMatch(panel, 5);
        Bind(classic, ButtonEventNames.OnClickClassic, () => Home.OnClassicButtonPressed());
        Bind(casual, ButtonEventNames.OnClickCasual, () => Home.OnCasualButtonPressed());
        Bind(match, ButtonEventNames.OnClickMultiPlayerMode, () => Home.OnMultiplayerButtonPressed());
        screen.Add(new ManageMainSceneForMultiplayer { MultiplayerButton = match.Button.Node, ProfileButton = face.Node.Parent! });

        var (extras, sale, promotion) = AddExtras(panel);
        panel.AddText("Maker", 220, 1094, 200, 24, new("Quillmoor", 16, Palette.Haze.Fade(.7f), Fonts.Bold.Spaced(.06f)));
        MainScreenUiSetter.Add(screen, panel, logo, [classic, casual, daily, rush, rising, extra, match]);

        screen.Add(new MainScreen
        {
            Face = face,
            Extras = extras,
            achievementNotification = awards.AddBadge("achievementNotification", 64, 4, "", 28),
            AchievementHelp = AddRewardHint(awards, () => Home.OnAchievementHelpBG()),
            RankingButton = ranking,
            TournamentButton = extras.Find("TournamentButton")!,
            rateUsButton = extras.Find("rateUsButton")!,
            classicText = classic.Info!,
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

    static void AddSky(Node screen)
    {
        screen.Add("Sky").Add(new Backdrop(SkyColor.Dusk) { Town = 988, Lamps = [(320, 278, 377, .5f)] });
        var dress = screen.Add("SaleTheme");
        dress.Add(new Image());
        dress.Add(new SaleThemeTextureSet(SaleArt.HomeBackdrop));
        screen.Add("Lanterns").Add(new Lanterns((404, 1006, 22), (232, 990, 16)));
    }

    /// <summary>The profile, what the player has, and the settings.</summary>
    /// <returns>The player's face.</returns>
    static Image AddHead(Node panel)
    {
        var profile = panel.AddButton("btnProfile", 24, 24, 56, 56, Tone.Paper, () => Home.OnProfileButtonPressed(), 18, 4);
        panel.AddWallet(GameDataType.Coin, 96, () => Home.onAddCoinsBtnPressed(), width: 168);
        panel.AddWallet(GameDataType.Key, 276, width: 124);
        panel.AddWallet(GameDataType.WordRevealPower, 412, width: 124);
        panel.AddButton("btnSettings", 560, 24, 56, Tone.Dusk, GlyphKind.Gear, () => Home.OnSettingsButtonPressed());
        return profile.Node.AddArea("Face", 6, 4, 44, 44).Add(new Image());
    }

    static Node AddSide(Node panel, string name, float x, float y, IconKind icon, string text, Action pressed)
    {
        var button = panel.AddButton(name, x, y, 68, 70, Tone.Dusk, pressed);
        button.Node.AddPicture("Icon", 34, 32, new Icon(icon, 48));
        var label = new Label(text, 16, Palette.QuietOnDusk) { Wraps = true, VerticalAlign = Align.Start };
        button.Reach = button.Node.AddText("Text", -12, 73, 92, 44, label).Node;
        return button.Node;
    }

    static ModeCard AddClassic(Node panel)
    {
        var button = panel.AddButton("btnClassic", 24, 376, 592, 168, Tone.Gold);
        var card = button.Node;
        card.AddPicture("Light", 296, 80, new Gleam(592, 160, 32, 0xFFFFF8D8, Palette.Gold, 456, 54, 240, .75f));
        var teaser = card.AddPicture("Board", 452, 68, LocaleManager.Instance.GetSpriteFromID("Home", "Teaser")!);
        teaser.Node.Add(new LocaleImage { loadFolderName = "Home", imageID = "Teaser" });
        var title = card.AddText("Title", 32, 20, 290, 76, new("txtClassic", 56) { Align = Align.Start });
        var info = card.AddText("Info", 34, 90, 290, 56, Label.Reading("txtClassicInfo", 0xFF7A3C0C));
        (info.Align, info.VerticalAlign) = (Align.Start, Align.Start);
        return new(button, title, info);
    }

    /// <param name="place">In rows of two below the classic card, from 0.</param>
    static ModeCard AddMode(Node panel, GameMode mode, int place, string info, Action? pressed = null)
    {
        var (row, column) = Math.DivRem(place, 2);
        var (name, icon, light, title) = PuzzleModes.Of(mode).Face;
        return panel.AddModeCard(name, 24 + column * 304, 560 + row * 136, 288, 120, icon, light, title, info, pressed);
    }

    /// <summary>A small second button leads to their map, and to their boards without a timer.</summary>
    static ModeCard AddRising(Node panel, int place)
    {
        var rising = AddMode(panel, GameMode.UpWord_Timer, place, "txtUniqueMode", () => Home.OnUpwordPlayButtonPressed());
        var card = rising.Button.Node;
        rising.Info!.Node.Place(104, 62, 128, 26);
        card.Find("Cells")!.Active = false;
        var chooser = card.AddButton("btnUpwordChooser", 236, 62, 44, 44, Tone.Paper, () => Home.OnUpwordChooserButtonPressed(), 14, 4);
        chooser.Node.AddSign("Sign", 22, 20, GlyphKind.Cells, 26);
        return rising;
    }

    /// <summary>Its line is the bet, in coins.</summary>
    static ModeCard AddMatch(Node panel, int place)
    {
        var match = AddMode(panel, GameMode.Multiplayer, place, "");
        match.Button.Node.AddPicture("Coin", 116, 75, new Icon(IconKind.Coin, 26) { Shade = .2f });
        match.Info!.Node.Place(136, 62, 140, 26);
        return match;
    }

    static void Bind(ModeCard card, ButtonEventNames name, Action pressed) => card.Button.Node.Add(new ButtonEvents(name)).AddListener(pressed);

    /// <summary>The row of small buttons at the foot. Each appears when there is something to it.</summary>
    static (Node Row, SaleContainer Sale, Node Promotion) AddExtras(Node panel)
    {
        var bottom = panel.AddArea("BottomContainer", 24, 1024, 592, 60).Add<CustomTransfromSetter>().Node;
        var row = bottom.AddArea("HorizontalContainer", 0, 0, 592, 60).Add(new Row { Gap = 16 }).Node;
        HugeGiftHandler.Add(row, 0, 0);
        var sale = SaleContainer.Add(row, () => Home.OnSingleDaySale());
        AddTournamentButton(row, () => Home.OnLeaderboardButtonClick());
        var promotion = SpotAdMainScreen.Add(row, () => Home.OnSpotAdButtonPressed());
        AddSignInButtons(row, () => Home.OnGPGSBtnPressed(), () => Home.OnFBButtonPressed());
        AddRateButton(row, () => Home.OnRateUsButtonPressed());
        return (row, sale, promotion);
    }
}
