using Quillmoor.Controllers;

namespace Gridlume.Gallery;

static class ShopShots
{
    public static IReadOnlyDictionary<string, Action<Session>> All => new Dictionary<string, Action<Session>>
    {
        ["coin-shop"] = Shot(() => SS_CoinPurchase1.Open()),
        ["coin-shop-list"] = Shot(() =>
        {
            RemoteConfig.instance.abtest_layout_shop = 1;
            Run.Current.Preferences.SetInt("startupoffer1Purchase", 1);
            SS_CoinPurchase1.Open();
        }),
        ["key-shop"] = Screen("P_KeyPurchase1"),
        ["key-shop-list"] = Shot(() =>
        {
            RemoteConfig.instance.abtest_layout_shop = 1;
            StackManager.Instance.SpawnUIScreen("P_KeyPurchase1");
        }),
        ["power-shop"] = Shot(() =>
        {
            UserProfile.Instance.SetPowerCount(GameDataType.TapRevealPower, 0);
            SS_PowerPurchase.Open(3);
        }),
        ["power-shop-magnifier"] = Shot(() => SS_PowerPurchase.Open(1)),
        ["power-shop-hint"] = Shot(() => SS_PowerPurchase.Open(2)),
        ["customise"] = Shot(() => SS_Customise.Open(Origin.none)),
        ["customise-letters"] = Shot(() => SS_Customise.Open(Origin.customiseFontPurchase)),
        ["customise-colours"] = Shot(() => SS_Customise.Open(Origin.customiseColorPurchase)),
        ["customise-avatars"] = Shot(() => SS_Customise.Open(Origin.profile)),
        ["customise-bought"] = Shot(() => SS_Customise.Open(Origin.none)) + (session =>
        {
            session.Tap(session.Get("patternItem_5").Find("coin")!);
            session.Wait(1);
        }),
        ["line-picker"] = Shot(() => UserProfile.Instance.LineMaterial.Add(LinePattern.Dots)) + Screen("LineSelection"),
        ["startup-offer"] = Shot(() => StartupOfferController.Instance.ShowStartupOffer(isFromEpisodeScreen: false)),
        ["test-store"] = Shot(() => SS_CoinPurchase1.Open()) + (session =>
        {
            session.Tap("coin4");
            session.WaitForStore();
        }),
        ["thank-you"] = Buying("coin4"),
        ["thank-you-bundle"] = Buying("startupoffer2"),
        ["thank-you-no-ads"] = Buying("removeads"),
        ["thank-you-key"] = Shot(() => S_ThankYou.Give(Thanks.VideoKeys, 1)),
        ["purchase-failed"] = Screen("P_PurchaeFailed"),
        ["purchase-failed-video"] = Screen("P_PurchaeFailed_Video"),
        ["remove-ads"] = Screen("RemoveAds"),
        ["remove-ads-note"] = Screen("RemoveAdsNote"),
        ["restored"] = Shot(() => InAppRestoreNotifications.Open("txt_congratulation", "txt_restoreSucess")),
        ["timer-in-progress"] = Screen("P_TimerInProgress"),
        ["sale-home"] = Sale() + Shot(() => { }),
        ["sale"] = Sale() + Screen(SpecialSaleOfferScreen.ScreenName),
        ["sale-payer"] = Sale(highestPaid: "12.99") + Screen(SpecialSaleOfferScreen.ScreenName),
        ["sale-single"] = Sale() + Screen("SingleDay_SaleScreenPortrait"),
        ["sale-coin-shop"] = Sale() + Shot(() => SS_CoinPurchase1.Open()),
        ["sale-more-deals"] = Sale() + Shot(() => SS_CoinPurchase1.Open()) + (session =>
        {
            session.Tap("btnMoreDeals");
            session.Wait(1);
        }),
    };

    /// <summary>For a player with some coins, and a video to watch.</summary>
    static Action<Session> Shot(Action open) => session =>
    {
        session.Wait(1);
        session.ReadyVideo();
        UserProfile.Instance.UpdateTotalCoin(1240 - UserProfile.Instance.GetTotalCoin(), CoinType.freeCoins);
        open();
        session.Wait(1.2);
    };

    /// <summary>It is Saturday, and the sale has opened its screen once already.</summary>
    static Action<Session> Sale(string highestPaid = "0") => session =>
    {
        session.Run.Rest(TimeSpan.FromDays(5).TotalSeconds);
        DailyPuzzleDay.TurnOver();
        session.Run.Preferences.SetInt("NewDailyPuzlePopUp", 1);
        session.Run.Preferences.SetString("HighestInAppAmountValue", highestPaid);
        session.Run.Preferences.SetString("DySaleLastAutoOpenTime", StoredTime.Write(session.Run.Clock.Now));
        session.LoadSale();
    };

    static Action<Session> Screen(string name) => Shot(() => StackManager.Instance.SpawnUIScreen(name));

    static Action<Session> Buying(string product) => Shot(() => InAppDataManager.instance.PurchaseProduct(ProductIds.Of(product))) + Shopping.PayInStore;
}
