using Quillmoor.Controllers;

namespace Gridlume;

// What the puzzle screen has to do with its helps.
public sealed partial class GamePlay
{
    static Node? Front => StackManager.Instance.PeekScreen();

    /// <summary>The player acts: a tip that doesn't stand in the way has been read.</summary>
    public void DisableHelpWithOutTap() => Front?.Get<PassingTip>()?.Dismiss();

    public void ShowGiftBoxHelp() => GamePlayUI.Instance?.OnGiftBar();

    /// <summary>Who finds a word needs no more help with the magnifier.</summary>
    public void HelpScopeDisable()
    {
        if (Lesson.Reveal.WasOffered) Lesson.Reveal.MarkSeen();
    }

    public void RemoveHelpOfGameplayDrag() => HelpGamePlayDrag.instance?.End();

    public void RemoveFontSizehelp() => Front?.Get<HelpFontSizeIncressPopUp>()?.Dismiss();

    /// <summary>Opens the panel for the letters' size, with a tip of its own.</summary>
    public void OnFontSizeButtonPressedOnHelp()
    {
        var panel = OnFontSizeButton();
        Lesson.FontSize.MarkSeen();
        if (!Lesson.FontPanel.IsDue) return;
        Lesson.FontSize.Forget();
        helpOfGame.instance.enableFontSizeincressHelp();
        panel.Pressed += RemoveFontSizehelp;
        panel.Closed += RemoveFontSizehelp;
    }

    /// <summary>The first time, the player is told what that costs.</summary>
    public void SkipForSpecialLevelButtonPressed()
    {
        // The question opens over the level only.
        DisableHelpWithOutTap();
        if (Lesson.SkipQuestion.IsDue) helpOfGame.instance.enableMsgSkipRewardHelp();
        else Setup.SkipSpecial();
    }

    /// <summary>The question has been answered with "Skip".</summary>
    public void SkipForSpecialLevelButtonPressed1() => Start(helpOfGame.HoldStill(this, 1.5f, Setup.SkipSpecial));

    /// <summary>Gives the level that has just been built its helps. A match waits for nobody.</summary>
    internal void AddHelps()
    {
        if (Constants.isHelpshow && Mode.Facts.Waits) Mode.Node.Add(new LevelHelps(Mode));
    }
}

public sealed partial class GamePlayUI
{
    public void OnGiftBarPressed() => this.Press(OnGiftBar);

    /// <summary>Ends the tip on the gift's clock.</summary>
    public void OnGiftBar()
    {
        Lesson.Gift.MarkSeen();
        StackManager.Instance.PeekScreen()?.Get<HelpCWOTGift>()?.Close();
    }
}
