namespace Gridlume;

// The buttons by which the player changes how the board looks.
public sealed partial class GamePlay
{
    public int fontSizePercentLocal => FontSizePopup.fontSizePercentLocal;

    public void OnFontSizeButtonPressed()
    {
        DisableHelpWithOutTap();
        this.Press(() => OnFontSizeButton());
    }

    public FontSizePopup OnFontSizeButton() => FontSizePopup.Open(Mode);

    public void OnGamePlayFontButtonPressed()
    {
        if (!isUsePower()) return;
        UserProfile.Instance.isHelpLineAndFontClicked = false;
        DisableHelpWithOutTap();
        this.Press(OnGamePlayFontButton);
    }

    /// <summary>Who has been shown this button is then shown a line to choose.</summary>
    public void OnGamePlayFontButton()
    {
        if (Lesson.LineAndFont.WasOffered) Lesson.LineAndFont.MarkSeen();
        if (Lesson.Pattern.IsDue && !Lesson.LineAndFont.IsDue)
        {
            Lesson.LineAndFont.Forget();
            // Asked for first, so that the shop opens on its lines.
            helpOfGame.instance.enableSelectLinePatternHelp();
        }
        SS_Customise.Open(Origin.GamePlay);
    }
}
