/*
 * Lays out boards with Grid.PrepareGrid from fixed shapes and the game's embedded word lists, to
 * count the deficient ones (Check) or to time the largest (Time). Both take their lists from
 * WordLists and turn a shape and a list into a GridRequest with Request, drawing from a Random
 * seeded with the loop index, so a failing index can be run again. Check also replays each word as
 * a drag through Solvable. Both return 0 when the target is met and 1 otherwise.
 */
using System.Diagnostics;
using GamePlayLogic;

namespace Gridlume.Bench;

public static class Boards
{
    /// <summary>
    /// Decoys is asked for twice, once as swapped and once as short ones, so Check expects double
    /// the number.
    /// </summary>
    record Shape(string Name, int Columns, int Rows, int Words, int CrossWords, int Decoys, WordDirection[] Directions);

    static readonly WordDirection[] Plain = [WordDirection.Left_to_Right, WordDirection.Top_to_Bottom];
    /// <summary>
    /// Static fields are initialised from top to bottom, so Plain has to stay above this line, and
    /// Extreme above Shapes, which would otherwise hold a null.
    /// </summary>
    static readonly WordDirection[] Forwards = [.. Plain, WordDirection.TopLeft_to_BottomRight, WordDirection.BottomLeft_to_TopRight];

    static readonly Shape Extreme = new("Extreme", 11, 13, 14, 4, 3, WordDirections.All);

    static readonly Shape[] Shapes =
    [
        new("Easy", 5, 5, 4, 0, 0, Plain),
        new("Easy", 5, 7, 5, 1, 0, Plain),
        new("Easy", 6, 6, 5, 1, 0, Plain),
        new("Medium", 6, 8, 7, 2, 1, Forwards),
        new("Medium", 7, 7, 7, 2, 1, Forwards),
        new("Medium", 7, 9, 9, 2, 1, Forwards),
        new("Hard", 8, 8, 9, 3, 2, WordDirections.All),
        new("Hard", 9, 9, 10, 3, 2, WordDirections.All),
        new("Hard", 9, 11, 12, 3, 2, WordDirections.All),
        new("Hard", 10, 10, 12, 3, 2, WordDirections.All),
        Extreme,
    ];

    /// <summary>Lays out boards of every shape with every word list, and counts those that are short of something.</summary>
    public static int Check(int count)
    {
        var lists = WordLists();
        int incomplete = 0, crossings = 0, decoys = 0, broken = 0;
        // Boards are laid out on several threads: each has its own Random, request and grid, and
        // only the counters are shared, hence Interlocked.
        Parallel.For(0, count, i =>
        {
            var shape = Shapes[i % Shapes.Length];
            var random = new Random(i);
            // The shape changes with each board, the list after each round of 11 shapes: board 12
            // has shape 1 and list 1. Seeing each pair takes 11 boards for each list.
            var request = Request(shape, lists[i / Shapes.Length % lists.Count], random);
            var grid = Grid.PrepareGrid(request, random)!;
            // Measured against the words requested, which can be fewer than the shape's when the
            // list or the room ran out.
            if (grid.filledWords.Count < request.Words.Count)
                Interlocked.Increment(ref incomplete);
            if (!Solvable(grid))
                Interlocked.Increment(ref broken);
            // Only crossings with the first placed word count, one for each other word that shares
            // a cell with it.
            var anchor = grid.filledWords[0].Cells.ToHashSet();
            if (grid.filledWords.Skip(1).Count(word => word.Cells.Any(anchor.Contains)) < shape.CrossWords)
                Interlocked.Increment(ref crossings);
            if (grid.decoys.Count < shape.Decoys * 2)
                Interlocked.Increment(ref decoys);
        });
        Console.WriteLine($"{count} boards, {Shapes.Length} shapes, {lists.Count} word lists");
        Console.WriteLine($"{incomplete} without all their words, {broken} not solvable, {crossings} with fewer crossings and {decoys} with fewer decoys than asked");
        // Missing crossings and decoys are printed but don't fail the check.
        return incomplete + broken == 0 ? 0 : 1;
    }

    /// <summary>Every word can be selected by a drag from its first cell to its last.</summary>
    static bool Solvable(Grid grid)
    {
        var board = new DragGeometry(grid.rows, grid.cols, 60, 60);
        return grid.filledWords.TrueForAll(word =>
        {
            // The drag is given as an offset at 60 units a cell, the size the geometry was built
            // with: three columns to the right is (180, 0).
            var run = board.Select(word.First, (word.Last.Column - word.First.Column) * 60, (word.Last.Row - word.First.Row) * 60);
            var letters = string.Concat(Enumerable.Range(0, run.Length).Select(i => grid[run[i]].letter));
            return run.Last == word.Last && WordMatch.Find(letters, grid.filledWords)?.Word == word;
        });
    }

    /// <summary>How long the largest board takes. The target: under 5 ms in 99 of 100 cases.</summary>
    public static int Time()
    {
        var lists = WordLists();
        var times = new List<double>();
        for (var i = 0; i < 5000; i++)
        {
            var random = new Random(i);
            var request = Request(Extreme, lists[i % lists.Count], random);
            var start = Stopwatch.GetTimestamp();
            Grid.PrepareGrid(request, random);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        // The first 500 go while the times are still in running order, which drops the warm-up;
        // after sorting it would drop the quickest. Of the 4500 left, index 4455 is the 99 in 100.
        times = [.. times.Skip(500).Order()];
        Console.WriteLine($"11 x 13 Extreme: {times[times.Count / 2]:0.00} ms usually, {times[times.Count * 99 / 100]:0.00} ms in 99 of 100, {times[^1]:0.00} ms at most");
        return times[times.Count * 99 / 100] < 5 ? 0 : 1;
    }

    static GridRequest Request(Shape shape, string[] list, Random random)
    {
        // Shuffles a copy, since the caller's array is shared between boards and, in Check,
        // between threads.
        random.Shuffle(list = [.. list]);
        var longest = Grid.LongestWord(shape.Rows, shape.Columns);
        var words = new List<string>();
        foreach (var word in list.Where(word => word.Length <= longest))
        {
            // Words may fill three quarters of the cells, with shared letters counted twice: 5 x 5
            // allows 18 letters. A word too long for the rest is skipped, and shorter ones after
            // it still get their chance.
            var isRoomLeft = words.Sum(other => other.Length) + word.Length <= shape.Rows * shape.Columns * .75;
            if (words.Count < shape.Words && isRoomLeft && !words.Exists(other => other.Contains(word) || word.Contains(other)))
                words.Add(word);
        }
        return new(shape.Rows, shape.Columns, words)
        {
            Directions = shape.Directions,
            CrossWords = shape.CrossWords,
            SwappedDecoys = shape.Decoys,
            ShortDecoys = shape.Decoys,
            Camouflage = .75f,
        };
    }

    static List<string[]> WordLists()
    {
        var game = typeof(GridGenerator).Assembly;
        return
        [
            .. from name in game.GetManifestResourceNames()
               where name.StartsWith("words/", StringComparison.Ordinal)
               let text = new StreamReader(game.GetManifestResourceStream(name)!).ReadToEnd()
               select WordList.Read(text).All.Select(WordList.Letters).ToArray(),
        ];
    }
}
