using Gridlume.Online;
using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>The sample sale, from the cloud to the wallet.</summary>
public sealed class SaleTests : ShopTest
{
    const string Screen = SpecialSaleOfferScreen.ScreenName;

    static readonly DateTimeOffset Saturday = new(2026, 6, 6, 12, 0, 0, TimeSpan.Zero);

    readonly SharedCloud cloud = new();

    static SingleDaySaleController Sales => SingleDaySaleController.Instance;

    /// <summary>Button, backdrop and music.</summary>
    static (bool, bool, bool) Dress => (
        MainScreen.instance!.btnSingleDaySale.Node.Active,
        MainScreen.instance.Node.Find("SaleTheme")!.Get<Image>()!.Picture is not null,
        UIAudioController.Instance.UIBgSound.Clip != Clips.GameBGMusic);

    string[] Downloads => [.. cloud.Requests.Where(request => request.Op == Op.Object && request.Key != SpotAdController.ListName)
        .Select(request => Path.GetExtension(request.Key)).Where(kind => kind is ".csv" or ".zip")];

    string[] Counted => [.. cloud.Requests.Where(request => request.Table == Tables.SaleCounters).Select(request => $"{request.Key} {request.Values!.Single().Key}")];

    public override void Dispose()
    {
        base.Dispose();
        cloud.Dispose();
    }

    [Fact]
    public void A_sale_dresses_the_home_screen_opens_once_and_ends_with_the_weekend()
    {
        Visit(Saturday);
        Assert.Equal((Screen, (true, true, true)), (Top, Dress));
        Assert.True(Game.Sees("Weekend sale") && Game.Sees("35:59:") && Game.Sees("4x"));
        Press("btnClose");

        Visit(Saturday.AddHours(35.99));
        Assert.Equal((false, (true, true, true)), (Top == Screen, Dress));
        Assert.Equal([".csv", ".csv", ".zip"], Downloads);
        LocaleManager.Instance.ChangeLocale(LocaleManager.Instance.locales.Find(locale => locale.languageLocale == "ES"));
        Assert.True(Game.Sees("Oferta"));
        Game.Wait(36);
        Assert.Equal((false, false, false), Dress);

        Visit(Saturday.AddHours(37));
        Assert.False(SaleArchive.IsUnpacked(Game.Run.Cache, "WeekendSale"));
    }

    [Fact]
    public void Only_new_stamps_bring_a_new_sale()
    {
        Visit(Saturday);
        var window = Sales.Window;
        Press("btnClose");
        SpecialsaleController.Instance.LoadDynamicSale();
        Game.Wait(2);
        Assert.Equal((3, "MainScreen", true), (Downloads.Length, Top, Sales.isSingleDaySaleAvailable));

        Game.Run.Rest(TimeSpan.FromDays(7).TotalSeconds);
        Stored.SetString("DynamicSaleDataUpdate2", "next week");
        Stored.SetString("DynamicSaleLocalizationUpdate2", "next week");
        SpecialsaleController.Instance.LoadDynamicSale();
        Game.Wait(2);
        Assert.Equal((6, Screen, window!.endDateSale.AddDays(7)), (Downloads.Length, Top, Sales.Window!.endDateSale));
    }

    [Fact]
    public void A_shop_left_open_over_the_end_of_a_sale_shows_no_time_left()
    {
        Visit(Saturday);
        Press("btnClose");
        Press("btnAddCoins");
        Game.Run.Pause(true);
        Game.Run.Rest(TimeSpan.FromDays(3).TotalSeconds);
        Game.Run.Pause(false);
        Game.Wait(4);
        Assert.True(Game.Sees("00:00:00"));
    }

    [Fact]
    public void A_sale_that_begins_while_the_game_runs_is_found_at_the_end_of_a_level()
    {
        Visit(Saturday.AddDays(-1));
        Assert.Equal([".csv", ".csv"], Downloads);
        Game.Run.Rest(TimeSpan.FromDays(1).TotalSeconds);
        WinLevel();
        Assert.True(Sales.isSingleDaySaleAvailable);
        Assert.NotEqual(Screen, Top);
    }

    [Fact]
    public void A_sale_waits_until_the_player_has_won_enough_levels()
    {
        Visit(Saturday, levels: 29);
        Assert.Equal((false, false, false), Dress);
        WinLevel();
        Assert.True(Sales.isSingleDaySaleAvailable);
    }

    [Fact]
    public void The_daily_reward_goes_first()
    {
        Visit(Saturday, isCardDue: true);
        Assert.True(Sales.isSingleDaySaleAvailable && Game.TryGet(Screen) is null);
    }

    [Fact]
    public void It_opens_by_itself_once_a_day_and_holds_no_input_otherwise()
    {
        Visit(Saturday);
        Press("btnClose");
        Game.Run.Rest(TimeSpan.FromHours(23.9).TotalSeconds);
        Sales.ShowSingleDaySale(autoSpawn: true);
        Assert.True(Top == "MainScreen" && InputController.CanInput);
        Press("btnSingleDaySale");
        Assert.Equal(Screen, Top);

        SetCoins(9);
        Visit(Saturday.AddHours(24.1));
        Assert.Equal(Screen, Top);
    }

