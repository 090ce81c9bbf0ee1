/*
 * Shows a ribbon for a moment when two words are found less than 4.5 seconds apart. Begin readies
 * it for a level, Consider is called for a found word and compares its time with the one before,
 * and Show follows a second later.
 */
using System.Numerics;

namespace Gridlume;

/// <summary>A ribbon with a kind word: once in a level, for words found in quick succession.</summary>
public sealed class Praise : Component
{
    const float Quick = 4.5f, Delay = 1, Shown = 2;

    static readonly string[] Texts =
        ["txtSuperb", "txtAmazing", "txtFantastic", "txtPerfect", "txtWellDone", "txtNice", "txtWow", "txtWonderful", "txtGreatBtn"];

    double lastFound;
    bool isGiven;

    public required Label Text { get; init; }
    public required GamePlaySound Sound { get; init; }

    /// <summary>
    /// Negative infinity makes the gap before the first word endless, so one word alone earns
    /// nothing.
    /// </summary>
    public void Begin()
    {
        (lastFound, isGiven) = (double.NegativeInfinity, false);
        Cancel(Show);
        Node.Active = false;
    }

    public void Consider()
    {
        var now = Run.Clock.RealTime;
        if (!isGiven && now - lastFound < Quick)
        {
            isGiven = true;
            After(Delay, Show);
        }
        lastFound = now;
    }

    void Show()
    {
        // The level may have been completed during the delay; its ribbon is then forfeited, as
        // isGiven is already set.
        if (UserProfile.Instance.isLevelComplete)
            return;
        Text.Value = LocaleManager.Instance.GetTextFromID(Texts[Run.Ambience.Next(Texts.Length)]);
        Sound.Play(Clips.Satisfaction_Red_Ribbon_Appear);
        (Node.Active, Node.Opacity, Node.Scale) = (true, 1, new(.3f, 1));
        Node.ScaleTo(Vector2.One, .35f, Ease.OutBack);
        Node.FadeTo(0, .25f).After(Shown).OnEnd(() => Node.Active = false);
    }
}
