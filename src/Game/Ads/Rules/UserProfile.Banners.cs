namespace Gridlume;

public sealed partial class UserProfile
{
    /// <summary>The ground of the banner.</summary>
    public Node? Bannerad_Bg { get; set; }

    /// <summary>The strip with our other games, in the banner's place. No screen carries one at present.</summary>
    public Node? inHouseBanner { get; set; }

    public void SetAdBannerObjectStatus(bool DoActive) => inHouseBanner.Live()?.Active = DoActive;
}
