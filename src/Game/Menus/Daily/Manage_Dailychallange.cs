using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The day's puzzles as three plain buttons, of which only the one that the player has reached can be pressed.</summary>
public sealed class Manage_Dailychallange : Component
{
    public static Node Layout()
    {
        var screen = new Node("DailyChallangeButtons");
        var chooser = screen.Add<Manage_Dailychallange>();
        var sheet = screen.AddPopup(336, 464).Sheet;
        sheet.AddTitle("txtDailyPuzzle");
        sheet.AddClose("btnClose", chooser.OnSettingButtonPressed);
        var buttons = sheet.AddArea("Daily_Challange", 32, 80, 480, 344);
        foreach (var (i, difficulty) in DailyPuzzleDay.Difficulties.Index())
        {
            var name = UserProfile.Instance.GetCurrentModeLocalize(difficulty);
            var button = buttons.AddButton($"{difficulty}", 0, i * 120, 480, 104, Tone.Gold, name, 44, () => chooser.OnDailychallangeModePressed(difficulty));
            button.Interactable = difficulty == DailyPuzzleDay.Reached;
        }
        return screen;
    }

    public void OnDailychallangeModePressed(DifficultyType difficulty) => this.Press(() => DailyChallangeEpisode.StartGame(difficulty), delay: 0);

    public void OnSettingButtonPressed() => this.Press(() => StackManager.Instance.DeSpawnUIScreen(), Tap.Close, delay: 0);
}
