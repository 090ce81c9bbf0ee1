/*
 * Holds the chosen difficulty and theme for the plain list. A press on a chip changes the one, a
 * press on a theme the other, and both go through Category_Enable, which prepares the shared state
 * before it opens the list.
 */
namespace Gridlume;

/// <summary>The difficulty and the theme whose levels the plain list shows.</summary>
public sealed class mode_selection(ClassicEpisodeManger list) : Component
{
    readonly Dictionary<DifficultyType, ChipSkin> obj_modes = [];
    string? category;

    public DifficultyType default_mode_name { get; private set; } = DifficultyType.Easy;

    public static mode_selection Add(Node body, float y, ClassicEpisodeManger list)
    {
        var modes = body.AddArea("Modes", 24, y, 592, 48).Add(new mode_selection(list));
        foreach (var (i, mode) in CategoryDetails_WithoutTimer.Difficulties.Index())
        {
            var name = UserProfile.Instance.GetCurrentModeLocalize(mode);
            var color = SetCurrentLevelImage.ColorOf(mode);
            // The first chip starts as chosen, while default_mode_name starts as Easy; the two
            // agree as long as Easy leads the difficulties.
            modes.obj_modes[mode] = modes.Node.AddChip($"{mode}", i * 150, 0, 142, name, color, i == 0, () => modes.MODE_SELECTION(mode));
        }
        return modes;
    }

    public void MODE_SELECTION(DifficultyType mode)
    {
        default_mode_name = mode;
        foreach (var (difficulty, chip) in obj_modes) chip.IsChosen = difficulty == mode;
        // Until a theme is picked there is nothing to open, and the difficulty is just kept for
        // later.
        if (category is not null) Category_Enable(mode, category);
    }

    public void btn_episodeselect(string theme) => Category_Enable(default_mode_name, category = theme);

    public void btn_back() => this.Press(this.GoBack, Tap.Close);

    public void Category_Enable(DifficultyType mode, string category)
    {
        UserProfile.mode = mode;
        CSVManager.Instance.ParseSpecificCateory(category);
        // Has to precede Open: the level buttons made there read this value for their colour, and
        // btn_levels for what may start.
        UserProfile.LastUnlockLevelClassicWOT = UserDataManager.instance.GetLastUnlockLevelOfClassic(mode);
        list.Open(category, mode);
    }
}
