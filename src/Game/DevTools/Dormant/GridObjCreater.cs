using System.Numerics;
using Gridlume;

namespace GamePlayLogic;

/// <summary>A cell of the test view.</summary>
public sealed record GridItem(Label letterHolder);

/// <summary>Fills a rectangle with empty cells, and draws lines between them.</summary>
public sealed class GridObjCreater : Component
{
    public required Node contentPan { get; init; }

    /// <summary>Lies exactly over <see cref="contentPan"/>.</summary>
    public required Node lineParent { get; init; }

    /// <summary>Row by row.</summary>
    public IReadOnlyList<GridItem> cells { get; private set; } = [];

    public void Create(int rowC, int colC)
    {
        var size = contentPan.Size / new Vector2(colC, rowC);
        cells = [.. new Grid(rowC, colC).AllCells.Select(cell => new GridItem(CreateTextItemOfGrid(cell, size)))];
    }

    public void CreatWordLines(int startIndx, int endIndx) =>
        lineParent.Add("Line").Add(new WordLine { width = 24 }).Set(cells[startIndx].letterHolder.Node, cells[endIndx].letterHolder.Node);

    Label CreateTextItemOfGrid(Cell cell, Vector2 size)
    {
        const float gap = 3;
        var (x, y) = (cell.Column * size.X, cell.Row * size.Y);
        var item = contentPan.AddSurface($"{cell}", x + gap, y + gap, size.X - 2 * gap, size.Y - 2 * gap, (w, h) => new Dent(w, h)).Node;
        return item.AddText("text_char", 0, 0, item.Width, item.Height, Label.Plain("", 36, Palette.Ink));
    }
}
