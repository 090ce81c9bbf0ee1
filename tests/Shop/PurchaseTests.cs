using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>What is paid is delivered, once, whatever the store does.</summary>
public sealed class PurchaseTests : ShopTest
{
    static InAppDataManager Manager => InAppDataManager.instance;

    [Theory]
    [InlineData(StoreBehavior.Pay, 520)]
    [InlineData(StoreBehavior.AnswerTwice, 520)]
    [InlineData(StoreBehavior.AnswerLate, 520)]
    [InlineData(StoreBehavior.AnswerAtNextStart, 520)]
    [InlineData(StoreBehavior.Cancel, 0)]
    [InlineData(StoreBehavior.Fail, 0)]
    public void A_purchase_has_one_result(StoreBehavior behavior, int coins)
    {
        var before = Wallet;
        var results = new List<bool>();
        InAppDataManager.OnPurchaseCompleted += (_, success) => results.Add(success);
        Buy("coin3", behavior);
        Game.Wait(TestStore.LateSeconds);
        Assert.Equal(behavior == StoreBehavior.AnswerAtNextStart ? [] : [coins > 0], results);
        if (behavior == StoreBehavior.AnswerAtNextStart) Restart();
        Assert.StartsWith(coins > 0 ? "P_ThankYou" : "P_PurchaeFailed", Top);
        Assert.Equal(coins > 0, Game.Sees("+ 520"));

        Restart();
        Assert.Equal(new(coins), GainedSince(before));
        Assert.Equal(coins, Player.UserProfileData_.PurchasedCoins);
        Assert.Equal("MainScreen", Top);
        // A store takes back what isn't confirmed.
        Assert.All(TestStore.Instance.Products, product => Assert.Equal("", product.Receipt));
    }

    [Fact]
    public void A_store_that_repeats_a_confirmed_purchase_after_a_restart_pays_nothing_more()
    {
        StoreProduct? paid = null;
        StorePurchaseManager.OnSuccess += product => paid = product;
        Buy("coin1");
        Restart();
        var before = Wallet;
        ((IStoreListener)StorePurchaseManager.Instance).ProcessPurchase(paid!);
        Assert.Equal(new(0), GainedSince(before));
    }

    [Fact]
    public void A_late_purchase_pays_its_own_product_and_not_the_one_started_last()
    {
        var before = Wallet;
        Buy("coin6", StoreBehavior.AnswerLate);
        Buy("coin1");
        Assert.Equal(new(100), GainedSince(before));
        Game.Wait(TestStore.LateSeconds);
        Assert.Equal(new(5600), GainedSince(before));
    }

    [Theory]
    [InlineData(StoreBehavior.Pay, 2)]
    [InlineData(StoreBehavior.Fail, 1)]
    public void Answers_that_come_together_do_not_pile_up_their_popups(StoreBehavior behavior, int popups)
    {
        Buy("coin1", behavior);
        Buy("coin3", behavior);
        for (var i = 0; i < popups; i++)
        {
            Assert.Equal(2, StackManager.Instance.GameWindowStack.Count);
            Press("btnOk");
            Game.Wait(1);
        }
        Assert.Equal("MainScreen", Top);
    }

    [Fact]
    public void A_late_answer_is_credited_at_once_and_its_thank_you_waits_for_the_finger()
    {
        var before = Wallet;
        Buy("coin1", StoreBehavior.AnswerLate);
        Game.OpenLevel(GameMode.Casual);
        var word = PuzzlePlay.NextWord!;
        Game.Touch(TouchKind.Down, PuzzlePlay.Middle(word.First));
        Game.Wait(TestStore.LateSeconds);
        Assert.Equal(("GamePlay", new Grant(100)), (Top, GainedSince(before)));

        Game.Touch(TouchKind.Move, PuzzlePlay.Middle(word.Last));
        Game.Touch(TouchKind.Up, PuzzlePlay.Middle(word.Last));
        Game.WaitFor("thank-you", () => Top == "P_ThankYou");
        Assert.True(word.isCompleted);
    }

    [Fact]
    public void A_purchase_that_is_answered_as_a_video_begins_is_thanked_for_after_the_video_is()
    {
        var before = Wallet;
        Game.ReadyVideo();
        Buy("coin1", StoreBehavior.AnswerLate);
        StackManager.Instance.SpawnUIScreen("P_KeyPurchase1");
        Game.WaitFor("answer of the store", () => Wallet != before, atMost: TestStore.LateSeconds);
        Game.Wait(.5);
        Game.Tap("videoButton");
        Game.WatchVideo();
        Game.Wait(3);
        Assert.Equal(["MainScreen", "P_KeyPurchase1", "P_ThankYou"], StackManager.Instance.GameWindowStack.Select(screen => screen.Name));
        Assert.True(Game.Sees("+ 1") && !Game.Sees("+ 100"));

        Press("btnOk");
        Game.WaitFor("second thank-you", () => Game.Sees("+ 100"));
    }

