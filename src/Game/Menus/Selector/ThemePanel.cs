/*
 * Shows a theme as a wide button and, while open, a row of its levels that scrolls sideways. Add
 * builds the closed part once; Show places the panel and builds the levels anew for the difficulty
 * it is given. ClassicEpisodeManger calls Show from top to bottom and reads each panel's height
 * afterwards to place the next.
 */
namespace Gridlume;

/// <summary>A theme in the plain list. While it is open, the levels of one difficulty lie below its name.</summary>
public sealed class ThemePanel : Component
{
    const float Width = 592, Closed = 170, Opened = 320, Pitch = 109;

    public required CSVDetails Theme { get; init; }
    public required Label txt_lvlcount { get; init; }
    public required Action<DifficultyType, string, int> LevelPressed { get; init; }

    public static void Add(Node list, CSVDetails theme, Action<string> pressed, Action<DifficultyType, string, int> levelPressed)
    {
        var panel = list.Add($"img_bg_{theme.Name}");
        var button = panel.AddButton(theme.Name, 0, 0, Width, Closed, Tone.Paper, () => pressed(theme.Name), 24, 6).Node;
        button.AddPicture("Picture", 112, 82, new Scene(new CategoryPicture(theme.Id, 112), 200, 140));
        button.AddText("txt_category", 236, 32, 332, 52, new($"Category_Name_{theme.Id}", 36) { Align = Align.Start });
        button.AddPicture("Star", 254, 110, new Icon(IconKind.Star, 36) { Shade = .2f });
        // Empty at first; ClassicKeyMangereeeee fills in the stars.
        var stars = button.AddText("txt_lvlcount", 280, 92, 200, 36, new("", 25, Palette.QuietOnPaper) { Align = Align.Start });
        panel.Add(new ThemePanel { Theme = theme, txt_lvlcount = stars, LevelPressed = levelPressed });
    }

    /// <param name="mode">None closes it.</param>
    public void Show(float y, DifficultyType? mode)
    {
        Node.Place(24, y, Width, mode is null ? Closed : Opened);
        // The name holds the theme but not the difficulty, so the old levels have to go before
        // others are added under the same name.
        if (Node.Find($"Obj_Level_{Theme.Name}") is { } shown)
        {
            shown.Active = false;
            shown.Destroy();
        }
        if (mode is { } difficulty) AddLevels(difficulty);
    }

    void AddLevels(DifficultyType mode)
    {
        // The well starts 12 below the button, at 182, and is 320 - 170 - 12 = 138 high, so it
        // ends with the opened panel.
        var well = Node.AddSurface($"Obj_Level_{Theme.Name}", 0, Closed + 12, Width, Opened - Closed - 12, (w, h) => new Well(w, h)).Node;
        var view = well.AddScroll($"panel_{mode}", 8, 0, Width - 16, well.Height, well.Height);
        (view.Horizontal, view.Vertical, view.Content.Width) = (true, false, UserProfile.TotalLevel * Pitch + 12);
        foreach (var level in Enumerable.Range(1, UserProfile.TotalLevel))
        {
            // Level 1 lies at 12 and level 3 at 230. Buttons are 96 wide, which leaves 13 between
            // them.
            var x = 12 + (level - 1) * Pitch;
            var button = view.Content.AddButton($"{level}", x, 20, 96, 100, Tone.Unlit, $"{level}", 36, () => LevelPressed(mode, Theme.Name, level));
            // Colours the button by the last unlocked level, which mode_selection.Category_Enable
            // has to set before the list opens.
            button.Node.Add(new SetClassicLevelUI(level, view));
        }
    }
}
