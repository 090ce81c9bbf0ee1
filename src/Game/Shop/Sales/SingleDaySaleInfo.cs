namespace Gridlume;

/// <summary>One offer of the festival sale.</summary>
/// <param name="ID">From 1: two for those who have never paid, then five for those who have.</param>
public sealed record SingleDaySaleInfo(int ID, SkuData Product)
{
    static readonly string[] Packs = ["np1", "np2", "p1", "p2", "p3", "p4", "p5"];

    /// <summary>Those that are in the catalogue.</summary>
    public static IEnumerable<SingleDaySaleInfo> All =>
        from pack in Packs.Index()
        let product = InAppDataManager.instance.GetSkuDataForKey(ProductIds.Festival(pack.Item))
        where product is not null
        select new SingleDaySaleInfo(pack.Index + 1, product);
}
