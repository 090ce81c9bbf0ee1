using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A reward for a video: what every button that offers one does.</summary>
public sealed class VideoOffer
{
    /// <summary>Where the videos come from. None before the main scene is there.</summary>
    public static IRewardedVideos? Source { get => Run.Current.State<VideoOffer>().source; set => Run.Current.State<VideoOffer>().source = value; }

    IRewardedVideos? source;

    public static bool IsReady => Source is { IsReady: true };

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
            StackManager.Instance.SpawnUIScreen(NativeConnectivity.IsInternetAvailable() ? "NotVideoAvaliable" : "NoInternetAvaliable");
            return false;
        }
        Source!.Show(placement, isEarned =>
        {
            if (asker.IsAlive) (isEarned ? earned : lost).Raise();
        });
        return true;
    }
}
