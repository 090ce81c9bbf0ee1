namespace Gridlume;

public sealed partial class SS_Customise
{
    const float PagesTop = 160, PagesEnd = 1028, PagesWidth = Stage.Width + 2 * Page.Margin, VeilHeight = 28;

    public required Tabs Tabs { get; init; }
    public required Node Pages { get; init; }
    public required Node FootVeil { get; init; }

    /// <summary>In the order of the tabs.</summary>
    public required IReadOnlyList<ItemShelf> Shelves { get; init; }

    public static Node Layout()
    {
        SS_Customise shop = null!;
        var screen = new Node("P_Customise").Fill();
        var behind = screen.Add("BlackBg").Fill();
        var sky = behind.Add(new Backdrop(SkyColor.Dusk));
        behind.Add<FadeObjectAnim>();
        behind.Add<TouchShield>();
        var body = screen.Add("MainContent").Fill();
        body.Add<ScaleObjectAnim>();

        var pages = body.Add(new Node("Pages") { Clips = true }.Place(-Page.Margin, PagesTop, PagesWidth, Stage.Height - PagesTop));
        ItemShelf[] shelves = [.. ItemKind.All.Select(kind => ItemShelf.Add(pages, kind, tile => shop.OnTilePressed(tile)))];
        body.AddArea("Veil", -Page.Margin, PagesTop, PagesWidth, 20).Add(new SkyVeil(sky));
        var footVeil = body.AddArea("FootVeil", 0, 0, PagesWidth, VeilHeight).Add(new SkyVeil(sky) { IsAtFoot = true });

        body.AddButton("btnClose", 24, 24, 56, Tone.Dusk, GlyphKind.Back, () => shop.onCloseBtnPressed());
        body.AddText("Title", 100, 24, 336, 52, new("txtCustomize", 36) { Align = Align.Start, Shade = .45f });
        body.AddWallet(GameDataType.Coin, 452, () => shop.onAddCoinsBtnPressed());
        shop = screen.Add(new SS_Customise
        {
            Tabs = AddTabs(body),
            Shelves = shelves,
            Pages = pages,
            FootVeil = footVeil.Node,
            removeAdBtn = AddFoot(body, () => shop.onRemoveAdBtnPressed()),
        });
        Action[] tabButtons = [shop.onPatternBtnPressed, shop.onFontBtnPressed, shop.onColorBtnPressed, shop.onAvatarBtnPressed];
        shop.Tabs.Chosen += index => tabButtons[index]();
        return screen;
    }

    protected override void ShowRemoveAds()
    {
        base.ShowRemoveAds();
        Arrange();
    }

    /// <summary>Without the row at the foot, the tiles reach down to the window's edge.</summary>
    public void Arrange()
    {
        var end = removeAdBtn.Active ? PagesEnd : Stage.Height + ExtraTallDeviceController.Overhang;
        Pages.Place(-Page.Margin, PagesTop, PagesWidth, end - PagesTop);
        FootVeil.Place(-Page.Margin, end - VeilHeight, PagesWidth, VeilHeight);
    }

    /// <summary>Each has a dot until the player has looked at it. Without matches only the profile and the leaderboard lead to the avatars.</summary>
    static Tabs AddTabs(Node body)
    {
        var kinds = ItemKind.All.Where(kind => MatchEntry.IsOffered || kind != ItemKind.Avatar).ToArray();
        var tabs = body.AddTabs("Tabs", 24, 100, 592, 60, [.. kinds.Select(kind => (kind.Name, (Picture?)null, kind.Tab))]);
        foreach (var kind in kinds)
        {
            var tab = tabs.Node.Find(kind.Name)!;
            tab.AddPicture("Badge", tab.Width - 10, 5, new BadgePlate(14, 14, Tone.Rose)).Node.Active = !kind.IsSeen;
        }
        return tabs;
    }

    static Node AddFoot(Node body, Action pressed)
    {
        var foot = body.AddButton("removeAdBtn", 24, 1032, 592, 80, Tone.Dusk, pressed, 24, 6).Node;
        var bonus = RemoteConfig.instance.remove_ads_CoinValue is > 0 and var coins
            ? new Label("txt_addCoin", 18, Palette.QuietOnDusk, Fonts.Reading).Filled(coins)
            : null;
        foot.AddOfferTexts(new Icon(IconKind.NoAds, 54), new("txtProduct_RemoveAds", 21), bonus, 74);
        foot.AddPriceTag("btn", 456, 12, 120, 50, Tone.Paper, new Label(Selling.PriceOf(ProductIds.RemoveAds), 21));
        return foot;
    }
}
