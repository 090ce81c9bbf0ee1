using GamePlayLogic;

namespace Gridlume;

/// <summary>A straight run of cells: the start cell and the steps beyond it.</summary>
public readonly record struct CellRun(Cell Start, WordDirection Direction, int Steps)
{
    public int Length => Steps + 1;
    public Cell this[int index] => Start + Direction.Step() * index;
    public Cell Last => this[Steps];
}
