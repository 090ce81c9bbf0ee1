using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>When the ads come that nobody asks for.</summary>
public class AdRulesTests
{
    static string Top => StackManager.Instance.PeekScreenName();

    [Theory]
    [InlineData(39, 50, 1, 5, false)]
    [InlineData(40, 50, 1, 5, true)]
    [InlineData(40, 50, 1, 4, false)]
    [InlineData(40, 3, 1, 0, true)]
    [InlineData(40, 7, 1, 5, false)]
    [InlineData(40, 25, 5, 5, true)]
    [InlineData(40, 26, 5, 5, false)]
    [InlineData(40, 30, 5, 5, false)]
    [InlineData(40, 30, 4, 5, true)]
    [InlineData(40, 31, 5, 5, true)]
    public void An_interstitial_goes_by_levels_attempts_and_the_quiet_before_a_review(int won, int ended, int session, int attempts, bool shows)
    {
        using var game = Veteran();
        InterstitalAdListener.Instance.CheckAndLoadInterstitalAds();
        game.Wait(.1);
        game.HasWon(won);
        game.Run.Preferences.SetInt("TotalCompletedLevelsForReview", ended);
        game.Run.Preferences.SetInt("currentSessionCount", session);
        for (var i = 0; i < attempts; i++) AdsManager.Instance.IncreaseAttemptCount();
        Assert.Equal(shows, InterstitalAdListener.Instance.ShowAd());
    }

