namespace Gridlume;

/// <summary>
/// What is built and registered, but can't be reached by any press in any world. The tour's test holds this list both ways: a screen
/// that gets an opener needs a walk, and one that loses its opener has to be entered here.
/// </summary>
public static class Unopened
{
    /// <summary>Nothing opens them.</summary>
    static readonly string[] WithoutOpener =
    [
        "CategoryCompleteOfClassic", "CategoryCompleteScreen", "CategoryLocked", "CommonScreen", "DailyChallangeButtons", "DateTimeInAccurate",
        "GDPRScreen", "HelpClassicEpisodeFirstLevel", "HelpClassicWithTimerEpisode1", "LineSelection", "LoveOurGame", "ModeCompleteOfWithoutTimer",
        "ModeCompleteScreen", "MoreGamesMainMenu_Windows", "MoreGamesMainMenuOfflineWindows", "NewExtraMode", "PersonalizeOfferAccept",
        "PersonalizeOfferTermsAndPolicy", "RateusScreen", "RescueforClassicWithTimer", "RescueForInGameGift", "RushModeEpisode", "SocialSignIn",
        "StarForGame", "UpWordEpisode", "WatchMoreVideos", "WelcomeBack",
    ];

    /// <summary>With what would open them, and why it never does.</summary>
    static readonly (string Screen, string Reason)[] OutOfReach =
    [
        ("FeedbackScreen", "nothing opens StarForGame or calls ShowFeedBackPopup"),
        ("HelpClassicEpisodeVideo", "nothing calls callVideoHelp"),
        ("HelpClassicEpisodeVideo1", "nothing calls callVideoHelp"),
        ("HelpClassicWithOutTimerGift", "nothing calls SetHelpOfWOTGiftScreen"),
        ("HelpClassicWithTimerEpisode", "nothing calls enableCWTEpisodeLevelHelp"),
        ("HelpOfRushMode", "nothing calls RushModeGameplayHelpScreen"),
        ("HelpRevealFullWordPower", "nothing calls SetHelpOfPowerScreen"),
        ("HelpSingeLetterPower", "nothing calls SetHelpOfSingleLetterScreen"),
        ("P_facebookSync", "nothing calls FacebookLoginPopUp"),
        ("P_PreRegisterReward", "nothing calls CallPreregisterPopup"),
        ("ResolutionAlert", "nothing calls LoadResolutionPauseScreen"),
        ("StartupScreen", "nothing calls ShowStartupOffer"),
        ("MoreGames", "no screen carries a SpotAd_Static"),
        ("RedirectHouseAdPopup", "no screen carries a strip of other games"),
        ("RedirectionWarningScreen", "no screen carries a strip of other games"),
        ("PersonalizeOfferTemsPolicyConfirmation", "nothing opens PersonalizeOfferTermsAndPolicy"),
        ("ChristmasPlay", "Categories.Theme is no season"),
        ("Halloween", "Categories.Theme is no season"),
        ("ValentinePlay", "Categories.Theme is no season"),
        ("DisconnectFromFacebook", "Constants.isFacebookAvaiable is never switched on"),
        ("HugeGiftScreen", "IsHugeGiftAvailable always says no"),
        ("SingleDay_SaleScreenPortrait", "every sale that runs is a festival sale"),
        ("GPGS_Sync-Failed", "signing in fails only without consent, and there are no settings before that"),
        ("P_TimerInProgress", "the video button that would open it is hidden by then"),
    ];

    /// <summary>Strips and banners that no screen carries.</summary>
    static readonly string[] Templates = ["HouseAds", "HouseAds_Levelcomplete", "HouseAds_Setting", "HouseAdsLandscape", "StaticBannerAds"];

    /// <summary>As <see cref="Sightings"/> names them.</summary>
    public static IReadOnlyList<string> Paths { get; } =
        [.. WithoutOpener.Concat(OutOfReach.Select(entry => entry.Screen)).Select(screen => Sightings.Screens + screen).Concat(Templates).Order()];
}
