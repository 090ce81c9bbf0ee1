/*
 * Loops a demonstration in which hand, line and letter selection move together. Play starts the
 * endless rounds, and Halt ends them and clears all three. Follow derives every position from the
 * first two letters, so there must be at least two, evenly spaced in a straight row.
 */
using System.Numerics;

namespace Gridlume;

/// <summary>A hand drags over some letters, again and again. They light up as they would under the player's finger.</summary>
public sealed class DragDemo : Component
{
    const float Coming = .4f, Pressing = .35f, PerLetter = .34f, Resting = .55f, Going = .3f, Between = .45f;

    Routine? playing;

    public required Node Hand { get; init; }
    public required SelectionLine Light { get; init; }
    public required IReadOnlyList<BoardLetter> Letters { get; init; }

    /// <summary>From the middle of a letter to the fingertip, in cells. It leaves the letter readable.</summary>
    public required Vector2 Aside { get; init; }

    Vector2 First => Letters[0].Node.CanvasPosition;

    Vector2 Step => Letters[1].Node.CanvasPosition - First;

    public void Play(float after)
    {
        // Clears an earlier run first, so two rounds never move the same hand.
        Halt();
        playing = Start(Rounds(after));
    }

    public void Halt()
    {
        playing?.Stop();
        // Killed before the resets below, or a running tween could write over them.
        Run.Tweens.Kill(Hand);
        Run.Tweens.Kill(Light);
        Hand.ShowPressing(false);
        Hand.Opacity = Light.Opacity = 0;
        Select(0);
    }

    IEnumerator<Wait> Rounds(float first)
    {
        var steps = Letters.Count - 1;
        for (var pause = first; ; pause = Between)
        {
            yield return Wait.Seconds(pause);
            Hand.FadeTo(1, Coming / 2);
            // Glides in from 2.6 times the fingertip's offset to exactly where Follow(0) puts the
            // hand, so the drag starts without a jump.
            yield return Wait.Until(Hand.Change(2.6f, 1, Coming, away => Hand.CanvasPosition = First + Aside * away * Step.Length(), Ease.OutCubic));
            Hand.ShowPressing(true);
            Light.Opacity = 1;
            Follow(0);
            // Five letters make four steps, 1.36 seconds.
            yield return Wait.Until(Hand.Change(0, steps, steps * PerLetter, Follow, Ease.InOutSine).After(Pressing));
            yield return Wait.Seconds(Resting);
            Hand.ShowPressing(false);
            Hand.FadeTo(0, Going);
            yield return Wait.Until(Light.Change(1, 0, Going, opacity => Light.Opacity = opacity));
            Select(0);
        }
    }

    void Follow(float way)
    {
        var (step, paper) = (Step, Light.Node.Parent!);
        Hand.CanvasPosition = First + step * way + Aside * step.Length();
        Light.SetLineEndPos(MathF.Round(step.Length()), paper.FromCanvas(First), step, way);
        // A letter lights once the hand is halfway to it: way 0 selects 1, .5 selects 2, and 4
        // selects all 5.
        Select((int)(way + 1.5f));
    }

    void Select(int count)
    {
        for (var i = 0; i < Letters.Count; i++) Letters[i].IsSelected = i < count;
    }
}
