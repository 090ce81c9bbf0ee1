/*
 * Registers the promotion screens and ads with Resources, each by a name and the function that
 * builds its node tree rather than by a finished tree. Some names are put together from constants
 * of the classes concerned, so they change along with them.
 */
namespace Gridlume;

static class PromoScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("UIScreen/MoreGamesMainMenu", MoreGamesMainMenu.Layout);
        resources.Add("UIScreen/MoreGamesOfflineFinal", MoreGamesMainMenu1.Layout);
        resources.Add("UIScreen/" + ourGames_levelFail_complite.Question, ourGames_levelFail_complite.QuestionLayout);
        resources.Add("UIScreen/" + StoreLink.NoPage, () => PlainNotice.Layout(IconKind.Puzzle, "txtSampleGame", "txtSampleHasNoPage"));
        resources.Add("UIScreen/" + StoreLink.NoConnection, () => PlainNotice.Layout(IconKind.Globe, "txtNoInternetTitle", "txtNoInternet"));

        // No player's way leads to the rest; the gallery shows them.
        resources.Add("UIScreen/MoreGamesMainMenu_Windows", MoreGamesMainMenu_Windows.Layout);
        resources.Add("UIScreen/MoreGamesMainMenuOfflineWindows", MoreGamesMainMenuOfflineWindows.Layout);
        resources.Add("UIScreen/MoreGames", NewMoreGamesScreen.Layout);
        resources.Add("UIScreen/RedirectHouseAdPopup", RedirectToStorePopup.Layout);
        // Two names lead to the same layout, so a change to it shows under both.
        resources.Add("UIScreen/RedirectionWarningScreen", RedirectToStorePopup.Layout);
        resources.Add("HouseAds", GamePlayAds.Layout);
        resources.Add("HouseAds_Levelcomplete", LevelcompleteAds.Layout);
        resources.Add("HouseAds_Setting", SpotAdsSetting.Layout);
        resources.Add("HouseAdsLandscape", SpotAdLandscapeIcon.Layout);
        // Takes the first four sample games when the layout is built, so the order of
        // SampleGame.All decides which ones appear.
        resources.Add("StaticBannerAds", () => StaticBannerAdsController.Layout(SampleGame.All.Take(4).Select(BannerAdDetails.Of)));
    }
}
