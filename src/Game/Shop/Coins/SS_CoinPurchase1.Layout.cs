using Quillmoor.Controllers;

namespace Gridlume;

public sealed partial class SS_CoinPurchase1
{
    /// <summary>Above the starter bundles.</summary>
    const float Caption = 36;

    public static Node Layout()
    {
        SS_CoinPurchase1 shop = null!;
        var screen = new Node("P_CoinPurchase1");
        var sheet = ShopSheet.Add(screen, "txtCoinShop", () => shop.onCloseBtnPressed());
        sheet.Body.AddWallet(GameDataType.Coin, 24);
        // Who comes from the sale's screen has seen its offers.
        var showsSale = SingleDaySaleController.Instance.isSingleDaySaleAvailable && !StackManager.Instance.isOpenFromSaleScreen;
        if (showsSale) sheet.AddSale(offer => shop.onSaleBuyBtnPressed(offer));
        var starters = sheet.AddRow("Starters", 0);
        if (RemoteConfig.instance.abtest_layout_shop == 2) AddPackTiles(sheet.AddRow("layout2", 372), id => shop.onBuyCoinBtnPressed(id));
        else AddPackRows(sheet.Rows, id => shop.onBuyCoinBtnPressed(id));
        var video = sheet.Rows.AddOffer(
            "videoButton", new Icon(IconKind.Video, 54), ShopParts.Title("txtFreeCoinsOffer"), ShopParts.Note("txtWatchVideo"),
            [new Image(new Icon(IconKind.Coin, 36) { Shade = .25f }), new Label($"+{Thanking.VideoCoins}", 25)], () => shop.onVideoBtnPressed(), Tone.Gold);
        if (showsSale) starters.Index = video.Index - 1;
        shop = screen.Add(new SS_CoinPurchase1
        {
            Sheet = sheet,
            Starters = starters,
            videoButton = video,
            removeAdBtn = sheet.Rows.AddRemoveAdsOffer(() => shop.onRemoveAdBtnPressed()),
            MoreDeal_Portrait = sheet.Rows.AddMoreDeals("btnMoreDeals", () => shop.OnMoreDealButtonClick()),
        });
        shop.MoreDeal_Portrait.Active = showsSale;
        shop.ShowOffers();
        return screen;
    }

    /// <summary>From the smallest to the largest.</summary>
    static IEnumerable<(int Id, SkuData Product)> Packs => Products(Enumerable.Range(1, 6)).OrderBy(each => each.Product.Coins);

    /// <summary>Those of some buttons that have an entry in the catalogue.</summary>
    static (int Id, SkuData Product)[] Products(params IEnumerable<int> ids) =>
        [
        .. from id in ids
           let product = InAppDataManager.instance.GetSkuDataForKey(ProductOf(id)!)
           where product is not null
           select (id, product),
    ];

    static Label Amount(SkuData pack, float size) => ShopParts.Title("txt_coinCount", size).Filled(pack.Coins.Grouped());

    /// <summary>Three by two.</summary>
    static void AddPackTiles(Node grid, Action<int> buy)
    {
        foreach (var (i, (id, pack)) in Packs.Index())
        {
            var (x, y, picture) = (i % 3 * 180, i / 3 * 192, ShopParts.TreasureOf(pack.Coins, 80));
            grid.AddPack($"coin{id}", x, y, 168, picture, Amount(pack, 21), [new Label(pack.price, 21)], () => buy(id));
        }
    }

    static void AddPackRows(Node rows, Action<int> buy)
    {
        foreach (var (id, pack) in Packs)
            rows.AddOffer($"coin{id}", ShopParts.TreasureOf(pack.Coins, 64), Amount(pack, 25), null, [new Label(pack.price, 21)], () => buy(id));
    }

    /// <summary>What can be bought only once goes when it has been. A starter bundle that is left alone takes the whole row.</summary>
    void ShowOffers()
    {
        var showsAll = !MoreDeal_Portrait.Active;
        videoButton.Active = showsAll && VideoOffer.IsReadyOrComing;
        removeAdBtn.Active = showsAll && !Selling.AreAdsRemoved;
        var left = Array.FindAll(Products(FirstStarter, SecondStarter), each => !PurchaseRecords.HasBoughtStarter(each.Product.sku));
        foreach (var child in Starters.Children.ToArray()) child.Destroy();
        Starters.Active = showsAll && left.Length > 0;
        Starters.Height = Caption + (left.Length > 1 ? BundleCards.TileHeight : BundleCards.RowHeight);
        Starters.AddText("Caption", 8, 0, ShopParts.Width - 16, 28, new("txtStarterOffer", 21, Palette.Rose) { Align = Align.Start });
        var cards = Starters.AddArea("Cards", 0, Caption, ShopParts.Width, Starters.Height - Caption);
        foreach (var (i, (id, product)) in left.Index())
        {
            var name = ProductIds.ShortName(product.sku);
            var picture = id == FirstStarter ? TreasureKind.Present : TreasureKind.GrandPresent;
            if (left.Length > 1) cards.AddBundleTile(name, i * 272, product, picture, () => onBuyCoinBtnPressed(id));
            else cards.AddBundleRow(name, product, picture, () => onBuyCoinBtnPressed(id));
        }
    }
}
