namespace Gridlume;

/// <summary>What screens that sell for money have in common.</summary>
public static class Selling
{
    public const string AdsRemovedKey = "removeAds";

    /// <summary>From the press on an offer to the store.</summary>
    public const float BuyDelay = .4f;

    public static bool AreAdsRemoved => GoogleAdMobController.Instance.IsremoveAdsDone();

    /// <summary>Empty for what isn't in the catalogue.</summary>
    public static string PriceOf(string productId) => InAppDataManager.instance.GetSkuDataForKey(productId)?.price ?? "";

    /// <summary>Starts a purchase, or says that it needs the network.</summary>
    public static void Sell(this Component seller, string productId)
    {
        if (seller.IsOnline()) InAppDataManager.instance.PurchaseProduct(productId);
    }
}
