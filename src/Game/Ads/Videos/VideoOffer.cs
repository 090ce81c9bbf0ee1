namespace Gridlume;

/// <summary>A reward for a video: what every button that offers one does.</summary>
public static class VideoOffer
{
    public static bool IsReady => GoogleAdMobController.Instance.isRewardedAdAvailable();

    /// <summary>
    /// Shows a video, or a notice that says why there is none, and answers which. While it runs the game is paused, and nothing of it
    /// can be touched. Afterwards one of the two calls comes, once, and only to the one who asked.
    /// </summary>
    /// <param name="earned">Credits the reward in that very call; whatever shows it follows.</param>
    /// <param name="lost">The video was closed early, or failed.</param>
    public static bool Show(Component asker, AdPlacement placement, Action earned, Action? lost = null)
    {
        if (!IsReady)
        {
            if (asker.IsOnline()) asker.Open("NotVideoAvaliable");
            return false;
        }
        RewardedAdListener.Instance.Show(placement, isEarned =>
        {
            if (asker.IsAlive) (isEarned ? earned : lost).Raise();
        });
        return true;
    }
}
