using System.Collections.Concurrent;
using System.Xml;
using System.Xml.Linq;
using GamePlayLogic;

namespace Gridlume.Tests.Content;

/// <summary>Checks the words and levels that the game ships with.</summary>
public class ContentTests
{
    static readonly System.Reflection.Assembly Game = typeof(Launch).Assembly;

    static readonly (string Name, string[] Modes)[] Themes =
        [.. Read("categories.txt").Split('\n').Where(line => line.Length > 0 && line[0] != '#')
            .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).Select(line => (line[1], line[2..]))];

    static readonly (string Name, ClassicXMLData Levels)[] Tables =
        [.. Game.GetManifestResourceNames().Where(name => name.StartsWith("levels/") && name.EndsWith(".xml"))
            .Select(name => (name[7..^4], ClassicXMLData.Read(Read(name), entry => Assert.Fail($"{name}: {entry}"))))];

    [Fact]
    public void Themes_stand_where_save_files_and_seasons_look_for_them()
    {
        var ids = Read("categories.txt").Split('\n').Where(line => line.Length > 0 && line[0] != '#').Select(line => int.Parse(line.Split(' ')[0]));
        Assert.Equal(Enumerable.Range(1, Themes.Length), ids);
        Assert.True(Themes.Length >= 51);
        Assert.All(Themes, theme => XmlConvert.VerifyNCName(theme.Name));

        (int, string)[] seasons = [(22, "FathersDay"), (24, "MothersDay"), (37, "Christmas"), (38, "Halloween"), (39, "ThanksGiving"), (40, "Valentine")];
        Assert.All(seasons, season => Assert.Equal(season.Item2, Themes[season.Item1 - 1].Name));
        Assert.All(["Animals", "Valentine"], name => Assert.Superset(new HashSet<string> { "extra", "rising" }, Themes.Single(theme => theme.Name == name).Modes.ToHashSet()));
        Assert.All(["Nature", "IntheHouse", "Food", "RoadTrip", "Shopping"], name => Assert.Contains(Themes, theme => theme.Name == name));
    }

    [Fact]
    public void Every_theme_has_good_words_enough()
    {
        List<string> faults = [];
        foreach (var (theme, _) in Themes)
        {
            var text = Read($"words/{theme}.txt");
            var list = WordList.Read(text, word => faults.Add($"{theme}: {word}"));
            string[] all = [.. list.All];

            faults.AddRange(all.Where(word => word.Any(c => !char.IsAsciiLetter(c) && c != ' ') || WordList.Letters(word).Length < 3).Select(word => $"{theme}: {word}"));
            faults.AddRange(text.Split('\n').Where(line => !line.StartsWith('#')).SelectMany(line => line.Split(',')).Select(WordList.Letters)
                .Where(word => word != "").GroupBy(word => word).Where(same => same.Count() > 1).Select(same => $"{theme}: {same.Key} twice"));
            if (all.Length < 200)
                faults.Add($"{theme}: {all.Length} words");
            // A first level asks for three of a length.
            var first = WordList.Read(text.Split("# common")[0]).All.ToLookup(word => WordList.Letters(word).Length);
            if (first[4].Count() < 9 || first[5].Count() < 9)
                faults.Add($"{theme}: few first words");
        }
        Assert.Empty(faults);
    }

    [Fact]
    public void Every_level_finds_its_words_in_every_theme()
    {
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(Themes.Index(), theme =>
        {
            var words = WordList.Read(Read($"words/{theme.Item.Name}.txt"));
            var random = new Random(theme.Index);
            var number = 0;
            foreach (var (table, level, mode) in AllLevels())
            {
                var (columns, rows) = (int.Parse(level.Size[0]), int.Parse(level.Size[1]));
                var whom = mode == ModesForLevel.EXTM2 ? WordsFor.Anyone : level.Id <= 5 && table.StartsWith("classic") ? WordsFor.Beginners : WordsFor.Players;
                string[] answers = [.. words.DrawLevel(level.WordsSlot, Grid.LongestWord(rows, columns), whom, random).Select(WordList.Letters)];

                var name = $"{theme.Item.Name}, {table} {mode} {level.Id}: {string.Join(' ', answers)}";
                if (answers.Length != level.TotalWords || answers.Length == 0)
                    faults.Add($"{name}: not {level.TotalWords} words");
                if (answers.Any(word => word.Length > Grid.LongestWord(rows, columns)))
                    faults.Add($"{name}: too long");
                if (answers.Where((word, i) => answers[..i].Any(other => WordList.Overlap(word, other))).Any())
                    faults.Add($"{name}: one hides in another");

                // Laying out a board takes longest, so each theme does its share of them.
                if (++number % Themes.Length != theme.Index)
                    continue;
                var request = new GridRequest(rows, columns, answers)
                {
                    Directions = Level.ReadDirections(level.Directions),
                    CrossWords = level.CrossWords,
                    SwappedDecoys = level.Swap,
                    ShortDecoys = level.BeforeAfter,
                };
                if (Grid.PrepareGrid(request, random)!.filledWords.Count != answers.Length)
                    faults.Add($"{name}: don't fit the board");
            }
        });
        Assert.Empty(faults);
    }

    [Fact]
    public void Every_road_leads_over_boards_that_exist()
    {
        List<string> faults = [];
        foreach (var (file, levels) in new[]
        {
            ("casual", 500), ("casual-special", 56), ("rush", 300), ("rising", 300), ("extra-upperlower", 120), ("extra-fill", 120), ("extra-find", 120),
        })
        {
            var list = new CasualLevelScriptable(Read($"levels/{file}.csv"), 15, faults.Add);
            for (var level = 1; level <= levels; level++)
            {
                var row = list[level]!;
                var table = Tables.SingleOrDefault(table => table.Name == row.Grid).Levels;
                var isSpecial = file.Contains("special") || file.Contains("extra");
                if (row.Id != level || table is null || (isSpecial ? table.Special(row.Mode).Count : table.Ordinary(row.Mode).Count) < 5)
                    faults.Add($"{file} {level}: {row}");
            }
        }
        Assert.Empty(faults);
    }

    [Fact]
    public void Levels_begin_gently()
    {
        var classic = Tables.Where(table => table.Name.StartsWith("classic")).SelectMany(table => (Level[])
            [table.Levels.Ordinary(ModesForLevel.Easy)[0], table.Levels.Ordinary(ModesForLevel.WithTimer)[0]]);
        var first = classic.Append(Tables.Single(table => table.Name == "5x5").Levels.Ordinary(ModesForLevel.Easy)[0]);
        Assert.All(first, level => Assert.Equal((0, "0,1", 3), (level.CrossWords, level.Directions, level.TotalWords)));
    }

    [Theory]
    [InlineData("Animals", 1, "0_0", "2_0")]
    [InlineData("Nature", 2, "1_1", "4_1")]
    [InlineData("IntheHouse", 2, "1_1", "4_1")]
    [InlineData("Food", 2, "0_0", "5_0")]
    [InlineData("RoadTrip", 2, "6_0", "6_4")]
    [InlineData("Shopping", 2, "1_1", "4_1")]
    public void Ready_made_boards_hold_each_word_once_and_the_lessons_word_where_it_is_taught(string theme, int taught, string first, string last)
    {
        var known = WordList.Read(Read($"words/{theme}.txt").Split("# uncommon")[0]).All.Select(WordList.Letters).ToHashSet();
        for (var level = 1; level <= 5; level++)
        {
            var board = XElement.Parse(Read($"Xmls/Levels/{theme}/{level}.xml")).Element("Classic_Current_Details")!;
            var grid = new Grid(7, 5);
            var letters = board.Element("grid")!.Value.Split(',');
            for (var i = 0; i < grid.cells.Length; i++)
                grid.cells[i].letter = letters[i][0];

            var words = board.Element("Hint")!.Elements().ToList();
            foreach (var word in words)
            {
                var name = (string)word.Attribute("Name")!;
                Assert.Contains(name, known);
                var (from, to) = Assert.Single(Find(grid, name));
                Assert.Equal((Cell.Parse((string)word.Attribute("first")!), Cell.Parse((string)word.Attribute("last")!)), (from, to));
            }
            if (level == 1)
                Assert.Equal((first, last), ((string)words[taught - 1].Attribute("first")!, (string)words[taught - 1].Attribute("last")!));
        }
    }

    static IEnumerable<(Cell First, Cell Last)> Find(Grid grid, string text) =>
        from row in Enumerable.Range(0, grid.rows)
        from column in Enumerable.Range(0, grid.cols)
        from direction in WordDirections.All
        let word = new WORD(text, new(row, column), direction)
        where word.Cells.All(grid.Contains) && word.Cells.Select(cell => grid[cell].letter).SequenceEqual(text)
        select (word.First, word.Last);

    static IEnumerable<(string Table, Level Level, ModesForLevel Mode)> AllLevels() =>
        from table in Tables
        from mode in Enum.GetValues<ModesForLevel>()
        from level in table.Levels.Ordinary(mode).Concat(table.Levels.Special(mode))
        select (table.Name, level, mode);

    static string Read(string name)
    {
        using var reader = new StreamReader(Game.GetManifestResourceStream(name)!);
        return reader.ReadToEnd();
    }
}
