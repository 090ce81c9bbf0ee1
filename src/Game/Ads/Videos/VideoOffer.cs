using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A reward for a video: what every button that offers one does.</summary>
public static class VideoOffer
{
    /// <summary>For the first video. The ad network starts some three seconds after the launch.</summary>
    const float LongestWait = 5;

    /// <summary>Whether the makers offer any. Even an offer that stands without a video being ready goes when they don't.</summary>
    public static bool IsSwitchedOn => RemoteConfig.instance.AllVideoBtnOnOff != 0;

    public static bool IsReady => GoogleAdMobController.Instance.isRewardedAdAvailable();

    /// <summary>For a screen that is laid out once, and may be open before the first video is there.</summary>
    public static bool IsReadyOrComing => IsReady || IsComing;

    static bool IsComing => GoogleAdMobController.Instance.IsFirstRewardedAdComing;

    /// <summary>
    /// Shows a video, as soon as it is there, or a notice that says why there is none. While it runs the game is paused, and nothing of it
    /// can be touched. Afterwards one of the two calls comes, once, and only to the one who asked.
    /// </summary>
    /// <param name="earned">Credits the reward in that very call; whatever shows it follows.</param>
    /// <param name="lost">The video was closed early, or failed.</param>
    public static void Show(Component asker, AdPlacement placement, Action earned, Action? lost = null)
    {
        asker.Start(Play());

        IEnumerator<Wait> Play()
        {
            var latest = asker.Run.Clock.Time + LongestWait;
            using (InputController.Hold(asker))
            {
                while (!IsReady && IsComing && asker.Run.Clock.Time < latest)
                {
                    GoogleAdMobController.Instance.HurryRewardedAd();
                    yield return Wait.Frame;
                }
            }
            if (IsReady) RewardedAdListener.Instance.Show(placement, End);
            else if (asker.IsOnline()) asker.Open("NotVideoAvaliable");
        }

        void End(bool isEarned)
        {
            if (asker.IsAlive) (isEarned ? earned : lost).Raise();
        }
    }
}
