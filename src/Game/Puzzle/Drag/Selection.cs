using GamePlayLogic;

namespace Gridlume;

/// <summary>Shows what the finger selects: the light on the board, its letters, and the bubble above.</summary>
public sealed class Selection : Component
{
    List<BoardLetter> letters = [];
    List<BoardLetter> next = [];

    public required PuzzleBoard Board { get; init; }
    public required FingerMoveDirection Drag { get; init; }
    public required SelectionLine Line { get; init; }
    public required AnswerBubble Bubble { get; init; }

    public IReadOnlyList<BoardLetter> Letters => letters;

    /// <summary>The light comes on at the first letter.</summary>
    public void createLineNew()
    {
        Run.Tweens.Kill(Line);
        Line.Opacity = 1;
        OnPositionChanged();
        SetTextWithDirections();
    }

    /// <summary>The light leans towards the letters, so it always covers those that are selected.</summary>
    public void OnPositionChanged()
    {
        var run = Drag.Selected;
        var whole = MathF.Floor(Drag.Way);
        var part = Drag.Way - whole;
        var from = Board.Middle(run.Start);
        var step = Board.Middle(run.Start + run.Direction.Step()) - from;
        Line.SetLineEndPos(Board.Cell, from, step, whole + part * part * (3 - 2 * part));
    }

    /// <summary>Other letters are selected than before.</summary>
    public void SetTextWithDirections()
    {
        var run = Drag.Selected;
        next.Clear();
        for (var i = 0; i < run.Length; i++)
            next.Add(Board[run[i]]);

        foreach (var letter in letters)
        {
            if (next.Contains(letter))
                continue;
            letter.IsSelected = false;
            Board.Motion.OnSelectedWordAnimation(letter, run.Direction);
        }
        foreach (var letter in next)
        {
            if (letter.IsSelected)
                continue;
            letter.IsSelected = true;
            Board.Motion.OnSelectedWordAnimation(letter, run.Direction);
        }
        (letters, next) = (next, letters);
        Bubble.Show(Drag.Letters);
    }

    /// <summary>It is no word of this level, or not any more.</summary>
    public void Refuse()
    {
        Board.Motion.WrongCharAnimation(letters);
        Bubble.Refuse();
    }

    public void End()
    {
        foreach (var letter in letters)
            letter.IsSelected = false;
        letters.Clear();
        Line.Change(1, 0, .12f, opacity => Line.Opacity = opacity);
        Bubble.Leave();
    }
}
