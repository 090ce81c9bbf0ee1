/*
 * Shows one tab of the screen and keeps its marks in step with the chosen game. Add builds the
 * nodes switched off; when the tab is turned on, OnEnable notes it as seen, dresses both headers,
 * asks the screen to choose the last game again and arranges the grid. The screen answers with
 * UpdateSelectedLayout, which moves the frame and sets the banner. Icons are found by node name,
 * which is the game's name, and the tab's own node name tells whether it is for kids.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>One tab of "MoreGames": the chosen game's banner above a grid of icons.</summary>
public sealed class NewMoreGames_Layout : Component
{
    const int Columns = 5;
    /// <summary>
    /// Five steps of 120, an icon and its gap, fill the 600 exactly.
    /// </summary>
    const float Side = 100, Gap = 20, GridWidth = 600;

    static readonly SKColor Chosen = 0xFFFFDE26, Resting = 0xFF595959;

    public required NewMoreGamesScreen mainScript { get; init; }
    public required RawImage gamebanner { get; init; }
    public required Node iconArea { get; init; }
    public required Label PanelTitle_current { get; init; }
    public required Label PanelTitle_other { get; init; }

    /// <summary>Says that more games are coming, if that is asked for.</summary>
    public required Node LevelCompleteBanner { get; init; }
    public bool IsRequiredToShowAllLevelComplete { get; set; }

    public string LastGameKey => IsForKids ? "Kids_lastSelectedAppName" : "Parent_lastSelectedAppName";

    bool IsForKids => Node.Name == NewMoreGamesScreen.Kids;

    public static NewMoreGames_Layout Add(Node body, string name, NewMoreGamesScreen screen, Label title, Label otherTitle, List<MoreAppsDetails> games)
    {
        // Stays off until its component is in place, since OnEnable needs the required members and
        // the screen's selectedLayout.
        var tab = body.Add(new Node(name) { Active = false }.Fill());
        var card = tab.AddSheet("Card", 24, 188, 592, 332).Node;
        var banner = card.AddArtwork("gamebanner", 8, 8, 576, 240);
        card.Add(new Button(screen.OnGameBannerClick));
        card.AddText("Text", 24, 252, 544, 66, Label.Reading(name == NewMoreGamesScreen.Kids ? "txtGamesForKids" : "txtTapForStore", Palette.Ink));
        var grid = tab.AddArea("iconArea", 20, 568, GridWidth, 383);
        foreach (var game in games)
        {
            var icon = grid.AddGameIcon(game.appName, 0, 0, Side, game.icon, screen.OnGameIconClick).Node;
            icon.AddIconFrame("img_border").Active = false;
            icon.AddText("txt_name", -8, Side + 11, Side + 16, 22, Label.Plain(game.appName, 16, SKColors.White));
        }
        return tab.Add(new NewMoreGames_Layout
        {
            mainScript = screen,
            gamebanner = banner,
            iconArea = grid,
            PanelTitle_current = title,
            PanelTitle_other = otherTitle,
            LevelCompleteBanner = tab.AddText("LevelCompleteBanner", 24, 980, 592, 32, new("txtAllLevelsDone", 21)).Node,
        });
    }

    /// <summary>The middle of an icon from the grid's left edge. A short second row is set in; from the tenth icon on it's a plain grid.</summary>
    public static float MiddleOf(int index, int count, bool forKids)
    {
        const int mostSetIn = 9;
        var plain = (Side + Gap) * (index % Columns + .5f);
        if (index < Columns || count > mostSetIn) return plain;
        // With these constants it is 40 + (80 + 250) / 4 = 122.5, which puts four icons at 122.5
        // to 482.5, about the grid's middle of 300. For kids it is 40 + 80 / 4 = 60, the same as
        // in the plain grid.
        var first = 2 * Gap + (Gap * (Columns - 1) + (forKids ? 0 : Side / 2 * Columns)) / (mostSetIn - Columns);
        return first + (index - Columns) * (Side + Gap);
    }

    public void OnOrienatatinoChange(ScreenOrientation orientation) => After(.2f, ChangeLayout);

    public void OnScreenSizeChanged() => ChangeLayout();

    public void ChangeLayout()
    {
        LevelCompleteBanner.Active = IsRequiredToShowAllLevelComplete;
        if (OrientationDetector.Instance.isExtraTallResolutionDetected) Node.Scale = new(Node.Parent!.Width / Stage.Width);
        ChangeGridSettings();
    }

    public void ChangeGridSettings()
    {
        // An icon's name ends 133 below the icon's top (111 + 22), so rows 145 or 155 apart don't
        // touch.
        var pitch = Side + (IsForKids ? 55 : 45);
        foreach (var (i, icon) in iconArea.Children.Index())
            icon.Place(MiddleOf(i, iconArea.Children.Count, IsForKids) - Side / 2, i / Columns * pitch, icon.Width, icon.Height);
    }

    public void DeSelectLayout(MoreAppsDetails? CurrentSelected) => Mark(CurrentSelected, false);

    public void UpdateSelectedLayout(MoreAppsDetails? CurrentSelected, MoreAppsDetails AppToSelect)
    {
        // Unmarking goes first, so that choosing the same game again leaves it marked.
        DeSelectLayout(CurrentSelected);
        Mark(AppToSelect, true);
        (gamebanner.Art, mainScript.currentSelectedData) = (AppToSelect.Banner, AppToSelect);
    }

    protected override void OnEnable()
    {
        OrientationDetector.OnOrientationChanged += OnOrienatatinoChange;
        Run.Preferences.SetInt(SeenKey(IsForKids), 1);
        Dress(PanelTitle_current, SKColors.White, Tone.Rose, isNew: false);
        // The other tab counts as new until its own OnEnable has stored a 1.
        Dress(PanelTitle_other, Resting, Tone.Paper, isNew: Run.Preferences.GetInt(SeenKey(!IsForKids)) == 0);
        // Falls back to the first icon when nothing is stored. That argument is worked out in
        // either case, so a tab needs at least one game.
        mainScript.MarkAsSelected(Run.Preferences.GetString(LastGameKey, iconArea.Children[0].Name));
        ChangeLayout();
    }

    /// <summary>
    /// Ends the subscription made in OnEnable, so a hidden tab doesn't rearrange itself and isn't
    /// held by the event.
    /// </summary>
    protected override void OnDisable() => OrientationDetector.OnOrientationChanged -= OnOrienatatinoChange;

    static string SeenKey(bool ofKids) => ofKids ? "more_Games_KidsLayoutOpend" : "more_Games_GamesLayoutOpend";

    static void Dress(Label title, SKColor color, Tone ground, bool isNew)
    {
        title.Color = color;
        title.Node.GetAbove<SlabSkin>()!.Tone = ground;
        title.Node.Find("img_badge")!.Active = isNew;
    }

    void Mark(MoreAppsDetails? game, bool isChosen)
    {
        // Also skips a game of the other tab, which can still be the current one when this tab
        // opens.
        if (game is null || iconArea.Find(game.appName) is not { } icon) return;
        icon.Find("img_border")!.Active = isChosen;
        icon.Find("txt_name")!.Get<Label>()!.Color = isChosen ? Chosen : SKColors.White;
    }
}
