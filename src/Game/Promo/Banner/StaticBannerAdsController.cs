/*
 * Rotates house banners from a list of games. ShowAds sets the captions, selects a game where
 * needed, activates the panel through Show and then announces the place to the position listeners.
 * Show also books ChangeBannerAd after RefreshInterval, which selects the next game and calls Show
 * again, so the rotation keeps itself going until DisableBannerAd cancels it. The list is filtered
 * and sorted in OnEnable, before it is used.
 */
using System.Numerics;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The house banner: the makers' games one after the other, from a list that comes with it. No screen carries it at present.</summary>
public sealed partial class StaticBannerAdsController : Component
{
    /// <summary>
    /// The static events and Instance reach this through Run.Current, so subscribers belong to a
    /// run and not to the process.
    /// </summary>
    sealed class Handle
    {
        public StaticBannerAdsController? Controller;
        public Action<MyVerticalAlignment, MyHorizontalAlignment, BannerAdType, Vector2, Vector2>? BannerMoved;
        public Action<BannerAdDetails, BannerAdType>? ButtonMoved;
    }

    /// <summary>
    /// Compared letter for letter with the name of the top screen, so the spelling matters.
    /// </summary>
    static readonly string[] DeafUnder = ["RemoveAdsNote", "P_PurchaeFailed", "P_PurchaeFailed_Video"];

    BannerAdDetails? newAds;
    float oldAspect = 1;
    int currentIndex;

    public static StaticBannerAdsController? Instance => State.Controller.Live();

    public static event Action<MyVerticalAlignment, MyHorizontalAlignment, BannerAdType, Vector2, Vector2>? OnBannerPositionChange
    {
        add => State.BannerMoved += value;
        remove => State.BannerMoved -= value;
    }

    public static event Action<BannerAdDetails, BannerAdType>? OnButtonPositionChange
    {
        add => State.ButtonMoved += value;
        remove => State.ButtonMoved -= value;
    }

    /// <summary>Seconds for each game; with 0 the first one stays.</summary>
    public float RefreshInterval { get; set; } = 4;

    /// <summary>Every request to show brings the next game.</summary>
    public bool IsRefreshOnLoad { get; set; }

    public required List<BannerAdDetails> _lstBannerAdsData { get; set; }

    public BannerAdDetails currentDisplayedBannerAd { get; private set; } = new();
    public BannerAdType currentAdType { get; private set; }
    public bool isCurrentlyShowAds { get; private set; }

    static Handle State => Run.Current.State<Handle>();

    float Aspect => Run.Root.Width / Run.Root.Height;

    public void EnableStaticSpotAds()
    {
        MainContent.Active = true;
        if (!Selling.AreAdsRemoved) ShowAds(BannerAdType.VerticalBanner, MyVerticalAlignment.BOTTOM, MyHorizontalAlignment.LEFT, default, Vector2.One);
    }

    public void ShowAds(BannerAdType adType, MyVerticalAlignment verticalAlignment, MyHorizontalAlignment horizontalAlignment, Vector2 position, Vector2 scale)
    {
        if (Selling.AreAdsRemoved)
        {
            DisableBannerAd();
            return;
        }
        // A repeated request for the shape on show keeps game, place and timer; only the panel's
        // scale is worked out again.
        if (isCurrentlyShowAds && adType == currentAdType)
        {
            ForcefullyCheckRatio();
            return;
        }
        OnLocaleChanged(LocaleManager.Instance.currentLocale);
        // Otherwise the game selected last is shown again.
        if (IsRefreshOnLoad || newAds is null) SelectGameFromList(adType);
        DisableBannerAd();
        if (newAds is not null)
        {
            (currentAdType, isCurrentlyShowAds) = (adType, true);
            // Show has to come before the event: it activates the panel, and BannerAdsPosition on
            // that panel listens only while enabled.
            Show(newAds, fades: false);
            State.BannerMoved?.Invoke(verticalAlignment, horizontalAlignment, adType, position, scale);
        }
        ForcefullyCheckRatio();
        After(1, ForcefullyCheckRatio);
    }

