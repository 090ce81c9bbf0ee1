namespace Gridlume;

/// <summary>Players by the highest price that they have paid. It decides which bundles a sale offers them.</summary>
/// <param name="Below">Where the tier ends.</param>
/// <param name="Label">Its name in the deal counters.</param>
/// <param name="Packs">Of the festival sale, in their order on the screen.</param>
public sealed record SpendTier(double Below, string Label, params string[] Packs)
{
    public static readonly SpendTier NonPaying = new(0, "NP", "np1", "np2");

    static readonly SpendTier[] Paying =
    [
        new(4, "4.99", "p1", "p2", "p3", "p4"),
        new(9, "4.99_9.99", "p2", "p3", "p4", "p5"),
        new(19, "9.99_19.99", "p3", "p4", "p5", "p2"),
        new(24, "19.99_24.99", "p4", "p5", "p3"),
        new(49, "24.99_49.99", "p5", "p4", "p3"),
        new(double.PositiveInfinity, "49.99", "p5", "p4", "p3"),
    ];

    public IEnumerable<string> Products => Packs.Select(ProductIds.Festival);

    /// <summary>Those that are in the catalogue.</summary>
    public IEnumerable<SkuData> Offers => Products.Select(InAppDataManager.instance.GetSkuDataForKey).OfType<SkuData>();

    public static SpendTier Of(double highestAmount) => highestAmount > 0 ? Array.Find(Paying, tier => highestAmount < tier.Below) ?? Paying[^1] : NonPaying;
}
