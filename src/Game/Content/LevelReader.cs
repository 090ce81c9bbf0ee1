using static GamePlayLogic.WordDirection;

namespace Gridlume;

/// <summary>Turns a level number of the current mode into what its board is made from.</summary>
public static class LevelReader
{
    /// <summary>So many levels of a mode keep to plain words.</summary>
    private const int FirstLevels = 5;

    /// <summary>Stands in where the tables have nothing to play.</summary>
    private static readonly Level Plain = new() { Id = 1, MatrixSize = "5x7", TotalWords = 4, WordsSlot = "0,0,3,1", Directions = "0,1" };

    private static LevelSlotsManager Tables => LevelSlotsManager.Instance;

    private static ModesForLevel Difficulty => UserProfile.mode switch
    {
        DifficultyType.Medium => ModesForLevel.Medium,
        DifficultyType.Hard => ModesForLevel.Hard,
        DifficultyType.Extreme => ModesForLevel.Extreme,
        DifficultyType.Random => ModesForLevel.WithTimer,
        _ => ModesForLevel.Easy,
    };

    /// <summary>An ordinary level.</summary>
    public static LevelDetail GetLevelData(int LevelNo)
    {
        switch (UserProfile.CurrentGameMode)
        {
            case GameMode.Classic_WithTimer:
                return Classic(ModesForLevel.WithTimer);
            case GameMode.Classic_WithoutTimer:
                return Classic(Difficulty);
            case GameMode.Casual:
                return OnBoard(Tables.GetLevelDetailsForCasual(LevelNo), isFirst: LevelNo <= FirstLevels);
            case GameMode.RushMode:
                return OnBoard(Tables.GetLevelDetailsForRushMode(LevelNo));
            case GameMode.UpWord_Timer:
                return OnBoard(Tables.GetLevelDetailsForUpwordMode(LevelNo));
            case GameMode.UpWord_NoTimer:
                return GetBoard("5x7", ModesForLevel.Medium);
            case GameMode.DailyPuzzle when UserProfile.mode == DifficultyType.Easy:
                return GetBoard("6x6", ModesForLevel.Easy);
            case GameMode.DailyPuzzle when UserProfile.mode == DifficultyType.Medium:
                return GetBoard("8x8", ModesForLevel.Medium);
            case GameMode.DailyPuzzle:
                return GetBoard("10x10", ModesForLevel.Hard);
            default:
                return Request(null, ModesForLevel.Easy);
        }

        LevelDetail Classic(ModesForLevel mode) =>
            Request(
                TestLevels()?.Ordinary(mode).FirstOrDefault(level => level.Id == LevelNo) ?? Tables.GetLevelForClassicMode(LevelNo, mode),
                mode, isFirst: LevelNo <= FirstLevels);

        LevelDetail OnBoard(CasualLevelDetails? row, bool isFirst = false) =>
            Request(row is null ? null : Tables.GetLevelFromGrid(row.Grid, row.Mode), row?.Mode ?? ModesForLevel.Easy, isFirst);
    }

    /// <summary>The next board of a size and difficulty, with words of the current theme. Matches ask for theirs here.</summary>
    public static LevelDetail GetBoard(string grid, ModesForLevel mode) => Request(Tables.GetLevelFromGrid(grid, mode), mode);

    /// <summary>A level with a twist.</summary>
    /// <param name="LevelNo">In the extra modes the level number, otherwise its place among the mode's special levels, from 1.</param>
    public static LevelDetail GetLevelData_Special(int LevelNo)
    {
        var mode = UserProfile.CurrentGameMode == GameMode.Classic_WithTimer ? ModesForLevel.WithTimer : Difficulty;
        SpecialLevel? level;
        SubExtraMode twist;
        if (UserProfile.CurrentGameMode is GameMode.Classic_WithTimer or GameMode.Classic_WithoutTimer)
        {
            level = TestLevels()?.Special(mode).FirstOrDefault(level => level.Id == LevelNo) ?? Tables.GetLevelForClassicMode_Special(LevelNo, mode);
            twist = (SubExtraMode)(level?.ExtraModeId ?? 0);
        }
        else
        {
            var isCasual = UserProfile.CurrentGameMode == GameMode.Casual;
            twist = isCasual ? (SubExtraMode)Run.Current.Preferences.GetInt("ExtraModeToLoad_Casual")
                : Enum.TryParse<SubExtraMode>(UserProfile.CurrentSpecialMode, ignoreCase: true, out var chosen) ? chosen : SubExtraMode.UpperLower;
            var row = isCasual ? Tables.GetLevelDetailsForCasual_Special(LevelNo) : Tables.GetLevelDetailsForExtraMode(LevelNo, twist);
            mode = row?.Mode ?? mode;
            level = row is null ? null : Tables.GetLevelFromGrid_Special(row.Grid, mode);
        }
        // Only English has words short and well-known enough to be found from memory.
        if (twist == SubExtraMode.FindTheWord && CSVManager.LanguageCode != "EN" && UserProfile.CurrentGameMode != GameMode.ExtraMode)
            twist = (SubExtraMode)Run.Current.Random.Next(2);

        var detail = Request(level, mode, isFirst: false, twist);
        detail.SpecialModeId = (int)twist;
        return detail;
    }

    private static LevelDetail Request(Level? level, ModesForLevel mode, bool isFirst = false, SubExtraMode? twist = null)
    {
        if (level is null)
        {
            Run.Current.Log.Error("<b>LEVELDATA NULL</b>");
            level = Plain;
        }
        var detail = new LevelDetail
        {
            matrix = level.Size,
            Answers = Words(level, mode, isFirst, twist),
            totalWords = level.TotalWords,
            swap_Count = level.Swap,
            beforeAfter_Count = level.BeforeAfter,
            crossWords_Count = level.CrossWords,
            lst_directions = Level.ReadDirections(level.Directions),
            timerSlot = level.TimerSlot,
            IsSaved = UserProfile.Instance.isResouceLevel && UserProfile.CurrentGameMode != GameMode.Multiplayer,
        };
        if (UserProfile.CurrentLevel == 1 && Run.Current.Preferences.GetInt("setGamePlayDragHelp") == 0)
        {
            // The first lesson can only show a drag to the right or down, and a crossing word may run anywhere.
            detail.lst_directions = [Left_to_Right, Top_to_Bottom];
            detail.crossWords_Count = 0;
        }
        return detail;
    }

    private static List<string> Words(Level level, ModesForLevel mode, bool isFirst, SubExtraMode? twist)
    {
        var isEasy = mode is ModesForLevel.Easy or ModesForLevel.WithTimer;
        var whom = twist == SubExtraMode.FindTheWord ? WordsFor.Anyone
            : !isFirst ? WordsFor.Players
            : isEasy ? WordsFor.Beginners
            : WordsFor.Anyone;
        // So a theme still has something new for whoever comes back to it at the next difficulty.
        var commonShare = isEasy ? 75 : mode == ModesForLevel.Medium ? 60 : 45;
        var longest = GamePlayLogic.Grid.LongestWord(int.Parse(level.Size[1]), int.Parse(level.Size[0]));
        return CSVManager.Instance.ClassicCategoryCSVDetails.Words.DrawLevel(level.WordsSlot, longest, whom, Run.Current.Random, commonShare);
    }

    /// <summary>Levels that a developer put into the save folder to try them.</summary>
    private static LevelTable? TestLevels() => UserProfile.Instance.isResouceLevel ? null
        : XMLParser.Read($"Levels/{UserProfile.category}.xml", isEncrypted: true, document => LevelTable.Read(document.ToString()));
}
