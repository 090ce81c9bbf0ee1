using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>Offers that take several videos, the gifts and the daily card.</summary>
public class OfferTests
{
    static UserProfile Profile => UserProfile.Instance;

    static string Top => StackManager.Instance.PeekScreenName();

    [Theory]
    [InlineData(1, "WatchVideoHint WatchMoreVideosHint WatchVideoHintReward")]
    [InlineData(0, "WatchVideoHint WatchVideoHintReward")]
    public void A_lost_level_begins_a_chain_of_offers_that_all_pay_the_same(int allowance, string chain)
    {
        using var game = WithVideos();
        RemoteConfig.instance.watch_more_videos_powers_count_session = allowance;
        game.Run.Preferences.SetInt("setSigleLetterPowerHelp", 1);
        game.OpenLevel(GameMode.Classic_WithTimer);
        TimerController.Instance.Set(.5f);
        game.WaitFor("rescue", () => Top == "RescueForCWT" && InputController.CanInput);
        game.Back();
        game.WaitFor("offer", () => Top == "WatchVideoHint");
        var due = Owned(GameDataType.CharRevealPower) + OfferedCount() * (allowance + 2);
        foreach (var popup in chain.Split(' '))
        {
            game.Wait(3.5);
            Assert.Equal(popup, Top);
            game.Tap("btnVideo");
            game.WatchVideo();
        }
        Assert.Equal(("LevelFailOfCWT", due), (Top, Owned(GameDataType.CharRevealPower)));
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(2, 1)]
    [InlineData(4, 1)]
    public void Three_videos_open_a_theme_over_any_number_of_visits(int watchedBefore, int needed)
    {
        using var game = WithVideos();
        game.Run.Preferences.SetInt("VideoCntToUnlockCat_7", watchedBefore);
        game.OpenLevel(GameMode.Classic_WithoutTimer, "Ocean");
        game.WinLevel();
        game.Wait(2);
        game.Tap("btnNextLevel");
        game.Wait(2);
        game.Tap("btn_video");
        game.SkipVideo();
        for (var i = 0; i < needed; i++)
        {
            game.Wait(1.1);
            Assert.False(CategoryLocks.IsOpen(7));
            game.Tap("btn_video");
            game.WatchVideo();
        }
        Assert.Equal((true, 0), (CategoryLocks.IsOpen(7), game.Run.Preferences.GetInt("VideoCntToUnlockCat_7")));
        game.WaitForBoard();
        Assert.Equal(3, UserProfile.CurrentLevel);
    }

    [Fact]
    public void Five_videos_bring_a_gift_once_a_session_and_its_box_gives_nothing_twice()
    {
        using var game = WithVideos();
        Profile.RewardedAdsSeenInSession = 5;
        Win(game);
        var coins = Owned(GameDataType.Coin);
        game.Tap("RewardedAdsRewardsContainer");
        game.Wait(3);
        game.Tap("GiftContent");
        game.Wait(3);
        game.Tap("btnContinue");
        game.WaitForBoard();
        Assert.Equal((coins + 200, 1), (Owned(GameDataType.Coin), game.Run.Preferences.GetInt("ClaimedMultiGift")));
        game.WinLevel();
        game.Wait(3);
        Assert.Null(game.TryGet("RewardedAdsRewardsContainer"));
    }

    [Fact]
    public void A_huge_gift_hands_out_only_patterns_that_cost_something_while_any_are_left()
    {
        using var game = WithVideos();
        Profile.SetCustomiseData(hasVideo: false);
        var forSale = ItemKind.Pattern.Items.Where(item => item.productType == ProductType.Coin).OrderBy(item => item.Coins).ToArray();
        foreach (var item in forSale.Skip(2)) ItemKind.Pattern.SwitchOn(item.Id);
        foreach (var expected in new[] { forSale[0], forSale[1], null })
        {
            Open(game, "HugeGiftRewardsScreen");
            Assert.Equal(expected is not null, game.TryGet($"{(int)GameDataType.Pattern}") is not null);
            Assert.Equal((LinePattern)(expected ?? forSale[1]).Id, Profile.linePattern);
            game.Back();
            game.Wait(1);
        }
    }

