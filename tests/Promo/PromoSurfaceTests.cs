/*
 * Spawns house promotion surfaces directly on the main screen's node and checks what they show,
 * where a tap leads and when nothing may appear. The test class starts a session on a recording
 * platform for each test and ends it in Dispose. Links are never followed: they collect in
 * platform.Opened, where the tests compare them. Time passes only through session.Wait in the
 * tests, so rotations are checked by waiting up to and past a change.
 */
using System.Numerics;
using Quillmoor.Controllers;
using static Gridlume.Promoting;

namespace Gridlume.Tests;

/// <summary>The surfaces that no screen carries.</summary>
public sealed class PromoSurfaceTests : IDisposable
{
    readonly RecordingPlatform platform = new();
    readonly Session session;

    public PromoSurfaceTests()
    {
        session = platform.Start();
        Settings.Set("storeSite", "https://store.example");
    }

    /// <summary>
    /// Looked up at each use; the main screen must exist by then.
    /// </summary>
    static Node Home => MainScreen.instance!.Node;

    public void Dispose() => session.Dispose();

    [Fact]
    public void A_strip_asks_before_it_opens_the_store()
    {
        // Before the promotion has been downloaded there is no strip to give.
        Assert.Null(Promotion.SpawnLevelCompleteBannerAds(Home));
        session.DownloadPromotion();
        // A second request hands back the strip that is already there instead of adding another.
        Assert.Same(Promotion.SpawnLevelCompleteBannerAds(Home), Promotion.SpawnLevelCompleteBannerAds(Home));
        session.Wait(1);
        session.Tap("ORBINOOK");
        session.Wait(1);
        Assert.True(session.Get("RedirectHouseAdPopup").Get<RedirectToStorePopup>()!.bannerImage.HasPixels);
        session.Tap("btnYes");
        session.Wait(1);
        // Assert.Single also proves that one tap on yes opened one link. The final ampersand shows
        // that more follows the package name.
        Assert.StartsWith("https://store.example/details?id=com.quillmoor.sample.orbinook&", Assert.Single(platform.Opened));

        // A double click closes one screen.
        session.Tap("btnLater");
        session.Tap("btnLater");
        session.Wait(1);
        Assert.Equal("MainScreen", StackManager.Instance.PeekScreenName());
    }

    [Fact]
    public void With_its_pictures_the_landscape_banner_takes_the_strips_place_and_goes_round()
    {
        session.DownloadPromotion();
        session.DownloadLandscapes();
        // The place in the rotation is read from the preferences, so this fixes which game comes
        // first.
        session.Run.Preferences.SetInt("LandscapeHouseAdsDispalyNo", 15);
        Promotion.SpawnGameplayBannerAds(Home);
        session.Wait(9);
        var banner = session.Get("HouseAdsLandscape").Get<SpotAdLandscapeIcon>()!.TextureObj;
        Assert.Equal(("TWIRLIMERE", true), (banner.Node.Name, banner.HasPixels));
        // The first game still stands after 9 seconds and the next after 11, so the change falls
        // in between.
        session.Wait(2);
        Assert.Equal("PEMBERLOON", banner.Node.Name);
    }

    [Fact]
    public void Who_has_removed_the_ads_gets_no_strip_and_no_house_banner()
    {
        session.Run.Preferences.SetInt("removeAds", 1);
        session.DownloadPromotion();
        Promotion.SpawnGameplayBannerAds(Home);
        AddHouseBanner(Entry("A", 1)).EnableStaticSpotAds();
        // The chain is null only if all three are missing: the returned strip, the house strip and
        // the banner panel.
        Assert.Null(Promotion.SpawnLevelCompleteBannerAds(Home) ?? session.TryGet("HouseAds") ?? session.TryGet("AdViewPanel"));
    }

    [Fact]
    public void The_wide_home_button_goes_on_through_the_list()
    {
        session.Wait(1);
        session.Run.Preferences.SetInt("IconChnage_Count", 14);
        SpotAdMainScreenWindows.Add(Home, 0, 0);
        // The count goes from 14 to 1, not 15: it starts over.
        Assert.Equal(1, session.Run.Preferences.GetInt("IconChnage_Count"));
    }

    [Fact]
    public void The_house_banner_goes_round_by_priority_and_skips_what_it_cannot_show()
    {
        session.Wait(1);
        // Off has the highest priority but is disabled, and NoPicture has nothing to show. B and C
        // tie at 5 and keep their order, then comes A, which gives B, C, A and B again.
        var banner = AddHouseBanner(Entry("A", 1), Entry("B", 5), Entry("Off", 9) with { IsEnableForAd = false }, new("NoPicture") { setPriority = 3 }, Entry("C", 5));
        banner.EnableStaticSpotAds();
        session.Wait(2);
        var shown = "";
        for (var turn = 0; turn < 4; turn++)
        {
            banner.ShowAds(BannerAdType.VerticalBanner, MyVerticalAlignment.TOP, MyHorizontalAlignment.RIGHT, default, Vector2.One);
            shown += banner.currentDisplayedBannerAd.gameName;
            session.Wait(4.02);
        }
        Assert.Equal("BCAB", shown);
        Assert.Equal(.303f, banner.AdViewPanel.Scale.X, .001f);

        session.Tap("BannerAdsObject");
        session.Wait(1);
        // B was shown last, but the wait after it has already brought C, so the tap opens C.
        Assert.Equal(["https://store.example/details?id=com.x.C"], platform.Opened);
        session.Tap(banner.AdViewPanel.Find("btnRemoveAds")!);
        session.Wait(1);
        banner.OnBannerAdClicked();
        Assert.Equal(("RemoveAdsNote", true), (StackManager.Instance.PeekScreenName(), InputController.CanInput));
    }

    /// <summary>
    /// The copy keeps the sample's other details, and the name ends the package, so a link tells
    /// which entry was tapped.
    /// </summary>
    static BannerAdDetails Entry(string name, int priority) => BannerAdDetails.Of(SampleGame.All[0]) with { gameName = name, AndroidUrl = "com.x." + name, setPriority = priority };

    static StaticBannerAdsController AddHouseBanner(params BannerAdDetails[] games) => Home.Add(StaticBannerAdsController.Layout(games)).Get<StaticBannerAdsController>()!;
}
