namespace Gridlume;

/// <summary>
/// A plain list of all themes, each of which opens to its levels without a timer. It asks for no lock, so only testers are led here.
/// </summary>
public sealed class ClassicEpisodeManger : Component
{
    const float Gap = 12;

    public required ScrollView View { get; init; }

    /// <summary>A panel for each theme.</summary>
    public required Node categoryContainer { get; init; }

    IEnumerable<ThemePanel> Panels => categoryContainer.GetAllBelow<ThemePanel>(inactiveToo: true);

    public static Node Layout()
    {
        mode_selection modes = null!;
        var screen = new Node("ClassicEpisode");
        var page = screen.AddPage("txtClassic", () => modes.btn_back());
        var (view, list) = page.AddList("Themes", 248, 0);
        var manager = screen.Add(new ClassicEpisodeManger { View = view, categoryContainer = list });
        modes = mode_selection.Add(page.Body, 100, manager);
        var themes = CSVManager.Instance.AllFilesData.Where(theme => CSVManager.Instance.IsPlayable(theme.Name)).ToList();
        foreach (var theme in themes) ThemePanel.Add(list, theme, modes.btn_episodeselect, manager.btn_levels);
        var paper = page.Body.AddSlab("Paper", 24, 156, 592, 88, Tone.Paper, 24, 4).Node;
        paper.AddChoice("category_dropdown", 4, 4, 584, ["txtGoToTheme", .. themes.Select(theme => $"Category_Name_{theme.Id}")]).Chosen += option =>
        {
            modes.btn_episodeselect(themes[option - 1].Name);
            manager.ScrollTo(themes[option - 1]);
        };
        manager.Open(null, DifficultyType.Easy);
        screen.Add(new ClassicKeyMangereeeee { txt_LanguageStar = page.Body.AddPurse("Stars", 484, 28, 132, IconKind.Star, "").Count, ClassicCategory = list });
        return screen;
    }

    /// <summary>A level beyond the last open one starts nothing.</summary>
    public void btn_levels(DifficultyType mode, string category, int level)
    {
        if (level > UserProfile.LastUnlockLevelClassicWOT) return;
        this.Press(() =>
        {
            UserProfile.mode = mode;
            ClassicStart.LoadLevel(category, level);
        });
    }

    /// <summary>Shows the levels of one theme, and closes all others.</summary>
    public void Open(string? category, DifficultyType mode)
    {
        var y = Gap;
        foreach (var panel in Panels)
        {
            panel.Show(y, panel.Theme.Name == category ? mode : null);
            y += panel.Node.Height + Gap;
        }
        View.Content.Height = y + Gap;
    }

    protected override void OnEnable() => UserProfile.CurrentGameMode = GameMode.Classic_WithoutTimer;

    void ScrollTo(CSVDetails theme)
    {
        var panel = Panels.First(panel => panel.Theme == theme).Node;
        View.ScrollTo(new(0, -panel.Y - panel.Height / 2 - Gap), .3f);
    }
}
