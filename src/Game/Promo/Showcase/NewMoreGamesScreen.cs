/*
 * Runs a screen with two tabs of games, one of them open, and at most one chosen game. Layout
 * builds the tree; a press on a header ends in ChangeTo, one on an icon in MarkAsSelected and
 * selectBanner, and one on the banner opens the store page. The screen and its NewMoreGames_Layout
 * tabs call each other: turning a tab on makes its layout choose a game through the screen. The
 * last tab and each tab's last game are kept in the preferences.
 */
namespace Gridlume;

/// <summary>"MoreGames": two tabs of games that come with the screen. The promotion badge opens it.</summary>
public sealed class NewMoreGamesScreen : Component
{
    public const string Kids = "Kids_Games", Others = "Other_Games";

    const string LastTab = "MoreGames_LastSelected";
    const float Gate = .7f;

    public NewMoreGames_Layout KidsLayout { get; private set; } = null!;
    public NewMoreGames_Layout GamesLayout { get; private set; } = null!;
    public NewMoreGames_Layout selectedLayout { get; private set; } = null!;

    public List<MoreAppsDetails> lst_MoreappsData { get; } = [];

    /// <summary>
    /// Null until the first choice. The layout sets it in UpdateSelectedLayout, after it has
    /// unmarked the one before.
    /// </summary>
    public MoreAppsDetails? currentSelectedData { get; set; }

    public static Node Layout()
    {
        var root = new Node();
        var screen = root.Add<NewMoreGamesScreen>();
        var body = root.AddPage("txtOurOtherGames", screen.OnCloseButtonPressed).Body;
        // Both headers are made before the tabs, since each tab takes its own title and the
        // other's. They refer to their tab by name because the layouts don't exist yet.
        var (others, kids) = (Header("panel_1", 24, "txtGamesTab", Others), Header("panel_2", 328, "txtKidsTab", Kids));
        screen.GamesLayout = screen.AddTab(body, Others, others, kids, MoreAppsDetails.Samples(forKids: false, 9));
        screen.KidsLayout = screen.AddTab(body, Kids, kids, others, MoreAppsDetails.Samples(forKids: true, 9));
        return root;

        Label Header(string name, float x, string text, string tab)
        {
            var button = body.AddButton(name, x, 100, 288, 64, Tone.Paper, text, 25, () => screen.OnLayoutChangePressed(tab)).Node;
            var title = button.GetBelow<Label>()!;
            title.Node.AddBadge("img_badge", 236, 2, "txtNew", 28).Node.Active = false;
            return title;
        }
    }

    public void OnLayoutChangePressed(string layoutName) => this.Press(() => ChangeTo(layoutName), closedFor: Gate, delay: .3f);

    /// <param name="child">An icon, named after its game.</param>
    public void OnGameIconClick(Node child) => this.Press(() => MarkAsSelected(child.Name), closedFor: Gate, delay: 0);

    public void OnGameBannerClick() => this.Press(OpenClickedBannerURL, closedFor: Gate, delay: .3f);

    public void OnCloseButtonPressed() => this.Press(OnCloseClicked, Tap.Close, closedFor: 2.5f, delay: .3f);

    public void OnCloseClicked() => this.GoBack();

    /// <summary>
    /// selectedLayout must already point to the new tab: setting it active runs the layout's
    /// OnEnable, which comes back through MarkAsSelected and uses selectedLayout for the key and
    /// the grid.
    /// </summary>
    public void ActiveSelectedLayout()
    {
        (selectedLayout == KidsLayout ? GamesLayout : KidsLayout).Node.Active = false;
        Run.Preferences.SetString(LastTab, selectedLayout.Node.Name);
        selectedLayout.Node.Active = true;
    }

    public void MarkAsSelected(string AppName)
    {
        if (lst_MoreappsData.Find(game => game.appName == AppName) is { } game) selectBanner(game);
    }

    public void MarkAsDeSelected() => selectedLayout.DeSelectLayout(currentSelectedData);

    public void selectBanner(MoreAppsDetails selectedAppData)
    {
        Run.Preferences.SetString(selectedLayout.LastGameKey, selectedAppData.appName);
        selectedLayout.UpdateSelectedLayout(currentSelectedData, selectedAppData);
    }

    public void OpenClickedBannerURL()
    {
        if (this.IsOnline() && currentSelectedData is { } game) StoreLink.Open(game.googleUrl, StoreLink.OwnCampaign);
    }

    protected override void OnEnable()
    {
        // Anything but Kids_Games leads to the other games, so a first visit opens there.
        selectedLayout = TabNamed(Run.Preferences.GetString(LastTab, Others));
        ActiveSelectedLayout();
    }

    NewMoreGames_Layout TabNamed(string name) => name == Kids ? KidsLayout : GamesLayout;

    NewMoreGames_Layout AddTab(Node body, string name, Label title, Label otherTitle, List<MoreAppsDetails> games)
    {
        lst_MoreappsData.AddRange(games);
        return NewMoreGames_Layout.Add(body, name, this, title, otherTitle, games);
    }

    void ChangeTo(string name)
    {
        if (name == selectedLayout.Node.Name) return;
        // Has to come before the switch, while the chosen game's icon is still in the selected
        // tab's grid; afterwards its frame wouldn't be found.
        MarkAsDeSelected();
        selectedLayout = TabNamed(name);
        ActiveSelectedLayout();
    }
}
