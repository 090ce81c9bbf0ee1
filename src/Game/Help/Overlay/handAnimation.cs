using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The button below a help's hand. It does for the player what the help teaches, once, and for nothing.</summary>
public sealed class handAnimation(HelpOverlay help) : Component
{
    static readonly IReadOnlyList<string> Seasons = ["Halloween", "Christmas", "Valentine", "Shopping"];

    bool isClicked;

    static GamePlay Puzzle => GamePlayData.instance!;

    static UserProfile Profile => UserProfile.Instance;

    public void OnWTLevelButtonClick() => Press(() =>
    {
        var chooser = EpisodeScreen.Instance!;
        chooser.isFromHelpScreen = true;
        chooser.btn_levels(Seasons.FirstOrDefault(Profile._currentTheme.Contains, "Animals"), 1, 1);
        Lesson.FirstTimedLevel.MarkSeen();
    }, closesHelp: false);

    public void OnCasualLevelButtonClick() => Press(() =>
    {
        Lesson.FirstMapLevel.MarkSeen();
        if (UserProfile.CurrentGameMode == GameMode.Casual) Profile.LoadCasualLevel(1, isFromLevelComplete: false, isNormalLevel: true);
        if (UserProfile.CurrentGameMode == GameMode.RushMode) Profile.LoadRushModeLevel(1, isFromLevelComplete: false);
        if (UserProfile.CurrentGameMode == GameMode.UpWord_Timer) Profile.LoadUpWord_TimerLevel(1, isFromLevelComplete: false);
    });

    public void OnPowerButtonHelp() => Press(() => Puzzle.OnSelectTargetwordMousedown(fromHelp: true));

    public void OnPowerSingleLetterButtonHelp() => Press(Puzzle.oneletterrevelLogic_forHelp);

    public void OnPowerTApButtonHelp() => Press(helpOfGame.instance.enableSetFreeHighLightPowerHelp);

    public void OnfreeHighlightwordpressed() => Press(Puzzle.HelpForFreePower);

    public void OnEyePowerButtonHelp() => Press(Puzzle.HelpEyepowerClick);

    public void OnPowerComboButtonHelp() => Press(() => Puzzle.Powers?.Combo?.OnPowerComboBtn());

    public void LineAndFontButtonPressed() => Press(() =>
    {
        Profile.isHelpLineAndFontClicked = true;
        Puzzle.OnGamePlayFontButton();
    });

    public void FontsizeButtonPressed() => Press(() => Puzzle.Start(helpOfGame.HoldStill(Puzzle, .5f, Puzzle.OnFontSizeButtonPressedOnHelp)));

    /// <summary>The shop closes this help, when the line has been seen to come on.</summary>
    public void OnSelectPatternLineButtonPressed()
    {
        if (isClicked || !InputController.CanInput || HelpSelectPatternLine.Item is not { } item) return;
        isClicked = true;
        item.GetAbove<SS_Customise>()!.onCheckOffBtnPressed(item);
        Lesson.LineAndFont.MarkSeen();
        Lesson.Pattern.MarkSeen();
    }

    void Press(Action action, bool closesHelp = true)
    {
        if (isClicked || !InputController.CanInput) return;
        isClicked = true;
        InputController.Instance.DisableInputForDelay(.1f);
        UIAudioController.Instance.PlayButtonTapSound();
        if (closesHelp) help.Close();
        action();
    }
}
