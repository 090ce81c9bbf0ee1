namespace Gridlume;

/// <summary>
/// Where the <see cref="Tour"/> leads. Each walk begins and ends at home. Its steps are:
/// <c>button</c> presses it, <c>button*Screen</c> presses it until that comes, <c>>Screen</c> waits for it, <c>?node</c> waits for
/// something that lies over the screens, <c>:deed</c> does something (see <c>Walker.Do</c>), <c>name=value</c> changes the
/// <see cref="World"/>, <c>+days</c> closes the game and starts it so much later. Helps and offers that come unasked are answered on the way.
/// </summary>
public static class Route
{
    const string Settings = "btnSettings >SettingsScreen", Classic = "btnClassic >EpisodeScreen";
    const string Win = ">GamePlay :win >LevelComplete", WinNext = $"btnNextLevel {Win}";
    const string LoseClassic = ">GamePlay :lose >RescueForCWT CloseBtn";
    const string Search = "btnMultiplayer >opponentFindScreen Playbutton";
    const string PersonalData = $"{Settings} Legal >PersonalizeOfferLegal btnDataRequest";

    /// <summary>How the names of screens begin that need another one below them.</summary>
    static readonly string[]
        OverChooser = ["HelpClassicEpisode", "HelpClassicWithTimerEpisode", "Halloween", "Christmas", "Valentine"],
        OverLevel = ["Help", "Category", "ModeComplete", "Rescue"];

