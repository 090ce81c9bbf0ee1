using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// The one hand that starts a purchase, credits it and thanks for it, or says that it failed. A screen that sells something calls
/// <see cref="PurchaseProduct"/>; on <see cref="OnPurchaseCompleted"/> it only redraws or closes itself.
/// </summary>
public sealed partial class InAppDataManager : Singleton<InAppDataManager>, IOutsideService
{
    /// <summary>Between the store's answer and ours, while the store's own sheet goes.</summary>
    const float ResultDelay = 1;

    sealed class Listeners
    {
        public Action<string, bool>? Completed;
        public Action<bool, IReadOnlyList<string>, bool>? Restored;
    }

    /// <summary>A product, and whether it was bought. If so, it has been credited; the thank-you opens after this event.</summary>
    public static event Action<string, bool>? OnPurchaseCompleted
    {
        add => Events.Completed += value;
        remove => Events.Completed -= value;
    }

    public static InAppDataManager instance => Instance;

    /// <summary>So many were started in this run.</summary>
    int purchases;

    /// <summary>The last purchase couldn't start.</summary>
    public bool ProductNotAvailable { get; private set; }

    float IOutsideService.StartsAfter => 1.5f;

    static Listeners Events => Run.Current.State<Listeners>();

    static StorePurchaseManager Bridge => StorePurchaseManager.Instance;

    static StackManager Screens => StackManager.Instance;

    /// <summary>A popup of ours now would not come to an empty window, break into a drag, an ad, a help or a celebration, or cost the player a match.</summary>
    static bool CanInterrupt =>
        Screens.PeekScreen() is not null && !GameUIController.Instance.IsLoading && !IsPlayerBusy && !UserProfile.isHelpEnable && !IsMatchRunning;

    /// <summary>With a thank-you, or with anything that holds the gate, as a video does until its own thank-you has come.</summary>
    static bool IsPlayerBusy => S_ThankYou.IsOpen || InputController.IsHeld;

    static bool IsMatchRunning => UserProfile.CurrentGameMode == GameMode.Multiplayer && IsOpen("GamePlay");

    PurchaseLedger Ledger => field ??= PurchaseLedger.Open();

    public void InitPurchase() => Bridge.Init();

    /// <summary>Starts a purchase for the screen that is on top.</summary>
    public void PurchaseProduct(string productId)
    {
        purchases++;
        Run.Preferences.SetString("ProductId", productId);
        InitPurchase();
        if (Bridge.Purchase(productId) is { } transaction)
        {
            Ledger.Begin(transaction, productId, Screens.PeekScreenName());
            return;
        }
        ProductNotAvailable = true;
        Start(FailAfterLoading());
    }

    public void CheckForFailedOnLower()
    {
        if (!ProductNotAvailable) return;
        ProductNotAvailable = false;
        InputController.Instance.DisableInputForDelay(ResultDelay + .5f);
        After(ResultDelay, () => S_PurchaseFailed.Open(offersVideo: !IsMatchRunning));
    }

    /// <summary>Opens the gift for those who registered early, as soon as no level is played.</summary>
    public void CallPreregisterPopup() => Start(OfferPreregisterReward());

    void IOutsideService.StartService() => InitPurchase();

    protected override void OnEnable()
    {
        StorePurchaseManager.OnInitialized += OnStoreConnected;
        StorePurchaseManager.OnSuccess += OnSuccess;
        StorePurchaseManager.OnFailure += OnFailure;
        StorePurchaseManager.OnProductRequestSuccess += OnProductRequestSuccess;
        StorePurchaseManager.OnProductRequestFailure += OnProductRequestFailure;
    }

    protected override void OnDisable()
    {
        StorePurchaseManager.OnInitialized -= OnStoreConnected;
        StorePurchaseManager.OnSuccess -= OnSuccess;
        StorePurchaseManager.OnFailure -= OnFailure;
        StorePurchaseManager.OnProductRequestSuccess -= OnProductRequestSuccess;
        StorePurchaseManager.OnProductRequestFailure -= OnProductRequestFailure;
    }

    void OnStoreConnected(bool isConnected) => Run.Log.Debug($"IAP <><> onIAPConnected : {isConnected}");

    /// <summary>Credit, ledger and confirmation are one frame's changes, so they are saved together or not at all.</summary>
    void OnSuccess(StoreProduct product)
    {
        if (Ledger.Settle(product) is { } seller)
        {
            var grant = Grants.Of(product.Id, seller);
            grant.Credit();
            if (product.Id == ProductIds.RemoveAds) BannerAdListener.Instance.callRemoveAds();
            else BannerAdListener.Instance.DisableBannerAdsOnPurchase();
            PurchaseRecords.Note(product);
            Start(CallPurchaseSuccessfully(product.Id, grant));
        }
        Bridge.Confirm(product);
    }

    void OnFailure(StoreProduct product, string reason)
    {
        if (Ledger.Drop(product) is not { } seller) return;
        if (product.Id == ProductIds.RemoveAds && reason == nameof(PurchaseFailureReason.DuplicateTransaction)) RestoreOwnedRemoval();
        else Start(CallPurchaseFailed(product.Id, seller));
    }

    /// <summary>Tells the screens of a purchase that has been credited, and thanks for it.</summary>
    IEnumerator<Wait> CallPurchaseSuccessfully(string productId, Grant grant)
    {
        yield return Wait.Seconds(ResultDelay);
        Events.Completed.Raise(productId, true);
        if (!CanInterrupt) yield return Wait.Until(() => CanInterrupt);
        S_ThankYou.ShowPurchase(productId, grant);
    }

    /// <summary>
    /// Who has left the shop meanwhile, or is buying again, isn't bothered. A sale offers no video in its place, and a match has no time for one.
    /// </summary>
    IEnumerator<Wait> CallPurchaseFailed(string productId, string seller)
    {
        var purchase = purchases;
        yield return Wait.Seconds(ResultDelay);
        var wasThere = IsOpen(seller);
        Events.Completed.Raise(productId, false);
        // The popup that sells the removal of ads closes itself at any answer.
        var hasClosedItself = wasThere && !IsOpen(seller);
        if (IsPlayerBusy) yield return Wait.Until(() => !IsPlayerBusy);
        if (purchases != purchase) yield break;
        var isSale = seller == SpecialSaleOfferScreen.ScreenName;
        var isStillThere = isSale ? Screens.PeekScreenName() == seller : IsOpen(seller);
        if (isStillThere || hasClosedItself) S_PurchaseFailed.Open(offersVideo: !isSale && !IsMatchRunning);
    }

    static bool IsOpen(string screen) => Screens.GameWindowStack.Any(open => open.Name == screen);

    /// <summary>The player has tried to buy the removal of ads a second time.</summary>
    void RestoreOwnedRemoval()
    {
        var isNews = !Selling.AreAdsRemoved;
        BannerAdListener.Instance.callRemoveAds();
        OnRestoreComplete(true, [ProductIds.RemoveAds], automated: true);
        if (isNews && Screens.PeekScreenName() != "SettingsScreen") InAppRestoreNotifications.Open("txt_congratulation", "txt_restoreSucess");
    }

    IEnumerator<Wait> FailAfterLoading()
    {
        yield return Wait.Until(() => !GameUIController.Instance.NormalLoadingScreen.IsCovering);
        CheckForFailedOnLower();
    }

    static IEnumerator<Wait> OfferPreregisterReward()
    {
        if (GamePlayData.instance is not null) yield return Wait.Until(() => GamePlayData.instance is null);
        Screens.SpawnUIScreen("P_PreRegisterReward");
    }
}
