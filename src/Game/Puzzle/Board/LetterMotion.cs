using System.Numerics;
using GamePlayLogic;

namespace Gridlume;

/// <summary>How the letters of a board move.</summary>
public sealed class LetterMotion(PuzzleBoard board)
{
    /// <summary>A letter joins or leaves the selection: it pops, and those beside the finger's way make room for a moment.</summary>
    public void OnSelectedWordAnimation(BoardLetter letter, WordDirection along)
    {
        Rest(letter);
        // Its picture is larger under the finger already. It grows to that and no further, or it would burst out of the line.
        letter.Node.Scale = new(.88f);
        letter.Node.ScaleTo(1, .16f, Moves.Settle);

        var step = along.Step();
        var aside = new Step(step.Columns, -step.Rows);
        WaveAnim(letter.BlockData, aside);
        WaveAnim(letter.BlockData, aside * -1);
    }

    /// <summary>The letters of a found word hop, one after the other.</summary>
    public void Hop(IEnumerable<BoardLetter> letters)
    {
        var wait = 0f;
        foreach (var letter in letters)
        {
            Rest(letter);
            letter.Node.Hop(6, wait);
            wait += .035f;
        }
    }

    /// <summary>The letters of a wrong word shake, one after the other.</summary>
    public void WrongCharAnimation(IEnumerable<BoardLetter> letters)
    {
        var wait = 0f;
        foreach (var letter in letters)
        {
            Rest(letter);
            letter.Node.Refuse(5).After(wait);
            wait += .03f;
        }
    }

    /// <summary>A letter calls attention to itself.</summary>
    /// <param name="seconds">For one way, there or back.</param>
    public void Pulse(BoardLetter letter, float seconds, int times)
    {
        Rest(letter);
        letter.Node.ScaleTo(1.5f, seconds, Ease.InOutSine).Loop(2 * times);
    }

    void WaveAnim(Cell from, Step aside)
    {
        var cell = from + aside;
        if (!board.Grid.Contains(cell) || board[cell].IsSelected)
            return;
        Rest(board[cell]);
        var away = Vector2.Normalize(new(aside.Columns, -aside.Rows)) * board.Cell * .07f;
        var node = board[cell].Node;
        node.Change(0, 1, .3f, share => node.Shift = away * MathF.Sin(share * MathF.PI));
    }

    /// <summary>Ends what it was doing and puts it back in its place.</summary>
    public void Rest(BoardLetter letter)
    {
        var node = letter.Node;
        board.Run.Tweens.Kill(node);
        (node.Shift, node.Scale) = (default, Vector2.One);
    }
}
