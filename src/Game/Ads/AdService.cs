namespace Gridlume;

/// <summary>All that ads need in the main scene. The banner lies on this node: over the screens, and under the cover while one loads.</summary>
public sealed class AdService : Component
{
    public static Node Layout()
    {
        var ads = new Node("Ads").Fill();
        ads.Add(Bannerad_Bg_Manage.Layout());
        ads.Add("Network").Fill().Add<HouseAds>();
        ads.Add("Controller").Add<GoogleAdMobController>();
        ads.Add("Consent").Add<GoogleMobileAdsConsentController>();
        ads.Add("Banner").Add<BannerAdListener>();
        ads.Add("Interstitial").Add<InterstitalAdListener>();
        ads.Add("Rewarded").Add<RewardedAdListener>();
        ads.Add("RewardedInterstitial").Add<RewardedIntestitalAdListener>();
        ads.Add("AdsManager").Add<AdsManager>();
        ads.Add<AdService>();
        return ads;
    }

    protected override void OnStart() => UserProfile.Instance.Bannerad_Bg = Node.Find("Bannerad_Bg");
}
