using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Counts the levels between interstitials, and now and then follows one with the offer to be rid of them.</summary>
public sealed class AdsManager : Singleton<AdsManager>
{
    const string LastOfferKey = "lastRemoveAdPopUpShownSession";

    int interstitialSeenInThisSession;
    bool isRemoveAdPopupShown, isRewardDue;

    /// <summary>A gift or a video offer follows this level's end, which leaves no room for another popup.</summary>
    public static bool isRewardScreenOnLC { get => Instance.isRewardDue; set => Instance.isRewardDue = value; }

    public int ads_frequency_attempt { get; private set; }

    /// <summary>"2_10": after two interstitials in a session, and ten sessions after it was shown last.</summary>
    public string removeAdPopupShow { get; private set; } = "";

    /// <summary>Level ends since the last interstitial.</summary>
    public int CurruntOccurenceCount { get; private set; }

    static bool IsLevelEndOnTop => StackManager.Instance.PeekScreenName() is "LevelComplete" or "LevelFail" or "LevelFailOfCWT";

    public void setAdFrequency(int attempts, string popupRule) => (ads_frequency_attempt, removeAdPopupShow) = (attempts, popupRule);

    public void IncreaseAttemptCount() => CurruntOccurenceCount++;

    public void ResetAttemptCount() => CurruntOccurenceCount = 0;

    public void SetAttemptCountToShow() => CurruntOccurenceCount = ads_frequency_attempt;

    public bool DoShowAd() => CurruntOccurenceCount >= ads_frequency_attempt;

    public void checkForRemoveAdPopup() => After(.2f, OfferRemoval);

    protected override void OnEnable()
    {
        TakeRemoteValues();
        RemoteConfigUpdater.Instance.Updated += TakeRemoteValues;
        SessionManager.OnSessionChangedEvent += OnSessionChanged;
    }

    protected override void OnDisable()
    {
        if (!Run.IsEnding) RemoteConfigUpdater.Instance.Updated -= TakeRemoteValues;
        SessionManager.OnSessionChangedEvent -= OnSessionChanged;
    }

    void TakeRemoteValues() => setAdFrequency(RemoteConfig.instance.ads_frequency_attempt, RemoteConfig.instance.ads_remove_popup_freq);

    void OnSessionChanged(SessionInfo session)
    {
        if (session.isFreshLaunchSession) return;
        interstitialSeenInThisSession = 0;
        isRemoveAdPopupShown = false;
        ResetAttemptCount();
    }

    void OfferRemoval()
    {
        if (isRewardDue)
        {
            isRewardDue = false;
            return;
        }
        var isExempt = UserProfile.CurrentGameMode is GameMode.DailyPuzzle or GameMode.UpWord_Timer or GameMode.RushMode;
        if (isExempt || GoogleAdMobController.Instance.IsremoveAdsDone()) return;

        interstitialSeenInThisSession++;
        var session = SessionManager.Instance.currentSessionInfo.currentSessionCount;
        if (!IsOfferDue(session) || !IsLevelEndOnTop) return;
        isRemoveAdPopupShown = true;
        Run.Preferences.SetInt(LastOfferKey, session);
        this.Open("RemoveAds");
    }

    /// <summary>Once in a session at the most, and never in the first. A rule that can't be read offers nothing.</summary>
    bool IsOfferDue(int session)
    {
        if (isRemoveAdPopupShown || session < 2) return false;
        if (removeAdPopupShow.Split('_') is not [var first, var second]) return false;
        if (!int.TryParse(first, out var interstitials) || !int.TryParse(second, out var sessions)) return false;
        return interstitialSeenInThisSession >= interstitials && session >= Run.Preferences.GetInt(LastOfferKey) + sessions;
    }
}
