namespace Gridlume;

/// <summary>All that a <see cref="VideoOffer"/> needs of the ads: a component of the main scene.</summary>
public interface IRewardedVideos
{
    bool IsReady { get; }

    /// <summary>Shows the video that is ready, and says once, later, whether its reward was earned.</summary>
    void Show(AdPlacement placement, Action<bool> ended);
}
