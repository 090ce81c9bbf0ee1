using GamePlayLogic;

namespace Gridlume;

/// <summary>A straight run of cells: the start cell and the steps beyond it.</summary>
public readonly record struct CellRun(Cell Start, WordDirection Direction, int Steps)
{
    public static CellRun Of(WORD word) => new(word.First, word.Direction, word.Text.Length - 1);

    public int Length => Steps + 1;
    public Cell this[int index] => Start + Direction.Step() * index;
    public Cell Last => this[Steps];

    /// <summary>The same cells, from the other end.</summary>
    public CellRun Reversed()
    {
        var back = Direction.Step() * -1;
        return new(Last, Array.Find(WordDirections.All, direction => direction.Step() == back), Steps);
    }
}
