/*
 * Lays out a panel where a tester picks a theme, a difficulty and a level number, and starts that
 * level. The pickers set two fields; pressing play checks the inputs, copies the choice into
 * UserProfile, brings up the puzzle screen if needed and loads the level. The panel closes only
 * after a level has been started.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Starts any level of a file that the <see cref="LevelLoader"/> has fetched, as a classic one without a clock.</summary>
public sealed class LevelPlayer : Component
{
    const int LastLevel = 40;

    /// <summary>
    /// Gives both the picker's entries and the meaning of its index, so the order here is the order
    /// on screen.
    /// </summary>
    static readonly DifficultyType[] mode_new = [DifficultyType.Easy, DifficultyType.Medium, DifficultyType.Hard, DifficultyType.Extreme, DifficultyType.None];

    string server_category = "Animals";
    DifficultyType server_mode = DifficultyType.Easy;

    public required TextField txt_input_lvlno { get; init; }

    /// <summary>These two have to hold something, but what they hold is never read.</summary>
    public required TextField txt_input_slotno { get; init; }
    public required TextField txt_input_rvrsno { get; init; }

    public required Label Status { get; init; }

    static IReadOnlyList<string> category_item => TestServer.Themes;

    public static Node Layout()
    {
        // Set only at the end, since the player requires the fields and the label made below. The
        // handlers look it up when they are called.
        LevelPlayer player = null!;
        var root = new Node("LevelPlayer");
        var sheet = root.AddToolPanel("txtTesterPlayer", 632, () => player.OnCloseButtonPressed()).Sheet;
        sheet.AddPicker("category_dropdown", 60, "txtTesterTheme", category_item, index => player.selected_dropdown_category(index));
        sheet.AddPicker("mode_dropdown", 180, "txtTesterDifficulty", [.. mode_new.Select(mode => $"{mode}")], index => player.selected_dropdown_mode(index));
        var level = sheet.AddNumberField("txt_input_lvlno", 32, 300, 152, "txtTesterLevel");
        // Each assignment both links the field to the one before and keeps it in a variable, so
        // the chain runs from level to slot to reverse.
        var slot = level.Next = sheet.AddNumberField("txt_input_slotno", 196, 300, 152, "txtTesterSlot");
        var reverse = slot.Next = sheet.AddNumberField("txt_input_rvrsno", 360, 300, 152, "txtTesterReverse");
        level.Accepts = slot.Accepts = reverse.Accepts = char.IsAsciiDigit;
        sheet.AddButton("btnPlay", 32, 432, 480, 96, Tone.Gold, "txtPlay", 36, () => player.OnPlayButtonPressed());
        var status = sheet.AddStatus("Status", 540, 64);
        player = root.Add(new LevelPlayer { txt_input_lvlno = level, txt_input_slotno = slot, txt_input_rvrsno = reverse, Status = status });
        return root;
    }

    public void selected_dropdown_category(int index) => server_category = category_item[index];

    public void selected_dropdown_mode(int index) => server_mode = mode_new[index];

    public void onvaluechanged_inputfield(string inputdata)
    {
        if (int.TryParse(inputdata, out _)) txt_input_lvlno.Value = "";
    }

    public void OnPlayButtonPressed()
    {
        // Empty, overflowing or out-of-range input is blanked here, so the check for empty fields
        // below turns it down too. For example, 41 clears the field and brings up the message,
        // while 40 goes through.
        if (!int.TryParse(txt_input_lvlno.Value, out var level) || level is < 1 or > LastLevel) txt_input_lvlno.Value = "";
        if (txt_input_lvlno.Value == "" || txt_input_slotno.Value == "" || txt_input_rvrsno.Value == "")
        {
            Status.Value = $"Fill in all three. The level is 1 to {LastLevel}.";
            return;
        }
        // Past the check, level is the parsed number and lies within 1 to LastLevel.
        Play(level);
        txt_input_lvlno.Value = "";
        OnCloseButtonPressed();
    }

    public void OnCloseButtonPressed() => Node.Dismiss(.3f);

    void Play(int level)
    {
        // All of this has to be set before LevelLoad. TestLevels takes the theme file from
        // category and the group from mode, and stands aside altogether while isResouceLevel is
        // true.
        var profile = UserProfile.Instance;
        (UserProfile.CurrentGameMode, UserProfile.mode) = (GameMode.Classic_WithoutTimer, server_mode);
        (UserProfile.category, UserProfile.CurrentLevel) = (server_category, level);
        (profile.isResouceLevel, profile.isSpecialLevel, profile.isProgressSave) = (false, false, false);
        // A puzzle that is already on top is reused and simply loads the new level.
        if (StackManager.Instance.PeekScreenName() != "GamePlay") StackManager.Instance.DespawnLastScreenAndSpawningNewScreen("GamePlay", .5f);
        InputController.Instance.DisableInputForDelay(2);
        // GamePlayData must exist by now, which is why the screen is requested first.
        GamePlayData.instance!.LevelLoad(level);
    }
}
