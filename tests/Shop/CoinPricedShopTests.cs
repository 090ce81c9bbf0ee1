namespace Gridlume.Tests;

/// <summary>Keys and powers.</summary>
public sealed class CoinPricedShopTests : ShopTest
{
    [Theory]
    [InlineData(2, 1, 100, 350)]
    [InlineData(1, 3, 600, 1800)]
    [InlineData(2, 5, 1000, 3000)]
    public void Keys_cost_exactly_their_price(int layout, int bundle, int keys, int price)
    {
        var before = Player.GetTotalKey();
        RemoteConfig.instance.abtest_layout_shop = layout;
        SetCoins(price);
        Open("P_KeyPurchase1");
        Press($"bundle{bundle}");
        Assert.Equal(price, Player.GetTotalCoin());
        Press($"bundle{bundle}", "btn");
        Assert.Equal(("P_ThankYou", before + keys, 0), (Top, Player.GetTotalKey(), Player.GetTotalCoin()));
    }

    [Theory]
    [InlineData(1, GameDataType.WordRevealPower, "inapp3", 5, 450)]
    [InlineData(1, GameDataType.WordRevealPower, "inapp5", 10, 800)]
    [InlineData(2, GameDataType.CharRevealPower, "inapp2", 1, 50)]
    [InlineData(3, GameDataType.TapRevealPower, "inapp5", 10, 375)]
    public void A_bundle_of_powers_comes_on_top_of_those_the_player_has(int power, GameDataType kind, string offer, int count, int price)
    {
        SetCoins(price);
        Player.SetPowerCount(kind, 7);
        SS_PowerPurchase.Open(power);
        Game.Wait(1);
        Assert.Equal(power != 1, Game.TryGet("inapp4") is not null);
        Assert.Null(Game.TryGet("fillup_container"));
        Press(offer);
        Assert.Equal(price, Player.GetTotalCoin());
        Press(offer, "btn");
        Assert.Equal(("MainScreen", 7 + count, 0), (Top, Player.GetPowerCount(kind), Player.GetTotalCoin()));
    }

    [Fact]
    public void The_video_of_a_failed_purchase_pays_no_power_in_the_shop_below()
    {
        Game.ReadyVideo();
        var before = Wallet;
        SS_PowerPurchase.Open(2);
        Open("P_PurchaeFailed_Video");
        Press("btnVideo");
        Game.WatchVideo();
        Press("btnOk");
        Assert.Equal(("P_PowerPurchase", new Grant(25)), (Top, GainedSince(before)));
    }

    [Fact]
    public void The_wait_for_free_taps_counts_down_and_ends_with_the_purchase_of_one()
    {
        SetCoins(100);
        Player.SetPowerCount(GameDataType.TapRevealPower, 0);
        Player.TapPowerTime_Manage();
        SS_PowerPurchase.Open(2);
        Game.Wait(1);
        Press("inapp2", "btn");
        SS_PowerPurchase.Open(3);
        Game.Wait(2.5);
        Assert.True(Game.Sees("00:59:5"));
        Press("inapp2", "btn");
        Assert.Equal((1, false), (Player.GetPowerCount(GameDataType.TapRevealPower), Stored.Has("TapPower_Timer")));
    }

    [Theory]
    [InlineData("P_KeyPurchase1", "bundle1", "btn", "Key shop")]
    [InlineData("P_PowerPurchase", "inapp2", "btn", "Magnifier", 1)]
    [InlineData("P_PowerPurchase", "inapp5", "btn", "Hint", 2)]
    [InlineData("P_Customise", "fontItem_3", "coin", "Customize")]
    public void Who_has_too_few_coins_is_handed_to_the_coin_shop_and_back_once(string shop, string offer, string price, string title, int power = 0)
    {
        SetCoins(99);
        var screen = Open(shop);
        screen.Get<SS_PowerPurchase>()?.setPopupData(power);
        screen.Get<SS_Customise>()?.onFontBtnPressed();
        Game.Wait(1);
        Press(offer, price);
        Assert.Equal(("P_CoinPurchase1", 99), (Top, Player.GetTotalCoin()));
        Press("btnClose");
        Assert.True(Top == shop && Game.Sees(title) && Game.TryGet(offer) is not null);

        Press("btnClose");
        Press("btnAddCoins");
        Game.Back();
        Assert.Equal("MainScreen", Top);
    }
}
