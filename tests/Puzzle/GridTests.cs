/*
 * Checks the making of letter grids, the search for unwanted words in them and their storage as
 * XML. Most tests generate boards from fixed seeds, so a failure can be repeated, and check rules
 * that must hold for every seed rather than one exact board. Lines reads a finished board in all
 * directions and so finds words, decoys and chance spellings alike. The storage tests start from
 * the literal text in Stored, which pins the format as well as the content.
 */
using System.Xml.Linq;
using GamePlayLogic;
using static GamePlayLogic.WordDirection;

namespace Gridlume.Tests;

public class GridTests
{
    static readonly string[] Animals =
        ["CAT", "OWL", "LION", "BEAR", "ZEBRA", "TIGER", "HORSE", "RABBIT", "MONKEY", "GIRAFFE", "DOLPHIN", "ELEPHANT", "CROCODILE"];

    /// <summary>
    /// Rows, columns and the longest word length expected to fit. The list has square boards, tall
    /// ones and a wide one.
    /// </summary>
    public static TheoryData<int, int, int> Sizes => new()
    {
        { 5, 5, 4 }, { 6, 6, 5 }, { 7, 7, 6 }, { 8, 8, 8 }, { 9, 9, 9 }, { 10, 10, 10 },
        { 7, 5, 5 }, { 8, 6, 6 }, { 9, 7, 7 }, { 11, 9, 9 }, { 13, 11, 11 }, { 4, 12, 10 },
    };

    [Theory, MemberData(nameof(Sizes))]
    public void Every_word_that_fits_stands_where_the_grid_says(int rows, int columns, int longest)
    {
        for (var seed = 0; seed < 50; seed++)
        {
            // One word for nine cells: 5 by 5 takes 2 words. On 13 by 11 the quotient is 15, and
            // Take stops at the 13 there are.
            var words = Animals.Take(rows * columns / 9).ToArray();
            // Even seeds allow two directions, odd seeds all of them.
            var grid = Generate(new(rows, columns, words)
            {
                Directions = seed % 2 == 0 ? [Left_to_Right, Top_to_Bottom] : WordDirections.All,
                CrossWords = 2,
                SwappedDecoys = 1,
                ShortDecoys = 1,
            }, seed);

            // Both sides are sorted, since words need not be placed in the order of the request.
            Assert.Equal(words.Where(word => word.Length <= longest).Order(), grid.filledWords.Select(word => word.Text).Order());
            // Reads each word back through its cells, so a later word or filler that overwrote a
            // letter would show.
            Assert.All(grid.filledWords, word => Assert.Equal(word.Text, string.Concat(word.Cells.Select(cell => grid[cell].letter))));
            Assert.All(grid.cells, cell => Assert.InRange(cell.letter, 'A', 'Z'));
        }
    }

    [Fact]
    public void A_level_keeps_to_its_directions()
    {
        for (var seed = 0; seed < 50; seed++)
        {
            var grid = Generate(new(9, 7, Animals[..8]) { Directions = [Left_to_Right, Top_to_Bottom] }, seed);
            // InRange compares the enum's numbers, so this holds only while no other direction
            // stands between these two.
            Assert.All(grid.filledWords, word => Assert.InRange(word.Direction, Left_to_Right, Top_to_Bottom));
        }
    }

    [Fact]
    public void Crossing_words_cross_the_first_one()
    {
        for (var seed = 0; seed < 50; seed++)
        {
            // Words that all run left to right cannot cross, so the crossing words have to leave
            // the given direction. All four contain an E and an R, so each has a letter to share.
            var grid = Generate(new(9, 9, ["TIGER", "HORSE", "ZEBRA", "PANTHER"]) { Directions = [Left_to_Right], CrossWords = 3 }, seed);
            // The first word in filledWords is the one the others cross; it need not be the first
            // of the request.
            var anchor = grid.filledWords[0].Cells.ToHashSet();
            Assert.All(grid.filledWords, word => Assert.Contains(word.Cells, anchor.Contains));
        }
    }

    [Fact]
    public void Decoys_look_like_a_word_without_being_one()
    {
        for (var seed = 0; seed < 50; seed++)
        {
            var swapped = Lines(Generate(new(10, 10, ["ELEPHANT"]) { SwappedDecoys = 1 }, seed), 8);
            // A swapped decoy keeps the first and last letter and the same set of letters, here
            // AEEHLNPT when sorted, in another order.
            Assert.Contains(swapped, line => line[0] == 'E' && line[^1] == 'T' && line != "ELEPHANT" && line.Order().SequenceEqual("AEEHLNPT"));

            var shortened = Lines(Generate(new(10, 10, ["ELEPHANT"]) { ShortDecoys = 1 }, seed), 4);
            Assert.True(shortened.Count(line => line == "ELEP") + shortened.Count(line => line == "HANT") > 1);
        }
    }

