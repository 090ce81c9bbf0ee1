using System.Diagnostics;
using GamePlayLogic;

namespace Gridlume.Bench;

/// <summary>Boards as the level tables ask for them, with the words of every theme and language.</summary>
public static class Boards
{
    /// <param name="Kind">Its table and difficulty.</param>
    sealed record Template(string Kind, Level Level);

    /// <param name="Covered">The share of the cells that words and decoys have.</param>
    /// <param name="IsStriped">Five words or more, and most of all, run the same way.</param>
    /// <param name="Borrows">A filler is a letter of the words too.</param>
    sealed record Result(Template Template, double Covered, bool IsStriped, bool Borrows, string? Fault);

    /// <summary>The targets: no board is short of a word, hides one from the drag, or spells what it must not.</summary>
    public static int Check(int count)
    {
        var (templates, lists) = (Templates(), WordLists());
        var results = Enumerable.Range(0, count).AsParallel().Select(i =>
        {
            var (template, random) = (templates[i % templates.Count], new Random(i));
            return Judge(template, Request(template.Level, lists[random.Next(lists.Count)], random), random);
        }).ToList();

        Console.WriteLine($"{"",-28}covered: mean, sparsest level    striped");
        foreach (var kind in results.GroupBy(result => result.Template.Kind).OrderBy(kind => kind.Key))
        {
            var sparsest = kind.GroupBy(result => result.Template).Min(level => level.Average(result => result.Covered));
            Console.WriteLine($"{kind.Key,-34}{kind.Average(result => result.Covered),7:0%}{sparsest,16:0%}{kind.Average(result => result.IsStriped ? 1 : 0),11:0.0%}");
        }
        var faults = results.Select(result => result.Fault).OfType<string>().ToList();
        faults.Take(20).ToList().ForEach(Console.WriteLine);
        Console.WriteLine($"{count} boards of {templates.Count} levels and {lists.Count} word lists, against {RudeWords.All.Count} rude words");
        Console.WriteLine($"{faults.Count} with a fault, {results.Count(result => result.Borrows)} with a filler that the words have too");
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>How long the largest boards take. The target: under 5 ms in 99 of 100 cases.</summary>
    public static int Time()
    {
        var (largest, lists) = (Templates().FindAll(template => template.Kind == "classic-3 Extreme"), WordLists());
        var times = new List<double>();
        for (var i = 0; i < 5000; i++)
        {
            var random = new Random(i);
            var request = Request(largest[i % largest.Count].Level, lists[random.Next(lists.Count)], random);
            // The same board three times: the quickest is the one that no other program has interrupted.
            times.Add(Enumerable.Range(0, 3).Min(_ => Milliseconds(request, seed: i)));
        }
        times = [.. times.Skip(500).Order()];
        var slow = times[times.Count * 99 / 100];
        Console.WriteLine($"11 x 13 Extreme: {times[times.Count / 2]:0.00} ms usually, {slow:0.00} ms in 99 of 100, {times[^1]:0.00} ms at most");
        return slow < 5 ? 0 : 1;
    }

    static double Milliseconds(GridRequest request, int seed)
    {
        var start = Stopwatch.GetTimestamp();
        GridGenerator.Generate(request, new Random(seed));
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static Result Judge(Template template, GridRequest request, Random random)
    {
        if (GridGenerator.Generate(request, random) is not { } grid)
            return new(template, 0, false, false, $"no board for {string.Join(' ', request.Words)}");

        var fault = grid.filledWords.Count < template.Level.TotalWords ? "short of words" : !Solvable(grid) ? "not solvable" : Unwanted(grid);
        var alike = grid.filledWords.CountBy(word => word.Direction).Max(direction => direction.Value);
        var letters = grid.cells.ToLookup(cell => cell.isFilled, cell => cell.letter);
        return new(template,
            Covered: letters[true].Count() / (double)grid.cells.Length,
            IsStriped: alike >= 5 && alike * 2 > grid.filledWords.Count,
            Borrows: letters[false].Intersect(letters[true]).Any(),
            Fault: fault is null ? null : $"{template.Kind} {template.Level.Id}, {string.Join(' ', request.Words)}: {fault}");
    }

    /// <summary>Every word can be selected by a drag from its first cell to its last.</summary>
    static bool Solvable(Grid grid)
    {
        var board = new DragGeometry(grid.rows, grid.cols, 60, 60);
        return grid.filledWords.TrueForAll(word =>
        {
            var run = board.Select(word.First, (word.Last.Column - word.First.Column) * 60, (word.Last.Row - word.First.Row) * 60, out _);
            var letters = string.Concat(Enumerable.Range(0, run.Length).Select(i => grid[run[i]].letter));
            return run.Last == word.Last && WordMatch.Find(letters, grid.filledWords)?.Word == word;
        });
    }

    /// <summary>Reads every run of the finished board, the slow way, so as not to take the game's own check at its word.</summary>
    static string? Unwanted(Grid grid)
    {
        var unwanted = RudeWords.All.Concat(grid.filledWords.Select(word => word.Text)).ToHashSet();
        var targets = grid.filledWords.ConvertAll(word => word.Cells.ToHashSet());
        foreach (var (first, step) in grid.AllCells.SelectMany(cell => WordDirections.All.Select(direction => (cell, direction.Step()))))
        {
            var (letters, plain) = ("", "");
            for (var last = first; grid.Contains(last); last += step)
            {
                letters += grid[last].letter;
                plain += "ÁÀÂÃÇÉÊÍÑÓÔÕÚÜ".IndexOf(letters[^1]) is >= 0 and var i ? "AAAACEEINOOOUU"[i] : letters[^1];
                if ((unwanted.Contains(letters) || unwanted.Contains(plain)) && !targets.Exists(cells => cells.Contains(first) && cells.Contains(last)))
                    return $"spells {letters} from {first}";
            }
        }
        return null;
    }

    static GridRequest Request(Level level, string list, Random random)
    {
        var (columns, rows) = (int.Parse(level.Size[0]), int.Parse(level.Size[1]));
        var words = WordList.Read(list).DrawLevel(level.WordsSlot, Grid.LongestWord(rows, columns), WordsFor.Players, random);
        return new(rows, columns, words.ConvertAll(WordList.Letters))
        {
            Directions = Level.Getdirections(level.Directions),
            CrossWords = level.CrossWords,
            SwappedDecoys = level.Swap,
            ShortDecoys = level.BeforeAfter,
            HasOwnLetters = true,
        };
    }

    static List<Template> Templates() =>
    [
        .. from file in Files("levels/", ".xml")
           let table = ClassicXMLData.Read(file.Text)
           from mode in Enum.GetValues<ModesForLevel>()
           from list in new[] { (Name: "", Levels: table.Ordinary(mode)), (Name: " special", Levels: table.Special(mode)) }
           from level in list.Levels
           select new Template($"{file.Name} {mode}{list.Name}", level),
    ];

    static List<string> WordLists() => [.. Files("words/", ".txt").Select(file => file.Text)];

    static IEnumerable<(string Name, string Text)> Files(string folder, string ending)
    {
        var game = typeof(GridGenerator).Assembly;
        return game.GetManifestResourceNames().Where(name => name.StartsWith(folder) && name.EndsWith(ending))
            .Select(name => (Path.GetFileNameWithoutExtension(name), Resources.ReadText(game, name)));
    }
}
