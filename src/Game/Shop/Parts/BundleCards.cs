namespace Gridlume;

/// <summary>Coins and powers for one price, on a lit card that is pressed as a whole.</summary>
static class BundleCards
{
    public const float TileWidth = 256, TileHeight = 220, RowHeight = 140;

    /// <summary>Half as wide as a shop.</summary>
    public static Node AddBundleTile(this Node parent, string name, float x, SkuData product, TreasureKind picture, Action pressed)
    {
        var card = parent.AddCard(name, x, TileWidth, TileHeight, picture, 64, 54, pressed);
        card.AddText("coin", 120, 14, 116, 48, new(product.Rewards.Coins.Grouped(), 36) { Align = Align.End });
        card.AddText("Unit", 120, 60, 116, 26, new("txtCoins", 18, Palette.QuietOnDusk, Fonts.Reading) { Align = Align.End });
        card.AddPowers(product.Rewards, 14, 106, TileWidth - 28, Align.Middle);
        card.AddPriceTag("btn-buy", 16, 150, TileWidth - 32, 48, Tone.Paper, new Label(product.price, 25));
        return card;
    }

    /// <summary>As wide as a shop.</summary>
    public static Node AddBundleRow(this Node parent, string name, SkuData product, TreasureKind picture, Action pressed, Tone? priceTone = null)
    {
        var card = parent.AddCard(name, 0, ShopParts.Width, RowHeight, picture, 72, 66, pressed);
        card.AddText("coin", 140, 20, 216, 48, new Label("txt_coinCount", 36) { Align = Align.Start }.Filled(product.Rewards.Coins.Grouped()));
        card.AddPowers(product.Rewards, 140, 76, 216, Align.Start);
        card.AddPriceTag("btn-buy", 372, 38, 140, 62, priceTone ?? Tone.Paper, new Label(product.price, 25));
        return card;
    }

    static Node AddCard(this Node parent, string name, float x, float width, float height, TreasureKind picture, float pictureX, float pictureY, Action pressed)
    {
        var card = parent.AddButton(name, x, 0, width, height, Tone.Dusk, pressed, 24, 6).Node;
        card.AddPicture("Light", width / 2, (height - 6) / 2, new Gleam(width, height - 6, 24, 0xFFFF7A6A, Palette.Dusk, pictureX, pictureY, 140, .62f));
        card.AddPicture("img-coin", pictureX, pictureY, new Treasure(picture, 108));
        return card;
    }

    /// <summary>Pictures with their numbers. A wider gap before the next picture shows which number is whose.</summary>
    static void AddPowers(this Node card, Grant grant, float x, float y, float width, Align align)
    {
        var items = grant.Offered.SelectMany(power => new Graphic[]
        {
            new Label("\u00A0", 30), new Image(new Icon(Prize.IconOf(power.Kind), 34)), new Label($"x{power.Count}", 21),
        });
        var row = card.AddRow("powers", x, y, width, 38, [.. items.Skip(1)]);
        (row.Gap, row.Align) = (4, align);
    }
}
