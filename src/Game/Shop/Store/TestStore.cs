/*
 * Plays a payment provider inside the game. Connect keeps the listener and the catalogue, reports
 * the start and replays paid orders that were never confirmed. Buy puts the question through
 * TestStoreSheet, whose answer leads to Charge or Refuse, and HandOver reports a paid order to the
 * listener. An order stays in TestStoreBooks from payment until Confirm, which drops a consumable
 * and keeps anything else as owned. Connect has to succeed before Buy, because the listener is
 * null and the catalogue empty until then.
 */
namespace Gridlume;

/// <summary>What the test store does once the player has pressed "Buy". A real store does each of these now and then.</summary>
public enum StoreBehavior { Pay, Cancel, Fail, AnswerLate, AnswerTwice, AnswerAtNextStart }

/// <summary>A store that does all that a store does, except take money.</summary>
public sealed class TestStore : Singleton<TestStore>, IStore
{
    public const float LateSeconds = 20;

    IStoreListener listener = null!;
    IReadOnlyList<SkuData> catalogue = [];

    public StoreBehavior Behavior { get; set; }

    /// <summary>It neither starts nor restores.</summary>
    public bool IsOutOfOrder { get; set; }

    /// <summary>
    /// The first order kept for a product supplies its receipt, confirmed or not. A product without
    /// an order gets the bare catalogue entry.
    /// </summary>
    public IReadOnlyList<StoreProduct> Products =>
        [.. catalogue.Select(entry => Books.Orders.Find(order => order.Product == entry.sku) is { } kept ? Paid(kept) : Listed(entry.sku))];

    TestStoreBooks Books => field ??= TestStoreBooks.Open();

    public void Connect(IStoreListener listener, IReadOnlyList<SkuData> catalogue)
    {
        if (IsOutOfOrder)
        {
            listener.OnInitializeFailed("PurchasingUnavailable", "The test store is out of order.");
            return;
        }
        (this.listener, this.catalogue) = (listener, catalogue);
        listener.OnStoreInitialized();
        // FindAll makes a list of its own, so a listener may confirm during the loop although that
        // removes consumables from the books. Orders whose product has left the catalogue are
        // passed over, since Listed needs an entry.
        foreach (var order in Books.Orders.FindAll(order => !order.IsConfirmed && Entry(order.Product) is not null)) HandOver(order);
    }

    public string Buy(string productId)
    {
        var entry = Entry(productId)!;
        var order = new TestOrder { Id = $"TEST.{Guid.NewGuid():N}", Product = productId, IsConsumable = entry.isconsumable == 1 };
        // A kept order for a non-consumable counts as owned even before it is confirmed.
        // Consumables can be bought again at any time.
        var isOwned = !order.IsConsumable && Books.Orders.Exists(kept => kept.Product == productId);
        if (!NativeConnectivity.IsInternetAvailable()) After(0, () => Refuse(order, PurchaseFailureReason.PurchasingUnavailable));
        else if (isOwned) After(0, () => Refuse(order, PurchaseFailureReason.DuplicateTransaction));
        else TestStoreSheet.Ask(entry, buy: () => Charge(order), cancel: () => Refuse(order, PurchaseFailureReason.UserCancelled));
        return order.Id;
    }

    public void Confirm(string transaction) => Books.Confirm(transaction);

    public void Restore(Action<bool> answered) => answered(!IsOutOfOrder);

    /// <returns>Whether it was paid.</returns>
    bool Charge(TestOrder order)
    {
        if (Behavior is StoreBehavior.Cancel or StoreBehavior.Fail)
        {
            Refuse(order, Behavior == StoreBehavior.Cancel ? PurchaseFailureReason.UserCancelled : PurchaseFailureReason.PaymentDeclined);
            return false;
        }
        order.Time = Run.Clock.Now.ToUnixTimeMilliseconds();
        // The order is booked before it is handed over, because Confirm ignores an id that isn't
        // in the books. It also lets Connect deliver the order in a later run, which is the only
        // answer that AnswerAtNextStart gets.
        Books.Add(order);
        if (Behavior is StoreBehavior.Pay or StoreBehavior.AnswerTwice) HandOver(order);
        // This passes on the same order and transaction, even if the first answer has been
        // confirmed by then.
        if (Behavior == StoreBehavior.AnswerTwice) After(.5f, () => HandOver(order));
        if (Behavior == StoreBehavior.AnswerLate) After(LateSeconds, () => HandOver(order));
        return true;
    }

    void HandOver(TestOrder order) => listener.ProcessPurchase(Paid(order));

    void Refuse(TestOrder order, PurchaseFailureReason reason) => listener.OnPurchaseFailed(Listed(order.Product) with { Transaction = order.Id }, reason);

    SkuData? Entry(string productId) => catalogue.FirstOrDefault(entry => entry.sku == productId);

    /// <summary>It has no price list of its own.</summary>
    StoreProduct Listed(string productId) => new(productId, Entry(productId)!.price, Entry(productId)!.currencycode);

    StoreProduct Paid(TestOrder order) => Listed(order.Product) with
    {
        Transaction = order.Id,
        Receipt = new GooglePurchaseReceipt(order.Id, ProductIds.Game, order.Product, order.Time, 0, $"token.{order.Id}").Write(nameof(TestStore)),
    };
}
