using static Gridlume.SaleTextSet.SelectTextName;

namespace Gridlume;

/// <summary>The head of the coin shop while a sale runs: its title, the time left, and its first two offers.</summary>
static class SpecialSaleShopManage
{
    public const string Head = "mainSaleContent";

    public static void AddSale(this ShopSheet sheet, Action<Node> pressed)
    {
        var head = sheet.AddRow(Head, 44);
        var title = head.AddText("Title", 8, 0, 332, 44, new("txtSale", 30, Palette.Rose) { Align = Align.Start }).Node;
        title.Add<ShopScreenSetSaleTexture>();
        title.Theme(s_HeaderFontColor);
        head.AddCountdown(352, 0, s_TimerFontColor);
        foreach (var (i, product) in SpendTier.Of(SingleDaySaleController.Instance.HighestInAppAmount).Offers.Take(2).Index())
            sheet.Rows.AddSaleOffer($"Offer{i + 1}", product, isInShop: true, pressed);
    }
}
