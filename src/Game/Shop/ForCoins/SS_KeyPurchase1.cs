namespace Gridlume;

/// <summary>The key shop: five bundles for coins, and one key for a video.</summary>
public sealed class SS_KeyPurchase1 : CoinPricedShop
{
    static readonly (int Keys, int Price)[] Bundles = [(100, 350), (300, 900), (600, 1800), (800, 2500), (1000, 3000)];

    protected override Origin Origin => Origin.keyPurchase;

    public static Node Layout()
    {
        SS_KeyPurchase1 shop = null!;
        var screen = new Node("P_KeyPurchase1");
        var sheet = ShopSheet.Add(screen, "txtKeyShop", () => shop.onCloseBtnPressed());
        sheet.Body.AddWallet(GameDataType.Key, 24);
        sheet.Body.AddWallet(GameDataType.Coin, 452, () => shop.onAddCoinsBtnPressed());
        sheet.Rows.AddText("Text", 0, 0, ShopParts.Width, 32, Label.Reading("txtKeyShopDesc", Palette.QuietOnPaper));
        var tiles = RemoteConfig.instance.abtest_layout_shop == 2 ? sheet.AddRow("layout2", 372) : null;
        foreach (var (i, (keys, price)) in Bundles.Index())
        {
            var amount = ShopParts.Title("txtKeyCount", tiles is null ? 25 : 21).Filled(keys.Grouped());
            var (name, picture) = ($"bundle{i + 1}", new Bunch(IconKind.Key, i + 1, 66));
            // Three small ones, and the two large ones below.
            var (x, y, width) = i < 3 ? (i * 180, 0, 168) : ((i - 3) * 270, 192, 258);
            if (tiles is null)
            {
                // Here too, only the price buys.
                var row = sheet.Rows.AddOffer(name, picture with { Count = 1, Width = 52 }, amount, null, ShopParts.CoinPrice(price), Buy);
                row.Get<Button>()!.Interactable = false;
            }
            else
            {
                tiles.AddPack(name, x, y, width, picture, amount, price, Buy);
            }

            void Buy() => shop.onBuyKeyBtnPressed(i + 1);
        }
        sheet.Rows.AddVideoOffer("videoButton", IconKind.Key, ShopParts.Title("txtOneKey"), () => shop.onVideoBtnPressed(), Tone.Gold);
        shop = screen.Add(new SS_KeyPurchase1 { removeAdBtn = sheet.Rows.AddRemoveAdsOffer(() => shop.onRemoveAdBtnPressed()) });
        return screen;
    }

    /// <param name="bundle">From 1. Any other is sold as the first.</param>
    public void onBuyKeyBtnPressed(int bundle) => this.Press(() =>
    {
        var (keys, price) = Bundles[bundle is >= 1 and <= 5 ? bundle - 1 : 0];
        if (Charge(price)) S_ThankYou.Give(Thanks.BoughtKeys, keys);
    });

    public void onVideoBtnPressed() =>
        this.Press(() => VideoOffer.Show(this, AdPlacement.FreeKeys, () => this.RewardVideo(Thanks.VideoKeys, 1, "free_keys_purchaseScreen")));
}
