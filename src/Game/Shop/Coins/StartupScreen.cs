using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Offers one of the two starter bundles.</summary>
public sealed class StartupScreen : Component
{
    public required string SKUforBuy { get; init; }
    public required Node discountBadge { get; init; }

    public static Node Layout()
    {
        StartupScreen startup = null!;
        var screen = new Node("StartupScreen");
        var bundle = StartupOfferController.Instance.Bundle;
        var unit = SingleDaySaleController.Instance.runnungSale == RunnungSale.Blackfriday ? "" : "%";
        var discount = $"{InAppDataManager.instance.GetSkuDataForKey(bundle)?.discount}{unit}";
        var offer = SingleOffer.Add(
            screen, "txtProduct_StarterBundle", Describe(Grants.Of(bundle, screen.Name)), (discount, "txtPercentOff"), Selling.PriceOf(bundle),
            () => startup.OnBuyButtonPressed(), () => startup.OnCloseButtonPressed());
        offer.Field.AddPicture("GiftBox", 220, 152, new Treasure(bundle == ProductIds.StartupOffer1 ? TreasureKind.Present : TreasureKind.GrandPresent, 248));
        startup = screen.Add(new StartupScreen { SKUforBuy = bundle, discountBadge = offer.Badge });
        return screen;
    }

    public void OnBuyButtonPressed() => this.Press(() => this.Sell(SKUforBuy), delay: Selling.BuyDelay);

    /// <summary>For a button that names its own product.</summary>
    public void OnPurchaseButtonPressed(Node button) => this.Press(() => Buy(button), delay: Selling.BuyDelay);

    public void OnCloseButtonPressed() => this.Press(this.GoBack, closedFor: 1);

    protected override void OnEnable()
    {
        InAppDataManager.OnPurchaseCompleted += OnPurchaseCompletedEvent;
        After(.5f, () => SingleOffer.Stamp(discountBadge));
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.badgesound, .7f);
    }

    protected override void OnDisable() => InAppDataManager.OnPurchaseCompleted -= OnPurchaseCompletedEvent;

    static string Describe(Grant grant)
    {
        var texts = LocaleManager.Instance;
        var coins = texts.GetFormattedTextFromID("txt_coins_TB", new TextFormation("###", grant.Coins));
        return grant.Hints == 0 ? coins : $"{coins}  + {texts.GetFormattedTextFromID("txt_powersCount", new TextFormation("###", grant.Hints))}";
    }

    void Buy(Node button)
    {
        if (this.IsOnline("Connection-Lost") && button.Get<StoreSKU>() is { } product) InAppDataManager.instance.PurchaseProduct(product.sku);
    }

    void OnPurchaseCompletedEvent(string productId, bool success)
    {
        InputController.Instance.EnableInput();
        if (success && ProductIds.IsStartupOffer(productId)) this.CloseItself();
    }
}
