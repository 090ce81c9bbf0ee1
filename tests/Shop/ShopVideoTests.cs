namespace Gridlume.Tests.Shop;

/// <summary>A video in a shop pays in the step in which it ends, once, and only what it was asked for.</summary>
public sealed class ShopVideoTests : ShopTest
{
    public ShopVideoTests() => Game.ReadyVideo();

    static (int Coins, int Keys, int Hints, int Taps, int Patterns) Owned => (
        Player.GetTotalCoin(), Player.GetTotalKey(), Wallet.Hints, Player.GetPowerCount(GameDataType.TapRevealPower), Player.UserProfileData_.EnablePattern.Count);

    [Theory]
    [InlineData("P_CoinPurchase1", 0, "videoButton", "coins", "P_ThankYou")]
    [InlineData("P_PurchaeFailed_Video", 0, "btnVideo", "coins", "P_ThankYou")]
    [InlineData("P_KeyPurchase1", 0, "videoButton", "key", "P_ThankYou")]
    [InlineData("P_PowerPurchase", 2, "videoButton", "coins", "P_ThankYou")]
    [InlineData("P_PowerPurchase", 2, "inapp1", "hint", "MainScreen")]
    [InlineData("P_PowerPurchase", 3, "inapp1", "tap", "MainScreen")]
    [InlineData("P_Customise", 0, "patternItem_3", "pattern", "P_CustomisePurchase")]
    public void Only_a_whole_video_pays(string shop, int power, string button, string reward, string then)
    {
        var before = Owned;
        Open(shop).Get<SS_PowerPurchase>()?.setPopupData(power);
        Game.Wait(.1);
        Press(button);
        Game.SkipVideo();
        Game.Wait(2);
        Assert.Equal((shop, before), (Top, Owned));

        var expected = reward switch
        {
            "coins" => before with { Coins = before.Coins + 25 },
            "key" => before with { Keys = before.Keys + 1 },
            "hint" => before with { Hints = before.Hints + 1 },
            "tap" => before with { Taps = before.Taps + 1 },
            _ => before with { Patterns = before.Patterns + 1 },
        };
        Game.ReadyVideo();
        Press(button);
        Game.WatchVideo();
        Assert.Equal(expected, Owned);
        Game.Wait(4);
        Assert.Equal((then, expected), (Top, Owned));
    }

    [Fact]
    public void The_video_of_a_failed_purchase_pays_no_power_in_the_shop_below()
    {
        var before = Wallet;
        SS_PowerPurchase.Open(2);
        Open("P_PurchaeFailed_Video");
        Press("btnVideo");
        Game.WatchVideo();
        Press("btnOk");
        Assert.Equal(("P_PowerPurchase", new Grant(25)), (Top, GainedSince(before)));
    }
}
