using Quillmoor.Controllers;

namespace Gridlume;

// The ways into the modes: each says what is going to be played, and leads to the next level or to where levels are chosen.
public sealed partial class MainScreen
{
    const string PlayedOtherModes = "PlayedOtherModes";

    static int NextCasualLevel => Stored.GetInt(CasualMode.Unlocked, 1);

    /// <summary>After the last level the first comes again.</summary>
    static int NextRisingLevel => HasWonAllRising ? 1 : Stored.GetInt(TimedRising.Unlocked, 1);

    static bool HasWonAllRising => Stored.GetInt(TimedRising.Unlocked) switch
    {
        UserProfile.TotalUpWardTimerLevels => UserDataManager.instance.CheckIfLevelCompleted_UpWordTimer(UserProfile.TotalUpWardTimerLevels),
        var unlocked => unlocked > UserProfile.TotalUpWardTimerLevels,
    };

    /// <summary>Goes on to a mode that the end of a level has offered. Any other leaves the player here.</summary>
    public void Enter(GameMode mode)
    {
        switch (mode)
        {
            case GameMode.Casual: OnCasualButton(); break;
            case GameMode.UpWord_Timer: OnUpWordTimerButton(); break;
            case GameMode.ExtraMode: OnExtraModeButton(); break;
        }
    }

    public void OnClassicButtonPressed() => this.Press(OnClassicButton, closedFor: 1);

    // The screen may have a button for each kind of classic levels in place of the one for both.
    public void OnClassicTimerBtnPressed() => this.Press(OnClassicTimerButton);

    public void OnClassicNoTimerBtnPressed() => this.Press(OnClassicNoTimerButton);

    /// <summary>Starts the next level. Who has come to the last one chooses on the map.</summary>
    public void OnCasualButtonPressed() => this.Press(NextCasualLevel < Constants.CasualEpisodeTotalLevels ? OnCasualLevelButton : OnCasualButton);

    public void OnRushModeButtonPressed() => this.Press(OnRushModeButton);

    public void OnUpwordPlayButtonPressed() => this.Press(OnUpWordTimerButton);

    /// <summary>To their map, and to their boards without a timer.</summary>
    public void OnUpwordChooserButtonPressed() => this.Press(() => this.GoTo("UpWordScreen"));

    public void OnExtraModeButtonPressed() => this.Press(OnExtraModeButton, closedFor: 1);

    public void OnDailyPuzzleButtonPressed() => this.Press(OnDailyPuzzleButton);

    public void OnMultiplayerButtonPressed() => this.Press(OnMultiplayerButton, closedFor: 1);

    /// <summary>A game that was left in the middle is offered again.</summary>
    void OnClassicButton()
    {
        // Who knows other modes already needs no measured first step.
        UserProfile.mode = Stored.Has(PlayedOtherModes)
            ? DifficultyType.Easy
            : UserProfile.GetDifficultyFromString(RemoteConfig.instance.abtest_firstlaunch_difficulty_level);
        var saved = UserDataManager.instance.SavedGame;
        this.GoTo("EpisodeScreen");
        if (saved.Classic is { CanGoOn: true })
        {
            StackManager.Instance.Prepare("ContinueClassicScreen");
            After(.7f, OfferToContinue);
            return;
        }
        saved.removeCurrentXmlProgress();
        // No popup will come, so a quick player need not wait for it.
        InputController.Instance.DisableInputForDelay(.3f);
    }

    /// <summary>Who wants a clock gives up what was left without one.</summary>
    void OnClassicTimerButton()
    {
        UserProfile.CurrentGameMode = GameMode.Classic_WithTimer;
        UserProfile.Instance.isOpenClassicNoTimerEpisode = false;
        UserDataManager.instance.SavedGame.removeCurrentXmlProgress();
        OnClassicButton();
    }

    void OnClassicNoTimerButton()
    {
        UserProfile.CurrentGameMode = GameMode.Classic_WithoutTimer;
        UserProfile.Instance.isOpenClassicNoTimerEpisode = true;
        OnClassicButton();
    }

    /// <summary>Who has chosen another level meanwhile has answered already.</summary>
    static void OfferToContinue()
    {
        if (StackManager.Instance.PeekScreenName() == "EpisodeScreen") StackManager.Instance.SpawnUIScreen("ContinueClassicScreen");
    }

    void OnCasualButton()
    {
        Stored.SetInt(PlayedOtherModes, 1);
        this.GoTo("EpisodeScreenCasual");
    }

    static void OnCasualLevelButton()
    {
        Stored.SetInt(PlayedOtherModes, 1);
        UserProfile.Instance.LoadCasualLevel(NextCasualLevel, isFromLevelComplete: false, isNormalLevel: true);
    }

    void OnRushModeButton()
    {
        UserProfile.CurrentGameMode = GameMode.RushMode;
        this.GoTo("EpisodeScreenRush");
    }

    static void OnUpWordTimerButton()
    {
        Stored.SetInt(RisingMode.Played, 1);
        Stored.SetInt(PlayedOtherModes, 1);
        UIAudioController.Instance.DisableBGSoundForUI();
        if (HasWonAllRising) Stored.SetInt(TimedRising.Unlocked, 1);
        UserProfile.Instance.LoadUpWord_TimerLevel(NextRisingLevel, isFromLevelComplete: false);
    }

    void OnExtraModeButton()
    {
        UserProfile.CurrentGameMode = GameMode.ExtraMode;
        UserProfile.Instance.IsCurrentSpecialLevel = false;
        Stored.SetInt(PlayedOtherModes, 1);
        this.GoTo("EpisodeExtraMode");
    }

    void OnDailyPuzzleButton()
    {
        // The window may have stood open since yesterday.
        Daily_Puzzle_timer();
        dpNotification.Active = DailyPuzzleDay.IsNew = false;
        if (DailyPuzzleDay.IsComplete)
        {
            this.Open("DailyChallengeUnavailable");
            return;
        }
        (UserProfile.CurrentGameMode, UserProfile.category) = (GameMode.DailyPuzzle, "DailyPuzzleLevels");
        this.Open("DailyPuzzleEpisode");
    }

    void OnMultiplayerButton()
    {
        Stored.SetInt(PlayedOtherModes, 1);
        MatchEntry.OpenFromHome();
    }
}
