using System.Numerics;

namespace Gridlume;

/// <summary>
/// A ribbon with a kind word: once in a level, for words found in quick succession. It shares its place with the letters that are
/// selected, which go first.
/// </summary>
public sealed class Praise : Component
{
    const float Quick = 4.5f, Delay = 1, Shown = 1.6f, Patience = .2f;

    static readonly string[] Texts =
        ["txtSuperb", "txtAmazing", "txtFantastic", "txtPerfect", "txtWellDone", "txtNice", "txtWow", "txtWonderful", "txtGreatBtn"];

    double lastFound;
    bool isGiven;

    public required Label Text { get; init; }
    public required GamePlaySound Sound { get; init; }
    public required FingerMoveDirection Drag { get; init; }
    public required LetterFlight Flight { get; init; }

    public void Reset()
    {
        (lastFound, isGiven) = (double.NegativeInfinity, false);
        Cancel(Show);
        Node.Active = false;
    }

    /// <summary>Against the gift's clock, half of the words and the last but one earn it too.</summary>
    public void checkSatisfactionAnim(int found, int total)
    {
        var isRace = TimerController.Instance is { CurrentTimerFor: TimerFor.InGameGift, RemainingTime: > 1 };
        if (isRace && (found == total - 1 || found == (total + 1) / 2)) Give(Delay);
        else CheckTimeForSatisfation();
    }

    public void Give(float delay) => After(delay, Show);

    /// <summary>A wrong word ends the run, and takes back a praise that was still to come.</summary>
    public void Withdraw()
    {
        isGiven &= !IsPending(Show);
        lastFound = double.NegativeInfinity;
        Cancel(Show);
    }

    /// <summary>A new selection needs the place.</summary>
    public void Leave()
    {
        if (!Node.Active)
            return;
        Run.Tweens.Kill(Node);
        Node.FadeTo(0, .12f).OnEnd(() => Node.Active = false);
    }

    void CheckTimeForSatisfation()
    {
        var now = Run.Clock.RealTime;
        if (!isGiven && now - lastFound < Quick)
        {
            isGiven = true;
            Give(Delay);
        }
        lastFound = now;
    }

    void Show()
    {
        if (UserProfile.Instance.isLevelComplete)
            return;
        if (Drag.isDown || Flight.Node.Children.Count > 0)
        {
            After(Patience, Show);
            return;
        }
        Text.Value = LocaleManager.Instance.GetTextFromID(Texts[Run.Ambience.Next(Texts.Length)]);
        Sound.PlayAudioClip(Clips.Satisfaction_Red_Ribbon_Appear);
        (Node.Active, Node.Scale) = (true, new(.6f, 1));
        Node.Opacity = 0;
        Node.FadeTo(1, .12f);
        Node.ScaleTo(Vector2.One, .3f, Moves.Settle);
        Node.FadeTo(0, .25f).After(Shown).OnEnd(() => Node.Active = false);
    }
}