    [Fact]
    public void The_wait_for_a_huge_gift_goes_on_while_the_player_is_away()
    {
        using var game = new Session();
        game.Run.Root.GetBelow<HugeGiftHandler>(inactiveToo: true)!.IsAvailable = () => true;
        game.WaitFor("countdown", () => game.Sees("29:59"));
        for (var minutes = 0; minutes < 30; minutes++)
        {
            Assert.False(Profile.IsHugeGiftTimerCompleted);
            game.Run.Pause(true);
            game.Run.Rest(59);
            game.Run.Pause(false);
            game.Wait(1);
        }
        game.Wait(1);
        game.Tap(HugeGiftHandler.ButtonName);
        game.Wait(1);
        Assert.Equal(("HugeGiftRewardsScreen", 550), (Top, Owned(GameDataType.Coin)));
    }

    [Fact]
    public void The_daily_card_waits_for_a_quick_player_but_does_not_pester_and_is_turned_once()
    {
        using var first = new Session(start: Session.AtHomeWithDailyCard);
        first.Wait(5);
        Assert.Equal("MainScreen", Top);
        first.Close();

        using (var quick = new Session(first.Folder, Session.AtHomeWithDailyCard))
        {
            quick.Wait(1);
            Open(quick, "NotVideoAvaliable");
            quick.Back();
            quick.WaitFor("card", () => Top == "P_DailyReward" && InputController.CanInput);
            quick.Back();
            quick.Wait(5);
            Assert.Equal("MainScreen", Top);
        }
        using (var patient = new Session(first.Folder, Session.AtHomeWithDailyCard))
        {
            patient.Wait(5);
            var card = patient.Run.Root.GetBelow<SS_DailyReward>()!;
            patient.Tap("card-0");
            patient.Wait(2);
            card.onCardSelected(patient.Get("card-1"));
            patient.Wait(2);
            Assert.Equal(1, patient.Run.Preferences.GetInt("CollectedDRCnt"));
        }
        using var sameDay = new Session(first.Folder, Session.AtHomeWithDailyCard);
        sameDay.Wait(5);
        // The next greeting in line has its turn.
        Assert.Equal("NewDailyPuzzle", Top);
    }

    /// <summary>The first one comes some seconds after the launch. These screens are laid out once.</summary>
    [Theory]
    [InlineData("P_CoinPurchase1", "videoButton")]
    [InlineData("P_Customise", "patternItem_3")]
    [InlineData("LifeRefillPopup", "vediobutton")]
    [InlineData("P_PowerPurchase", "inapp1")]
    [InlineData("AchievementCollectVideo", "btnWatchVideo")]
    [InlineData("ReunlockCategory", "btn_video")]
    public void Who_is_quick_gets_the_video_that_is_on_its_way(string screen, string offer)
    {
        using var game = new Session();
        LifeController.instance.ReduceLife(1);
        game.Wait(1);
        StackManager.Instance.SpawnUIScreen(screen);
        game.Wait(1);
        game.Tap(offer);
        game.Wait(.5);
        Assert.Equal((screen, false), (Top, VideoOffer.IsReady));
        game.WaitFor("ad", () => game.Ad() is not null, atMost: 1.5);
    }

