using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The coin shop: packs and starter bundles for money, some coins for a video, and the way to remove the ads.</summary>
public sealed partial class SS_CoinPurchase1 : Component
{
    const int FirstStarter = 101, SecondStarter = 102;

    /// <summary>For a store that couldn't start with the game.</summary>
    const float StoreWait = 15;

    bool isMoreDeals;

    public required ShopSheet Sheet { get; init; }
    public required Node videoButton { get; init; }

    /// <summary>During a sale it stands for all offers but the sale's and the packs.</summary>
    public required Node MoreDeal_Portrait { get; init; }
    public required Node Starters { get; init; }
    public required Node removeAdBtn { get; init; }

    /// <param name="origin">The shop to which closing this one leads back.</param>
    public static void Open(Origin origin = Origin.none)
    {
        StackManager.Instance.SpawnUIScreen("P_CoinPurchase1");
        UserProfile.Instance.origin = origin;
    }

    /// <param name="id">1 to 6 for the packs, 101 and 102 for the starter bundles.</param>
    public void onBuyCoinBtnPressed(int id) => this.Press(() => Start(onBuyCoinBtn(id)), closedFor: 3);

    /// <param name="button">Carries a <see cref="StoreSKU"/>.</param>
    public void onSaleBuyBtnPressed(Node button) =>
        this.Press(() => InAppDataManager.instance.PurchaseProduct(button.Get<StoreSKU>()!.sku), closedFor: 3, delay: 0);

    public void OnMoreDealButtonClick() => this.Press(OnMoreDeal, delay: 0);

    public void onVideoBtnPressed() => this.Press(onVideoBtn);

    public void onRemoveAdBtnPressed() => this.Press(() => this.Open("RemoveAdsNote"));

    public void onCloseBtnPressed() => this.Press(this.GoBack, Tap.Close);

    protected override void OnWake() => UserProfile.Instance.UpdateShopOpenCount(reset: false);

    protected override void OnEnable()
    {
        InAppDataManager.instance.InitInAppProducts();
        InAppDataManager.OnPurchaseCompleted += InAppPurchaseStatus;
        if (!StackManager.Instance.isOpenFromSaleScreen && Sheet.Rows.Find(SpecialSaleShopManage.Head) is null) Start(AddLateSale());
    }

    protected override void OnDisable()
    {
        InAppDataManager.OnPurchaseCompleted -= InAppPurchaseStatus;
        if (!Run.IsEnding) StackManager.Instance.isOpenFromSaleScreen = false;
    }

    static string? ProductOf(int id) => id switch
    {
        >= 1 and <= 6 => ProductIds.Of($"coin{id}"),
        FirstStarter => ProductIds.StartupOffer1,
        SecondStarter => ProductIds.StartupOffer2,
        _ => null,
    };

    IEnumerator<Wait> onBuyCoinBtn(int id)
    {
        if (!this.IsOnline())
        {
            InputController.Instance.DisableInputForDelay(.3f);
            yield break;
        }
        var store = StorePurchaseManager.Instance;
        if (!UserProfile.Instance.WasNetAvailableOnStartUp && !store.IsInitialized)
        {
            StackManager.Instance.StartLoadingScreen(StoreWait);
            store.Init();
            var end = Run.Clock.Time + StoreWait;
            yield return Wait.Until(() => store.IsInitialized || Run.Clock.Time > end);
        }
        if (ProductOf(id) is { } product) InAppDataManager.instance.PurchaseProduct(product);
        FirebaseController.LogCrashlyticsLogs($"{Node.Name}_inapp{id}");
    }

    void onVideoBtn()
    {
        VideoOffer.Show(this, AdPlacement.FreeCoins, () => this.RewardVideo(Thanks.VideoCoins, Thanking.VideoCoins, "free_coins_purchaseScreen"));
        FirebaseController.LogCrashlyticsLogs($"{Node.Name}_inapp1");
    }

    void InAppPurchaseStatus(string productId, bool success)
    {
        InputController.Instance.EnableInput();
        if (!success) return;
        Report(productId);
        ShowOffers();
    }

    /// <summary>A sale begins some seconds after the launch. Who is here before that would see only the usual prices. They stay, below it.</summary>
    IEnumerator<Wait> AddLateSale()
    {
        yield return Wait.Until(() => SingleDaySaleController.Instance.isSingleDaySaleAvailable && this.IsOnTop() && InputController.MayInterrupt);
        // What is about to be pressed moves.
        InputController.Instance.DisableInputForDelay(.5f);
        var others = Sheet.Rows.Children.ToArray();
        Sheet.AddSale(onSaleBuyBtnPressed);
        foreach (var row in others) row.ToFront();
        Sheet.Arrange();
        Sheet.Scroll.ScrollTo(default);
    }

    void OnMoreDeal()
    {
        isMoreDeals = true;
        MoreDeal_Portrait.Active = false;
        ShowOffers();
        Sheet.Arrange();
        Sheet.Scroll.ScrollTo(Sheet.Scroll.Range, .4f);
        Report("");
    }

    /// <summary>The shop tells the deal counters no spend tier.</summary>
    /// <param name="bought">Empty when offers are shown.</param>
    void Report(string bought) =>
        ShopScreenDataController.Instance.PassData(StackManager.Instance.isOpenFromSaleScreen, isNonPaying: false, 0, isMoreDeals, bought == "", bought);
}
