/*
 * Brings a session to each ad, video offer or gift, by a key in All. Most entries are one call to
 * a helper: Play for a house ad, Open for a screen by its name, Win for a level won after a set
 * number of videos, WatchOffers for an offer taken up repeatedly. The helpers wait on the session
 * between steps, so that what one step starts can settle before the next. State that a screen or
 * level depends on is set before it is opened.
 */
using Quillmoor.Controllers;

namespace Gridlume.Gallery;

/// <summary>Ads, video offers and gifts.</summary>
static class AdShots
{
    /// <summary>
    /// The keys are set through the indexer, so a key written twice would not fail: the later
    /// action would silently replace the earlier.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["ad-video"] = session => Play(session, 11, AdType.RewardedAd),
        ["ad-interstitial"] = session => Play(session, 0, AdType.InterstitialAd),
        ["ad-rewarded-interstitial"] = session => Play(session, 5, AdType.RewardedInterstitialAd),
        ["ad-at-launch"] = session => Play(session, 2, AdType.OpenAd, seconds: 3),
        ["ad-banner"] = Banner,
        ["ad-consent"] = session =>
        {
            session.Wait(1);
            // The region is set before InitAdmob runs, so that the setting is there when consent
            // is looked into.
            Settings.Set("adConsentRegion", "true");
            GoogleAdMobController.Instance.InitAdmob();
            session.Wait(1);
        },
        ["no-internet"] = session => Open(session, "NoInternetAvaliable"),
        ["no-video"] = session => Open(session, "NotVideoAvaliable"),
        ["connection-lost"] = session => Open(session, "Connection-Lost"),
        ["update-available"] = session => Open(session, "UpdateAvailable"),
        ["pre-registration"] = session => Open(session, "P_PreRegisterReward"),
        ["sync-notice"] = session =>
        {
            // The first sync is still to come.
            session.Wait(.5);
            DataBaseManager.Instance.FacebookLoginPopUp();
        },
        ["social-sign-in"] = session => Open(session, "SocialSignIn"),
        ["complete-video"] = session => Win(session, GameMode.Classic_WithoutTimer, videosSeen: 0),
        ["complete-videos-gift"] = session => Win(session, GameMode.Casual, videosSeen: 5),
        ["unlock-video"] = session =>
        {
            // Win ends on the screen after the level, which is where btnNextLevel is tapped;
            // btn_video then belongs to what that tap brings up. Each wait gives the next button
            // time to appear.
            Win(session, GameMode.Classic_WithoutTimer, videosSeen: 0);
            session.Tap("btnNextLevel");
            session.Wait(2);
            session.Tap("btn_video");
            session.WatchVideo();
            session.Wait(2);
        },
        ["daily-cards"] = session => Open(session, "P_DailyReward"),
        ["daily-reward"] = session =>
        {
            Open(session, "P_DailyReward");
            session.Tap("card-2");
            session.Wait(3);
        },
        ["gift-video"] = session =>
        {
            // The bar is filled up before Win plays its level, so the win comes on top of these
            // 95. The five seconds below follow the three in Win, which makes eight after the
            // level is won.
            GiftBar.Casual.Add(95);
            Win(session, GameMode.Casual, videosSeen: 0);
            session.Wait(5);
        },
        ["gift-info"] = session => Open(session, "GiftBoxInfo"),
        ["gift-info-rising"] = session =>
        {
            // Open takes no game mode, so the mode has to be in the profile before the screen is
            // spawned.
            UserProfile.CurrentGameMode = GameMode.UpWord_NoTimer;
            Open(session, "GiftBoxInfo_UP");
        },
        ["huge-gift"] = session => Open(session, "HugeGiftRewardsScreen", seconds: 5),
        ["huge-gift-button"] = OfferHugeGift,
        ["huge-gift-wait"] = session =>
        {
            OfferHugeGift(session);
            session.Tap(HugeGiftHandler.ButtonName);
            session.Wait(1);
        },
        ["offer-hint"] = session => Open(session, "WatchVideoHint"),
        ["offer-magnifier"] = session => Open(session, "WatchVideoMagnify"),
        ["offer-more"] = session => WatchOffers(session, "WatchVideoMagnify", videos: 1),
        ["offer-last"] = session => WatchOffers(session, "WatchVideoHint", videos: 2),
        ["offer-last-magnifier"] = session => WatchOffers(session, "WatchVideoMagnify", videos: 2),
        ["offer-coins"] = session => Open(session, "WatchMoreVideos"),
        ["welcome-back"] = session => Open(session, "WelcomeBack"),
    };

    /// <summary>
    /// The card is an index into HouseCard.All, so that list must hold at least twelve for the 11
    /// used above. The callback is empty because no shot needs the ad's result.
    /// </summary>
    static void Play(Session session, int card, AdType type, double seconds = 1)
    {
        session.Wait(1);
        AdPlayer.Play(HouseCard.All[card], type, _ => { });
        session.Wait(seconds);
    }

    static void Banner(Session session)
    {
        session.Wait(1);
        session.HasWon(50);
        session.ReadyVideo();
        session.OpenLevel(GameMode.Classic_WithoutTimer, "Ocean", 3);
        session.FindWords(2);
        session.Wait(2);
    }

    /// <summary>
    /// The count of videos seen is set before the level opens, so that it already holds when the
    /// level is won: 0 stands for a player who has seen none, 5 for one who has seen several.
    /// </summary>
    static void Win(Session session, GameMode mode, int videosSeen)
    {
        session.Wait(1);
        session.ReadyVideo();
        session.HasWon(2);
        UserProfile.Instance.RewardedAdsSeenInSession = videosSeen;
        session.OpenLevel(mode);
        session.WinLevel();
        session.Wait(3);
    }

    static void OfferHugeGift(Session session)
    {
        // Replaces the handler's own test with one that is always true. The search includes
        // inactive nodes, as the button may still be hidden. There is no wait before this line, so
        // the main screen must exist already.
        MainScreen.instance!.Node.GetBelow<HugeGiftHandler>(inactiveToo: true)!.IsAvailable = () => true;
        session.Wait(3);
    }

    /// <summary>
    /// Each round taps btnVideo anew, so the offer must be back on screen by the end of the 3.5
    /// seconds. With two videos, the picture shows what is offered after the second.
    /// </summary>
    static void WatchOffers(Session session, string first, int videos)
    {
        Open(session, first);
        for (var i = 0; i < videos; i++)
        {
            session.Tap("btnVideo");
            session.WatchVideo();
            session.Wait(3.5);
        }
    }

    /// <summary>
    /// The video is made ready before the screen is spawned, so that the screen finds one when it
    /// starts.
    /// </summary>
    static void Open(Session session, string screen, double seconds = 1)
    {
        session.Wait(1);
        session.ReadyVideo();
        StackManager.Instance.SpawnUIScreen(screen);
        session.Wait(seconds);
    }
}
