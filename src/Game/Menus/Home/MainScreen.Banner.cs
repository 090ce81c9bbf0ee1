namespace Gridlume;

// The home screen keeps clear of the ad along its lower edge.
public sealed partial class MainScreen
{
    /// <summary>The row of small buttons is all that stands where the ad does. This lifts it into the gap below the modes.</summary>
    const float AboveBanner = 58;

    public required Node Extras { get; init; }

    public void setMainScreenLayout(bool hasBanner) => Extras.MoveY(-Extras.Height / 2 + (hasBanner ? AboveBanner : 0), .2f, Ease.OutSine);

    void BannerAdsUISet() => setMainScreenLayout(BannerAdListener.IsSeen);
}
