namespace Gridlume;

/// <summary>
/// Where the <see cref="Tour"/> leads. Each walk begins and ends at home. Its steps are:
/// <c>button</c> presses it, <c>>Screen</c> waits for it, <c>:deed</c> does something (see <c>Tour.Do</c>), <c>key=value</c> changes a
/// setting, <c>+days</c> closes the game and starts it so much later, <c>@Screen</c> opens it by name and closes it.
/// Helps and offers that come unasked are answered on the way.
/// </summary>
public static class Route
{
    const string Settings = "btnSettings >SettingsScreen", Classic = "btnClassic >EpisodeScreen";
    const string Win = ">GamePlay :win >LevelComplete", WinNext = $"btnNextLevel {Win}";
    const string LoseClassic = ">GamePlay :lose >RescueForCWT CloseBtn";
    const string PersonalData = $"{Settings} Legal >PersonalizeOfferLegal btnDataRequest";

    /// <summary>How the names of screens begin that need another one below them.</summary>
    static readonly string[]
        OverChooser = ["HelpClassicEpisode", "HelpClassicWOTMode", "HelpClassicWithTimerEpisode", "Halloween", "Christmas", "Valentine"],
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
        $"{Settings} btnMoreApps >MoreGamesOfflineFinal btnStore >SampleHasNoPage",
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
        $":coins {Classic} btnFont >P_Customise Pattern patternItem_5 >P_CustomisePurchase",
        $"{Classic} btnAddKeys >P_KeyPurchase1",

        // Classic.
        $"{Classic} category-2 >GamePlay :word PauseButton >GamePauseScreen btnHome >QuitLevelScreen btnYes",
        $"{Classic} Hard category-1 >GamePlay :word +0 btnClassic >ContinueClassicScreen btnContinue >GamePlay btnFontSize btnClose btnLineAndFont >P_Customise",
        $"{Classic} WithTimer Level-1 {LoseClassic} >WatchVideoHint btnVideo :watch >WatchMoreVideosHint btnVideo :watch >WatchVideoHintReward",
        $"{Classic} WithTimer Level-1 >GamePlay btnHint {LoseClassic} >PlayWithOutTimer",
        $"{Classic} WithTimer Level-1 {LoseClassic} >WatchVideoMagnify btnVideo :watch >WatchVideoMagnifyReward",

        $"{Classic} category-20 >ReunlockCategory {Times(3, "btn_video :watch")}",

        // Casual.
        $"btnCasual {Win} RewardedAdsRewardsContainer >HugeGiftRewardsScreen",
        $"btnCasual {Win} WatchVideoBtn :watch >P_ThankYou",
        $"btnCasual {Win} {WinNext} btnClose >EpisodeScreenCasual btn-info >GiftBoxInfo",
        $"btnCasual {Win}",
        $"btnCasual {Win} Orbinook >OurGAme_PlayStoreRedirect",
        "btnCasual >GamePlay btnTap >HelpTappower HandButton >HelpFreeHighlightPower",
        ":spend btnCasual >GamePlay btnMagnify >P_PowerPurchase",
        "btnAchievement >AchievementScreen btn-collect >AchievementCollectVideo",

        // The other modes.
        "btnRush >GamePlay :lose >RescueForRushMode CloseBtn >LevelFail",
        "btnExtraMode >EpisodeExtraMode btnInfo-2 >HelpExtraModeFillTheBlanks btnOk btnInfo-4 >HelpExtraModeRush",
        "btnExtraMode >EpisodeExtraMode btnPlay-3 >HelpEyePower HandButton offline=true :wait :spend btnEyePower >ExtramodePower_PurchaseScreen offline=false",
        $"btnUpwords {Win} {Times(3, WinNext)} btnNextLevel >NeedExtraTime",
        "btnUpwordChooser >UpWordScreen btnWithTimer >EpisodeScreenUpWord_Timer",
        "btnUpwordChooser >UpWordScreen btnWithoutTimer >EpisodeUpwordNoTimer btn-info >GiftBoxInfo_UP",
        "btnDailyPuzzle >DailyPuzzleEpisode btnInfo >DailyChallangeInfo",
        $"{Times(3, $"btnDailyPuzzle >DailyPuzzleEpisode Play {Win} :home")} btnDailyPuzzle >DailyChallengeUnavailable",
        "btnMultiplayer >opponentFindScreen Playbutton :match >WinnerScreen btnLeagueInfo >LeagueInfoPopup",
        "btnMultiplayer >opponentFindScreen Playbutton :wait :wait PauseButton >GamePauseScreen btnHome",
        "btnMultiplayer >opponentFindScreen btnAddLife >LifeRefillPopup Coinbutton >ThanksForLife",

        // Gifts and helps that come with the number of won levels.
        Times(20, $"btnCasual {Win} :home"),

        // A special level, skipped in vain and then played again.
        $"{Classic} WithoutTimer Easy category-1 >GamePlay PauseButton btnHome >EpisodeScreen special-3 >HelpSkipWithMissRewards btnOk SkipBtn >HelpskipMsgPopUp btnPlay "
            + ":win >SpecialLevelComplete btnClose >EpisodeScreen special-3 >SpecialLevelNotification btnPlay >GamePlay :win >SpecialLevelCompleteWOR",

        // Later days: a Tuesday, the weekend, and after the tournament.
        "+1 >P_DailyReward card-2",
        "+0 >NewDailyPuzzle",
        "+4 :wait :wait btnSingleDaySale >festivalsale_SaleScreenPortrait Offer-1 :cancel >P_PurchaeFailed btnOk Offer-1 :pay >P_ThankYou_Sale",
        "+3 >Congratulation_Leaderboard",
        "storePage=https://quillmoor.example +1 >P_DailyReward card-2 okBtn >LikeTheGame btnYes >RateUsStarPopup",
        "offline=true wordnikHost=quillmoor.example btnCasual >GamePlay :word Meaning >WordDefinition offline=false",
        $":wait :home {PersonalData} >PersonalizeDataDeleteRequest btnErase >PersonalizeDataDeleteInfo +0 >PersonalizeDeleteNotice :wait btnCancelErase",
    ];

    /// <summary>The walk to where a screen without an opener belongs. Most do over home.</summary>
    public static string WayToPlaceOf(string screen) =>
        OverChooser.Any(screen.StartsWith) ? $"{Classic} WithTimer"
        : OverLevel.Any(screen.StartsWith) ? $"{Classic} WithoutTimer Easy category-1 >GamePlay"
        : "";

    static string Times(int count, string steps) => string.Join(' ', Enumerable.Repeat(steps, count));
}
