namespace Gridlume.Tests;

public sealed class CoinShopTests : ShopTest
{
    [Theory]
    [InlineData(2, "coin1", 100, 0, 0)]
    [InlineData(2, "coin2", 1200, 0, 0)]
    [InlineData(1, "coin3", 520, 0, 0)]
    [InlineData(2, "coin6", 5500, 0, 0)]
    [InlineData(2, "startupoffer1", 950, 7, 0)]
    [InlineData(2, "startupoffer2", 7500, 10, 10)]
    public void An_offer_grants_what_it_shows(int layout, string offer, int coins, int powers, int eyes)
    {
        var before = Wallet;
        RemoteConfig.instance.abtest_layout_shop = layout;
        Press("btnAddCoins");
        Assert.Contains(Game.Get(offer).GetAllBelow<Text>(), text => text.Value.StartsWith($"{coins:N0}"));
        Assert.False(Game.Sees("x0"));
        Press(offer);
        Game.PayInStore();
        Assert.Equal(new(coins, powers, powers, eyes), GainedSince(before));
        Assert.True(Game.Sees($"+ {coins:N0}"));
        Press("btnOk");
        Assert.Equal(("P_CoinPurchase1", 1), (Top, Player.GetShopOpenCount()));
        Assert.Equal(powers == 0, Game.TryGet(offer) is not null);
    }

    /// <summary>The eye shows hidden words, and only English has levels with those.</summary>
    [Theory]
    [InlineData("English", 3)]
    [InlineData("Spanish", 2)]
    public void A_bundle_names_no_power_that_the_players_language_has_no_use_for(string language, int powers)
    {
        LocaleManager.Instance.ChangeLocale(language);
        Press("btnAddCoins");
        Assert.Equal(powers, Game.Get("startupoffer2").Find("powers")!.GetAllBelow<Image>().Count());
        Press("startupoffer2");
        Game.PayInStore();
        Assert.Equal(powers, Game.Texts.Count(text => text == "+ 10"));
    }

    [Fact]
    public void Offline_nothing_is_bought()
    {
        Open("P_CoinPurchase1");
        Settings.Set("offline", "true");
        Press("coin1");
        Assert.Equal(("NoInternetAvaliable", null), (Top, Game.TryGet("btnStoreBuy")));
    }

    [Theory]
    [InlineData("P_CoinPurchase1")]
    [InlineData("P_KeyPurchase1")]
    [InlineData("P_PowerPurchase")]
    [InlineData("P_Customise")]
    public void Every_shop_sells_the_removal_of_ads_until_it_is_bought(string shop)
    {
        var before = Wallet;
        Open(shop);
        Press("removeAdBtn");
        Press("btnBuy");
        Game.CancelInStore();
        Assert.StartsWith("P_PurchaeFailed", Top);
        Press("btnOk");

        Press("removeAdBtn");
        Press("btnBuy");
        Game.PayInStore();
        Press("btnOk");
        Assert.Equal((shop, new Grant(50)), (Top, GainedSince(before)));
        Assert.Null(Game.TryGet("removeAdBtn"));
        Press("btnClose");
        Open(shop);
        Assert.Null(Game.TryGet("removeAdBtn"));
    }

    [Theory]
    [InlineData(1, "", 2)]
    [InlineData(1, "2", 1)]
    [InlineData(2, "", 1)]
    [InlineData(2, "1", 2)]
    [InlineData(2, "12", 1)]
    [InlineData(3, "1", 1)]
    public void The_starter_bundles_take_turns(int showing, string bought, int offered)
    {
        Stored.SetInt("StartupOfferShowCount", showing - 1);
        foreach (var number in bought) Stored.SetInt($"startupoffer{number}Purchase", 1);
        StartupOfferController.Instance.ShowStartupOffer(isFromEpisodeScreen: true);
        Game.Wait(1);
        Assert.Equal(ProductIds.Of($"startupoffer{offered}"), Game.Get("StartupScreen").Get<StartupScreen>()!.SKUforBuy);
    }

    [Theory]
    [InlineData(5, 0, "1", true)]
    [InlineData(4, 0, "", false)]
    [InlineData(5, 1, "", false)]
    [InlineData(5, 0, "12", false)]
    public void Starter_bundles_are_for_those_who_play_and_have_not_paid(int levels, int purchases, string bought, bool isAvailable)
    {
        Game.HasWon(levels);
        Stored.SetInt("TotalInApps", purchases);
        foreach (var number in bought) Stored.SetInt($"startupoffer{number}Purchase", 1);
        Restart();
        Assert.Equal(isAvailable, StartupOfferController.Instance.isStartupOfferAvailable);
    }

    [Fact]
    public void A_bundle_is_that_of_the_screen_that_sold_it_also_after_a_restart()
    {
        var before = Wallet;
        TestStore.Instance.Behavior = StoreBehavior.AnswerAtNextStart;
        StartupOfferController.Instance.ShowStartupOffer(isFromEpisodeScreen: false);
        Game.Wait(1);
        Press("btnBuy");
        Game.PayInStore();
        Restart();
        Assert.Equal(("P_ThankYou_Sale", new Grant(60, 3, 3, 3)), (Top, GainedSince(before)));
    }
}
