/*
 * Checks how a drag is read, without a session or screen. DragGeometry turns the finger's offset
 * into one of eight directions and a last cell on the board, and WordMatch compares the letters on
 * that run with the words still to be found. Offsets are in pixels to the right and down.
 */
using GamePlayLogic;
using static GamePlayLogic.WordDirection;

namespace Gridlume.Tests;

public class DragTests
{
    /// <summary>
    /// Each direction is centred on a multiple of 45 degrees, so the borders lie at 22.5, 67.5 and
    /// so on; the values stand just beside them.
    /// </summary>
    [Theory]
    [InlineData(0, Left_to_Right)]
    [InlineData(22.4, Left_to_Right)]
    [InlineData(22.6, TopLeft_to_BottomRight)]
    [InlineData(67.4, TopLeft_to_BottomRight)]
    [InlineData(90, Top_to_Bottom)]
    [InlineData(135, TopRight_to_BottomLeft)]
    [InlineData(180, Right_to_Left)]
    [InlineData(225, BottomRight_to_TopLeft)]
    [InlineData(270, Bottom_to_Top)]
    [InlineData(292.6, BottomLeft_to_TopRight)]
    [InlineData(337.4, BottomLeft_to_TopRight)]
    [InlineData(337.6, Left_to_Right)]
    public void Each_direction_takes_an_eighth_of_the_circle(double clockwiseFromRight, WordDirection direction)
    {
        // SinCos returns the sine first. Down is positive, which makes the angle grow clockwise.
        var (down, right) = Math.SinCos(clockwiseFromRight / 180 * Math.PI);
        Assert.Equal(direction, DragGeometry.getDirectionFormAngle((float)right * 200, (float)down * 200));
    }

    /// <summary>On a board of 9 rows and 7 columns, cells 80 wide and 60 high, so 100 apart along a diagonal.</summary>
    [Theory]
    [InlineData("2_1", 0, 0, "2_1")]
    [InlineData("2_1", 39, 0, "2_1")]
    [InlineData("2_1", 41, 0, "2_2")]
    [InlineData("2_1", 2.5 * 80, 0, "2_3")]
    [InlineData("2_1", 3.5 * 80, 0, "2_5")]
    [InlineData("2_1", 2000, 100, "2_6")]
    [InlineData("2_1", -2000, 0, "2_0")]
    [InlineData("2_1", 0, 3 * 60, "5_1")]
    [InlineData("2_1", -20, -9000, "0_1")]
    [InlineData("2_1", 3 * 80, 3 * 60, "5_4")]
    [InlineData("2_1", 3 * 80 + 30, 3 * 60 - 20, "5_4")]
    [InlineData("2_1", 2000, 2000, "7_6")]
    [InlineData("8_6", 500, 500, "8_6")]
    [InlineData("8_6", -2 * 80, -2 * 60, "6_4")]
    public void The_run_is_as_long_as_the_finger_went_and_ends_at_the_edge(string start, float right, float down, string last)
    {
        var board = new DragGeometry(9, 7, 80, 60);
        // Cells are written row_column. Half steps round to the even number: 2.5 cells from column
        // 1 end in column 3, but 3.5 end in column 5. A diagonal is cut where it first meets an
        // edge: from 2_1 the right edge allows five steps, which gives 7_6.
        Assert.Equal(Cell.Parse(last), board.Select(Cell.Parse(start)!.Value, right, down, out _).Last);
    }

    [Theory]
    [InlineData("OWL", "OWL", false)]
    [InlineData("LWO", "OWL", true)]
    [InlineData("STOP", "STOP", false)]
    [InlineData("POTS", "POTS", false)]
    [InlineData("OW", null, false)]
    [InlineData("OWLS", null, false)]
    [InlineData("OWN", null, false)]
    [InlineData("", null, false)]
    [InlineData("FOX", null, false)]
    public void Words_are_read_along_the_drag_and_against_it(string letters, string? found, bool reversed)
    {
        // STOP and POTS are each other's mirror image; letters that fit a word forwards must not
        // be taken as the other one reversed.
        var words = new[] { "STOP", "POTS", "OWL", "FOX" }.Select(text => new WORD(text, default, Left_to_Right)).ToList();
        // FOX is already found and must not match again.
        words[^1].isCompleted = true;
        var match = WordMatch.Find(letters, words);
        Assert.Equal((found, reversed), (match?.Word.Text, match is { IsReversed: true }));
    }
}
