namespace Gridlume;

/// <summary>The makers' other games, for tests and the gallery.</summary>
public static class Promoting
{
    public static SpotAdController Promotion => SpotAdController.instance!;

    /// <summary>Lets a game that has just begun download them, as it does from a player's third session on, and waits for all of it.</summary>
    public static void DownloadPromotion(this Session session)
    {
        session.AllowPromotion();
        session.AwaitPromotion();
    }

    public static void AwaitPromotion(this Session session) => session.Hurry(() => Promotion.IsSpotAdAvailable);

    public static void AllowPromotion(this Session session) => session.Run.Preferences.SetInt("SpotAd_Download_Start_SessionCount", 0);

    public static void DownloadLandscapes(this Session session)
    {
        Promotion.Start(Promotion.DownloadSpotAdsLandscapeIcons(Promotion.PriorityDataParent));
        session.Hurry(() => Promotion.IsSpotAdLandscapeIconAvailable);
    }

    /// <summary>The pauses between requests add up to minutes.</summary>
    static void Hurry(this Session session, Func<bool> isDone)
    {
        session.Run.Clock.Scale = 20;
        try
        {
            session.WaitFor("end of the download", isDone, atMost: 20);
        }
        finally
        {
            session.Run.Clock.Scale = 1;
        }
    }
}
