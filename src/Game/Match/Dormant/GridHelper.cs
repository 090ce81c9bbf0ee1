using GamePlayLogic;
using Gridlume;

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

    readonly int[] selected = new int[Longest];
    int count;
    WORD_ID[] wordIds = [];

    /// <summary>The one that started last.</summary>
    public static GridHelper? instance => Run.Current.State<Handle>().Latest.Live();

    public required IReadOnlyList<string> strs
    {
        get;
        init => (field, wordIds) = (value, [.. value.Select(word => new WORD_ID(word))]);
    }

    public bool isDown { get; private set; }

    /// <summary>Degrees clockwise from straight up, from 0 to below 360.</summary>
    public static float FindAngle(float x, float y) => (float.RadiansToDegrees(MathF.Atan2(x, y)) + 360) % 360;

    internal void Begin(CellObj cell)
    {
        if (isDown) return;
        isDown = true;
        Append(cell);
        GamePlayData.instance?.Drag.OnFingerDown(new Cell(cell.rowIndex, cell.colIndex));
    }

    /// <returns>Whether the selection spells a word now.</returns>
    internal bool Append(CellObj cell)
    {
        if (count < Longest) selected[count++] = cell.letterCode;
        return WORD_ID.HasWord(wordIds, selected, count);
    }

    internal void End()
    {
        isDown = false;
        count = 0;
    }

    protected override void OnStart() => Run.State<Handle>().Latest = this;
}
