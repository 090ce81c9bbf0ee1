using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Whether the player may be asked to rate the game, what they have answered so far, and the popups that ask.</summary>
public sealed class RateUs_Manage : Singleton<RateUs_Manage>
{
    internal const string DailyCardsKey = "CollectedDRCnt";
    internal const string AwardsCollectedKey = "Ac_Rateus_count";
    internal const string IgnoredKey = "RateUsIgnore";
    internal const string StarsKey = "RateUsStarCount";
    internal const string LikesKey = "UserLikeGame";
    internal const string DislikesKey = "UserDislikeGame";
    internal const string LikedInKey = "UserlikeGameSessionCount";
    internal const string StarsPutOffKey = "StarPopUp";
    internal const string StarsOfferedKey = "StarPopUpFirstTime";

    public const string RatedKey = "RateUsDone";

    const string DislikedIn = "UserDislikeGameSessionCount";
    const string Postponements = "PressedAskLater", PostponedIn = "AskLaterSessionCount";
    const string Refusals = "PressedNoThanks";

    static readonly IReadOnlyList<string> Forgettable =
    [
        RatedKey, "DoShowRateUs", LikesKey, "UserLikeGame_Asked", "FeedBackGiven", DislikesKey, Career.SessionsKey, DislikedIn,
        LikedInKey, IgnoredKey, StarsPutOffKey, StarsOfferedKey, StarsKey,
    ];

    public static bool HasRated => Stored.GetInt(RatedKey) == 1;

    /// <summary>A reward has a button that leads to the store only for those who gave four stars or five, and weren't asked twice in vain.</summary>
    public static bool MayShowButton => StorePage.Exists && !HasRated && Stored.GetInt(StarsKey) > 3 && Stored.GetInt(IgnoredKey) <= 1;

    /// <summary>The stars were offered; they aren't again until the next start.</summary>
    public bool isRateUsAskedInSession { get; private set; }

    /// <summary>The next answer is "later", whatever else it says.</summary>
    public bool hasPressedAskLater { get; set; }

    /// <summary><see cref="CallPOpupOnFrequency"/> would open something now.</summary>
    public bool WouldAsk => IsRateUSFlowEnabled() && (!Likes || UserProfile.Instance.isInternetAvailable());

    static RemoteConfig Config => RemoteConfig.instance;
    static bool IsLevelCompleteOnTop => StackManager.Instance.PeekScreenName() == "LevelComplete";
    static Preferences Stored => Run.Current.Preferences;
    bool Likes => Stored.GetInt(LikesKey) != 0;

    bool IsOverForGood => isRateUsAskedInSession || Stored.GetInt("FeedBackGiven") == 1 || HasRated
        || Stored.GetInt(DislikesKey) >= Config.rateus_disable_forever_after_dislike
        || Stored.GetInt(Postponements) >= Config.rateus_disable_forever_after_asklater
        || Stored.GetInt(Refusals) >= Config.rateus_disable_forever_after_notnow;

    /// <summary>Whether the player may be asked just now. Only the review after certain levels goes by their numbers alone.</summary>
    public bool IsRateUSFlowEnabled()
    {
        if (!StorePage.Exists) return false;
        if (Config.nativereview_google_enabled != 1) return MayAskWithOwnPopups();
        var reviewedIn = Stored.GetInt(StoreReview.AskedInKey);
        return reviewedIn < 1 || Career.Sessions > reviewedIn + Config.nativereview_google_sessioncount;
    }

    /// <param name="Obj">The screen that the popup belongs to, if it has to wait for its turn.</param>
    public void CallPOpupOnFrequency(Node? Obj = null)
    {
        if (!IsRateUSFlowEnabled()) return;
        if (Likes) ShowRateUsPopup(Obj);
        else Show("LikeTheGame", Obj);
    }

    public void ShowRateUsPopup(Node? Obj = null)
    {
        if (!UserProfile.Instance.isInternetAvailable()) return;
        Stored.SetInt("DoShowRateUs", 0);
        isRateUsAskedInSession = true;
        Show("RateUsStarPopup", Obj);
    }

    public void ShowFeedBackPopup() => Show("FeedbackScreen", null);

    public bool DoShowRateUsPopup() => Stored.GetInt("DoShowRateUs") != 0;

    public void OnRateUsResult(bool status)
    {
        if (status) Stored.SetInt(RatedKey, 1);
    }

    public void OnFeedBackResult(bool status)
    {
        if (status) Stored.SetInt("FeedBackGiven", 1);
    }

    /// <summary>The player has pressed an answer to "do you like it?".</summary>
    public void OnLoveOurGamePopupResult(bool status)
    {
        if (hasPressedAskLater)
        {
            hasPressedAskLater = false;
            Stored.Increment(Postponements);
            Stored.SetInt(PostponedIn, Career.Sessions);
            return;
        }
        Stored.SetInt("UserLikeGame_Asked", 1);
        if (status)
        {
            foreach (var key in (string[])[LikesKey, "DoShowRateUs", "DoAskForRateUsOnInterval"]) Stored.SetInt(key, 1);
            return;
        }
        Stored.Increment(DislikesKey);
        Stored.SetInt(DislikedIn, Career.Sessions);
    }

    /// <summary>The player was asked for a rating, and gave none.</summary>
    public void OnRefused() => Stored.Increment(Refusals);

    public void OpenApplicationReviewPage() => UserProfile.Instance.OnRateus();

    public void ResetFlowAndStartAgain()
    {
        foreach (var key in Forgettable) Stored.SetInt(key, 0);
    }

    bool MayAskWithOwnPopups()
    {
        var kindsOfNo = ((string[])[DislikesKey, Postponements, Refusals]).Count(key => Stored.GetInt(key) > 0);
        if (Career.Sessions < 2 || Config.rateus_popup_eneble == 0 || kindsOfNo >= 2) return false;
        if (IsOverForGood)
        {
            if (!Stored.Has("RateusDisabledSession")) Stored.SetInt("RateusDisabledSession", Career.Sessions);
            return false;
        }
        if (Stored.GetInt(Postponements) > 0) return SessionsSince(PostponedIn) >= Config.rateus_disable_session_after_asklater;
        return Stored.GetInt(DislikesKey) <= 0 || SessionsSince(DislikedIn) >= Config.rateus_disable_session_after_dislike;
    }

    int SessionsSince(string key) => Career.Sessions - Stored.GetInt(key, Career.Sessions);

    /// <summary>After a won level it takes its turn among the other popups.</summary>
    static void Show(string popup, Node? owner)
    {
        if (IsLevelCompleteOnTop) UIScreenManager.Instance.screensList.Add(new(popup, owner, owner is null ? PopUpPriority.RunTime : PopUpPriority.High));
        else StackManager.Instance.SpawnUIScreen(popup);
    }
}
