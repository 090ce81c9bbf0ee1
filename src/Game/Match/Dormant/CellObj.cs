using GamePlayLogic;

namespace MultiplayerGameplay;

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
