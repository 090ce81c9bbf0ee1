namespace Gridlume;

// Our other games have the place below the sheet when no gift, no other mode and no ad wants it.
public sealed partial class LevelComplete
{
    Node? OurGamesContainer;

    static bool OffersOurGames => !HugeGiftRewardsScreen.IsMultiGiftDue && !OffersOtherModes && !BannerAdListener.IsSeen && !Selling.AreAdsRemoved;

    public void OnAdBannerShowing() => setLayoutForAds(BannerAdListener.IsSeen);

    public void setLayoutForAds(bool adShowing)
    {
        if (adShowing && !UserProfile.isHelpEnable) OurGamesContainer?.Active = false;
    }
}
