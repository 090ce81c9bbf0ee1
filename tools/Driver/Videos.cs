namespace Gridlume;

/// <summary>Watches ads as a player does.</summary>
public static class Videos
{
    /// <summary>The ad that is in front of the game.</summary>
    public static AdPlayer? Ad(this Session session) => session.Run.Root.GetAllBelow<AdPlayer>().FirstOrDefault(player => player.Node.Touchable);

    /// <summary>Has a video ready within a few frames, sooner than a launch does. Later ones follow by themselves, a second after each.</summary>
    public static void ReadyVideo(this Session session)
    {
        var ads = GoogleAdMobController.Instance;
        if (!ads.IsInitialized) ads.InitAdmob();
        session.WaitFor("ad network", () => ads.IsInitialized);
        ads.RequestAndLoadRewardedAd();
        session.WaitFor("video", () => VideoOffer.IsReady);
    }

    /// <summary>Watches the video that a tap has asked for, up to the frame that earns its reward.</summary>
    public static void WatchVideo(this Session session)
    {
        session.WaitFor("ad", () => session.Ad() is not null);
        session.WaitFor("end of the video", () => session.Ad() is null);
    }

    /// <summary>Closes the ad as soon as that can be done. A video earns nothing then.</summary>
    public static void SkipVideo(this Session session)
    {
        session.WaitFor("ad to close", () => session.Ad() is not null && session.TryGet("btnCloseAd") is not null);
        session.Tap("btnCloseAd");
    }

    /// <summary>From now on videos seem ready, and fail when they are to be shown.</summary>
    public static void FailVideos(this Session session)
    {
        session.ReadyVideo();
        HouseAds.Instance.Fault = HouseAds.Trouble.FailsToShow;
    }
}
