using Quillmoor.Controllers;
using static Gridlume.SaleTextSet.SelectTextName;

namespace Gridlume;

/// <summary>The screen of a sale that makes one offer only.</summary>
public sealed class SingleDaySaleScreen : Component
{
    /// <summary>Empty if the catalogue lacks the offer.</summary>
    public required string SKUforBuy { get; init; }
    public required Node discountBadge { get; init; }

    /// <summary>What the ids of the running sale's products hold.</summary>
    static string SaleFilter => SingleDaySaleController.Instance.runnungSale is var sale and not RunnungSale.ThemeSale
        ? $"{sale}".ToLowerInvariant()
        : "singleday";

    public static Node Layout()
    {
        SingleDaySaleScreen sale = null!;
        var screen = new Node();
        var product = SingleDaySaleController.Instance.GetOfferToDisplay(0)?.Product;
        var texts = LocaleManager.Instance;
        var content = $"{texts.GetFormattedTextFromID("txt_coinCount", new TextFormation("###", product?.Coins ?? 0))} + {texts.GetTextFromID("txtAllPowers")}";
        var deal = ($"{(product is null ? 0 : SaleParts.PercentMore(product))}%", "txtMore");
        var offer = SingleOffer.Add(screen, "txtSale", content, deal, product?.price ?? "", () => sale.OnBuyButtonPressed(), () => sale.OnCloseButtonPressed());
        offer.Title.Node.Add<SpecialSaleTextureSet>();
        offer.Title.Node.Theme(HeaderFontColor);
        if (product is not null) SetSingleDaySaleData(offer, product);
        sale = screen.Add(new SingleDaySaleScreen { SKUforBuy = product?.sku ?? "", discountBadge = offer.Badge });
        return screen;
    }

    public void OnBuyButtonPressed() => this.Press(() => this.Sell(SKUforBuy), closedFor: 3, delay: Selling.BuyDelay);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close, closedFor: 1);

    protected override void OnEnable()
    {
        InAppDataManager.OnPurchaseCompleted += OnPurchaseCompletedEvent;
        if (SingleDaySaleController.Instance.runnungSale != RunnungSale.Valentine) After(.5f, StartDiscountBadgeAnimation);
    }

    protected override void OnDisable() => InAppDataManager.OnPurchaseCompleted -= OnPurchaseCompletedEvent;

    static void SetSingleDaySaleData(SingleOffer offer, SkuData product)
    {
        var (field, rewards) = (offer.Field, product.Rewards);
        field.AddPicture("Coins", 200, 104, ShopParts.TreasureOf(rewards.Coins, 180));
        var powers = rewards.Offered.Select(power => (Icon: Prize.IconOf(power.Kind), power.Count));
        var gains = powers.Prepend((Icon: IconKind.Coin, Count: rewards.Coins)).ToArray();
        foreach (var (i, (icon, count)) in gains.Index())
        {
            var gain = field.AddGain($"{icon}", 240 + (i - (gains.Length - 1) / 2f) * 108, 238, new Icon(icon, 56), $"{count}");
            gain.Node.Theme(i == 0 ? Coin2FontColor : Reward2FontColor);
        }
        // The old price is in dollars.
        if (InAppDataManager.instance.CurruncyCode != "USD") return;
        var old = field.AddText("txtOldPrice", 356, 140, 100, 32, new(product.actualprice, 25, Palette.WarmInk));
        old.Node.AddPicture("Strike", 50, 16, new Scrap(old.PreferredWidth + 8, 3, Palette.Rose));
    }

    void StartDiscountBadgeAnimation()
    {
        SingleOffer.Stamp(discountBadge);
        After(.3f, callVideo);
    }

    /// <summary>The badge's sound; there is no video.</summary>
    void callVideo() => UIAudioController.Instance.OnPlayAudioOneShot(Clips.a_sale, 0);

    void OnPurchaseCompletedEvent(string productId, bool success)
    {
        InputController.Instance.EnableInput();
        if (success && productId.Contains(SaleFilter)) this.CloseItself();
    }
}
