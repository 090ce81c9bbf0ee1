using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// The home screen: the way into every mode, and where all ways lead back to. It belongs to the main scene and stays as long as the
/// game runs; the screen stack shows and hides it.
/// </summary>
public sealed partial class MainScreen : Component
{
    sealed class Handle
    {
        public MainScreen? Screen;
    }

    /// <summary>Seconds until pictures are prepared again: those that nobody sees are the first to go when room is short.</summary>
    const float KeptPrepared = 25;

    /// <summary>One popup greets the player at the most.</summary>
    bool isPopupShown;

    /// <summary>By the device's clock. The trusted one, asked all night, would write to the disk every minute.</summary>
    DateTimeOffset nextDailyPuzzle;

    /// <summary>The player's own.</summary>
    public required Image Face { get; init; }

    /// <summary>What was left in the middle, if anything was.</summary>
    public required LocalizeText classicText { get; init; }
    public required LocalizeText casualText { get; init; }
    public required LocalizeText UpwordsDescText { get; init; }

    /// <summary>The rising rows begin anew.</summary>
    public required Node UpwordsReplayIcon { get; init; }
    public required LocalizeText modesText { get; init; }
    public required Text MultiplayerBetValue { get; init; }
    public required Node dpNotification { get; init; }
    public required Node btnRemoveAds { get; init; }
    public required Node ShopButton { get; init; }

    /// <summary>None before the main scene is there.</summary>
    public static MainScreen? instance => Run.Current.State<Handle>().Screen.Live();

    static Preferences Stored => Run.Current.Preferences;

    protected override void OnWake()
    {
        Run.State<Handle>().Screen = this;
        After(2.5f, CheckForOtherPopups);
    }

    protected override void OnEnable()
    {
        if (!StatesManager.IsHome) StatesManager.currentState = States.OnHomeScreen;
        RemoteConfigUpdater.Instance.Updated += ShowInfos;
        LocaleManager.OnLocaleChangedEvent += OnLocaleChanged;
        SessionManager.OnSessionChangedEvent += OnSessionChanged;
        FollowShops();
        FollowCloud();
        FollowGifts();
        FollowPromotion();
        After(.1f, CheckForDelete);
        After(.3f, UIAudioController.Instance.EnableBGSoundForUI);
        After(.1f, ShowInfos);
        After(3, DP_1hourRemainingPopup);
        Every(KeptPrepared, PrepareChooser, first: 1.5f);
        if (GDPRController.HasConsent) InAppUpdateController.Instance.InappUpdateFlowProcess();
        ShowRateButton();
        WatchRewards();
        BannerAdListener.OnAdBannerShowing += BannerAdsUISet;
        After(1, BannerAdsUISet);
        ShowFace();
        ShopButton.Active = Selling.AreAdsRemoved;
        btnRemoveAds.Active = !ShopButton.Active;
        Daily_Puzzle_timer();
        Every(1, AwaitDailyPuzzle);
    }

    protected override void OnStart()
    {
        Stored.SetString(HugeGiftHandler.EndKey, "");
        // Before the player has agreed to the privacy terms, the first launch puts the screen there, under their popup.
        if (GDPRController.HasConsent) StackManager.Instance.PushMainScreen(Node);
        UserProfile.Instance.isHomeScreenFromPaused = false;
        if (GamePlayData.withCreator) ShowTesterControls();
        ShowInfos();
    }

    protected override void OnDisable()
    {
        Cancel(PrepareChooser);
        Cancel(AwaitDailyPuzzle);
        if (!Run.IsEnding) BannerAdListener.OnAdBannerShowing -= BannerAdsUISet;
        LeaveShops();
        LeaveCloud();
        if (!Run.IsEnding) RemoteConfigUpdater.Instance.Updated -= ShowInfos;
        LeaveGifts();
        LeavePromotion();
        LocaleManager.OnLocaleChangedEvent -= OnLocaleChanged;
        SessionManager.OnSessionChangedEvent -= OnSessionChanged;
    }

