/*
 * Builds full store ids by putting a short name after the game's own id, and cuts them back to
 * that short name.
 */
namespace Gridlume;

/// <summary>What products are called in the store.</summary>
public static class ProductIds
{
    public const string Game = "com.quillmoor.gridlume";
    public const string RemoveAds = Game + ".removeads";
    public const string StartupOffer1 = Game + ".startupoffer1";
    public const string StartupOffer2 = Game + ".startupoffer2";

    public static string Of(string shortName) => $"{Game}.{shortName}";

    /// <param name="pack">Such as "p1".</param>
    public static string Festival(string pack) => Of($"{RunnungSale.festivalsale}{pack}");

    /// <summary>
    /// StartupOffer1 gives "startupoffer1". An id without a dot comes back whole, since LastIndexOf
    /// then yields -1.
    /// </summary>
    public static string ShortName(string productId) => productId[(productId.LastIndexOf('.') + 1)..];

    public static bool IsStartupOffer(string productId) => productId.Contains("startupoffer");
}
