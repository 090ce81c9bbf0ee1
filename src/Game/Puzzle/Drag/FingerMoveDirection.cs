using System.Numerics;
using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// The drag over the board: a press on a letter begins it, every movement selects the run of letters that the finger means, and the
/// release ends it. Each event of the pointer counts at its own position, so press, jump and release in one frame select a word too.
/// </summary>
public sealed class FingerMoveDirection : Component
{
    readonly char[] letters = new char[32];
    CellRun run;

    public static FingerMoveDirection? instance => GamePlayData.instance?.Drag;

    public required PuzzleBoard Board { get; init; }

    /// <summary>Asked at every press.</summary>
    public Func<bool> MayBegin { get; set; } = () => true;

    /// <summary>A finger that points another way leaves the selection as it is.</summary>
    public Func<WordDirection, bool> Allows { get; set; } = _ => true;

    /// <summary>A word that is being taught: drags run along it, and end where it does.</summary>
    public WORD? Track { get; set; }

    public event Action? Begun;

    /// <summary>The finger moved, whether it selects other letters or not.</summary>
    public event Action? Moved;

    /// <summary>Other letters are selected: more, fewer, or in another direction.</summary>
    public event Action? OnWordLengthChanged;

    /// <summary>The finger was lifted and no word had been taken.</summary>
    public event Action? Released;

    /// <summary>The drag is over, in whatever way.</summary>
    public event Action? Ended;

    public bool isDown { get; private set; }

    public CellRun Selected => run;

    /// <summary>Steps from the first letter to the finger, with fractions.</summary>
    public float Way { get; private set; }

    public ReadOnlySpan<char> Letters => letters.AsSpan(0, run.Length);

    public void OnFingerDown(Cell cell)
    {
        if (isDown || !MayBegin() || !Board.Grid.Contains(cell))
            return;
        (isDown, Way) = (true, 0);
        Select(new(cell, default, 0));
        Begun.Raise();
    }

    public void TouchMove(Pointer pointer)
    {
        if (!isDown)
            return;
        var way = Board.Node.FromCanvas(pointer.Position) - Board.Middle(run.Start);
        // Towards the edges it counts from the top row, whatever its number.
        var selected = Board.Geometry.Select(run.Start with { Row = run.Start.Row - Board.Grid.Top }, way.X, -way.Y, out var steps) with { Start = run.Start };
        var isAllowed = Track is null ? Allows(selected.Direction) : selected.Direction == Track.Direction;
        if (selected.Steps > 0 && !isAllowed)
            return;
        if (Track is not null)
            (selected, steps) = HelpsetLineEndPos(Track, selected, steps);
        Way = isAllowed ? steps : 0;
        var changes = selected.Last != run.Last;
        Select(selected);
        Moved.Raise();
        if (changes)
            OnWordLengthChanged.Raise();
    }

    public void TouchUp(Pointer pointer)
    {
        TouchMove(pointer);
        if (!isDown)
            return;
        Released.Raise();
        End();
    }

    /// <summary>Ends the drag where it is: its word was taken, or something covers the board. Nothing counts until the next press.</summary>
    public void End()
    {
        if (!isDown)
            return;
        isDown = false;
        Ended.Raise();
    }

    protected override void OnEnable() => StackManager.GameWindowStackChangedEvent += OnStackChanged;

    protected override void OnDisable()
    {
        StackManager.GameWindowStackChangedEvent -= OnStackChanged;
        End();
    }

    /// <summary>Cuts a selection off where the word that is being taught ends.</summary>
    static (CellRun Selected, float Way) HelpsetLineEndPos(WORD taught, CellRun selected, float way)
    {
        var most = Math.Abs(taught.Last.Row - selected.Start.Row) + Math.Abs(taught.Last.Column - selected.Start.Column);
        return (selected with { Steps = Math.Min(selected.Steps, most) }, Math.Min(way, most));
    }

    void OnStackChanged(Node? pushed, Node? popped)
    {
        if (pushed is not null) End();
    }

    void Select(CellRun selected)
    {
        run = selected;
        for (var i = 0; i < selected.Length; i++)
            letters[i] = Board.Grid[selected[i]].letter;
    }
}