    public static IReadOnlyList<string> Walks { get; } =
    [
        // The first launch.
        ">GDPRPopup btnOptions >PersonalizeOfferOff :back >GDPRPopup btnAccept",
        $"{Classic} category-1 {Win} {WinNext} {WinNext} btnOtherModes >PlayOtherMode",

        // Around home.
        "btnProfile >ProfileScreen btnChangeAvatar >P_Customise",
        $"{Settings} btnLanguage >SelectLanguage btnClose >SettingsScreen btnCopyId btnSupport >SupportScreen",
        $"{Settings} Btn-Connect Btn-Connect >GPGS_Sync-Connected btnOk >SettingsScreen btnPlayerCode >PlayerCode",
        $"{Settings} restoreInAppContent >InAppRestoreNotifications",
        $"{Settings} AdsPersonalize >PersonalizeOfferOff btnOff >PersonalizeOfferOffConfiration btnAgree",
        $"{Settings} AdsPersonalize >PersonalizeOfferOn btnOn",
        "Btn_GPGS >GPGS_Achievements",
        "btnLeaderboard >LeaderBoard btnInfo >LeaderBoardTournamentOver",
        "btnDictionary >WordDictionary category-2 >WordDictionaryItem",
        "btnDictionary >WordDictionary category-3 >NotFindWordBook btnOk >WordDictionary category-12 >LockedWordBook",
        ":back >GameQuitScreen btnNo",
        "offline=true btnMultiplayer >NoInternetAvaliable offline=false",

        // Shops.
        "btnRemoveAds >RemoveAdsNote",
        "btnAddCoins >P_CoinPurchase1 coin1 :cancel >P_PurchaeFailed_Video",
        "btnAddCoins >P_CoinPurchase1 coin5 :pay >P_ThankYou",
        $"{Classic} btnFont >P_Customise Pattern patternItem_3 :watch >P_CustomisePurchase",
        $"{Classic} btnAddKeys >P_KeyPurchase1",

        // Classic.
        $"{Classic} WithTimer WithoutTimer >HelpClassicWOTMode",
        $"{Classic} category-2 >GamePlay :word PauseButton >GamePauseScreen btnHome >QuitLevelScreen btnYes",
        $"{Classic} Hard category-1 >GamePlay :word +0 btnClassic >ContinueClassicScreen btnContinue >GamePlay btnFontSize btnClose btnLineAndFont >P_Customise",
        $"{Classic} WithTimer Level-1 {LoseClassic} >WatchVideoHint btnVideo :watch >WatchMoreVideosHint btnVideo :watch >WatchVideoHintReward",
        $"{Classic} WithTimer Level-1 >GamePlay btnHint :word btnHint {LoseClassic} >PlayWithOutTimer",
        $"remote.watch_more_videos_powers_count_session=2 {Classic} WithTimer Level-1 {LoseClassic} >WatchVideoMagnify btnVideo :watch "
            + ">WatchMoreVideosMagnify btnVideo :watch >WatchVideoMagnifyReward",
        $"{Classic} category-20 >ReunlockCategory {Times(3, "btn_video :watch")}",

        // Casual.
        $"btnCasual >InGameReviewRewards btnClaim btnGreat {Win} RewardedAdsRewardsContainer >HugeGiftRewardsScreen",
        $"btnCasual {Win} WatchVideoBtn :watch >P_ThankYou",
        $"btnCasual {Win} {WinNext} btnClose >EpisodeScreenCasual btn-info >GiftBoxInfo",
        $"btnCasual {Win}",
        $"btnCasual {Win} Orbinook >OurGAme_PlayStoreRedirect",
        "btnCasual >GamePlay btnTap >HelpTappower HandButton >HelpFreeHighlightPower",
        $"{Classic} WithoutTimer Extreme category-1 >GamePlay btnMagnify*P_PowerPurchase",
        "btnAchievement >AchievementScreen btn-collect >AchievementCollectVideo",

        // The other modes.
        "btnRush >GamePlay :lose >RescueForRushMode CloseBtn >LevelFail",
        "btnExtraMode >EpisodeExtraMode btnInfo-1 >HelpExtraModeUpperLower btnOk btnInfo-2 >HelpExtraModeFillTheBlanks btnOk btnInfo-4 >HelpExtraModeRush",
        "btnExtraMode >EpisodeExtraMode btnPlay-3 >HelpEyePower HandButton offline=true >GamePlay btnEyePower*ExtramodePower_PurchaseScreen offline=false",
        $"btnUpwords {Win} {Times(3, WinNext)} btnNextLevel >NeedExtraTime",
        "btnUpwordChooser >UpWordScreen btnWithTimer >EpisodeScreenUpWord_Timer",
        "btnUpwordChooser >UpWordScreen btnWithoutTimer >EpisodeUpwordNoTimer btn-info >GiftBoxInfo_UP",
        "btnDailyPuzzle >DailyPuzzleEpisode btnInfo >DailyChallangeInfo",
        $"{Times(3, $"btnDailyPuzzle >DailyPuzzleEpisode Play {Win} :home")} btnDailyPuzzle >DailyChallengeUnavailable",
        $"remote.MultiPlayer_firstMode_SecondMode=1 {Search} :board :match >WinnerScreen btnLeagueInfo >LeagueInfoPopup",
        $"{Search} :board PauseButton >GamePauseScreen btnHome",
        "btnMultiplayer >opponentFindScreen btnAddLife >LifeRefillPopup Coinbutton >ThanksForLife",

        // Gifts and helps that come with the number of won levels.
        Times(20, $"btnCasual {Win} :home"),
        "SpotAdObject >MoreGamesOfflineFinal btnStore >SampleHasNoPage",

        // A special level, skipped in vain and then played again.
        $"{Classic} WithoutTimer Easy category-1 >GamePlay PauseButton btnHome >EpisodeScreen special-3 >HelpSkipWithMissRewards btnOk SkipBtn >HelpskipMsgPopUp btnPlay "
            + ":win >SpecialLevelComplete btnClose >EpisodeScreen special-3 >SpecialLevelNotification btnPlay >GamePlay :win >SpecialLevelCompleteWOR",

        // Later days: a Tuesday, the weekend, and after the tournament.
        "+1 >P_DailyReward card-2",
        "+0 >NewDailyPuzzle",
        "+4 :wait :wait btnSingleDaySale >festivalsale_SaleScreenPortrait Offer-1 :cancel >P_PurchaeFailed btnOk Offer-1 :pay >P_ThankYou_Sale",
        "+3 >Congratulation_Leaderboard",
        "storePage=https://quillmoor.example +1 >P_DailyReward card-2 okBtn >LikeTheGame btnYes >RateUsStarPopup",
        "wordnikHost=[nowhere] btnCasual >GamePlay :word Meaning >WordDefinition",
        $":wait :home {PersonalData} >PersonalizeDataDeleteRequest btnErase >PersonalizeDataDeleteInfo +0 >PersonalizeDeleteNotice :wait btnCancelErase",

        // What the makers switch on from afar.
        $":promotion SpotAdObject >MoreGamesMainMenu offline=true btnStore >ConnectionLostPopup offline=false",
        $"remote.nativereview_google_enabled=1 remote.first_review_lv_no=1 {Classic} WithoutTimer Easy category-3 >GamePlay :win >StoreReviewSheet",
        $"remote.inter_ads_cap_level=0 remote.ads_frequency_attempt=0 remote.ads_remove_popup_freq=1_1 :wait btnCasual >GamePlay :win >RemoveAds",

        // Mishaps.
        ":second",
        $"{Classic} btnAddKeys >P_KeyPurchase1 ads=Empty videoButton :watch >P_ThankYou btnOk videoButton >NotVideoAvaliable ads=None",
        $"adConsentRegion=true +0 btnConsent ads=ConsentUnreachable {Settings} AdsPersonalize >PrivacyOptionsFormError ads=None",

        // On a server.
        $":server +0 {Settings} btnPlayerCode >PlayerCode :code btnSignIn >PlayerCodeQuestion btnGoBack",
        $"{PersonalData} >PersonalizeDataDeleteRequest losses=1 btnErase >GDPRConnectionError losses=0",
        $":rival {Search} :board offline=true ?ConnectionLost offline=false :board :alone ?OpponentLeftPopUp >WinnerScreen",
        $"rooms=down {Search} ?FailToConnectPopUp rooms=up",
        "storeVersion=99.0 +0 >StoreUpdateSheet storeVersion=",
        "operator.Google_Update_Version=99.0 +0 >UpdateAvailable offline=true btnUpdate >Connection-Lost offline=false operator.Google_Update_Version=",
        $"operator.Google_Force_Update=99.0 {Times(2, "+0 >StoreUpdateSheet btnClose :wait")} +0 >InappUpdatePopup operator.Google_Force_Update=0.1",

        // What only the makers' testers have.
        "tester=true +0 :home LevelManager LevelLoader btnClose LevelManager LevelPlayer btnClose LevelManager SoundButton btnClose "
            + "DD_Btn >DD_Variable :home btn_downloadscreen btnOlderSelector >ClassicEpisode tester=false",
    ];

    /// <summary>The walk to where a screen without an opener belongs. Most do over home.</summary>
    public static string WayToPlaceOf(string screen) =>
        OverChooser.Any(screen.StartsWith) ? $"{Classic} WithTimer"
        : OverLevel.Any(screen.StartsWith) ? $"{Classic} WithoutTimer Easy category-1 >GamePlay"
        : "";

    static string Times(int count, string steps) => string.Join(' ', Enumerable.Repeat(steps, count));
}
