namespace Gridlume;

/// <summary>Where things are bought for money.</summary>
public interface IStore
{
    /// <summary>With the store's own prices. One that the player owns carries its receipt.</summary>
    IReadOnlyList<StoreProduct> Products { get; }

    /// <summary>Once it has answered, the store hands over all that was paid earlier and never confirmed.</summary>
    void Connect(IStoreListener listener, IReadOnlyList<SkuData> catalogue);

    /// <summary>Asks the player to pay. The answer comes in a later frame, or a later run, and maybe more than once.</summary>
    /// <returns>The id of the transaction.</returns>
    string Buy(string productId);

    /// <summary>What was paid for has been delivered.</summary>
    void Confirm(string transaction);

    /// <param name="answered">Told whether <see cref="Products"/> is up to date now.</param>
    void Restore(Action<bool> answered);
}

public interface IStoreListener
{
    void OnStoreInitialized();
    void OnInitializeFailed(string reason, string? message = null);
    void ProcessPurchase(StoreProduct product);
    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason);
}

public enum PurchaseFailureReason { UserCancelled, PaymentDeclined, DuplicateTransaction, PurchasingUnavailable }
