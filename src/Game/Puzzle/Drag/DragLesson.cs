using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// Shows a newcomer how a word is found: a hand wanders over its letters now and then, until the first word is found. It is only a
/// picture; whoever knows already just plays.
/// </summary>
public sealed class DragLesson : Component
{
    const float Patience = .8f, PerLetter = .3f, Fading = .15f, Rest = .4f;

    Routine? lesson;

    public required PuzzleBoard Board { get; init; }
    public required FingerMoveDirection Drag { get; init; }

    /// <summary>The light that a finger would leave.</summary>
    public required SelectionLine Light { get; init; }

    public required Node Hand { get; init; }
    public required Label Words { get; init; }

    bool IsWanted => Run.Preferences.GetInt("setGamePlayDragHelp") == 0;

    /// <summary>The board can be played.</summary>
    public void Begin()
    {
        End();
        if (UserProfile.CurrentLevel == 1 && IsWanted)
            lesson = Start(Teach());
    }

    public void End()
    {
        lesson?.Stop();
        Hide();
    }

    protected override void OnWake()
    {
        Drag.Begun += Hide;
        Hide();
    }

    IEnumerator<Wait> Teach()
    {
        while (true)
        {
            yield return Wait.Seconds(Patience);
            if (!IsWanted)
                break;
            if (Drag.isDown || StackManager.Instance.PeekScreenName() != "GamePlay" || Board.Grid.filledWords.Find(word => !word.isCompleted) is not { } word)
                continue;
            if (!Words.Node.Active)
            {
                Words.Node.Active = true;
                Words.Fill(word.Text);
                Words.Node.Appear();
            }
            yield return Wait.Seconds(Show(word));
        }
        Hide();
    }

    /// <returns>How long it takes.</returns>
    float Show(WORD word)
    {
        var from = Board.Middle(word.First);
        var step = Board.Middle(word.First + word.Direction.Step()) - from;
        var steps = word.Text.Length - 1;
        var way = steps * PerLetter;
        Light.Node.Active = Hand.Active = true;
        Follow(0);
        foreach (var node in new[] { Light.Node, Hand })
        {
            node.Opacity = 0;
            node.FadeTo(1, Fading);
            node.FadeTo(0, Fading).After(Fading + way + Rest);
        }
        Hand.Change(0, steps, way, Follow, Ease.InOutSine).After(Fading);
        return Fading + way + Rest + Fading;

        void Follow(float passed)
        {
            Light.Aim(Board.Cell, from, step, passed);
            Hand.Position = from + step * passed;
        }
    }

    void Hide()
    {
        foreach (var node in new[] { Light.Node, Hand, Words.Node })
        {
            Run.Tweens.Kill(node);
            node.Active = false;
        }
    }
}