    [Fact]
    public void Fillers_use_no_letter_of_the_words_while_others_are_left()
    {
        var grid = Generate(new(9, 9, ["ZEBRA", "AÑO"]) { HasOwnLetters = true }, 1);
        // The equality works both ways: word cells hold letters of the words, and filler cells
        // hold none of them. Ñ counts as a letter of its own.
        Assert.All(grid.cells, cell => Assert.Equal(cell.isFilled, "ZEBRAÑO".Contains(cell.letter)));

        // The three words use 9, 9 and 8 letters, the whole alphabet, so no unused letter remains.
        var allUsed = Generate(new(13, 11, ["ABCDEFGHI", "JKLMNOPQR", "STUVWXYZ"]), 1);
        Assert.All(allUsed.cells, cell => Assert.InRange(cell.letter, 'A', 'Z'));
    }

    /// <summary>Their cuts, swaps and neighbours are rude, or a second copy of a word.</summary>
    [Theory]
    [InlineData("JAPAN PAKISTAN RACCOON", "JAP PAKI COON")]
    [InlineData("TITLE PEACOCK POPCORN", "TIT COCK PORN")]
    [InlineData("SEA AXE EXIT SASH TOAST", "SEX ASS TIT")]
    [InlineData("CUFF MEDIC GINGER GRAPE GOWN", "FUCK DICK NIGG RAPES WOGS")]
    public void Nothing_rude_and_no_target_is_spelled_by_chance(string words, string rude)
    {
        var targets = words.Split(' ');
        // Lines reads each run from both ends, so the reversed words are expected finds too.
        string[] bothWays = [.. targets, .. targets.Select(word => string.Concat(word.Reverse()))];
        for (var seed = 0; seed < 300; seed++)
        {
            // The number of swapped decoys goes from 0 to 3 with the seed, since decoys are a
            // likely source of chance spellings.
            var grid = Generate(new(8, 8, targets) { Directions = WordDirections.All, CrossWords = 2, SwappedDecoys = seed % 4, ShortDecoys = 5 }, seed);
            Assert.Equal(targets.Length, grid.filledWords.Count);
            // A text may occur as often as the words themselves contain it, and no more. TIT lies
            // in TITLE and in its reverse, so two finds are allowed; a target that is no part of
            // another may be read once.
            foreach (var text in rude.Split(' ').Concat(targets))
                Assert.Equal(bothWays.Count(word => word.Contains(text)), Lines(grid, text.Length).Count(line => line == text));
        }
    }

    /// <summary>The word GRASS stands in the first row of each.</summary>
    [Theory]
    [InlineData("GRASS/...../...../.....", null)]
    [InlineData("GRASS/...../.XES./.....", "SEX")]
    [InlineData("GRASS/.S.../S..../.....", "ASS")]
    [InlineData("GRASS/...../...../SSARG", "GRASS")]
    [InlineData("GRASS/...../...../TESÃO", "TESAO")]
    [InlineData("GRASS/...../...../SE.X.", null)]
    public void The_check_reads_every_way_but_not_inside_a_word_or_across_a_gap(string rows, string? fault)
    {
        var grid = new Grid(4, 5);
        // Cells and letters are paired in order, so AllCells has to run row by row. A dot leaves
        // the cell without a letter.
        foreach (var (cell, letter) in grid.AllCells.Zip(rows.Replace("/", "")))
            grid[cell].letter = letter == '.' ? default : letter;
        // Registering the word is what excuses the ASS inside it.
        grid.filledWords.Add(new("GRASS", new(0, 0), Left_to_Right));
        // The third case starts at the A of GRASS and runs down to the left, so a find may use a
        // letter of a placed word. TESÃO is reported as TESAO, without its accent.
        Assert.Equal(fault, new BoardCheck(["GRASS"]).FaultIn(grid)?.Text);
    }

    /// <summary>
    /// ELEPHANT is too long for five cells and the other word is empty, so nothing can be placed
    /// and the result is null, not a board of fillers.
    /// </summary>
    [Fact]
    public void Without_a_word_that_fits_there_is_no_grid() =>
        Assert.Null(Grid.PrepareGrid(new(5, 5, ["ELEPHANT", ""]), new Random(1)));

