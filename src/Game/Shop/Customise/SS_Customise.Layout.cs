namespace Gridlume;

public sealed partial class SS_Customise
{
    public required Tabs Tabs { get; init; }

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

        // Avatars are for matches, and go with them.
        ItemKind[] kinds = [.. ItemKind.All.Where(kind => kind != ItemKind.Avatar || Run.Current.Preferences.GetInt("is_multiplayer_enabled_New", 1) != 0)];
        var end = Selling.AreAdsRemoved ? Stage.Height : 1028;
        var pages = body.Add(new Node("Pages") { Clips = true }.Place(0, 160, Stage.Width, end - 160));
        ItemShelf[] shelves = [.. kinds.Select(kind => ItemShelf.Add(pages, kind, tile => shop.OnTilePressed(tile)))];
        body.AddArea("Veil", 0, 160, Stage.Width, 20).Add(new SkyVeil(sky));
        body.AddArea("Veil", 0, end - 28, Stage.Width, 28).Add(new SkyVeil(sky) { IsAtFoot = true });

        body.AddButton("btnClose", 24, 24, 56, Tone.Dusk, GlyphKind.Back, () => shop.onCloseBtnPressed());
        body.AddText("Title", 100, 24, 336, 52, new("txtCustomize", 36) { Align = Align.Start, Shade = .45f });
        body.AddWallet(GameDataType.Coin, 452, () => shop.onAddCoinsBtnPressed());
        var tabs = body.AddTabs("Tabs", 24, 100, 592, 60, [.. kinds.Select(kind => (kind.Name, (Picture?)null, kind.Tab))]);
        foreach (var kind in kinds)
        {
            var tab = tabs.Node.Find(kind.Name)!;
            tab.AddPicture("Badge", tab.Width - 10, 5, new BadgePlate(14, 14, Tone.Rose)).Node.Active = !kind.IsSeen;
        }
        tabs.Chosen += index => shop.OnTabPressed(kinds[index]);
        shop = screen.Add(new SS_Customise { Tabs = tabs, Shelves = shelves, removeAdBtn = AddFoot(body, () => shop.onRemoveAdBtnPressed()) });
        return screen;
    }

    static Node AddFoot(Node body, Action pressed)
    {
        var foot = body.AddButton("removeAdBtn", 24, 1032, 592, 80, Tone.Dusk, pressed, 24, 6).Node;
        var bonus = new Label("txt_addCoin", 18, Palette.QuietOnDusk, Fonts.Reading).Filled(RemoteConfig.instance.remove_ads_CoinValue);
        foot.AddOfferTexts(new Icon(IconKind.NoAds, 54), new("txtProduct_RemoveAds", 21), bonus, 74);
        foot.AddPriceTag("btn", 456, 12, 120, 50, Tone.Paper, new Label(Selling.PriceOf(ProductIds.RemoveAds), 21));
        return foot;
    }
}
