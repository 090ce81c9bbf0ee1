using System.Text;
using GamePlayLogic;

namespace MultiplayerGameplay;

/// <summary>The words of a grid whose cells are <see cref="CellObj"/>s, and the one selection that is made on it.</summary>
public sealed class GridHelper : Component
{
    /// <summary>A selection has no more letters.</summary>
    const int Longest = 15;

    sealed class Handle
    {
        public GridHelper? Latest;
    }

    readonly StringBuilder selected = new(Longest);

    /// <summary>The one that started last.</summary>
    public static GridHelper? instance => Run.Current.State<Handle>().Latest.Live();

    public required IReadOnlyList<string> strs { get; init; }

    /// <summary>A finger went down on a cell.</summary>
    public event Action<Cell>? FingerDown;

    public bool isDown { get; private set; }

    /// <summary>Degrees clockwise from straight up, from 0 to below 360.</summary>
    public static float FindAngle(float x, float y) => (float.RadiansToDegrees(MathF.Atan2(x, y)) + 360) % 360;

    internal void Begin(CellObj cell)
    {
        if (isDown) return;
        isDown = true;
        selected.Clear().Append((char)cell.letterCode);
        FingerDown.Raise(new(cell.rowIndex, cell.colIndex));
    }

    /// <returns>Whether the selection spells a word now.</returns>
    internal bool Append(CellObj cell)
    {
        if (selected.Length < Longest) selected.Append((char)cell.letterCode);
        return strs.Contains(selected.ToString(), StringComparer.OrdinalIgnoreCase);
    }

    internal void End()
    {
        isDown = false;
        selected.Clear();
    }

    protected override void OnStart() => Run.State<Handle>().Latest = this;
}

/// <summary>A letter of a grid that is laid out as the children of one node, row by row.</summary>
public sealed class CellObj : Component, ITouch
{
    public required char c { get; init; }
    public required Text letterText { get; init; }
    public int colCount { get; init; } = 4;

    /// <summary>-1 unless it is one of A to Z.</summary>
    public int letterCode { get; private set; } = -1;

    public int cellIndex_linear { get; private set; } = -1;
    public int rowIndex { get; private set; } = -1;
    public int colIndex { get; private set; } = -1;

    /// <summary>Any of the eight neighbours may come next.</summary>
    public static bool IsValidDirection(int index, int lastIndex, int columns) =>
        index != lastIndex && Math.Abs(index / columns - lastIndex / columns) <= 1 && Math.Abs(index % columns - lastIndex % columns) <= 1;

    public void OnPointerDown() => GridHelper.instance?.Begin(this);

    /// <summary>Adds this letter to the selection, and answers whether that spells one of the grid's words.</summary>
    public bool WordIsCompleted() => GridHelper.instance?.Append(this) ?? false;

    public void OnPointerUp() => GridHelper.instance?.End();

    void ITouch.TouchDown(Pointer pointer) => OnPointerDown();

    void ITouch.TouchMove(Pointer pointer) { }

    void ITouch.TouchUp(Pointer pointer) => OnPointerUp();

    protected override void OnStart()
    {
        cellIndex_linear = Node.Index;
        (rowIndex, colIndex) = Math.DivRem(cellIndex_linear, colCount);
        if (char.IsAsciiLetterUpper(c)) (letterCode, letterText.Value) = (c, $"{c}");
    }
}