    [Fact]
    public void Who_has_paid_before_is_offered_larger_bundles()
    {
        Open("P_CoinPurchase1");
        Press("coin5");
        Game.PayInStore();
        Visit(Saturday);
        Assert.Equal(SpendTier.Of(12.99).Products, Game.Get(Screen).GetAllBelow<StoreSKU>().Select(offer => offer.sku));
        Assert.True(Game.Sees("280%") && !Game.Sees("Popular"));
    }

    [Fact]
    public void A_bundle_is_credited_recorded_and_counted_and_changes_the_offers_only_next_time()
    {
        Visit(Saturday);
        var before = Wallet;
        Game.ReadyVideo();
        Press("Offer-1");
        Game.CancelInStore();
        Assert.Equal("P_PurchaeFailed", Top);
        Press("btnOk");
        Press("Offer-1");
        Game.PayInStore();

        Assert.Equal(new(400, 4, 4), GainedSince(before));
        Assert.Equal(["MainScreen", "P_ThankYou_Sale"], StackManager.Instance.GameWindowStack.Select(screen => screen.Name));
        Assert.Equal(["Google_Sale_NP/1 BestDealShow", "Google_Sale_NP/1 BestDealBuy2"], Counted);
        Assert.StartsWith("TEST.", cloud.Requests.Single(request => request.Table == Tables.Purchases).Key);
        Assert.Equal((0, "1.99"), (Sales.HighestInAppAmount, Stored.GetString("HighestInAppAmountValue_Next")));
    }

    [Fact]
    public void The_coin_shop_sells_the_sale_unless_the_player_comes_from_it()
    {
        Visit(Saturday);
        var before = Wallet;
        Press("btnMoreDeals");
        Assert.True(Top == "P_CoinPurchase1" && Game.TryGet("Offer2") is null);
        Press("btnClose");

        Press("btnAddCoins");
        Press("Offer2");
        Game.PayInStore();
        Assert.Equal(new(900, 5, 5), GainedSince(before));
        Press("btnOk");
        Assert.Null(Game.TryGet("startupoffer1"));
        Press("btnMoreDeals");
        Assert.NotNull(Game.TryGet("startupoffer1"));
        Assert.Equal("Google_Shop_0/1 MoreDealShow", Counted[^1]);
    }

    /// <summary>Each launch finds its sale some seconds after home.</summary>
    [Fact]
    public void A_coin_shop_that_was_open_first_sells_the_sale_too_but_puts_it_under_no_finger()
    {
        Visit(Saturday.AddDays(-1));
        Press("btnAddCoins");
        Game.Run.Rest(TimeSpan.FromDays(1).TotalSeconds);
        var place = Game.Get("startupoffer1").Middle();
        Game.Touch(TouchKind.Down, place);
        Sales.CheckforSingleDaySale(isFromLevelComplete: false);
        Game.Wait(1);
        Assert.Null(Game.TryGet("Offer1"));
        Game.Touch(TouchKind.Up, place);
        Game.CancelInStore();
        Game.TapWhenReady("btnOk");
        Game.WaitFor("sale", () => Game.TryGet("Offer2") is not null);
        Game.Tap("Offer1");
        Game.Wait(1);
        Assert.Null(Game.TryGet("btnStoreBuy"));
        var before = Wallet;
        Press("Offer2");
        Game.PayInStore();
        Assert.Equal(new(900, 5, 5), GainedSince(before));
    }

    [Fact]
    public void The_screen_of_a_single_offer_sells_the_one_that_suits_the_player_and_makes_way_for_the_thanks()
    {
        Visit(Saturday);
        Press("btnClose");
        var before = Wallet;
        Open("SingleDay_SaleScreenPortrait");
        Game.Wait(1);
        Assert.True(Game.Sees("400%"), "Five times the value, as a percentage.");

        Press("btnBuy");
        Game.PayInStore();

        Assert.Equal(new(900, 5, 5), GainedSince(before));
        Assert.Equal(["MainScreen", "P_ThankYou_Sale"], StackManager.Instance.GameWindowStack.Select(screen => screen.Name));
    }

    [Fact]
    public void With_a_refused_archive_the_game_looks_as_without_a_sale()
    {
        cloud.Meddle = (request, answer) => request.Key.EndsWith(".zip") ? answer() with { Bytes = SaleFileTests.Zip("WeekendSale/../../evil.png") } : answer();
        Visit(Saturday);
        Assert.Contains(".zip", Downloads);
        Assert.Equal(("MainScreen", (false, false, false)), (Top, Dress));
    }

    void Visit(DateTimeOffset when, int levels = 30, bool isCardDue = false)
    {
        Game.HasWon(levels);
        Stored.SetInt("NewDailyPuzlePopUp", 1);
        Restart(when, options =>
        {
            var run = isCardDue ? Session.AtHomeWithDailyCard(options) : Session.AtHome(options);
            cloud.Connect();
            return run;
        });
        Game.Wait(2);
    }

    void WinLevel()
    {
        Game.OpenLevel(GameMode.Casual);
        Game.WinLevel();
        Game.Wait(3);
    }
}