    [Theory]
    [InlineData(HouseAds.Trouble.Empty)]
    [InlineData(HouseAds.Trouble.Blocked)]
    [InlineData(HouseAds.Trouble.FailsToStart)]
    [InlineData(HouseAds.Trouble.ConsentUnreachable)]
    public void A_video_that_does_not_come_holds_nobody_up_and_is_not_offered_again(HouseAds.Trouble trouble)
    {
        using var game = new Session();
        Settings.Set("adConsentRegion", "true");
        if (trouble != HouseAds.Trouble.ConsentUnreachable) game.Run.Preferences.SetInt("AdConsentAnswered", 1);
        LifeController.instance.ReduceLife(1);
        game.Wait(1);
        HouseAds.Instance.Fault = trouble;
        StackManager.Instance.SpawnUIScreen("LifeRefillPopup");
        game.Wait(1);
        game.Tap("vediobutton");
        game.WaitFor("notice", () => Top == "NotVideoAvaliable", atMost: 6);
        game.Back();
        game.WaitForScreen("LifeRefillPopup");
        game.Back();
        game.WaitForScreen("MainScreen");
        StackManager.Instance.SpawnUIScreen("LifeRefillPopup");
        Assert.Null(game.TryGet("vediobutton"));
    }

    /// <summary>Right after the launch there is none yet.</summary>
    [Theory]
    [InlineData(true, "MainScreen")]
    [InlineData(false, "P_DailyReward")]
    public void A_video_that_comes_after_the_daily_card_plays_for_no_press_on_ok(bool isHeld, string leadsTo)
    {
        using var game = new Session();
        game.Wait(1);
        StackManager.Instance.SpawnUIScreen("P_DailyReward");
        game.Wait(1);
        game.Tap("card-0");
        game.WaitFor("ok", () => game.TryGet("okBtn") is not null && InputController.CanInput);
        var ok = game.Get("okBtn").Middle();
        if (isHeld) game.Touch(TouchKind.Down, ok);
        game.ReadyVideo();
        game.Wait(.4);
        if (!isHeld) game.Touch(TouchKind.Down, ok);
        game.Wait(.2);
        game.Touch(TouchKind.Up, ok);
        game.Wait(1);
        Assert.Equal((leadsTo, !isHeld, null), (Top, game.TryGet("doubleRewardBtn") is not null, game.Ad()));
    }

    [Fact]
    public void The_coins_for_signing_up_early_are_paid_once_however_often_the_button_is_pressed()
    {
        using var game = WithVideos();
        Open(game, "P_PreRegisterReward");
        game.Back();
        game.Tap("btnOk");
        game.Tap("btnOk");
        game.Wait(3);
        Assert.Equal((500, "MainScreen", true), (Owned(GameDataType.Coin), Top, InputController.CanInput));
    }

    [Theory]
    [InlineData(true, "btnClaim", 10)]
    [InlineData(false, "btnOk", 0)]
    public void A_player_who_is_welcomed_back_gets_the_coins_that_were_shown(bool isWithGift, string button, int coins)
    {
        using var game = WithVideos();
        var before = Owned(GameDataType.Coin);
        StackManager.Instance.SpawnUIScreen("WelcomeBack")!.Get<WelcomeBack>()!.isWithGift = isWithGift;
        game.Wait(1);
        Assert.Equal(isWithGift, game.Sees("+10"));

        game.Tap(button);
        game.Wait(1);

        Assert.Equal(("MainScreen", before + coins), (Top, Owned(GameDataType.Coin)));
    }

    static Session WithVideos()
    {
        var game = new Session();
        game.Wait(1);
        game.ReadyVideo();
        UserProfile.CurrentGameMode = GameMode.Casual;
        return game;
    }

    static int Owned(GameDataType kind) => kind == GameDataType.Coin ? Profile.GetTotalCoin() : Profile.GetPowerCount(kind);

    static int OfferedCount() => StackManager.Instance.PeekScreen()!.Get<PowerVideoOffer>()!.rewardsToGive;

    static void Open(Session game, string screen)
    {
        StackManager.Instance.SpawnUIScreen(screen);
        game.Wait(3);
    }

    static void Win(Session game)
    {
        game.OpenLevel(GameMode.Casual);
        game.WinLevel();
        game.Wait(6);
    }
}