    [Fact]
    public void A_saved_grid_comes_back_as_it_was()
    {
        var grid = Generate(new(7, 5, ["TIGER", "LION", "OWL"]) { Directions = WordDirections.All }, 3);
        // One word is marked as found, so that the flag is seen to survive for the right word.
        grid.filledWords[1].isCompleted = true;
        // Going through text leaves only what was really written; nothing can be carried over in
        // the element objects.
        var read = Grid.LoadLastGameProgress(XDocument.Parse(grid.GridToXml().ToString()))!;

        Assert.Equal((7, 5), (read.rows, read.cols));
        Assert.Equal(grid.cells.Select(cell => cell.letter), read.cells.Select(cell => cell.letter));
        Assert.Equal(
            grid.filledWords.Select(word => (word.Text, word.First, word.Last, word.isCompleted)),
            read.filledWords.Select(word => (word.Text, word.First, word.Last, word.isCompleted)));
    }

    /// <summary>
    /// A board of one row and two columns with the word OX. Letters are stored as character codes,
    /// 79 and 88, and the cells of the word both as linear indexes and as pairs of row and column.
    /// </summary>
    const string Stored = """
        <Grid xmlns:xsi="http://www.w3.org/2001/XMLSchema-instance" xmlns:xsd="http://www.w3.org/2001/XMLSchema">
          <totalSize>2</totalSize>
          <rows>1</rows>
          <cols>2</cols>
          <cells>
            <GridCell>
              <isRandomLetter>false</isRandomLetter>
              <size>2</size>
              <rowIndex>0</rowIndex>
              <colIndex>0</colIndex>
              <linearIndex>0</linearIndex>
              <letterCode>79</letterCode>
            </GridCell>
            <GridCell>
              <isRandomLetter>false</isRandomLetter>
              <size>2</size>
              <rowIndex>0</rowIndex>
              <colIndex>1</colIndex>
              <linearIndex>1</linearIndex>
              <letterCode>88</letterCode>
            </GridCell>
          </cells>
          <temporaryCrossWords />
          <filledWords>
            <WORD>
              <isCompleted>false</isCompleted>
              <cellsIndexes1D>
                <int>0</int>
                <int>1</int>
              </cellsIndexes1D>
              <cellIndexes2D>
                <ArrayOfInt>
                  <int>0</int>
                  <int>0</int>
                </ArrayOfInt>
                <ArrayOfInt>
                  <int>0</int>
                  <int>1</int>
                </ArrayOfInt>
              </cellIndexes2D>
              <wordLetterCodes>
                <int>79</int>
                <int>88</int>
              </wordLetterCodes>
              <direction>Left_to_Right</direction>
            </WORD>
          </filledWords>
        </Grid>
        """;

    [Fact]
    public void A_saved_grid_keeps_its_text()
    {
        var grid = Grid.LoadLastGameProgress(XDocument.Parse(Stored))!;
        Assert.Equal("OX", Assert.Single(grid.filledWords).Text);
        // Compares the whole text, so a renamed, missing or reordered element fails. The line ends
        // are brought to those of the platform, which may differ from the source's.
        Assert.Equal(Stored.ReplaceLineEndings(), grid.GridToXml().ToString());
    }

    /// <summary>
    /// Each case stays well-formed XML and breaks one rule: the cell count, the sign, a required
    /// element, a number, the agreement of direction and cells, or the number of letters. The 9
    /// matters because enum parsing accepts plain numbers. The answer is null, not an exception.
    /// </summary>
    [Theory]
    [InlineData("<cols>2</cols>", "<cols>3</cols>")]
    [InlineData("<rows>1</rows>", "<rows>-1</rows>")]
    [InlineData("<rows>1</rows>", "")]
    [InlineData("<letterCode>79</letterCode>", "<letterCode>O</letterCode>")]
    [InlineData("Left_to_Right", "Top_to_Bottom")]
    [InlineData("Left_to_Right", "9")]
    [InlineData("<wordLetterCodes>", "<wordLetterCodes><int />")]
    public void A_damaged_grid_is_none(string text, string damaged) =>
        Assert.Null(Grid.LoadLastGameProgress(XDocument.Parse(Stored.Replace(text, damaged))));

    /// <summary>
    /// The null-forgiving mark means that a request must have at least one word that fits;
    /// otherwise the test fails on a null.
    /// </summary>
    static Grid Generate(GridRequest request, int seed) => Grid.PrepareGrid(request, new Random(seed))!;

    /// <summary>
    /// On a rectangular board it is enough to check the last cell: if both ends are inside, so is
    /// all between. A palindrome is listed once from each end.
    /// </summary>
    static List<string> Lines(Grid grid, int length) =>
    [
        .. from row in Enumerable.Range(0, grid.rows)
           from column in Enumerable.Range(0, grid.cols)
           from direction in WordDirections.All
           let start = new Cell(row, column)
           where grid.Contains(start + direction.Step() * (length - 1))
           select string.Concat(Enumerable.Range(0, length).Select(i => grid[start + direction.Step() * i].letter)),
    ];
}
