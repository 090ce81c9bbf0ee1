namespace Gridlume;

/// <summary>Counters of what the player does. They begin anew with another player.</summary>
static class PlayCounters
{
    public const string ShopVisits = "ShopOpenCount";
    public const string Purchases = "TotalInApps";
    public const string Days = "TotalPlayedDays";
    public const string BannerClicks = "TotalAdBannerClicked";
    public const string InterstitialClicks = "TotalInterestitialAdsClick";
    public const string Videos = "TotalAdsSeen";
    public const string Levels = "Totalplayedlevels";
    const string RescueVideos = "TotalRescueAds";
    const string OtherVideos = "TotalRewardedOtherAds";
    const string SkipVideos = "TotalLevelSkipAds";

    public static int Get(string counter) => Run.Current.Preferences.GetInt(counter);

    /// <param name="reset">Begins anew instead.</param>
    /// <param name="property">The user property that tells analytics of the new number.</param>
    public static int Count(string counter, bool reset = false, UserProperty? property = null)
    {
        var number = reset ? 0 : Get(counter) + 1;
        Run.Current.Preferences.SetInt(counter, number);
        if (property is { } told && !reset)
            Analytics.SetUserProperty(told, $"{number}");
        return number;
    }

    /// <param name="isRescue">The video saved a level.</param>
    public static void CountVideo(bool reset, bool isRescue)
    {
        if (reset)
        {
            foreach (var counter in new[] { Videos, SkipVideos, RescueVideos, OtherVideos })
                Count(counter, reset);
            return;
        }
        var total = Count(Videos, property: UserProperty.Video_Watcher);
        var sessions = Career.Sessions;
        // Three groups by videos in a session.
        if (sessions > 0 && total / sessions is >= 2 and var average)
            Analytics.SetUserProperty(UserProperty.Adwatcher_AVG, average switch { >= 7 => "7", >= 5 => "5", _ => "2" });
        if (isRescue)
            Count(RescueVideos, property: UserProperty.Rescue_Video_Watcher);
        else
            Count(OtherVideos, property: UserProperty.Reward_Video_Watcher);
    }
}
