using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The sound of a press.</summary>
public enum Tap { Open, Close, Swap, None }

public static class Pressing
{
    /// <summary>
    /// What every button does with a press: ignores it while the gate is closed, closes the gate for a moment, sounds, and acts
    /// shortly after. A press handler is this one line. If another screen has come in front in between, or the level has been won,
    /// the press is forgotten: what it meant is gone, or happening already.
    /// </summary>
    /// <param name="closedFor">Seconds for which no other press counts.</param>
    /// <param name="delay">Until it acts. A choice that shows its effect in place acts at once.</param>
    public static void Press(
        this Component component,
        Action action,
        Tap tap = Tap.Open,
        float closedFor = InputController.UsualDelay,
        float delay = Constants.methodInvokeDelay)
    {
        if (!InputController.CanInput) return;
        InputController.Instance.DisableInputForDelay(closedFor);
        if (tap == Tap.Open) UIAudioController.Instance.PlayButtonTapSound();
        if (tap == Tap.Close) UIAudioController.Instance.PlayButtonCloseSound();
        if (tap == Tap.Swap) UIAudioController.Instance.PlaySoundClip(Clips.Button_Swap);
        var meantFor = Situation;
        component.After(delay, () =>
        {
            if (Situation == meantFor) action();
        });
    }

    static (Node? Screen, bool IsLevelWon) Situation => (StackManager.Instance.PeekScreen(), UserProfile.Instance.isLevelComplete);
}
