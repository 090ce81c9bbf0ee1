using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Decides whether the starter bundles may be offered on a screen of their own: to those who have played a little and bought nothing.</summary>
public sealed class StartupOfferController : Singleton<StartupOfferController>
{
    const int LevelsFirst = 5;
    const string ShowCount = "StartupOfferShowCount";

    public bool isStartupOfferAvailable { get; private set; }
    public bool doShowOnShopScreen { get; private set; }
    public bool doShowOnEpisodeScreen { get; private set; }

    /// <summary>The one whose turn it is.</summary>
    public string Bundle => (GetOfferShowCount() % 3, HasFirst, HasSecond) switch
    {
        (1, false, true) => ProductIds.StartupOffer1,
        (1, _, _) or (2, true, false) => ProductIds.StartupOffer2,
        _ => ProductIds.StartupOffer1,
    };

    static bool HasFirst => PurchaseRecords.HasBoughtStarter(ProductIds.StartupOffer1);
    static bool HasSecond => PurchaseRecords.HasBoughtStarter(ProductIds.StartupOffer2);

    public void CheckforStartupOffer()
    {
        var hasPlayed = Career.LevelsWon >= LevelsFirst;
        isStartupOfferAvailable = hasPlayed && UserProfile.Instance.GetTotalInApps() == 0 && !(HasFirst && HasSecond);
        if (isStartupOfferAvailable) doShowOnShopScreen = doShowOnEpisodeScreen = true;
    }

    public void ShowStartupOffer(bool isFromEpisodeScreen)
    {
        InputController.Instance.DisableInputForDelay(1);
        After(0, () =>
        {
            if (isFromEpisodeScreen) doShowOnEpisodeScreen = false;
            else doShowOnShopScreen = false;
            UpdateOfferShowCount();
            this.Open("StartupScreen");
        });
    }

    public int GetOfferShowCount() => Run.Preferences.GetInt(ShowCount);

    public void UpdateOfferShowCount() => Run.Preferences.Increment(ShowCount);

    protected override void OnStart() => After(.5f, CheckforStartupOffer);

    protected override void OnEnable() => SessionManager.OnSessionChangedEvent += OnSessionChanged;

    protected override void OnDisable() => SessionManager.OnSessionChangedEvent -= OnSessionChanged;

    void OnSessionChanged(SessionInfo session)
    {
        if (!session.isFreshLaunchSession) CheckforStartupOffer();
    }
}
