using System.Collections.Concurrent;
using System.Xml;
using System.Xml.Linq;
using GamePlayLogic;
using static Gridlume.Tests.Shipped;

namespace Gridlume.Tests;

/// <summary>Checks the words and levels that the game ships with.</summary>
public class ContentTests
{
    static readonly (string Name, string[] Modes)[] Themes =
        [.. Read("categories.txt").Split('\n').Where(line => line.Length > 0 && line[0] != '#')
            .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).Select(line => (line[1], line[2..]))];

    static readonly (string Name, ClassicXMLData Levels)[] Tables =
        [.. In("levels").Where(name => name.EndsWith(".xml"))
            .Select(name => (name[7..^4], ClassicXMLData.Read(Read(name), entry => Assert.Fail($"{name}: {entry}"))))];

    /// <summary>The word lists that the themes promise, in all languages.</summary>
    static readonly (string Language, string File)[] Lists =
    [
        .. from locale in LocaleData.LocaleManagerData
           from theme in Themes
           where locale.languageLocale == "EN" || theme.Modes.Contains("languages")
           select (locale.languageLocale, ListOf(locale.languageLocale, theme.Name)),
    ];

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
        Assert.Equal(Lists.Select(list => list.File).Order(), In("words").Order());
        List<string> faults = [];
        foreach (var (language, file) in Lists)
        {
            var text = Read(file);
            string[] all = [.. WordList.Read(text, word => faults.Add($"{file}: {word}")).All];
            var alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZ" + language switch { "ES" => "ÁÉÍÑÓÚÜ", "PT" => "ÁÂÃÇÉÊÍÓÔÕÚ", _ => "" };
            var rude = Entries(Read("blocked/EN.txt")).Concat(Entries(Read($"blocked/{language}.txt"))).ToHashSet();

            faults.AddRange(all.Select(WordList.Letters).Where(word => word.Length < 3 || !word.All(alphabet.Contains) || rude.Contains(word)).Select(word => $"{file}: {word}"));
            faults.AddRange(Entries(text).CountBy(word => word).Where(word => word.Value > 1).Select(word => $"{file}: {word.Key} twice"));
            if (all.Length < (language == "EN" ? 200 : 180))
                faults.Add($"{file}: {all.Length} words");
            // A first level asks for three of a length. Only the English lists keep words apart for it.
            var first = WordList.Read(text.Split("# common")[0]).All.ToLookup(word => WordList.Letters(word).Length);
            if (language == "EN" && (first[4].Count() < 9 || first[5].Count() < 9))
                faults.Add($"{file}: few first words");
        }
        Assert.Empty(faults);
    }

    [Fact]
    public void A_word_is_spelled_the_same_in_every_theme()
    {
        var spellings = from list in Lists
                        from word in WordList.Read(Read(list.File)).All
                        group word.ToLowerInvariant() by (list.Language, WordList.Letters(word));
        Assert.DoesNotContain(spellings, same => same.Distinct().Count() > 1);
    }

    [Fact]
    public void Every_level_finds_its_words_in_every_theme()
    {
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(Lists.Index(), list =>
        {
            var words = WordList.Read(Read(list.Item.File));
            var toRemember = new ExtraMode_3_Words(words);
            var random = new Random(list.Index);
            var number = 0;
            foreach (var (table, level, mode) in AllLevels())
            {
                var (columns, rows) = (int.Parse(level.Size[0]), int.Parse(level.Size[1]));
                var whom = level.Id <= 5 && table.StartsWith("classic") ? WordsFor.Beginners : WordsFor.Players;
                var drawn = mode == ModesForLevel.EXTM2 || level is SpecialLevel { ExtraModeId: (int)SubExtraMode.FindTheWord }
                    ? WordList.FillSlot(level.WordsSlot, Grid.LongestWord(rows, columns), (length, count, others) => toRemember.Draw(length, count, random, others))
                    : words.DrawLevel(level.WordsSlot, Grid.LongestWord(rows, columns), whom, random);
                string[] answers = [.. drawn.Select(WordList.Letters)];

                var name = $"{list.Item.File}, {table} {mode} {level.Id}: {string.Join(' ', answers)}";
                if (answers.Length != level.TotalWords || answers.Length == 0)
                    faults.Add($"{name}: not {level.TotalWords} words");
                if (answers.Any(word => word.Length > Grid.LongestWord(rows, columns)))
                    faults.Add($"{name}: too long");
                if (answers.Where((word, i) => answers[..i].Any(other => WordList.Overlap(word, other))).Any())
                    faults.Add($"{name}: one hides in another");

                // Laying out a board takes longest, so each list does its share of them.
                if (++number % Lists.Length != list.Index)
                    continue;
                var request = new GridRequest(rows, columns, answers)
                {
                    Directions = Level.Getdirections(level.Directions),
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
    [InlineData("EN", "Animals", 1, "0_0", "2_0")]
    [InlineData("EN", "Nature", 2, "1_1", "4_1")]
    [InlineData("EN", "IntheHouse", 2, "1_1", "4_1")]
    [InlineData("EN", "Food", 2, "0_0", "5_0")]
    [InlineData("EN", "RoadTrip", 2, "6_0", "6_4")]
    [InlineData("EN", "Shopping", 2, "1_1", "4_1")]
    [InlineData("ES", "Animals", 1, "0_0", "0_3")]
    [InlineData("ES", "Nature", 2, "2_0", "2_3")]
    [InlineData("ES", "IntheHouse", 2, "1_1", "4_1")]
    [InlineData("PT", "Animals", 1, "0_0", "0_3")]
    [InlineData("PT", "Nature", 2, "1_0", "1_3")]
    [InlineData("PT", "IntheHouse", 2, "1_1", "4_1")]
    public void Ready_made_boards_are_clean_and_hold_the_lessons_word_where_it_is_taught(string language, string theme, int taught, string first, string last)
    {
        using var session = new Session();
        var known = Entries(Read(ListOf(language, theme)).Split("# uncommon")[0]).ToHashSet();
        for (var level = 1; level <= 5; level++)
        {
            var file = $"Xmls/{(language == "EN" ? "" : language + "-")}Levels/{theme}/{level}.xml";
            var grid = StoredBoard.Restore(StoredPuzzle.Read(XElement.Parse(Read(file)).Element(StoredPuzzle.ElementName))!)!;
            var words = grid.filledWords.ConvertAll(word => word.Text);

            Assert.Equal((7, 5), (grid.rows, grid.cols));
            Assert.Subset(known, words.ToHashSet());
            Assert.Null(new BoardCheck(words).FaultIn(grid)?.Text);
            if (level == 1)
                Assert.Equal((first, last), ($"{grid.filledWords[taught - 1].First}", $"{grid.filledWords[taught - 1].Last}"));
        }
    }

    static string ListOf(string language, string theme) => language == "EN" ? $"words/{theme}.txt" : $"words/{language}/{theme}.txt";

    static IEnumerable<string> Entries(string list) =>
        list.Split('\n').Where(line => !line.StartsWith('#')).SelectMany(line => line.Split(',')).Select(WordList.Letters).Where(word => word != "");

    static IEnumerable<(string Table, Level Level, ModesForLevel Mode)> AllLevels() =>
        from table in Tables
        from mode in Enum.GetValues<ModesForLevel>()
        from level in table.Levels.Ordinary(mode).Concat(table.Levels.Special(mode))
        select (table.Name, level, mode);
}
