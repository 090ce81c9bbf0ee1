using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// The makers' other games in two tabs: a tap on an icon shows that game, a button leads to its store page. The variants differ in
/// their layouts and in the list that they show.
/// </summary>
public abstract partial class MoreGamesScreen : Component
{
    const string KidsTabSeen = "isChildTabOpen";

    /// <summary>Tells the player that more games are coming.</summary>
    public bool IsAllLevelComplete { get; set; }

    public MoreGamesTab Tab { get; private set; } = MoreGamesTab.Parent;

    public GamesPanel Panel => View[Tab];

    /// <summary>A variant may lack one of the two.</summary>
    protected MoreGamesView? Portrait { get; set; }
    protected MoreGamesView? Lying { get; set; }

    protected IEnumerable<MoreGamesView> Views => new[] { Portrait, Lying }.OfType<MoreGamesView>();

    protected static SpotAdController Promotion => SpotAdController.instance!;

    protected virtual bool IsChoiceHeard => true;

    MoreGamesView View => Lying is { Root.Active: true } ? Lying : Portrait!;

    public void OnParentButtonClick() => SwitchTo(MoreGamesTab.Parent);

    public void OnChildButtonClick() => SwitchTo(MoreGamesTab.Child);

    public void OnIconButonClick(Node icon)
    {
        if (!InputController.CanInput) return;
        InputController.Instance.DisableInputForDelay(.2f);
        if (IsChoiceHeard) UIAudioController.Instance.PlayButtonCloseSound();
        GameSelectionImageSet(icon, Tab.Key);
        IconSelectioHelper(icon.Name);
    }

    /// <summary>The button or the banner of the chosen game.</summary>
    public abstract void OnStoreButtonPressed();

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close, delay: .3f);

    public void GameSelectionImageSet(Node icon, string tab) => View[MoreGamesTab.Of(tab)].Frame(icon);

    protected virtual IReadOnlyList<SpotAdDetails> GamesOf(MoreGamesTab tab) => tab == MoreGamesTab.Parent ? Promotion.ParentGameList : Promotion.ChildGameList;

    protected virtual SpotAdDetails? Find(string id) => Promotion.SpotAdDataList.Find(game => game.GameId == id);

    protected virtual Artwork? IconOf(SpotAdDetails game) => Promotion.LoadSpotAdIcon(game.IconName);

    protected virtual Artwork? BannerOf(SpotAdDetails game) => Promotion.LoadSpotAdBanner(game.BannerName);

    protected virtual MoreGamesTab FirstTab => MoreGamesTab.Last;

    /// <summary>Tells the icons which games are chosen.</summary>
    protected abstract void GameIconSelection();

    /// <summary>Makes the screen's node with the sky. Answers the body, to which a variant adds its views.</summary>
    protected Node AddBody()
    {
        var screen = new Node().Fill();
        screen.Add(this);
        screen.Add<TouchShield>();
        screen.Add("Sky").Add(new Backdrop(SkyColor.Dusk));
        var body = screen.Add("MainContent").Fill();
        body.Add<ScaleObjectAnim>();
        return body;
    }

    protected override void OnEnable()
    {
        OrientationDetector.OnOrientationChanged += OnOrienatatinoChange;
        ShowView(OrientationDetector.Instance.currentOrientation);
        ShowBadge();
    }

    protected override void OnStart()
    {
        Tab = FirstTab;
        foreach (var view in Views) view.MoreLevelsComming.Active = IsAllLevelComplete;
        TabSelection();
        InstantiateIcons();
    }

    protected override void OnDisable() => OrientationDetector.OnOrientationChanged -= OnOrienatatinoChange;

    void OnOrienatatinoChange(ScreenOrientation orientation)
    {
        if (orientation is not (ScreenOrientation.Portrait or ScreenOrientation.LandscapeLeft)) return;
        ShowView(orientation);
        InstantiateIcons();
        AdjestPaggingLandScapeOriChg();
        After(.3f, GameIconSelection);
    }

    void ShowView(ScreenOrientation orientation)
    {
        var lies = Portrait is null || Lying is not null && orientation == ScreenOrientation.LandscapeLeft;
        Portrait?.Root.Active = !lies;
        Lying?.Root.Active = lies;
    }

    void ShowBadge()
    {
        foreach (var view in Views) view.Badge.Active = Run.Preferences.GetInt(KidsTabSeen) != 1;
    }

    void SwitchTo(MoreGamesTab tab)
    {
        if (!InputController.CanInput) return;
        MoreGamesTab.Last = Tab = tab;
        if (tab == MoreGamesTab.Child) Run.Preferences.SetInt(KidsTabSeen, 1);
        ShowBadge();
        this.Press(TabSelection, delay: .1f);
        After(.3f, GameIconSelection);
    }

    void TabSelection()
    {
        foreach (var view in Views) view.Show(Tab);
        RestartTurning();
        IconSelectioHelper(ChosenIn(Tab));
    }

    /// <summary>The remembered game may be one of the built-in list, which the downloaded one needn't know.</summary>
    string ChosenIn(MoreGamesTab tab) => Find(tab.LastGame) is null && GamesOf(tab) is [var first, ..] ? first.GameId : tab.LastGame;

    /// <summary>A view gets its icons when it is first seen.</summary>
    void InstantiateIcons()
    {
        if (View.HasIcons) return;
        View.HasIcons = true;
        foreach (var tab in (MoreGamesTab[])[MoreGamesTab.Parent, MoreGamesTab.Child])
        {
            var icons = View[tab].Pages.Build(GamesOf(tab), IconOf, OnIconButonClick);
            if (icons.Find(icon => icon.Name == ChosenIn(tab)) is { } chosen) GameSelectionImageSet(chosen, tab.Key);
        }
    }

    void IconSelectioHelper(string gameId)
    {
        if (Find(gameId) is not { } game) return;
        RestartTurning();
        Run.Preferences.SetString(Tab.LastGameKey, gameId);
        foreach (var view in Views)
        {
            view[Tab].Banner.Art = BannerOf(game);
            view[Tab].GameName.Value = game.GameName;
        }
    }
}
