/*
 * Asks with two buttons: the gold one just closes the question, the other tells the platform to
 * quit.
 */
namespace Gridlume;

/// <summary>Asks whether to leave the game.</summary>
public sealed class GameQuitScreen : Component
{
    public static Node Layout()
    {
        var screen = new Node("GameQuitScreen");
        var question = screen.Add<GameQuitScreen>();
        var sheet = screen.AddQuestion(304, "txtQuitGame", "txtQuitGameDesc");
        sheet.AddButton("btnYes", 32, 172, 232, 92, Tone.Dusk, "txtLeave", 36, question.OnYesPressed);
        sheet.AddButton("btnNo", 280, 172, 232, 92, Tone.Gold, "txtStay", 36, question.OnNoPressed);
        return screen;
    }

    public void OnYesPressed() => this.Press(() =>
    {
        // The code goes on after this call, so the question is closed as well.
        Run.Platform.Quit();
        this.GoBack();
    });

    public void OnNoPressed() => this.Press(this.GoBack);
}
