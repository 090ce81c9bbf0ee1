using System.Text;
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

    readonly StringBuilder selected = new(Longest);

    /// <summary>The one that started last.</summary>
    public static GridHelper? instance => Run.Current.State<Handle>().Latest.Live();

    public required IReadOnlyList<string> strs { get; init; }

    public bool isDown { get; private set; }

    /// <summary>Degrees clockwise from straight up, from 0 to below 360.</summary>
    public static float FindAngle(float x, float y) => (float.RadiansToDegrees(MathF.Atan2(x, y)) + 360) % 360;

    internal void Begin(CellObj cell)
    {
        if (isDown) return;
        isDown = true;
        selected.Clear().Append((char)cell.letterCode);
        GamePlayData.instance?.Drag.OnFingerDown(new Cell(cell.rowIndex, cell.colIndex));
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
