using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Asks whether to go on with the classic level that was left in the middle. Its buttons are quick and silent.</summary>
public sealed class ContinueClassicGamePlay : Component
{
    const float Moment = .02f;

    public static Node Layout()
    {
        var screen = new Node("ContinueClassicScreen");
        var question = screen.Add<ContinueClassicGamePlay>();
        var sheet = screen.AddPopup(244, 622, night: .42f).Sheet;
        sheet.AddTitle("txtUnfinishedLevel");
        sheet.AddClose("btnClose", question.OnCloseButtonPressed);
        sheet.AddPicture("Board", 272, 188, new HalfLitBoard(CSVManager.LanguageCode));
        sheet.AddText("Text", 32, 324, 480, 44, Label.Reading("txtCarryOn", Palette.QuietOnPaper));
        sheet.AddButton("btnContinue", 32, 378, 480, 104, Tone.Gold, "txt_continue", 44, question.OnContinueButtonPressed);
        sheet.AddButton("btnSkip", 32, 498, 480, 84, Tone.Dusk, "txtDiscardIt", 30, question.OnSkipButtonPressed);
        return screen;
    }

    /// <summary>Acts at once, also while the input gate is still closed for the chooser behind.</summary>
    public void OnContinueButtonPressed()
    {
        // Back from the level, the player finds its difficulty chosen.
        if (UserDataManager.instance.SavedGame.Classic is { } saved) EpisodeScreen.Instance?.lastOpenedDifficulty = saved.Mode;
        Close();
        UserDataManager.instance.ClassicDetail();
    }

    /// <summary>The player wants another level; this one is forgotten.</summary>
    public void OnSkipButtonPressed() => this.Press(Skip, Tap.None, delay: Moment);

    /// <summary>The player may come back to it.</summary>
    public void OnCloseButtonPressed() => this.Press(Close, Tap.None, delay: Moment);

    static void Skip()
    {
        UserDataManager.instance.SavedGame.removeCurrentXmlProgress();
        Close();
    }

    static void Close() => StackManager.Instance.DeSpawnUIScreen();
}