    [Fact]
    public void A_failure_is_told_when_the_thank_you_for_another_purchase_has_been_closed()
    {
        Game.ReadyVideo();
        Manager.PurchaseProduct(ProductIds.Of("coin2"));
        S_ThankYou.Show(Thanks.BoughtCoins, 100);
        Game.CancelInStore();
        Assert.Equal("P_ThankYou", Top);

        Press("btnOk");
        Assert.Equal("P_PurchaeFailed_Video", Top);
    }

    [Fact]
    public void The_popup_that_sells_the_removal_of_ads_makes_way_for_the_notice_that_it_failed()
    {
        Open("RemoveAds");
        Press("btnBuy");
        Game.CancelInStore();
        Assert.Equal(["MainScreen", "P_PurchaeFailed"], StackManager.Instance.GameWindowStack.Select(screen => screen.Name));
    }

    [Fact]
    public void Who_buys_again_at_once_is_not_told_of_the_failure_before()
    {
        Open("P_CoinPurchase1");
        Press("coin1");
        Game.WaitForStore();
        // Until the shop answers again.
        Game.Wait(2);
        Game.Tap("btnStoreCancel");
        Game.Wait(.5);
        Game.Tap("coin2");
        Game.PayInStore();
        Assert.Equal(["MainScreen", "P_CoinPurchase1", "P_ThankYou"], StackManager.Instance.GameWindowStack.Select(screen => screen.Name));
    }

    [Fact]
    public void A_match_is_offered_no_video_for_a_failed_purchase()
    {
        Game.ReadyVideo();
        Game.StartMatch();
        Manager.PurchaseProduct(ProductIds.RemoveAds);
        Game.CancelInStore();
        Assert.Equal("P_PurchaeFailed", Top);
    }

    [Fact]
    public void Nothing_is_sold_offline_also_where_no_screen_has_asked_first()
    {
        Settings.Set("offline", "true");
        Manager.PurchaseProduct(ProductIds.Festival("np1"));
        Game.Wait(3);
        Assert.Equal(("P_PurchaeFailed", null), (Top, Game.TryGet("btnStoreBuy")));
    }

    [Fact]
    public void The_sheet_holds_the_game_until_it_is_answered()
    {
        Game.OpenLevel(GameMode.Classic_WithTimer);
        Manager.PurchaseProduct(ProductIds.Of("coin1"));
        Game.WaitForStore();
        Game.Wait(15);
        Assert.True(Game.Sees("Test purchase, no money"));
        Assert.False(PlayTime.Passes || InputController.CanInput);

        Game.Run.Pause(true);
        Game.Run.Pause(false);
        Game.Wait(1);
        Assert.True(Game.Sees("Test purchase, no money"));

        Game.Back();
        Game.Wait(2);
        Assert.False(Game.Sees("Test purchase, no money"));
        Assert.StartsWith("P_PurchaeFailed", Top);
        Assert.True(InputController.CanInput);
    }

    [Fact]
    public void Purchases_are_counted_and_the_first_seven_remembered()
    {
        foreach (var product in new[] { "startupoffer1", "coin1", "coin2", "coin3", "coin4", "coin5", "coin6", "coin1" }) Buy(product);
        Assert.Equal(7, Player.GetTotalInApps());
        Assert.Equal("startupoffer1,coin1,coin2,coin3,coin4,coin5,coin6", Stored.GetString("PurchasedSkus"));
    }

    [Fact]
    public void Ads_are_removed_also_when_another_popup_lies_on_top()
    {
        var before = Wallet;
        TestStore.Instance.Behavior = StoreBehavior.AnswerLate;
        Open("RemoveAds");
        Press("btnBuy");
        Game.PayInStore();
        Open("P_TimerInProgress");
        Game.Wait(TestStore.LateSeconds);

        Assert.Equal(["MainScreen", "P_TimerInProgress", "P_ThankYou"], StackManager.Instance.GameWindowStack.Select(screen => screen.Name));
        Assert.Equal((1, new Grant(50)), (Stored.GetInt("removeAds"), GainedSince(before)));
        Assert.Equal((false, true), (MainScreen.instance!.btnRemoveAds.Active, MainScreen.instance.ShopButton.Active));

        Game.GoBackTo("MainScreen");
        Game.Choose("btnClassic", "EpisodeScreen");
        Game.GoBackTo("MainScreen");
        Assert.Null(Game.TryGet("btnRemoveAds"));
    }

