namespace Gridlume;

/// <summary>What the game remembers of a purchase, beside the goods.</summary>
static class PurchaseRecords
{
    const int MostRemembered = 7;

    static Preferences Stored => Run.Current.Preferences;

    public static bool HasBoughtStarter(string productId) => Stored.Has(StarterKey(productId));

    public static void Note(StoreProduct product)
    {
        // A starter bundle doesn't make a paying player: the other one is still offered.
        if (ProductIds.IsStartupOffer(product.Id)) Stored.SetInt(StarterKey(product.Id), 1);
        else UserProfile.Instance.UpdateTotalInApps(reset: false);
        RememberAmongFirst(product.Id);
    }

    static string StarterKey(string productId) => $"{ProductIds.ShortName(productId)}Purchase";

    static void RememberAmongFirst(string productId)
    {
        var first = Stored.GetString("PurchasedSkus").Split(',', StringSplitOptions.RemoveEmptyEntries);
        if (first.Length < MostRemembered) Stored.SetString("PurchasedSkus", string.Join(',', first.Append(ProductIds.ShortName(productId))));
    }
}
