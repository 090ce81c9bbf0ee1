namespace Gridlume;

/// <summary>What the shops and their popups are built of.</summary>
static class ShopParts
{
    /// <summary>Of what stands on a shop's sheet.</summary>
    public const float Width = 528;

    /// <summary>The more coins, the grander.</summary>
    public static Treasure TreasureOf(int coins, float width) => new(coins switch
    {
        < 400 => TreasureKind.Handful,
        < 900 => TreasureKind.Stacks,
        < 1200 => TreasureKind.Towers,
        < 2000 => TreasureKind.Purse,
        < 3500 => TreasureKind.Chest,
        _ => TreasureKind.Hoard,
    }, width);

    /// <summary>A price in coins, as it stands on a button.</summary>
    public static Graphic[] CoinPrice(int coins) => [new Image(new Icon(IconKind.Coin, 30) { Shade = .25f }), new Label(coins.Grouped(), 21)];

    /// <summary>The same for what a video pays.</summary>
    public static Graphic[] VideoPrice(float size = 21) => [new Image(new Icon(IconKind.Video, size * 1.5f) { Shade = .25f }), new Label("txtFree", size)];

    /// <summary>A slab with a price on it. It only looks like a button: all of what it lies on can be pressed.</summary>
    public static Node AddPriceTag(this Node parent, string name, float x, float y, float width, float height, Tone tone, params Graphic[] price)
    {
        var slab = parent.AddArea(name, x, y, width, height);
        slab.Add(new SlabSkin(tone, Math.Min(24, (height - 4) / 2), 4) { Shade = .28f });
        slab.AddRow("value", 10, 0, width - 20, height - 4, price).Gap = 8;
        return slab;
    }

    /// <summary>A card's price in coins. They are gone at once, so only a press on it, or right beside it, buys.</summary>
    public static Node AddCoinButton(this Node card, string name, float x, float y, float width, float height, int coins, Action pressed)
    {
        var price = card.AddButton(name, x, y, width, height, Tone.Dusk, pressed);
        price.Node.AddRow("value", 10, 0, width - 20, height - 4, CoinPrice(coins)).Gap = 8;
        price.Reach = card.AddArea("Foot", 6, y, card.Width - 12, card.Height - y - 6);
        return price.Node;
    }

    /// <summary>A pack that costs coins.</summary>
    public static void AddPack(this Node parent, string name, float x, float y, float width, Figure figure, Label amount, int coins, Action pressed)
    {
        Node price = null!;
        var tile = parent.AddPack(name, x, y, width, figure, amount, () => price.Hop());
        price = tile.AddCoinButton("btn", 16, 124, width - 32, 42, coins, pressed);
    }

    /// <summary>A pack that costs money, about which the store asks first.</summary>
    public static void AddPack(this Node parent, string name, float x, float y, float width, Figure figure, Label amount, Graphic[] price, Action pressed) =>
        parent.AddPack(name, x, y, width, figure, amount, pressed).AddPriceTag("btn", 16, 124, width - 32, 42, Tone.Dusk, price);

    /// <summary>A paper tile, 180 high: a picture, how many, and room for the price.</summary>
    static Node AddPack(this Node parent, string name, float x, float y, float width, Figure figure, Label amount, Action pressed)
    {
        var tile = parent.AddArea(name, x, y, width, 180);
        tile.Add(new Button(pressed));
        tile.Add(new SlabSkin(Tone.Paper, 24, 6) { Shade = .3f });
        tile.AddPicture("Picture", width / 2, 48, new Scene(figure, width - 16, 80));
        tile.AddText("desc", 10, 90, width - 20, 32, amount);
        return tile;
    }

    /// <summary>A quiet row on paper: a picture, a name, maybe a second line, and a button with the price.</summary>
    public static Node AddOffer(this Node parent, string name, Picture picture, Label title, Label? note, Graphic[] price, Action pressed, Tone? tone = null)
    {
        var height = note is null ? 72 : 84;
        var row = parent.AddSurface(name, 0, 0, Width, height, (w, h) => new Dent(w, h) { Strength = .55f }).Node;
        row.Add(new Button(pressed));
        row.AddOfferTexts(picture, title, note, height);
        row.AddButton("btn", Width - 156, height / 2 - 27, 140, 56, tone ?? Tone.Dusk, pressed, 24, 5).Node.AddRow("value", 10, 0, 120, 51, price).Gap = 8;
        return row;
    }

    /// <summary>The row that pays something for a video.</summary>
    public static Node AddVideoOffer(this Node parent, string name, IconKind icon, Label title, Action pressed, Tone? tone = null)
    {
        var row = parent.AddOffer(name, new Icon(icon, 54), title, Note("txtWatchVideo"), VideoPrice(), pressed, tone);
        row.Active = VideoOffer.IsSwitchedOn;
        return row;
    }

    /// <summary>The row that leads to the removal of ads.</summary>
    public static Node AddRemoveAdsOffer(this Node parent, Action pressed) => parent.AddOffer(
        "removeAdBtn", new Icon(IconKind.NoAds, 54), Title("txtProduct_RemoveAds"),
        RemoteConfig.instance.remove_ads_CoinValue is > 0 and var coins ? Note("txt_addCoin").Filled(coins) : null,
        [new Label(Selling.PriceOf(ProductIds.RemoveAds), 21)], pressed);

    public static void AddOfferTexts(this Node row, Picture picture, Label title, Label? note, float height)
    {
        var room = row.Width - 90 - 168;
        row.AddPicture("Icon", 48, height / 2, picture);
        row.AddText("desc", 90, height / 2 - (note is null ? 16 : 28), room, 32, title).Align = Align.Start;
        if (note is not null) row.AddText("Note", 90, height / 2 + 2, room, 26, note).Align = Align.Start;
    }

    public static Label Title(string text, float size = 21) => new(text, size, Palette.Ink);

    public static Label Note(string text) => new(text, 18, Palette.QuietOnPaper, Fonts.Reading);

    public static Label Filled(this Label label, object value)
    {
        label.Fill(value);
        return label;
    }

    /// <summary>Makes a screen a picture, a sentence and an OK.</summary>
    public static (Label Title, Label Text, Image Picture) AddShopNotice(this Node screen, string title, Picture picture, string text, Action ok)
    {
        var sheet = screen.AddPopup(340, 456).Sheet;
        sheet.AddButton("btnOk", 112, 328, 320, 88, Tone.Gold, "txtOk", 36, ok);
        return (
            sheet.AddTitle(title),
            sheet.AddText("Text", 32, 224, 480, 92, Label.Reading(text, Palette.QuietOnPaper, 25)),
            sheet.AddPicture("Picture", Popup.Width / 2, 140, picture));
    }
}
