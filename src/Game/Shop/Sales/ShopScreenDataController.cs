using Gridlume.Online;

namespace Gridlume;

/// <summary>Counts in the cloud how often sale offers are shown and bought: by screen, by spend tier and by the offer's place.</summary>
public sealed class ShopScreenDataController : Singleton<ShopScreenDataController>
{
    /// <summary>From 1; 0 for a product that isn't offered to that player.</summary>
    public static int GetProductIndexFromUserAndSku(bool isNonPaying, double HighestInAppAmount, string ProductId)
    {
        var offered = TierOf(isNonPaying, HighestInAppAmount)?.Products.ToList() ?? [];
        // For those who have never paid, the larger bundle counts as the first.
        if (isNonPaying) offered.Reverse();
        return offered.IndexOf(ProductId) + 1;
    }

    /// <summary>The row and the counter that a report raises, if any.</summary>
    public static (string UserType, string Counter)? CounterOf(
        bool isFromSaleScreen, bool isNonPaying, double HighestInAppAmount, bool isMoreOfferPressed, bool EntryForShow, string ProductId)
    {
        var place = GetProductIndexFromUserAndSku(isNonPaying, HighestInAppAmount, ProductId);
        if (!EntryForShow && place == 0) return null;
        var tier = TierOf(isNonPaying, HighestInAppAmount)?.Label ?? "0";
        var list = isMoreOfferPressed ? "MoreDeal" : "BestDeal";
        return ($"{UserProfile.PlatForm}_{(isFromSaleScreen ? "Sale" : "Shop")}_{tier}", EntryForShow ? $"{list}Show" : $"{list}Buy{place}");
    }

    /// <param name="EntryForShow">Offers were shown; otherwise that product was bought.</param>
    public void PassData(bool isFromSaleScreen, bool isNonPaying, double HighestInAppAmount, bool isMoreOfferPressed, bool EntryForShow, string ProductId = "")
    {
        if (IpAddressManager.Instance.isTestDevice) return;
        if (CounterOf(isFromSaleScreen, isNonPaying, HighestInAppAmount, isMoreOfferPressed, EntryForShow, ProductId) is var (row, counter))
            UpdateShopScreenData(row, [new(counter, 1)]);
    }

    public void UpdateShopScreenData(string UserType, IReadOnlyList<AttributeField> data, Action<bool>? success = null)
    {
        if (AWSManager.Instance.UniqueId == "") return;
        AWSManager.Instance.UpdateDataInAWS(Tables.SaleCounters, [new(nameof(UserType), UserType), new("Data_Id", 1)], data, UpdateExpressionType.ADD, success);
    }

    /// <summary>None for a report that says nothing of the player, as the coin shop's.</summary>
    static SpendTier? TierOf(bool isNonPaying, double highestAmount)
    {
        if (isNonPaying) return SpendTier.NonPaying;
        return highestAmount > 0 ? SpendTier.Of(highestAmount) : null;
    }
}
