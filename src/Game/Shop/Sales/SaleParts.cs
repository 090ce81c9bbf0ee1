using static Gridlume.SaleTextSet.SelectTextName;

namespace Gridlume;

/// <summary>What the screens of a sale are built of.</summary>
static class SaleParts
{
    /// <summary>Its texts take their colour from a column of the sale sheet.</summary>
    public static void Theme(this Node node, SaleTextSet.SelectTextName column) => node.Add(new SaleTextSet(column));

    /// <summary>The time left, in a well 176 wide.</summary>
    public static void AddCountdown(this Node parent, float x, float y, SaleTextSet.SelectTextName column)
    {
        var well = parent.AddSurface("Countdown", x, y, 176, 44, (w, h) => new Well(w, h, 22) { OnPaper = true }).Node;
        well.AddPicture("Icon", 26, 22, new Icon(IconKind.Clock, 34));
        var time = well.AddText("txtTimer", 50, 0, 114, 44, new("", 21)).Node;
        time.Add<SingleDaySaleTimer>();
        time.Theme(column);
    }

    /// <summary>A bundle of the sale, with a tag that says how good a deal it is.</summary>
    /// <param name="isInShop">The coin shop has colours of its own.</param>
    public static Node AddSaleOffer(this Node parent, string name, SkuData product, bool isInShop, Action<Node> pressed)
    {
        Node card = null!;
        card = parent.AddBundleRow(name, product, ShopParts.TreasureOf(product.Rewards.Coins, 0).Kind, () => pressed(card), Tone.Gold);
        card.Add(new StoreSKU(product));
        card.Find("coin")!.Theme(isInShop ? s_CoinFontColor : CoinFontColor);
        card.Find("powers")!.Theme(isInShop ? s_RewardFontColor : RewardFontColor);
        card.Find("btn-buy")!.Theme(isInShop ? s_BuybtnFontColor : BuybtnFontColor);

        var figure = new Label($"{product.discount}{(IsDealAPercentage ? "%" : "x")}", 21);
        var word = new Label(IsDealAPercentage ? "txtMore" : "txtValue", 18);
        var tag = card.AddSlab("imgDiscount", 372, 10, 140, 34, Tone.Rose, 15, 3).Node;
        tag.AddRow("Row", 8, 0, 124, 31, figure, word).Gap = 6;
        figure.Node.Theme(isInShop ? s_DiscountTagFontColor : DiscountTagFontColor);
        word.Node.Theme(isInShop ? s_DiscountTag2FontColor : DiscountTag2FontColor);
        card.Find("btn-buy")!.Y -= 14;
        return card;
    }

    /// <summary>The figure of an offer for those who have paid before. For the others it is a multiple of the value.</summary>
    static bool IsDealAPercentage => SingleDaySaleController.Instance.HighestInAppAmount > 0;

    /// <summary>Five times the value is 400 percent more, not 5.</summary>
    public static int PercentMore(SkuData product) => IsDealAPercentage ? product.discount : (product.discount - 1) * 100;

    public static Node AddMoreDeals(this Node rows, string name, Action pressed)
    {
        var button = rows.AddButton(name, 0, 0, ShopParts.Width, 68, Tone.Dusk, "txtMoreDeals", 25, pressed).Node;
        button.Theme(MoreDealFontColor);
        return button;
    }
}
