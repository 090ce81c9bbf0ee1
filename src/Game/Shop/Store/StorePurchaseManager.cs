using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// The game's one contact with the store. It turns the store's answers into events and knows nothing of coins:
/// <see cref="InAppDataManager"/> decides what they mean.
/// </summary>
public sealed class StorePurchaseManager : Singleton<StorePurchaseManager>, IStoreListener
{
    sealed class Listeners
    {
        public Action<bool>? Initialized, NoProducts;
        public Action<StoreProduct>? Success;
        public Action<StoreProduct, string>? Failure;
        public Action<IReadOnlyList<StoreProduct>, bool>? Products;
    }

    /// <summary>The store has been asked to start, and hasn't refused.</summary>
    bool isInitialize;

    public static event Action<bool>? OnInitialized { add => Events.Initialized += value; remove => Events.Initialized -= value; }

    /// <summary>A product is paid. It comes again, at every start, until it is confirmed.</summary>
    public static event Action<StoreProduct>? OnSuccess { add => Events.Success += value; remove => Events.Success -= value; }

    /// <summary>With the name of a <see cref="PurchaseFailureReason"/>.</summary>
    public static event Action<StoreProduct, string>? OnFailure { add => Events.Failure += value; remove => Events.Failure -= value; }

    /// <summary>The store's products, and whether they came unasked (true) or for a restore.</summary>
    public static event Action<IReadOnlyList<StoreProduct>, bool>? OnProductRequestSuccess
    {
        add => Events.Products += value;
        remove => Events.Products -= value;
    }

    public static event Action<bool>? OnProductRequestFailure { add => Events.NoProducts += value; remove => Events.NoProducts -= value; }

    public bool IsInitialized { get; private set; }

    static Listeners Events => Run.Current.State<Listeners>();

    static IStore Store => TestStore.Instance;

    public static GooglePurchaseReceipt? GetGooglePurchaseData(string receipt) => GooglePurchaseReceipt.Read(receipt);

    /// <summary>Starts the store. Only after a failure does another call try again.</summary>
    public void Init()
    {
        if (isInitialize) return;
        isInitialize = true;
        Store.Connect(this, InAppDataManager.instance.InAppDataaaa);
    }

    /// <returns>The transaction; none if the store isn't there, or doesn't sell that.</returns>
    public string? Purchase(string productId)
    {
        var isSold = IsInitialized && Store.Products.Any(product => product.Id == productId);
        StackManager.Instance.StartNoramlLoadingScreen(isSold ? 2 : 10);
        return isSold ? Store.Buy(productId) : null;
    }

    public void Confirm(StoreProduct product) => Store.Confirm(product.Transaction);

    public void Restore()
    {
        if (IsInitialized) Store.Restore(isAnswered => TellProducts(isAnswered ? Store.Products : [], automated: false));
        else TellProducts([], automated: false);
    }

    void IStoreListener.OnStoreInitialized()
    {
        IsInitialized = true;
        Events.Initialized.Raise(true);
        TellProducts(Store.Products, automated: true);
    }

    void IStoreListener.OnInitializeFailed(string reason, string? message)
    {
        isInitialize = false;
        Run.Log.Warning(message is null
            ? $"IAP <><> OnInitializeFailed : {reason}"
            : $"IAP <><> OnInitializeFailed InitializationFailureReason : {reason} : {message}");
    }

    void IStoreListener.ProcessPurchase(StoreProduct product) => Events.Success.Raise(product);

    void IStoreListener.OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason) => Events.Failure.Raise(product, $"{reason}");

    static void TellProducts(IReadOnlyList<StoreProduct> products, bool automated)
    {
        if (products.Count > 0) Events.Products.Raise(products, automated);
        else Events.NoProducts.Raise(automated);
    }
}
