/*
 * Builds the node tree of the more-games screen in one of two arrangements and passes presses on
 * to the MoreGamesScreen. Upright and Lying each prepare a sized root; the private constructor
 * they share adds the header, the tabs, and one panel for parents and one for kids. A press on a
 * tab goes through OnTabChosen to the screen, while Show is what switches the panels. Neither
 * panel starts switched off, so Show has to run before the view is seen.
 */
using System.Numerics;
using SkiaSharp;

namespace Gridlume;

/// <summary>A more-games screen as it looks upright or lying on its side.</summary>
public sealed class MoreGamesView
{
    const float CardWidth = 592, CardHeight = 356;

    /// <summary>The chosen game's place to the left of the pages, in a view on its side.</summary>
    public static readonly SKRect BesidePages = SKRect.Create(24, 224, 380, 228);

    readonly MoreGamesScreen screen;
    readonly GamesPanel parent, child;
    readonly Tabs tabs;

    /// <param name="card">Where the chosen game is shown; it shrinks to this width.</param>
    MoreGamesView(MoreGamesScreen screen, Node root, SKPoint tabsAt, SKRect card, PageForm games, PageForm kids)
    {
        (this.screen, Root) = (screen, root);
        root.AddButton("btnClose", 24, 24, 56, Tone.Dusk, GlyphKind.Back, screen.OnCloseButtonPressed);
        root.AddText("Title", 100, 24, 400, 52, new("txtOurOtherGames", 36) { Align = Align.Start, Shade = .45f });
        // The order matters: the first entry gets index 0, which OnTabChosen and IndexOf take for
        // the parent tab.
        tabs = root.AddTabs("TopPanel", tabsAt.X, tabsAt.Y, CardWidth, 60,
            ("btnParent", new Icon(IconKind.Puzzle, 32), "txtGamesTab"), ("btnChild", new Avatar(3, 34), "txtKidsTab"));
        tabs.Chosen += OnTabChosen;
        Badge = tabs.Node.AddBadge("Badge", 560, 4, "txtNew", 28).Node;
        // Takes the same place as the tabs, so only one of the two should be active at a time;
        // this one starts hidden.
        OurGames = root.AddSurface("OurGames", tabsAt.X, tabsAt.Y, CardWidth, 60, (width, height) => new Well(width, height, 22)).Node;
        OurGames.AddRow("Row", 16, 0, CardWidth - 32, 58, new Image(new Icon(IconKind.Puzzle, 32)), new Label("txt_ourgames", 25));
        OurGames.Active = false;
        var allDone = new Label("txtAllLevelsDone", 18, Palette.Cream) { Align = Align.Start };
        // Measured from the root's lower edge, 16 units clear of it, so the root must have its
        // size before the constructor runs.
        MoreLevelsComming = root.AddText("MoreLevelsComming", 24, root.Height - 44, 400, 28, allDone).Node;
        MoreLevelsComming.Active = false;
        parent = AddPanel("ParentMainContent", card, games);
        child = AddPanel("ChildMainContent", card, kids);
    }

    public Node Root { get; }

    public Node TopPanel => tabs.Node;

    /// <summary>A plain heading, in place of the tabs while there is only one.</summary>
    public Node OurGames { get; }

    /// <summary>On the kids tab, until it has been opened.</summary>
    public Node Badge { get; }

    public Node MoreLevelsComming { get; }

    public bool HasIcons { get; set; }

    public GamesPanel this[MoreGamesTab tab] => tab == MoreGamesTab.Parent ? parent : child;

    public static MoreGamesView Upright(MoreGamesScreen screen, Node body, PageForm pages)
    {
        var root = body.AddArea("PortraightMainContent", 0, 0, Stage.Width, Stage.Height);
        return new(screen, root, new(24, 100), SKRect.Create(24, 180, CardWidth, CardHeight), pages, pages);
    }

    /// <summary>On a canvas that stands upright, it shrinks to fit.</summary>
    public static MoreGamesView Lying(MoreGamesScreen screen, Node body, SKRect card, PageForm games, PageForm kids)
    {
        var root = body.Add("LandScapemainContent").Sized(Stage.Height, Stage.Width);
        // A canvas narrower than Stage.Height shrinks the view in proportion, while a wider one
        // leaves it at 1.
        root.Scale = new Vector2(Math.Min(1, body.Run.Root.Width / Stage.Height));
        return new(screen, root, new(520, 22), card, games, kids);
    }

    public void Show(MoreGamesTab tab)
    {
        (parent.Node.Active, child.Node.Active) = (tab == MoreGamesTab.Parent, tab == MoreGamesTab.Child);
        tabs.Index = IndexOf(tab);
    }

    static int IndexOf(MoreGamesTab tab) => tab == MoreGamesTab.Parent ? 0 : 1;

    /// <summary>
    /// The screen decides whether the tab changes, so the index is read back from it afterwards: if
    /// kids is pressed and the screen stays on Parent, the index returns to 0.
    /// </summary>
    void OnTabChosen(int index)
    {
        if (index == 0) screen.OnParentButtonClick();
        else screen.OnChildButtonClick();
        // The press has met a closed gate.
        tabs.Index = IndexOf(screen.Tab);
    }

    GamesPanel AddPanel(string name, SKRect place, PageForm form)
    {
        var panel = Root.Add(name).Fill();
        // The full-size sheet is centred on the place and then scaled to its width. BesidePages
        // gives 380 / 592, about .64, which brings the height of 356 to about 228, the height of
        // that place.
        var card = panel.AddSheet("TopParent", place.MidX - CardWidth / 2, place.MidY - CardHeight / 2, CardWidth, CardHeight).Node;
        card.Scale = new(place.Width / CardWidth);
        var banner = card.AddArtwork("Banner", 8, 8, 576, 240);
        banner.Node.Add(new Button(screen.OnStoreButtonPressed));
        var title = Label.Plain("", 30, Palette.Ink);
        title.Align = Align.Start;
        card.AddText("GameName", 32, 264, 320, 66, title);
        card.AddButton("btnStore", 364, 264, 204, 72, Tone.Gold, "txtSeeGame", 25, screen.OnStoreButtonPressed);
        return new(panel, banner, title, AddPages(panel, form));
    }

    GamePages AddPages(Node panel, PageForm form)
    {
        var box = form.Window;
        var window = panel.AddArea("BottomPart", box.Left, box.Top, box.Width, box.Height);
        // Cuts off what lies beyond the window. The dots below it belong to the panel instead, or
        // they would be cut off too.
        window.Clips = true;
        var strip = window.Add("Pages");
        strip.Pivot = new(0, 1);
        strip.Place(0, 0, box.Width, box.Height);
        var dots = panel.AddArea("Pagging", box.Left, box.Bottom, box.Width, 16);
        return window.Add(new GamePages(form, strip, dots) { Navigation = form.HasArrows ? AddArrows(panel, box) : null });
    }

    Node AddArrows(Node panel, SKRect window)
    {
        // Centred on the window: the second button runs from 264 to 320, which leaves 208 free
        // between the two for the dots.
        var arrows = panel.AddArea("Navigation", window.MidX - 160, window.Bottom - 18, 320, 56);
        arrows.AddButton("Previous", 0, 0, 56, Tone.Dusk, GlyphKind.Back, screen.OnLeftSwapClick);
        arrows.AddButton("Next", 264, 0, 56, Tone.Dusk, GlyphKind.Next, screen.OnRightSwapClick);
        arrows.Active = false;
        return arrows;
    }
}
