using Quillmoor.Controllers;

namespace Gridlume;

// What the shops change here. They open over this screen, which isn't enabled anew when they close.
public sealed partial class MainScreen
{
    /// <summary>Who has no more than this is shown a sale unasked.</summary>
    const int FewCoins = 9;

    public required SaleContainer btnSingleDaySale { get; init; }

    /// <summary>A sale opens by itself only over this screen, and lets the daily reward go first.</summary>
    bool MayOfferSale => this.IsOnTop() && InputController.MayInterrupt && !IsDailyCardDue;

    public void OnSingleDaySale() => this.Press(() => SingleDaySaleController.Instance.ShowSingleDaySale(autoSpawn: false), closedFor: 1);

    /// <summary>The shop takes its place.</summary>
    public void disableRemoveAdBtn() => (btnRemoveAds.Active, ShopButton.Active) = (false, true);

    public void InAppRestoreStatus(bool status, IReadOnlyList<string> productList, bool automated)
    {
        if (status && productList.Contains(ProductIds.RemoveAds)) disableRemoveAdBtn();
    }

    void FollowShops()
    {
        InAppDataManager.OnPurchaseCompleted += InAppPurchaseStatus;
        InAppDataManager.OnRestoreCompleted += InAppRestoreStatus;
        SS_Customise.OnAvatarChanged += ShowFace;
        SingleDaySaleController.OnSingleDaySaleResponse += OnSingleDaySaleResponse;
        btnSingleDaySale.Node.Active = SingleDaySaleController.Instance.isSingleDaySaleAvailable;
        if (GDPRController.HasConsent) After(2, CheckForSale);
        Every(KeptPrepared, PrepareCoinShop, first: 3);
    }

    void LeaveShops()
    {
        InAppDataManager.OnPurchaseCompleted -= InAppPurchaseStatus;
        InAppDataManager.OnRestoreCompleted -= InAppRestoreStatus;
        SS_Customise.OnAvatarChanged -= ShowFace;
        SingleDaySaleController.OnSingleDaySaleResponse -= OnSingleDaySaleResponse;
        Cancel(CheckForSale);
        Cancel(PrepareCoinShop);
    }

    /// <summary>Its pictures are made while the player looks at this screen; the other shops share many of them.</summary>
    void PrepareCoinShop()
    {
        if (this.IsOnTop()) StackManager.Instance.Prepare("P_CoinPurchase1");
    }

    void CheckForSale()
    {
        var sales = SingleDaySaleController.Instance;
        if (sales.isSingleDaySaleAvailable) OnSingleDaySaleResponse(true);
        else sales.CheckforSingleDaySale(isFromLevelComplete: false);
    }

    void OnSingleDaySaleResponse(bool isRunning)
    {
        btnSingleDaySale.Node.Active = isRunning;
        if (isRunning && MayOfferSale) btnSingleDaySale.Launch();
        if (isRunning && MayOfferSale && UserProfile.Instance.GetTotalCoin() <= FewCoins) SingleDaySaleController.Instance.ShowSingleDaySale(autoSpawn: true);
    }

    void ShowFace() => Face.Picture = new Avatar(UserProfile.Instance.playerAvatar, 44);

    void InAppPurchaseStatus(string productId, bool success)
    {
        if (success && productId == ProductIds.RemoveAds) disableRemoveAdBtn();
    }
}