    /// <summary>Begins or ends the day of the daily puzzle, if its time has come.</summary>
    public void Daily_Puzzle_timer()
    {
        DailyPuzzleDay.Check();
        dpNotification.Active = DailyPuzzleDay.IsNew;
        nextDailyPuzzle = Run.Clock.Now + DailyPuzzleDay.TimeLeft;
    }

    /// <summary>
    /// The window may stand open until there is a new one. Its day begins only when the player comes, so the mark ends this. And one that is
    /// being played isn't ended from here.
    /// </summary>
    void AwaitDailyPuzzle()
    {
        if (!dpNotification.Active && Run.Clock.Now > nextDailyPuzzle && this.IsOnTop()) Daily_Puzzle_timer();
    }

    /// <summary>Reminds the player that all data is about to be erased.</summary>
    public void CheckForDelete()
    {
        if (GDPRController.IsDeleteRequestInProcess() && !IsPending(ShowDeleteNotice)) After(.5f, ShowDeleteNotice);
    }

    /// <summary>Another popup may have come first. The notice waits for it.</summary>
    void ShowDeleteNotice()
    {
        if (!GDPRController.IsDeleteRequestInProcess()) return;
        if (this.IsOnTop()) this.Open("PersonalizeDeleteNotice");
        else After(.5f, ShowDeleteNotice);
    }

    /// <summary>
    /// Most players go there next, so its pictures are made, and kept, while they look at this screen. It also lies below the daily
    /// puzzle, which that would disturb.
    /// </summary>
    void PrepareChooser()
    {
        if (GamePlayData.instance is null) StackManager.Instance.Prepare("EpisodeScreen");
    }

    void OnLocaleChanged(Locale locale) => After(.1f, ShowInfos);

    /// <summary>What the next step of each mode is.</summary>
    void ShowInfos()
    {
        RankingButton.Active = TournamentController.IsOffered;
        ShowClassicInfo();
        casualText.Fill(NextCasualLevel);
        UpwordsReplayIcon.Active = HasWonAllRising;
        if (Stored.GetInt(RisingMode.Played) != 0) UpwordsDescText.setTextWithID("txt_levelNo", new TextFormation("###", NextRisingLevel));
        modesText.Fill(LocaleManager.Instance.currentLocale.languageLocale == "EN" ? 4 : 3);
        MultiplayerBetValue.Value = $"{UserProfile.Instance.multiplayer_betCoinValue}";
    }

    void ShowClassicInfo()
    {
        if (UserDataManager.instance.SavedGame.Classic is not { CanGoOn: true } left)
        {
            classicText.setTextWithID("txtClassicInfo");
            return;
        }
        var theme = $"Category_Name_{CSVManager.Instance.Find(left.Category)?.Id}".GetTextFromID();
        classicText.setTextWithID("txtClassicLeft", new("###", theme), new("@@@", left.Levelno));
    }

    void CheckForOtherPopups()
    {
        hasGreeted = true;
        AskForRatingAtStart();
        if (Career.Sessions < 2) return;
        if (IsDailyCardDue) Greet(DailyCard);
        if (!GDPRController.HasConsent || DailyPuzzleDay.IsComplete || Stored.GetInt(DailyPuzzleDay.AnnouncedKey) != 0) return;
        if (Greet("NewDailyPuzzle")) Stored.SetInt(DailyPuzzleDay.AnnouncedKey, 1);
    }

    void DP_1hourRemainingPopup()
    {
        if (!this.IsOnTop() || isPopupShown) return;
        isPopupShown = true;
        IfStillHere(UserProfile.Instance.Remaining_1HourDailyChalange_popup);
    }

    /// <summary>Opens a popup in a moment, unless another one has greeted the player.</summary>
    bool Greet(string popup)
    {
        if (isPopupShown) return false;
        isPopupShown = true;
        After(1, () => IfStillHere(() => this.Open(popup)));
        return true;
    }

    /// <summary>Waits while the player is pressing something.</summary>
    void IfStillHere(Action interrupt)
    {
        if (!this.IsOnTop()) return;
        if (InputController.MayInterrupt) interrupt();
        else After(.1f, () => IfStillHere(interrupt));
    }
}
