using System.Numerics;
using GamePlayLogic;

namespace Gridlume;

/// <summary>How the letters of a new board arrive.</summary>
public enum BoardIntro
{
    /// <summary>A wave from the upper left corner to the lower right.</summary>
    Diagonal,

    /// <summary>As a text is read.</summary>
    Reading,

    /// <summary>Ring by ring from the border.</summary>
    Inwards,

    /// <summary>Ripples from the four corners.</summary>
    Corners,

    /// <summary>Ring by ring from the middle: a special level.</summary>
    Outwards,
}

public static class BoardIntros
{
    /// <summary>Seconds until each letter comes. Small boards take their time.</summary>
    public static float Delay(this BoardIntro intro, Cell cell, Grid grid)
    {
        var isSmall = grid.rows < 7 || grid.cols < 7;
        var ring = Math.Min(Math.Min(cell.Row, grid.rows - 1 - cell.Row), Math.Min(cell.Column, grid.cols - 1 - cell.Column));
        var rings = (Math.Min(grid.rows, grid.cols) - 1) / 2;
        return intro switch
        {
            BoardIntro.Diagonal => (cell.Row + cell.Column) * (isSmall ? .06f : .025f),
            BoardIntro.Reading => (cell.Row * grid.cols + cell.Column) * (isSmall ? .02f : .006f),
            BoardIntro.Inwards => ring * .1f,
            BoardIntro.Corners => FromCorner(cell, grid) * (isSmall ? .08f : .05f),
            _ => (rings - ring) * .1f,
        };
    }

    /// <summary>Brings the letters in.</summary>
    /// <returns>Seconds until the last one stands.</returns>
    public static float CharIntroAnim(this BoardIntro intro, PuzzleBoard board, float delay)
    {
        var last = 0f;
        foreach (var letter in board.Letters)
        {
            var node = letter.Node;
            (node.Scale, letter.Opacity) = (default, 0);
            var wait = delay + intro.Delay(letter.BlockData with { Row = letter.BlockData.Row - board.Grid.Top }, board.Grid);
            last = Math.Max(last, wait);
            letter.Change(0, 1, .2f, opacity => letter.Opacity = opacity).After(wait);
            node.ScaleTo(1.25f, .2f, Ease.OutQuad).After(wait).OnEnd(() => node.ScaleTo(1, .18f, Ease.InOutSine));
        }
        return last + .38f;
    }

    static float FromCorner(Cell cell, Grid grid) =>
        new Vector2(Math.Min(cell.Row, grid.rows - 1 - cell.Row), Math.Min(cell.Column, grid.cols - 1 - cell.Column)).Length();
}
