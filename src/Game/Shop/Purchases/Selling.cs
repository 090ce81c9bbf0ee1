using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>What screens that sell for money have in common.</summary>
public static class Selling
{
    /// <summary>From the press on an offer to the store.</summary>
    public const float BuyDelay = .4f;

    public static bool AreAdsRemoved => GoogleAdMobController.Instance.IsremoveAdsDone();

    /// <summary>Empty for what isn't in the catalogue.</summary>
    public static string PriceOf(string productId) => InAppDataManager.instance.GetSkuDataForKey(productId)?.price ?? "";

    /// <summary>Whether the store can be reached. If not, the player is told.</summary>
    public static bool IsOnline(this Component seller)
    {
        var isOnline = UserProfile.Instance.isInternetAvailable();
        if (!isOnline) seller.Open("NoInternetAvaliable");
        return isOnline;
    }

    /// <summary>Starts a purchase, or says that it needs the network.</summary>
    public static void Sell(this Component seller, string productId)
    {
        if (seller.IsOnline()) InAppDataManager.instance.PurchaseProduct(productId);
    }

    /// <summary>Closes the screen that a component is the root of, also when another one has come to lie over it.</summary>
    public static void CloseItself(this Component screen)
    {
        var stack = StackManager.Instance;
        if (stack.PeekScreen() == screen.Node) screen.GoBack();
        else if (stack.GameWindowStack.Contains(screen.Node)) screen.Node.DestroyFromStack();
    }
}