    [Theory]
    [InlineData("start")]
    [InlineData("restore")]
    [InlineData("buy again")]
    public void The_removal_of_ads_comes_back_without_its_coins(string how)
    {
        Press("btnRemoveAds");
        Press("btnBuy");
        Assert.Equal("MainScreen", Top);
        Game.PayInStore();
        var before = Wallet;
        Stored.Delete("removeAds");

        if (how == "start") Restart();
        else if (how == "restore") Manager.RestorePurchase();
        else Manager.PurchaseProduct(ProductIds.RemoveAds);
        Game.Wait(2);
        Assert.Equal((1, before), (Stored.GetInt("removeAds"), Wallet));
        Assert.Equal(how == "buy again", Top == "InAppRestoreNotifications");
    }

    [Fact]
    public void A_store_that_is_down_says_so_and_is_tried_again()
    {
        var restores = new List<(bool Worked, bool Automated)>();
        InAppDataManager.OnRestoreCompleted += (status, _, automated) => restores.Add((status, automated));
        TestStore.Instance.IsOutOfOrder = true;
        Manager.RestorePurchase();
        Manager.PurchaseProduct(ProductIds.Of("coin1"));
        Game.Wait(2);
        Assert.StartsWith("P_PurchaeFailed", Top);
        Assert.Equal([(false, false)], restores);

        TestStore.Instance.IsOutOfOrder = false;
        Buy("coin1");
        Assert.Equal(("P_ThankYou", "USD"), (Top, Manager.CurruncyCode));
    }

    [Fact]
    public void Every_offer_shows_what_is_granted()
    {
        var catalogue = Manager.InAppDataaaa;
        Assert.Equal(67, catalogue.Count);
        Assert.All(["removeads", "coin1", "coin2", "coin3", "coin4", "coin5", "coin6"], name => Assert.NotNull(Manager.GetSkuDataForKey(ProductIds.Of(name))));
        Assert.All(catalogue.Where(entry => entry.inappdescription != "Reward"), entry => Assert.Equal(Grants.Of(entry.sku), entry.Rewards with { Coins = entry.Coins }));
    }

    [Fact]
    public void A_broken_entry_costs_no_other()
    {
        const string rest = """price="$1" currancyCode="USD" iscosumable="1" rewardtext="5" description="" actualprice="9.99" discount="" """;
        Game.Run.Resources.Add("DataFiles/InAppData", $"""
            <all>
              <skudetail sku="no.price" id="1" baseprice="free" {rest}/>
              <skudetail sku="no.id" baseprice="1" {rest}/>
              <skudetail sku="sound" id="x" baseprice="4.99" {rest}><reward rewardtype="Coin" reward="" /></skudetail>
            </all>
            """);
        var entry = Assert.Single(Manager.InAppDataaaa);
        Assert.Equal(("sound", 0, "$9.99", 4.99f, 0), (entry.sku, entry.id, entry.actualprice, entry.priceamountmicros, entry.purchaserewardsdata[0].rewardvalue));
    }

    [Theory]
    [InlineData(Thanks.VideoCoins, 25, 25, 0, "You got 25 coins.")]
    [InlineData(Thanks.VideoKeys, 1, 0, 1, "You got 1 key.")]
    [InlineData(Thanks.BoughtKeys, 100, 0, 100, "+ 100")]
    [InlineData(Thanks.BoughtCoins, 100, 0, 0, "+ 100")]
    [InlineData(Thanks.NoAds, 0, 0, 0, "50 coins")]
    [InlineData(Thanks.AlreadyClaimed, 9, 0, 0, "already")]
    public void The_thank_you_credits_at_once_what_the_store_has_not(Thanks reason, int amount, int coins, int keys, string text)
    {
        var before = (Coins: Player.GetTotalCoin(), Keys: Player.GetTotalKey());
        S_ThankYou.Give(reason, amount);
        Assert.Equal((before.Coins + coins, before.Keys + keys), (Player.GetTotalCoin(), Player.GetTotalKey()));
        Game.Wait(.7);
        Assert.True(Game.Sees(text));
        Press("btnOk");
        Assert.Equal("P_ThankYou", Top);
        Press("btnOk");
        Assert.Equal("MainScreen", Top);
    }

    void Buy(string product, StoreBehavior behavior = StoreBehavior.Pay)
    {
        TestStore.Instance.Behavior = behavior;
        Manager.PurchaseProduct(ProductIds.Of(product));
        Game.PayInStore();
    }
}
