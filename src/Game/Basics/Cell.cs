using System.Globalization;

namespace GamePlayLogic;

/// <summary>A place on the board, counted from the top left. Its name, "row_column", is what saved games and scene objects use.</summary>
public readonly record struct Cell(int Row, int Column)
{
    public static Cell operator +(Cell cell, Step step) => new(cell.Row + step.Rows, cell.Column + step.Columns);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Row}_{Column}");

    public static Cell? Parse(string? name) =>
        name?.Split('_') is [var row, var column]
        && int.TryParse(row, NumberStyles.None, CultureInfo.InvariantCulture, out var r)
        && int.TryParse(column, NumberStyles.None, CultureInfo.InvariantCulture, out var c)
            ? new Cell(r, c)
            : null;
}

/// <summary>The way from one cell to another.</summary>
public readonly record struct Step(int Rows, int Columns)
{
    public static Step operator *(Step step, int times) => new(step.Rows * times, step.Columns * times);
}
