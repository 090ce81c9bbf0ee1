using Quillmoor.Controllers;

namespace Gridlume.Tests;

public class VideoTests
{
    public enum Ending { Earned, ClosedEarly, BackKey, Fails }

    [Theory]
    [InlineData(AdPlacement.RushMode, Ending.Earned)]
    [InlineData(AdPlacement.Eyepower, Ending.ClosedEarly)]
    [InlineData(AdPlacement.CharPower, Ending.BackKey)]
    [InlineData(AdPlacement.PowerCombo, Ending.Fails)]
    public void A_video_holds_the_level_and_answers_once_after_giving_everything_back(AdPlacement placement, Ending ending)
    {
        using var game = new Session();
        game.ReadyVideo();
        game.OpenLevel(GameMode.Classic_WithTimer);
        game.Wait(3.5);
        if (ending == Ending.Fails) game.FailVideos();
        var heard = new List<string>();
        game.Run.Paused += paused => heard.Add(paused ? "pause" : "resume");
        RewardedAdListener.OnAdVideoCompleted += which => heard.Add($"completed {which}");
        RewardedAdListener.OnAdVideoFailed += which => heard.Add($"failed {which}");
        var timer = game.Run.Root.GetBelow<TimerController>()!;
        var left = timer.RemainingTime;

        VideoOffer.Show(UserProfile.Instance, placement, () => heard.Add("earned"), () => heard.Add("lost"));
        if (ending != Ending.Fails)
        {
            game.Wait(4.5);
            Assert.Equal((left, false, 0), (timer.RemainingTime, InputController.CanInput, UIAudioController.Instance.UIBgSound.Volume));
        }
        if (ending == Ending.ClosedEarly) game.SkipVideo();
        if (ending == Ending.BackKey) game.Back();
        game.Wait(3);

        string[] pause = ending == Ending.Fails ? [] : ["pause", "resume"];
        string[] result = ending == Ending.Earned ? ["earned", $"completed {placement}"] : ["lost", $"failed {placement}"];
        Assert.Equal([.. pause, .. result], heard);
        Assert.Equal(ending == Ending.Earned ? 1 : 0, UserProfile.Instance.RewardedAdsSeenInSession);
        Assert.Equal(("GamePlay", true, true), (StackManager.Instance.PeekScreenName(), InputController.CanInput, VideoOffer.IsReady));
        Assert.True(timer.RemainingTime < left);
        Assert.Equal(1, UIAudioController.Instance.UIBgSound.Volume);
    }

    [Fact]
    public void A_video_stands_still_while_the_player_is_away()
    {
        using var game = new Session();
        game.ReadyVideo();
        var isEarned = false;
        VideoOffer.Show(UserProfile.Instance, AdPlacement.FreeCoins, () => isEarned = true);
        game.Wait(3);
        game.Run.Pause(true);
        game.Wait(10);
        game.Run.Pause(false);
        game.Wait(1.5);
        Assert.Equal((false, true), (isEarned, game.Run.IsPaused));
        game.Wait(1);
        Assert.Equal((true, false), (isEarned, game.Run.IsPaused));
    }

    [Theory]
    [InlineData("offline", "NoInternetAvaliable")]
    [InlineData("capped", "NotVideoAvaliable")]
    [InlineData("switched off", "NotVideoAvaliable")]
    [InlineData("loading", "NotVideoAvaliable")]
    public void Without_a_video_a_notice_says_why(string reason, string notice)
    {
        using var game = new Session();
        game.Wait(1);
        game.ReadyVideo();
        RemoteConfig.instance.WatchVideoPerSession = reason == "capped" ? 1 : 2;
        HouseAds.Instance.Delay = reason == "loading" ? 20 : 0;
        VideoOffer.Show(UserProfile.Instance, AdPlacement.FreeCoins, () => Assert.Fail("Closed early."));
        game.SkipVideo();
        game.Wait(2);
        if (reason == "offline") Settings.Set("offline", "true");
        if (reason == "switched off") RemoteConfig.instance.AllVideoBtnOnOff = 0;

        VideoOffer.Show(UserProfile.Instance, AdPlacement.FreeCoins, () => Assert.Fail("Not shown."));
        game.Wait(1);
        Assert.Equal(notice, StackManager.Instance.PeekScreenName());
        game.Tap("btnOk");
        game.Wait(1);
        Assert.Equal("MainScreen", StackManager.Instance.PeekScreenName());
    }

    [Fact]
    public void Who_has_watched_all_videos_of_a_session_is_offered_more_in_the_next()
    {
        using var game = new Session();
        game.Wait(1);
        game.ReadyVideo();
        RemoteConfig.instance.WatchVideoPerSession = 1;
        game.Choose("btnAddCoins", "P_CoinPurchase1");
        game.Tap("videoButton");
        game.WatchVideo();
        game.Wait(3);
        Assert.False(VideoOffer.IsReady);
        game.Run.Pause(true);
        game.Run.Rest(120);
        game.Run.Pause(false);
        game.WaitFor("video", () => VideoOffer.IsReady);
    }

