using System.Numerics;
using GamePlayLogic;

namespace Gridlume;

/// <summary>How the letters of a board move.</summary>
public sealed class LetterMotion(PuzzleBoard board)
{
    private const float Step = .2f;

    /// <summary>A letter joins or leaves the selection: it pops, and those beside the finger's way make room for a moment.</summary>
    public void Pop(BoardLetter letter, WordDirection along)
    {
        Scale(letter, (1.35f, Step / 2), (1, Step));

        var step = along.Step();
        var aside = new Step(step.Columns, -step.Rows);
        foreach (var side in new[] { aside, aside * -1 })
        {
            var cell = letter.Place + side;
            if (!board.Grid.Contains(cell) || board[cell].IsSelected)
                continue;
            var node = board[cell].Node;
            var away = Vector2.Normalize(new(side.Columns, -side.Rows)) * board.Cell * .07f;
            board.Run.Tweens.Kill(node);
            node.Scale = Vector2.One;
            node.MoveTo(away, Step / 2, Ease.OutQuad).OnEnd(() => node.MoveTo(default, Step, Ease.OutSine));
        }
    }

    /// <summary>The letters of a found word hop, one after the other.</summary>
    public void Hop(IEnumerable<BoardLetter> letters)
    {
        var wait = 0f;
        foreach (var letter in letters)
        {
            var node = letter.Node;
            Rest(node);
            node.MoveTo(new(0, 6), .09f, Ease.OutQuad).After(wait).OnEnd(() => node.MoveTo(default, .16f, Ease.InOutSine));
            wait += .035f;
        }
    }

    /// <summary>The letters of a wrong word shake, one after the other.</summary>
    public void Shake(IEnumerable<BoardLetter> letters)
    {
        var wait = 0f;
        foreach (var letter in letters)
        {
            var node = letter.Node;
            Rest(node);
            node.Change(0, 1, .3f, share => node.X = MathF.Sin(share * MathF.Tau * 2) * 5 * (1 - share)).After(wait);
            wait += .03f;
        }
    }

    /// <summary>Scales a letter through several sizes, each reached in its time.</summary>
    public void Scale(BoardLetter letter, params ReadOnlySpan<(float Scale, float Seconds)> sizes)
    {
        var node = letter.Node;
        board.Run.Tweens.Kill(node);
        node.Position = default;
        var wait = 0f;
        foreach (var (scale, seconds) in sizes)
        {
            node.ScaleTo(scale, seconds).After(wait);
            wait += seconds;
        }
    }

    private void Rest(Node node)
    {
        board.Run.Tweens.Kill(node);
        (node.Position, node.Scale) = (default, Vector2.One);
    }
}
