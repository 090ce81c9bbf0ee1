using System.Numerics;
using GamePlayLogic;

namespace Gridlume;

/// <summary>The magnifier: it glides along a word and finds it. The word counts from the start; the flight only shows it.</summary>
public sealed class RevealPower : Power
{
    const float Size = 150, Coming = .5f, Gliding = .6f, Resting = .5f;

    /// <summary>From the middle of the lens to that of the picture.</summary>
    static readonly Vector2 Handle = new(Size * .11f, -Size * .11f);

    public override GameDataType Kind => GameDataType.WordRevealPower;

    protected override bool HoldsTime => true;

    /// <summary>One word of a combo: it costs nothing, but counts as a power that was used.</summary>
    public void OnHintPower()
    {
        if (Use(free: true)) Profile.powerUsedCount++;
    }

    protected override void OnEmpty() => SS_PowerPurchase.Open(1);

    protected override IEnumerator<Wait> Play(WORD word)
    {
        if (!Screen.Found.Accept(word, Finder.Power)) yield break;
        Screen.PlayClip(Clips.Magnify_Glass_Power);
        var glass = Launch(IconKind.Magnifier, Size);
        var (from, to) = (PlaceOf(word.First) + Handle, PlaceOf(word.Last) + Handle);
        yield return Wait.Until(glass.MoveTo(from, Coming, Ease.InOutSine));

        var light = Board.AddBelowLetters("Light").Add<SelectionLine>();
        var run = CellRun.Of(word);
        var start = Board.Middle(run.Start);
        var step = Board.Middle(run[1]) - start;
        var lit = 0;
        try
        {
            yield return Wait.Until(glass.Change(0, run.Steps, Gliding, Follow, Ease.InOutSine));
        }
        finally
        {
            light.Node.Destroy();
        }
        foreach (var cell in word.Cells)
            Board[cell].IsSelected = false;
        Screen.Found.Show(word, Finder.Power);
        glass.Vanish().OnEnd(glass.Destroy);
        yield return Wait.Seconds(Resting);

        void Follow(float way)
        {
            glass.Position = Vector2.Lerp(from, to, way / run.Steps);
            light.SetLineEndPos(Board.Cell, start, step, way);
            for (; lit <= way + .5f; lit++)
            {
                Board[run[lit]].IsSelected = true;
                Board.Motion.OnSelectedWordAnimation(Board[run[lit]], run.Direction);
            }
        }
    }
}
