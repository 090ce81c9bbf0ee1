/*
 * Brings a fresh session to a state worth a picture, with one entry in All for each shot. The
 * gallery looks the entry up by name, runs it and saves what is on the screen when it returns, so
 * the wait that ends each shot decides which moment is seen.
 */
using Quillmoor.Controllers;

namespace Gridlume.Gallery;

/// <summary>Ads, video offers and gifts.</summary>
static class AdShots
{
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
            // Has to be set before InitAdmob, so that it is in place when the ad network starts.
            Settings.Set("adConsentRegion", "true");
            GoogleAdMobController.Instance.InitAdmob();
            session.Wait(1);
        },
        ["no-internet"] = session => Open(session, "NoInternetAvaliable"),
        ["no-video"] = session => Open(session, "NotVideoAvaliable"),
        ["connection-lost"] = session => Open(session, "Connection-Lost"),
    };

    static void Play(Session session, int card, AdType type, double seconds = 1)
    {
        session.Wait(1);
        AdPlayer.Play(HouseCard.All[card], type, _ => { });
        session.Wait(seconds);
    }

    static void Banner(Session session)
    {
        session.Wait(1);
        // Stored before the level opens, so that it opens with 50 levels already counted.
        session.Run.Preferences.SetInt("TotalCompletedLevels", 50);
        session.ReadyVideo();
        session.OpenLevel(GameMode.Classic_WithoutTimer, "Ocean", 3);
        session.FindWords(2);
        session.Wait(2);
    }

    static Node Open(Session session, string screen)
    {
        session.Wait(1);
        // Returns only once a video is ready, so even "no-video" shows its screen while one is on
        // offer.
        session.ReadyVideo();
        var opened = StackManager.Instance.SpawnUIScreen(screen)!;
        session.Wait(1);
        return opened;
    }
}
