/*
 * Shows the tournament points that would be lost, and lets the player leave through LevelExit or
 * stay. GamePause opens it in its own place when ScoreAtStake is above zero.
 */
namespace Gridlume;

/// <summary>Asks whether to leave a level that has brought points to a running tournament.</summary>
public sealed class QuitLevelScreen : Component
{
    public static Node Layout()
    {
        // Read once, so that the number and the warning agree; a score of 1 has a warning of its
        // own.
        var score = LevelExit.ScoreAtStake;
        var screen = new Node("QuitLevelScreen");
        var question = screen.Add<QuitLevelScreen>();
        var sheet = screen.AddPopup(350, 416).Sheet;
        screen.HideBoard();
        sheet.AddTitle("txtLeaveLevel");
        sheet.AddTreasure("EventScore", 72, 128, new Icon(IconKind.Trophy, 88), $"{score}");
        sheet.AddText("Text", 32, 222, 480, 44, Label.Reading(LevelExit.Warning(score), Palette.QuietOnPaper));
        sheet.AddButton("btnYes", 32, 284, 232, 92, Tone.Dusk, "txtLeave", 36, question.OnYesPressed);
        sheet.AddButton("btnNo", 280, 284, 232, 92, Tone.Gold, "txtStay", 36, question.OnNoPressed);
        return screen;
    }

    public void OnYesPressed() => this.Press(() =>
    {
        // Has to come before GoBack: it sets isHomeScreenFromPaused, which OnEnable cleared.
        LevelExit.Leave();
        this.GoBack();
    });

    public void OnNoPressed() => this.Press(this.GoBack);

    protected override void OnEnable() => UserProfile.Instance.isHomeScreenFromPaused = false;
}
