using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>What analytics knows of a player. The names are those that are sent.</summary>
public enum UserProperty
{
    Video_Watcher,
    Adwatcher_AVG,
    Reward_Video_Watcher,
    Rescue_Video_Watcher,
    Banner_Ad_Clicker,
    Interstitial_Ad_Clicker,
    Ads_UserType,
    GDPR_UserType,
    Leaderboard_Words_Open,
}

/// <summary>
/// What the makers learn of how the game is played. The names of events and parameters are those that their reports count, so
/// they stay as they are. Before the player has agreed, all of this does nothing.
/// </summary>
public sealed class Analytics : Component
{
    /// <summary>A screen that is left sooner was not looked at.</summary>
    const float LookedAt = .4f;

    /// <summary>Won classic levels that are told of.</summary>
    static readonly IReadOnlyList<int> Milestones = [10, 15, 20, 25];

    string screen = "", reported = "";

    public static void LogModePlayedEvent(string modesPlayed) => Send("mode_played", ("mode", modesPlayed));
    public static void LogDailyPuzzleModePlayedEvent(string mode) => Send("dailypuzzle_mode_played", ("mode", mode));
    public static void LogChangeLanguageEvent(string language) => Send("language_change", ("language", language));

    public static void LogWatchVideo_Rescue(string mode) => Send("watchvideo_rescue", ("location", mode));
    public static void LogWatchVideoBoostModeEvent(string mode) => Send("watchvideo_boost_mode", ("mode", mode));
    public static void LogWatchVideoCategoryUnlockEvent(string category) => Send("watchvideo_category_unlock", ("category", category));
    public static void LogWatchVideoOtherLocationEvent(string location) => Send("watchvideo_other_location", ("location", location));

    public static void LogMultiplayerAIConnectEvent(string mode) => Send("multiplayer_ai_played", ("mode", mode));
    public static void LogMultiplayerActualPlayerConnectEvent() => Send("multiplayer_actual_match");
    public static void LogMultiplayerMatchTied() => Send("multiplayer_match_tied");
    public static void LogMultiplayerMatch_Rematch() => Send("multiplayer_rematch");

    public static void StartTutorial() => Send("tutorial_begin");
    public static void EndTutorial() => Send("tutorial_complete");

    public static void LogRateus_Click() =>
        Send(RemoteConfig.instance.abtest_rateus_good_bad != 0 ? "rate_click_with_goodbad" : "rate_click_without_goodbad");

    /// <summary>Once an installation.</summary>
    public static void LogQuickHintTapEvent()
    {
        if (IsFurther("QuickHint_Logged", 1)) Send("QuickHint_Users");
    }

    public static void LogLevelStartEvent(GameMode mode, string value, int level) => SendLevel(mode, value, level, "Start");

    public static void LogLevelEndEvent(GameMode mode, string value, int level) => SendLevel(mode, value, level, "End");

    public static void ClassicLevelCompleteLogEvent()
    {
        if (!GDPRController.HasConsent || !UserProfile.CurrentGameMode.IsClassic) return;
        var stored = Run.Current.Preferences;
        var won = stored.GetInt("cwot_lc_counter") + 1;
        stored.SetInt("cwot_lc_counter", won);
        if (Milestones.Contains(won)) Send($"level_{won}_completed");
    }

    /// <param name="flag">1 for a video of its own, else one that speeds something up.</param>
    public static void LogVideoAdsFailInfo(string domainInfo, int errorCode, string message, int flag) =>
        SendFailure(flag == 1 ? "adfailinfo_video" : "boost_adfailinfo_video", domainInfo, errorCode, message);

    public static void LogBannerAdsFailInfo(string domainInfo, int errorCode, string message) =>
        SendFailure("adfailinfo_banner", domainInfo, errorCode, message);

    public static void LogInterstitialAdsFailInfo(string domainInfo, int errorCode, string message) =>
        SendFailure("adfailinfo_interstitial", domainInfo, errorCode, message);

    public static void LogEventWithSingleParameter(string eventName, string parameterName, string value) => Send(eventName, (parameterName, value));

    public static void LogEventWithoutParameters(string eventName) => Send(eventName);

    public static void LogFirebaseEvent(string eventName) => Send(eventName);

    public static void SetUserProperty(UserProperty property, string value) => FirebaseController.Reports?.Property($"{property}", value);

    protected override void OnEnable()
    {
        FirebaseController.OnFirebaseInitializedEvent += DescribePlayer;
        // The one that the player has been looking at meanwhile.
        FirebaseController.OnFirebaseInitializedEvent += SendScreen;
        StackManager.OnScreenStatusChangedEvent += OnScreenChanged;
    }

    protected override void OnDisable()
    {
        FirebaseController.OnFirebaseInitializedEvent -= DescribePlayer;
        FirebaseController.OnFirebaseInitializedEvent -= SendScreen;
        StackManager.OnScreenStatusChangedEvent -= OnScreenChanged;
    }

    static void DescribePlayer()
    {
        var consent = GDPRController.UserGDPR_Data;
        SetUserProperty(UserProperty.Ads_UserType, consent.ads_personalized_status ? "Personalize" : "NonPersonalize");
        SetUserProperty(UserProperty.GDPR_UserType, consent.GDPR_user ? "GDPRUser" : "NonGDPRUser");
    }

    void OnScreenChanged(string name, bool opened)
    {
        screen = opened ? name : StackManager.Instance.PeekScreenName();
        Cancel(SendScreen);
        After(LookedAt, SendScreen);
    }

    void SendScreen()
    {
        if (screen == "" || screen == reported || FirebaseController.Reports is null) return;
        reported = screen;
        Send("screen_view", ("screen_name", screen));
    }

    static void Send(string name, params IReadOnlyList<(string, string)> parameters) => FirebaseController.Reports?.Event(name, parameters);

    static void SendFailure(string name, string domain, int code, string message)
    {
        if (domain != "" && message != "") Send(name, ("domain", domain), ("code", $"{code}"), ("message", message));
    }

    /// <summary>Modes whose levels follow each other tell only of the furthest one.</summary>
    static void SendLevel(GameMode mode, string value, int level, string moment)
    {
        if (PuzzleModes.Of(mode).Report is not { } report || report.Counter is { } counter && !IsFurther(counter + moment, level)) return;
        var name = moment == "Start" ? report.NameAtStart ?? report.Name : report.Name;
        Send($"level{moment.ToLowerInvariant()}_{name}", (report.Parameter, value));
    }

    static bool IsFurther(string key, int value)
    {
        var stored = Run.Current.Preferences;
        if (!GDPRController.HasConsent || value <= stored.GetInt(key)) return false;
        stored.SetInt(key, value);
        return true;
    }
}