    [Fact]
    public void An_interstitial_comes_between_levels_only_and_is_followed_by_the_offer_and_by_peace()
    {
        using var earlier = new Session();
        earlier.Wait(1);
        earlier.Close();
        using var game = Veteran(earlier.Folder);
        AdsManager.Instance.setAdFrequency(1, "1_1");
        AdsManager.Instance.IncreaseAttemptCount();
        game.OpenLevel(GameMode.Casual);
        game.Wait(2);
        InterstitalAdListener.Instance.ShowInterstitial();
        Assert.Null(game.Ad());

        game.FindWords();
        game.WaitFor("ad", () => game.Ad() is not null);
        game.Wait(1.8);
        game.Back();
        game.Wait(30);
        Assert.NotNull(game.Ad());
        game.SkipVideo();
        game.Wait(3);
        Assert.Equal("RemoveAds", Top);
        game.Back();
        game.Wait(2);
        game.Tap("btnNextLevel");
        game.WaitForBoard();
        game.WinLevel();
        game.Wait(2);
        Assert.Equal(("LevelComplete", null, true), (Top, game.Ad(), GoogleAdMobController.Instance.isInterstitalLoaded()));
        // The level that had the ad counts towards the next one.
        Assert.Equal(2, AdsManager.Instance.CurruntOccurenceCount);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_lost_level_has_its_interstitial_unless_a_video_was_watched_for_it_and_one_offer_at_the_most(bool wasRescuedByVideo)
    {
        using var earlier = new Session();
        earlier.Wait(1);
        earlier.Close();
        using var game = Veteran(earlier.Folder);
        game.Run.Preferences.SetInt("setSigleLetterPowerHelp", 1);
        game.OpenLevel(GameMode.Classic_WithTimer);
        game.Wait(5);
        AdsManager.Instance.setAdFrequency(1, "1_1");
        AdsManager.Instance.IncreaseAttemptCount();
        RunOut();
        if (wasRescuedByVideo)
        {
            game.Tap("WatchVideoBtn");
            game.WatchVideo();
            game.WaitFor("new time", () => TimerController.Instance.IsTicking);
            game.ReadyVideo();
            RunOut();
        }
        game.Back();
        game.Wait(.5);
        Assert.Equal(!wasRescuedByVideo, game.Ad() is not null);
        if (!wasRescuedByVideo) game.SkipVideo();
        game.Wait(3);
        Assert.Equal(["LevelFailOfCWT", "WatchVideoHint"], StackManager.Instance.GameWindowStack.TakeLast(2).Select(screen => screen.Name));

        void RunOut()
        {
            TimerController.Instance.Set(.5f);
            game.WaitFor("rescue", () => Top == "RescueForCWT" && InputController.CanInput);
        }
    }

    [Theory]
    [InlineData("removeads")]
    [InlineData("coin1")]
    public void The_banner_covers_no_letter_stays_below_the_puzzle_and_ends_with_any_purchase(string product)
    {
        using var game = Veteran();
        Assert.Null(game.TryGet("AdBanner"));
        game.OpenLevel(GameMode.Classic_WithoutTimer, difficulty: DifficultyType.Extreme);
        var upperEdge = game.Get("AdBanner").ToCanvas(game.Get("AdBanner").Size / 2).Y;
        Assert.All(game.Run.Root.GetAllBelow<TargetLabel>(), word => Assert.True(word.Node.Middle().Y - 20 > upperEdge));
        game.FindWords(1);
        Assert.Equal(1, UserProfile.Instance.CompleteLevelSpelCnt);

        game.Wait(1);
        game.Back();
        game.Wait(1);
        Assert.Equal(("GamePauseScreen", true), (Top, BannerAdListener.IsSeen));
        game.Tap(game.Get("Bannerad_Bg").Find("closeBtn")!);
        game.Wait(1.5);
        Assert.Equal(("RemoveAdsNote", false), (Top, BannerAdListener.IsSeen));

        InAppDataManager.instance.InitPurchase();
        game.Wait(2);
        InAppDataManager.instance.PurchaseProduct(ProductIds.Of(product));
        game.PayInStore();
        game.Wait(4);
        while (Top != "GamePlay") StackManager.Instance.DeSpawnUIScreen();
        GoogleAdMobController.Instance.RequestBannerAd();
        game.Wait(61);
        Assert.Null(game.TryGet("AdBanner"));
        Assert.Equal(0, PuzzlePlay.Mode.Slots.Foot.Y);
    }

    [Fact]
    public void The_map_after_a_level_with_a_banner_reaches_down_to_the_edge()
    {
        using var game = Veteran();
        game.OpenLevel(GameMode.Casual);
        Assert.True(BannerAdListener.IsSeen);
        game.LeaveLevel("EpisodeScreenCasual");
        game.Wait(1);
        var map = EpisodeScreenCasual.Instance!.scrollContent!.Node;
        Assert.Equal(-Stage.Height / 2, map.Middle().Y - map.Height / 2, tolerance: 1);
    }

    [Fact]
    public void The_board_stands_still_when_the_banner_comes()
    {
        using var game = new Session();
        game.HasWon(50);
        game.OpenLevel(GameMode.Casual);
        var place = PuzzlePlay.Middle(default);
        Assert.False(BannerAdListener.IsSeen);
        game.WaitFor("banner", () => BannerAdListener.IsSeen);
        game.Wait(.5);
        Assert.Equal(place, PuzzlePlay.Middle(default));
    }

    [Fact]
    public void A_network_that_could_not_start_keeps_no_room_for_its_banner()
    {
        using var game = new Session();
        game.HasWon(50);
        Settings.Set("offline", "true");
        game.Wait(5);
        Settings.Set("offline", "");
        game.OpenLevel(GameMode.Casual);
        Assert.Equal(0, PuzzlePlay.Mode.Slots.Foot.Y);
    }

    /// <summary>The player may also have left the window meanwhile.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_game_that_started_before_its_network_gets_videos_and_its_banner_waits_for_the_next_level(bool looksAway)
    {
        using var game = new Session();
        game.HasWon(50);
        Settings.Set("offline", "true");
        game.Wait(5);
        game.OpenLevel(GameMode.Casual);
        var place = PuzzlePlay.Middle(default);
        if (looksAway) game.Run.Pause(true);
        Settings.Set("offline", "");
        if (looksAway) game.Run.Pause(false);
        game.WaitFor("video", () => VideoOffer.IsReady, atMost: 40);
        game.Wait(1);
        game.Back();
        game.Wait(1);
        game.Back();
        game.Wait(1);
        Assert.Equal((place, "GamePlay", null), (PuzzlePlay.Middle(default), Top, game.TryGet("AdBanner")));

        GamePlayData.instance!.Setup.Restart();
        game.WaitForBoard();
        Assert.NotNull(game.TryGet("AdBanner"));
        Assert.Equal(GamePlayLayoutSetter.BannerHeight, PuzzlePlay.Mode.Slots.Foot.Y);
    }

    static Session Veteran(string? folder = null)
    {
        var game = new Session(folder);
        game.HasWon(50);
        game.Run.Preferences.SetInt("TotalCompletedLevelsForReview", 50);
        game.Wait(1);
        game.ReadyVideo();
        return game;
    }
}