    [Theory]
    [InlineData(HouseAds.Trouble.Empty, true)]
    [InlineData(HouseAds.Trouble.Blocked, false)]
    public void A_failed_load_is_tried_again_unless_ads_are_blocked(HouseAds.Trouble trouble, bool recovers)
    {
        using var game = new Session();
        HouseAds.Instance.Fault = trouble;
        GoogleAdMobController.Instance.InitAdmob();
        game.Wait(5);
        Assert.False(VideoOffer.IsReady);
        HouseAds.Instance.Fault = HouseAds.Trouble.None;
        game.Wait(31);
        Assert.Equal(recovers, VideoOffer.IsReady);
    }

    [Fact]
    public void A_network_that_drops_during_one_video_does_not_end_them_all()
    {
        using var game = new Session();
        game.ReadyVideo();
        VideoOffer.Show(UserProfile.Instance, AdPlacement.FreeCoins, () => { });
        Settings.Set("offline", "true");
        game.WatchVideo();
        game.Wait(40);
        Settings.Set("offline", "");
        game.WaitFor("video", () => VideoOffer.IsReady, atMost: 31);
    }

    [Fact]
    public void Ads_start_when_the_player_comes_back_online_and_are_renewed_after_an_hour()
    {
        using var game = new Session();
        var ads = GoogleAdMobController.Instance;
        Settings.Set("offline", "true");
        ads.InitAdmob();
        game.Run.Pause(true);
        Settings.Set("offline", "");
        game.Run.Pause(false);
        game.WaitFor("video", () => VideoOffer.IsReady, atMost: 7);

        var first = ads.Rewarded.Ad;
        game.Run.Clock.Scale = 3600;
        game.Wait(58 * Session.FrameTime);
        Assert.Same(first, ads.Rewarded.Ad);
        game.Wait(5 * Session.FrameTime);
        Assert.NotSame(first, ads.Rewarded.Ad);
        Assert.True(VideoOffer.IsReady);
    }

    [Fact]
    public void A_region_with_its_own_form_is_asked_once_and_a_no_only_ends_the_tailoring()
    {
        using var game = new Session();
        var ads = GoogleAdMobController.Instance;
        GDPRController.ChoosePersonalizedAds(true);
        Assert.Equal("0", ads.CreateAdRequest().Extras["npa"]);
        Settings.Set("adConsentRegion", "true");
        ads.InitAdmob();
        game.Wait(1);
        Assert.False(ads.IsInitialized);
        game.Tap("btnDecline");
        game.WaitFor("video", () => VideoOffer.IsReady);
        Assert.False(GDPRController.UserGDPR_Data.ads_personalized_status);
        Assert.Empty(ads.CreateAdRequest().Extras);

        HouseAds.Instance.Fault = HouseAds.Trouble.ConsentUnreachable;
        ads.OpenPrivacyOptions();
        game.Wait(1);
        Assert.Equal("PrivacyOptionsFormError", StackManager.Instance.PeekScreenName());

        game.Close();
        using var next = new Session(game.Folder);
        next.ReadyVideo();
        Assert.True(GoogleMobileAdsConsentController.Instance._privacyButton);
    }

    [Fact]
    public void A_banner_that_is_there_already_obeys_who_wants_no_tailored_ads_any_more()
    {
        using var game = new Session();
        UserProfile.CurrentGameMode = GameMode.Casual;
        GDPRController.ChoosePersonalizedAds(true);
        HouseAds.Instance.Load(AdType.BannerAd, GoogleAdMobController.Instance.CreateAdRequest(), (banner, _) => banner!.Show());
        game.Frame();
        // A minute for each frame.
        game.Run.Clock.Scale = 3600;
        // A tailored one never praises the mode that is played.
        Assert.DoesNotContain("Casual", Titles());
        GDPRController.ChoosePersonalizedAds(false);
        Assert.Contains("Casual", Titles());

        List<string> Titles()
        {
            var titles = new List<string>();
            for (var minute = 0; minute < 2 * HouseCard.All.Count; minute++)
            {
                game.Frame();
                titles.Add(game.Get("AdBanner").Find("Card/Title")!.Get<Text>()!.Value);
            }
            return titles;
        }
    }

    [Theory]
    [InlineData(true, "completed")]
    [InlineData(false, "failed")]
    public void A_rewarded_interstitial_tells_how_it_ended_and_is_followed_by_the_next(bool isWatched, string result)
    {
        using var game = new Session();
        game.ReadyVideo();
        game.HasWon(50);
        var ads = GoogleAdMobController.Instance;
        var heard = new List<string>();
        RewardedIntestitalAdListener.OnAdRewardInterstitalCompleted += _ => heard.Add("completed");
        RewardedIntestitalAdListener.OnAdRewardInterstitalFailed += _ => heard.Add("failed");
        ads.RequestAndLoadRewardedInterstitialAd();
        game.WaitFor("ad", ads.IsRewardedInterstitialAvailable);

        ads.ShowRewardedInterstitialAd();
        if (isWatched) game.WatchVideo();
        else game.SkipVideo();

        Assert.Equal([result], heard);
        game.WaitFor("next ad", ads.IsRewardedInterstitialAvailable);
    }

    [Fact]
    public void The_rule_for_an_ad_at_the_launch_lists_sessions_and_then_repeats()
    {
        using var game = new Session();
        Assert.Equal([3, 5, 7, 9], Enumerable.Range(0, 11).Where(session =>
        {
            game.Run.Preferences.SetInt("OpenAdsSession", session);
            return AdMobController_AppOpen.Instance.IsOpenAdShow_Check();
        }));
    }
}
