using Quillmoor.Controllers;

namespace Gridlume.Gallery;

/// <summary>The makers' other games: where a player meets them, and the surfaces that no screen carries.</summary>
static class PromoShots
{
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["home-promotion"] = session =>
        {
            session.HasWon(50);
            session.Wait(2);
        },
        ["more-games"] = session => OpenDownloaded(session, "MoreGamesMainMenu"),
        ["more-games-kids"] = session =>
        {
            OpenDownloaded(session, "MoreGamesMainMenu");
            Tap(session, "btnChild");
        },
        ["more-games-built-in"] = session => session.Show("MoreGamesOfflineFinal"),
        ["more-games-no-page"] = session =>
        {
            session.Show("MoreGamesOfflineFinal");
            Tap(session, "btnStore");
        },
        ["more-games-lying"] = session =>
        {
            OpenDownloaded(session, "MoreGamesMainMenu");
            OrientationDetector.Instance.currentOrientation = ScreenOrientation.LandscapeLeft;
            session.Wait(1);
        },
        ["more-games-wide"] = session => OpenDownloaded(session, "MoreGamesMainMenu_Windows"),
        ["more-games-wide-built-in"] = session => session.Show("MoreGamesMainMenuOfflineWindows"),
        ["more-games-second"] = session => session.Show("MoreGames"),
        ["more-games-offline"] = session => session.Show("ConnectionLostPopup"),
        ["to-the-store"] = session => session.Show("RedirectHouseAdPopup"),
        ["to-the-store-warning"] = session => session.Show("RedirectionWarningScreen"),
        ["complete-our-games"] = WinSixthLevel,
        ["complete-our-games-asked"] = session =>
        {
            WinSixthLevel(session);
            Tap(session, "Orbinook");
        },
        ["promotion-surfaces"] = ShowSurfaces,
    };

    static void OpenDownloaded(Session session, string screen)
    {
        session.DownloadPromotion();
        session.Show(screen);
    }

    static void Tap(Session session, string name)
    {
        session.Tap(name);
        session.Wait(1);
    }

    static void WinSixthLevel(Session session)
    {
        session.Wait(1);
        session.Run.Preferences.SetInt("Totalplayedlevels", 6);
        session.OpenLevel(GameMode.Casual, "Animals", 6);
        session.WinLevel();
        session.Wait(5);
    }

    static void ShowSurfaces(Session session)
    {
        session.DownloadPromotion();
        session.DownloadLandscapes();
        var screen = new Node("Surfaces").Fill();
        screen.Add("Sky").Add(new Backdrop(SkyColor.Dusk));
        StackManager.Instance.InstantiateScreenObject(screen);
        foreach (var (i, strip) in ((string[])["HouseAds", "HouseAds_Levelcomplete", "HouseAds_Setting", "HouseAdsLandscape"]).Index())
            screen.AddArea("Place", 0, 16 + i * 140, Stage.Width, 120).Add(session.Run.Resources.Tree(strip)!);
        SpotAd_Static.Add(screen, 260, 720, SampleGame.All).ChangeSpotAd();
        SpotAdMainScreenWindows.Add(screen, 260, 880).Get<SpotAdMainScreenWindows>()!.IconChange();
        screen.Add(session.Run.Resources.Tree("StaticBannerAds")!).Get<StaticBannerAdsController>()!.EnableStaticSpotAds();
        session.Wait(2);
    }
}