    /// <summary>The next game that has a picture of that shape; if none has, the last one looked at.</summary>
    public BannerAdDetails? SelectGameFromList(BannerAdType adType)
    {
        newAds = null;
        // With three games and currentIndex 2 the order is 2, 0, 1. Each look moves currentIndex
        // on, so the next call starts behind the game chosen. An empty list skips the loop and
        // gives null; an undefined adType takes the first game looked at.
        for (var tried = 0; tried < _lstBannerAdsData.Count; tried++)
        {
            newAds = _lstBannerAdsData[currentIndex % _lstBannerAdsData.Count];
            currentIndex = (currentIndex + 1) % _lstBannerAdsData.Count;
            if (newAds.ImageFor(adType) is not null || !Enum.IsDefined(adType)) break;
        }
        return newAds;
    }

    public void ChangeBannerAd()
    {
        if (SelectGameFromList(currentAdType) is { } next) Show(next, fades: true);
        else DisableBannerAd();
    }

    public void DisableBannerAd()
    {
        Cancel(ChangeBannerAd);
        isCurrentlyShowAds = AdViewPanel.Active = false;
    }

    public void OnBannerAdClicked() => Tapped(OpenClickedBannerURL, delay: .3f);

    public void OnRemoveAdClicked() => Tapped(() => this.Open("RemoveAdsNote"), delay: 0);

    public void OpenClickedBannerURL()
    {
        if (currentDisplayedBannerAd.AndroidUrl != "") StoreLink.Open(currentDisplayedBannerAd.AndroidUrl);
    }

    /// <summary>
    /// Scale alone shows and hides the content, without deactivating it, so the rotation and its
    /// timer go on meanwhile.
    /// </summary>
    public void TemporaryEnableAds() => MainContent.Scale = Vector2.One;

    public void TemporaryDisableAds() => MainContent.Scale = Vector2.Zero;

    public void OnLocaleChanged(Locale locale) =>
        (PlayLabel.Value, RemoveAdsLabel.Value) = BannerLabels.In(LocaleManager.Instance.currentLocale.languageLocale);

    public void OnScreenSizeChanged()
    {
        // A resize that keeps the proportions changes nothing, since the panel's scale depends on
        // the aspect alone.
        if (Aspect == oldAspect) return;
        oldAspect = Aspect;
        ForcefullyCheckRatio();
    }

    /// <summary>
    /// A 4:3 root gives 1.333 * .7 / 1.3, about .72; from 1.6 on the panel has its full size.
    /// </summary>
    public void ForcefullyCheckRatio() => AdViewPanel.Scale = new(Aspect < 1.6f ? Math.Min(Aspect * .7f / 1.3f, 1) : 1);

    protected override void OnWake() => State.Controller = this;

    protected override void OnEnable()
    {
        // Games that aren't enabled leave the list itself, and the rest run from the highest
        // setPriority down, equal ones in their old order. The list may then be shorter than
        // currentIndex, which the remainder in SelectGameFromList allows for.
        _lstBannerAdsData = [.. _lstBannerAdsData.Where(game => game.IsEnableForAd).OrderByDescending(game => game.setPriority)];
        LocaleManager.OnLocaleChangedEvent += OnLocaleChanged;
    }

    protected override void OnDisable()
    {
        DisableBannerAd();
        LocaleManager.OnLocaleChangedEvent -= OnLocaleChanged;
    }

    void Tapped(Action action, float delay)
    {
        // Taps do nothing while one of the DeafUnder screens is on top.
        if (!DeafUnder.Contains(StackManager.Instance.PeekScreenName())) this.Press(action, closedFor: .7f, delay: delay);
    }

    void Show(BannerAdDetails game, bool fades)
    {
        AdViewPanel.Active = true;
        if (fades) FadeTo(game);
        else CutTo(game);
        currentDisplayedBannerAd = game;
        // The old booking goes before a new one is made, so at most one change is pending.
        Cancel(ChangeBannerAd);
        if (RefreshInterval > 0) After(RefreshInterval, ChangeBannerAd);
    }
}
