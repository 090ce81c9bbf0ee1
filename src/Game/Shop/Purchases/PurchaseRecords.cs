/*
 * Spreads the news of a purchase to the cloud, the sale controller, the player's profile and the
 * preferences. Note does this in one pass: the first two hear only of products in the catalogue,
 * while the profile or starter key and the list of first purchases are updated regardless.
 * HasBoughtStarter looks for the key that Note sets.
 */
namespace Gridlume;

/// <summary>What the game remembers of a purchase, beside the goods.</summary>
static class PurchaseRecords
{
    const int MostRemembered = 7;

    static Preferences Stored => Run.Current.Preferences;

    public static bool HasBoughtStarter(string productId) => Stored.Has(StarterKey(productId));

    public static void Note(StoreProduct product)
    {
        if (InAppDataManager.instance.GetSkuDataForKey(product.Id) is { } entry)
        {
            // A receipt without an order id sends nothing. The profile's total is read here before
            // UpdateTotalInApps runs below.
            if (StorePurchaseManager.GetGooglePurchaseData(product.Receipt) is { orderId.Length: > 0 } receipt) TellCloud(receipt.orderId, entry);
            SingleDaySaleController.Instance.setHightestInAppAmount(entry.baseprice);
        }
        // A starter bundle doesn't make a paying player: the other one is still offered.
        if (ProductIds.IsStartupOffer(product.Id)) Stored.SetInt(StarterKey(product.Id), 1);
        else UserProfile.Instance.UpdateTotalInApps(reset: false);
        RememberAmongFirst(product.Id);
    }

    /// <summary>
    /// StartupOffer1 gives "startupoffer1Purchase". Changing the form would orphan keys already
    /// stored.
    /// </summary>
    static string StarterKey(string productId) => $"{ProductIds.ShortName(productId)}Purchase";

    static void TellCloud(string order, SkuData entry)
    {
        var profile = UserProfile.Instance;
        DataBaseManager.Instance.InsertNewPurchaseDataInAWS(
            order, entry.sku, entry.inappdescription, entry.baseprice, entry.price == "" ? "0" : entry.price, InAppDataManager.instance.CurruncyCode,
            UserProfile.PlatForm, profile.GetTotalPlayedDays(), entry.Coins, SessionManager.Instance.currentSessionInfo.currentSessionCount,
            profile.GetShopOpenCount(), FacebookManager.Instance.meId != FacebookManager.defaultId, "Regular", profile.GetTotalInApps());
    }

    static void RememberAmongFirst(string productId)
    {
        var first = Stored.GetString("PurchasedSkus").Split(',', StringSplitOptions.RemoveEmptyEntries);
        // The list stops growing at seven names; a product bought twice takes two places.
        if (first.Length < MostRemembered) Stored.SetString("PurchasedSkus", string.Join(',', first.Append(ProductIds.ShortName(productId))));
    }
}
