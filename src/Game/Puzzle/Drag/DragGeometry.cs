using GamePlayLogic;

namespace Gridlume;

/// <summary>Turns a finger's way over a board into a run of cells: the nearest of eight directions, and as many steps as the way is long.</summary>
public readonly record struct DragGeometry(int Rows, int Columns, float CellWidth, float CellHeight)
{
    static readonly WordDirection[] Clockwise =
    [
        WordDirection.Left_to_Right,
        WordDirection.TopLeft_to_BottomRight,
        WordDirection.Top_to_Bottom,
        WordDirection.TopRight_to_BottomLeft,
        WordDirection.Right_to_Left,
        WordDirection.BottomRight_to_TopLeft,
        WordDirection.Bottom_to_Top,
        WordDirection.BottomLeft_to_TopRight,
    ];

    /// <summary>The way counts from the middle of the start cell, to the right and downwards.</summary>
    public static WordDirection getDirectionFormAngle(float right, float down)
    {
        var eighths = MathF.Atan2(down, right) / MathF.Tau * 8;
        return Clockwise[(int)MathF.Floor(eighths + 8.5f) % 8];
    }

    /// <param name="way">How many steps the finger went, with fractions, as far as there are cells.</param>
    public CellRun Select(Cell start, float right, float down, out float way)
    {
        var direction = getDirectionFormAngle(right, down);
        var step = direction.Step();
        var spacing = MathF.Sqrt(Square(step.Columns * CellWidth) + Square(step.Rows * CellHeight));
        var toEdge = Math.Min(ToEdge(start.Row, step.Rows, Rows), ToEdge(start.Column, step.Columns, Columns));
        way = Math.Min(toEdge, MathF.Sqrt(Square(right) + Square(down)) / spacing);
        return new(start, direction, (int)MathF.Round(way));
    }

    static int ToEdge(int from, int step, int count) => step switch
    {
        > 0 => count - 1 - from,
        < 0 => from,
        _ => int.MaxValue,
    };

    static float Square(float length) => length * length;
}
