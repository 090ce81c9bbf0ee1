namespace Gridlume;

// The buttons by which the player changes how the board looks.
public sealed partial class GamePlay
{
    public int fontSizePercentLocal => FontSizePopup.fontSizePercentLocal;

    public void OnFontSizeButtonPressed() => this.Press(() => OnFontSizeButton());

    public FontSizePopup OnFontSizeButton() => FontSizePopup.Open(Mode);

    public void OnGamePlayFontButtonPressed()
    {
        if (!isUsePower()) return;
        UserProfile.Instance.isHelpLineAndFontClicked = false;
        this.Press(OnGamePlayFontButton);
    }

    public void OnGamePlayFontButton() => SS_Customise.Open(Origin.GamePlay);
}
