namespace Gridlume;

/// <summary>
/// Something outside of the game that it works with: a component of the main scene. None starts before the player has agreed to
/// the privacy terms, and then each gets some time to itself: analytics and play games first, the social network after 0.9 s,
/// the cloud after 1.2 s, purchases after 1.5 s, adverts after 3 s.
/// </summary>
public interface IOutsideService
{
    float StartsAfter { get; }
    void StartService();
}
