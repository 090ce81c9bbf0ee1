namespace Gridlume;

/// <summary>The first question. Only who likes the game is asked for stars; who leaves without an answer hasn't given one.</summary>
public sealed class LikeTheGame : Component
{
    public static Node Layout()
    {
        var screen = new Node("LikeTheGame");
        var popup = screen.Add<LikeTheGame>();
        var sheet = screen.AddAsking(456, "txtLikeTitle", "txtLikeTheGame", IconKind.Heart);
        sheet.AddButton("btnNo", 32, 332, 232, 84, Tone.Dusk, "txtNotReally", 30, popup.OnNoButtonPressed);
        sheet.AddButton("btnYes", 280, 332, 232, 84, Tone.Gold, "txtYes", 30, popup.OnYesButtonPressed);
        return screen;
    }

    public void OnYesButtonPressed() => this.Press(OnYesButton);

    public void OnNoButtonPressed() => this.Press(OnNoButton);

    void OnYesButton()
    {
        Answer(likes: true);
        this.Open("RateUsStarPopup");
    }

    void OnNoButton() => Answer(likes: false);

    void Answer(bool likes)
    {
        RateUs_Manage.Instance.OnLoveOurGamePopupResult(likes);
        this.GoBack();
    }
}
