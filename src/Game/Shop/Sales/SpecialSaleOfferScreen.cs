using Quillmoor.Controllers;
using static Gridlume.SaleTextSet.SelectTextName;

namespace Gridlume;

/// <summary>The screen of the festival sale: two bundles for a player who has never paid, three or four for one who has.</summary>
public sealed class SpecialSaleOfferScreen : Component
{
    public const string ScreenName = "festivalsale_SaleScreenPortrait";

    public required double HighestInAppAmount { get; init; }

    bool isUserNonPayer => HighestInAppAmount <= 0;

    public static Node Layout()
    {
        var screen = new Node(ScreenName);
        var sale = screen.Add(new SpecialSaleOfferScreen { HighestInAppAmount = SingleDaySaleController.Instance.HighestInAppAmount });
        var sheet = ShopSheet.Add(screen, "txtSale", sale.OnCloseButtonPressed);
        sheet.Title.Node.Add<SpecialSaleTextureSet>();
        sheet.Title.Node.Theme(HeaderFontColor);
        var banner = sheet.AddRow("Banner", 160);
        banner.Add(new Panel((w, h) => Field.Warm(w, h)));
        banner.Add(new Image());
        banner.Add(new SaleTextureSet(SaleArt.Banner));
        banner.AddCountdown(176, 106, TimerFontColor);
        foreach (var (i, product) in SpendTier.Of(sale.HighestInAppAmount).Offers.Index()) sale.setUpOffer(sheet.Rows, i + 1, product);
        sheet.Rows.AddMoreDeals("btnMoreDeals", sale.OnMoreDealsButtonPressed);
        return screen;
    }

    public void OnBuyButtonPressed(string SKUforBuy) => this.Press(() => this.Sell(SKUforBuy), delay: Selling.BuyDelay);

    public void OnMoreDealsButtonPressed() => this.Press(OnMoreDealButton);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, delay: .3f);

    protected override void OnEnable()
    {
        InAppDataManager.OnPurchaseCompleted += OnPurchaseCompletedEvent;
        PassSaleDetailsData();
    }

    protected override void OnDisable() => InAppDataManager.OnPurchaseCompleted -= OnPurchaseCompletedEvent;

    void setUpOffer(Node rows, int number, SkuData product)
    {
        var offer = rows.AddSaleOffer($"Offer-{number}", product, isInShop: false, _ => OnBuyButtonPressed(product.sku));
        if (!isUserNonPayer || number != 2) return;
        var tag = offer.AddBadge("Offer_Bottom", 72, 116, "txt_populer", 28, Tone.Mint);
        tag.Node.Theme(OfferBottomTag1FontColor);
    }

    /// <param name="bought">None when the offers are shown.</param>
    void PassSaleDetailsData(string bought = "") =>
        ShopScreenDataController.Instance.PassData(isFromSaleScreen: true, isUserNonPayer, HighestInAppAmount, isMoreOfferPressed: false, bought == "", bought);

    void OnMoreDealButton()
    {
        StackManager.Instance.isOpenFromSaleScreen = true;
        this.GoBack();
        SS_CoinPurchase1.Open();
    }

    void OnPurchaseCompletedEvent(string productId, bool success)
    {
        InputController.Instance.EnableInput();
        if (!success || !productId.Contains("festivalsale")) return;
        PassSaleDetailsData(productId);
        this.CloseItself();
    }
}
