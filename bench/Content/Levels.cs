/*
 * Measures how quickly themes and level requests are read, and whether the words in them suffice
 * and vary. Check first reads the words of each theme, then asks LevelReader for levels across
 * modes, difficulties and themes, by setting the static fields of UserProfile that describe the
 * current game. KeepsWordsApart then starts a game of its own for each language and seed, and
 * Roads looks there for the word that recurs most. A missed target in either part makes the result
 * 1.
 */
using System.Diagnostics;

namespace Gridlume.Bench;

public static class Levels
{
    static readonly GameMode[] Modes =
    [
        GameMode.Classic_WithTimer, GameMode.Classic_WithoutTimer, GameMode.Casual, GameMode.DailyPuzzle, GameMode.ExtraMode,
        GameMode.Multiplayer, GameMode.UpWord_Timer, GameMode.RushMode, GameMode.UpWord_NoTimer,
    ];

    /// <summary>
    /// Asks for levels of every mode and theme, as a player would come to them. The targets: none short of words, a theme read in under
    /// 5 ms, a level in under 1 ms after that.
    /// </summary>
    public static int Check(int count)
    {
        using var folder = new TemporaryFolder();
        using var run = new Run(new() { DataFolder = folder.Path, Seed = 1, Content = typeof(Launch).Assembly });
        var themes = CSVManager.Instance;
        List<double> reading = [], asking = [];
        var shortOfWords = 0;
        // Lives since the start of a game.
        _ = UserProfile.Instance;

        foreach (var theme in themes.AllFilesData)
        {
            var start = Stopwatch.GetTimestamp();
            _ = theme.Words;
            reading.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        // One index sets it all: the mode changes with each level, the difficulty every 9, the
        // theme every 100. Level 250 is RushMode at difficulty 4, in the theme at index 2, with
        // number 1 + 50 / 9 * 7 = 36.
        for (var i = 0; i < count; i++)
        {
            UserProfile.CurrentGameMode = Modes[i % Modes.Length];
            UserProfile.mode = (DifficultyType)(1 + i / Modes.Length % 4);
            UserProfile.CurrentSpecialMode = ((SubExtraMode)(i % 3)).ToString();
            UserProfile.category = themes.AllFilesData[i / 100 % themes.AllFilesData.Count].Name;
            var number = UserProfile.CurrentLevel = 1 + i % 100 / Modes.Length * 7;

            var start = Stopwatch.GetTimestamp();
            var level = UserProfile.CurrentGameMode switch
            {
                GameMode.ExtraMode => LevelReader.GetLevelData_Special(number),
                GameMode.Multiplayer => LevelReader.GetBoard("11x13", ModesForLevel.Hard),
                _ => LevelReader.GetLevelData(number),
            };
            asking.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            // A request for no words at all counts as short too, as zero answers would otherwise
            // suffice for it.
            if (level.Answers.Count < level.totalWords || level.totalWords == 0)
                shortOfWords++;
        }

        Console.WriteLine($"{count} levels in {reading.Count} themes, {shortOfWords} short of words");
        Console.WriteLine($"reading a theme: {Figures(reading)}");
        Console.WriteLine($"level number to request: {Figures(asking)}");
        // KeepsWordsApart comes first so that its line is printed even when another target is
        // missed. One theme in ten may take longer to read, and one level in a hundred longer to
        // ask for.
        return KeepsWordsApart() && shortOfWords == 0 && reading.Order().ElementAt(reading.Count * 9 / 10) < 5 && asking.Order().ElementAt(count * 99 / 100) < 1 ? 0 : 1;
    }

    /// <summary>Plays the classic roads of all themes, each with the words that the one before has left.</summary>
    /// <returns>Whether a word comes in at most 8 of a road's 20 levels, and in the usual theme in 5.</returns>
    static bool KeepsWordsApart()
    {
        // Five seeds for each language, so that one lucky draw doesn't decide.
        var games = from locale in LocaleData.LocaleManagerData from seed in Enumerable.Range(1, 5) select (locale.languageLocale, seed);
        // A theme's name includes its language here. Each keeps only its worst road over all seeds
        // and difficulties; sorted by that, the middle one is the usual theme and the last the
        // worst.
        var themes = games.AsParallel().Select(game => Roads(game.languageLocale, game.seed)).ToList().SelectMany(roads => roads)
            .GroupBy(road => road.Theme, (_, roads) => roads.MaxBy(road => road.Levels)!).OrderBy(road => road.Levels).ToList();
        var (usual, worst) = (themes[themes.Count / 2], themes[^1]);
        Console.WriteLine($"a word comes in up to {usual.Levels} of a road's 20 levels in the usual theme, in {worst.Levels} at most ({worst.Word}, {worst.Theme} {worst.Difficulty})");
        return worst.Levels <= 8 && usual.Levels <= 5;
    }

    /// <param name="Word">The one that comes in the most levels.</param>
    sealed record Road(string Theme, DifficultyType Difficulty, string Word, int Levels);

    static List<Road> Roads(string language, int seed)
    {
        using var folder = new TemporaryFolder();
        using var run = new Run(new() { DataFolder = folder.Path, Seed = seed, Content = typeof(Launch).Assembly });
        _ = UserProfile.Instance;
        // Has to be set before the themes are listed below, so that they are asked for in this
        // language.
        run.Preferences.SetString("CurrentLanguageShortFrom", language);
        UserProfile.CurrentGameMode = GameMode.Classic_WithoutTimer;
        List<Road> roads = [];
        foreach (var theme in CSVManager.Instance.AllFilesData.Where(theme => CSVManager.Instance.IsPlayable(theme.Name)))
        {
            UserProfile.category = theme.Name;
            // The loop counts in UserProfile.mode itself, since that is the difficulty of the
            // current game.
            for (UserProfile.mode = DifficultyType.Easy; UserProfile.mode <= DifficultyType.Extreme; UserProfile.mode++)
            {
                // Asks for levels 1 to 20 in order, as each is to get words that the earlier ones
                // have left. A word among the answers of levels 2, 7 and 15 counts 3.
                var (word, levels) = Enumerable.Range(1, 20).SelectMany(level => LevelReader.GetLevelData(level).Answers).CountBy(word => word).MaxBy(word => word.Value);
                roads.Add(new($"{language} {theme.Name}", UserProfile.mode, word, levels));
            }
        }
        return roads;
    }

    static string Figures(List<double> times)
    {
        // The first time is set apart as the cold one, so at least two are needed, still in the
        // order they were taken.
        var later = times.Skip(1).Order().ToList();
        return $"{later[later.Count / 2]:0.000} ms usually, {later[later.Count * 99 / 100]:0.000} ms in 99 of 100, {times[0]:0.0} ms the first time";
    }
}
