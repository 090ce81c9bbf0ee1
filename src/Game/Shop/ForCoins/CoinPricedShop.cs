namespace Gridlume;

/// <summary>A shop that sells for coins. Who has too few is handed over to the coin shop, and comes back here from it.</summary>
public abstract class CoinPricedShop : Component
{
    public required Node removeAdBtn { get; init; }

    /// <summary>How the coin shop finds the way back.</summary>
    protected abstract Origin Origin { get; }

    public void onRemoveAdBtnPressed() => this.Press(() => this.Open("RemoveAdsNote"));

    public void onAddCoinsBtnPressed() => this.Press(onAddCoinsBtn);

    public void onCloseBtnPressed() => this.Press(this.GoBack, Tap.Close);

    protected override void OnEnable()
    {
        InAppDataManager.instance.InitInAppProducts();
        InAppDataManager.OnPurchaseCompleted += InAppPurchaseStatus;
        ShowRemoveAds();
    }

    protected override void OnDisable() => InAppDataManager.OnPurchaseCompleted -= InAppPurchaseStatus;

    protected virtual void ShowRemoveAds() => removeAdBtn.Active = !Selling.AreAdsRemoved;

    /// <summary>Takes the price, or hands over.</summary>
    protected bool Charge(int price)
    {
        if (UserProfile.Instance.GetTotalCoin() >= price) return this.Pay(price);
        onAddCoinsBtn();
        return false;
    }

    void onAddCoinsBtn()
    {
        this.GoBack();
        SS_CoinPurchase1.Open(Origin);
    }

    void InAppPurchaseStatus(string productId, bool success) => ShowRemoveAds();
}
