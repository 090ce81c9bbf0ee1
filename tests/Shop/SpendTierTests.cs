namespace Gridlume.Tests;

public class SpendTierTests
{
    [Theory]
    [InlineData(0, "np1 np2")]
    [InlineData(3.99, "p1 p2 p3 p4")]
    [InlineData(4, "p2 p3 p4 p5")]
    [InlineData(12.5, "p3 p4 p5 p2")]
    [InlineData(20, "p4 p5 p3")]
    [InlineData(50, "p5 p4 p3")]
    public void Offers_go_by_the_highest_price_paid(double highest, string packs) => Assert.Equal(packs.Split(' '), SpendTier.Of(highest).Packs);

    [Theory]
    [InlineData(false, 12, false, "p2", "Google_Sale_9.99_19.99 BestDealBuy4")]
    [InlineData(false, 20, false, "p1", null)]
    [InlineData(true, 0, true, "np2", "Google_Sale_NP MoreDealBuy1")]
    [InlineData(false, 0, false, "np2", null)]
    [InlineData(false, 30, true, null, "Google_Sale_24.99_49.99 MoreDealShow")]
    public void Deals_are_counted_by_tier_and_place(bool isNonPaying, double highest, bool isMore, string? pack, string? counter)
    {
        var counted = ShopScreenDataController.CounterOf(true, isNonPaying, highest, isMore, pack is null, pack is null ? "" : ProductIds.Of($"festivalsale{pack}"));
        Assert.Equal(counter, counted is var (row, name) ? $"{row} {name}" : null);
    }
}
