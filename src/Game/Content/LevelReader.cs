using static GamePlayLogic.WordDirection;

namespace Gridlume;

/// <summary>Turns a level number of the current mode into what its board is made from.</summary>
public static class LevelReader
{
    /// <summary>So many levels at the start of a theme, and of the casual road, keep to plain words.</summary>
    const int FirstLevels = 5;

    /// <summary>Stands in where the tables have nothing to play.</summary>
    static readonly Level Plain = new() { Id = 1, MatrixSize = "5x7", TotalWords = 4, WordsSlot = "0,0,3,1", Directions = "0,1" };

    static LevelSlotsManager Tables => LevelSlotsManager.Instance;

    static ModeRow Mode => PuzzleModes.Of(UserProfile.CurrentGameMode);

    internal static ModesForLevel Difficulty => UserProfile.mode switch
    {
        DifficultyType.Medium => ModesForLevel.Medium,
        DifficultyType.Hard => ModesForLevel.Hard,
        DifficultyType.Extreme => ModesForLevel.Extreme,
        DifficultyType.Random => ModesForLevel.WithTimer,
        _ => ModesForLevel.Easy,
    };

    /// <summary>An ordinary level.</summary>
    public static LevelDetail GetLevelData(int LevelNo) => Mode.Level(LevelNo);

    /// <summary>A level with a twist.</summary>
    /// <param name="LevelNo">In the extra modes the level number, otherwise its place among the mode's special levels, from 1.</param>
    public static LevelDetail GetLevelData_Special(int LevelNo) => (Mode.SpecialLevel ?? Mode.Level)(LevelNo);

    /// <summary>The next board of a size and difficulty, with words of the current theme. Matches ask for theirs here.</summary>
    public static LevelDetail GetBoard(string grid, ModesForLevel mode) => Request(Tables.GetLevelFromGrid(grid, mode), mode);

    /// <summary>One large board, or three small ones that go by the numbers 10 to 12. Nothing asks for them: matches are dealt theirs.</summary>
    internal static LevelDetail Match(int levelNo) => (UserProfile.multiplayerSubmode, levelNo) switch
    {
        _ when !UserProfile.Instance.isResouceLevel => GetBoard("11x13", ModesForLevel.Hard),
        (MultiPlayer_SubMode.Mode1, _) when TestSettings.isTesterCopy => GetBoard("11x13", ModesForLevel.Hard),
        (MultiPlayer_SubMode.Mode1, _) or (MultiPlayer_SubMode.Mode2, 10) => GetBoard("5x5", ModesForLevel.Easy),
        (MultiPlayer_SubMode.Mode2, 11) => GetBoard("6x6", ModesForLevel.Easy),
        (MultiPlayer_SubMode.Mode2, 12) => GetBoard("7x7", ModesForLevel.Easy),
        _ => Request(null, ModesForLevel.Easy),
    };

    internal static LevelDetail DailyPuzzle(int levelNo) =>
        TestLevels.GetDailyPuzzleLevelData(levelNo) is { } tried ? Request(tried, Difficulty)
        : GetBoard(Daily(UserProfile.mode).Grid, Daily(UserProfile.mode).Mode);

    /// <summary>How many words a daily puzzle would have that began now.</summary>
    public static int WordsOfNextDaily(DifficultyType difficulty) =>
        Tables.PeekLevelFromGrid(Daily(difficulty).Grid, Daily(difficulty).Mode)?.TotalWords ?? Plain.TotalWords;

    static (string Grid, ModesForLevel Mode) Daily(DifficultyType difficulty) => difficulty switch
    {
        DifficultyType.Medium => ("8x8", ModesForLevel.Medium),
        DifficultyType.Hard => ("10x10", ModesForLevel.Hard),
        _ => ("6x6", ModesForLevel.Easy),
    };

    internal static LevelDetail Classic(int levelNo, ModesForLevel mode)
    {
        var level = TestLevels.GetClassicLevelData(levelNo) ?? Tables.GetLevelForClassicMode(levelNo, mode);
        return Request(level, mode, IsFirst(levelNo));
    }

    internal static LevelDetail ClassicSpecial(int number, ModesForLevel mode)
    {
        var level = TestLevels.GetClassicLevelData_Special(number) ?? Tables.GetLevelForClassicMode_Special(number, mode);
        // Only the first special level of a difficulty comes among the first levels.
        return Request(level, mode, isFirst: number == 1, InLanguage((SubExtraMode)(level?.ExtraModeId ?? 0)));
    }

    internal static bool IsFirst(int levelNo) => levelNo <= FirstLevels;

    internal static LevelDetail OnRoad(CasualLevelDetails? stop, bool isFirst = false) =>
        stop is null ? Request(null, ModesForLevel.Easy) : Request(Tables.GetLevelFromGrid(stop.Grid, stop.Mode), stop.Mode, isFirst);

    /// <summary>Some boards of the extra modes exist only among the special ones.</summary>
    internal static LevelDetail Untwisted(CasualLevelDetails? stop) =>
        stop is null ? Request(null, ModesForLevel.Easy)
        : Request(Tables.GetLevelFromGrid(stop.Grid, stop.Mode) ?? Tables.GetLevelFromGrid_Special(stop.Grid, stop.Mode), stop.Mode);

    internal static LevelDetail Twisted(CasualLevelDetails? stop, SubExtraMode twist, bool isFirst = false) =>
        stop is null ? Request(null, ModesForLevel.Easy, twist: twist)
        : Request(Tables.GetLevelFromGrid_Special(stop.Grid, stop.Mode), stop.Mode, isFirst, twist);

    /// <summary>Outside English, special levels do without finding words from memory.</summary>
    internal static SubExtraMode InLanguage(SubExtraMode twist) =>
        twist == SubExtraMode.FindTheWord && CSVManager.LanguageCode != "EN" ? (SubExtraMode)Run.Current.Random.Next(2) : twist;

    internal static LevelDetail Request(Level? level, ModesForLevel mode, bool isFirst = false, SubExtraMode? twist = null)
    {
        if (level is null)
        {
            Run.Current.Log.Error("<b>LEVELDATA NULL</b>");
            level = Plain;
        }
        // The first lesson can only show a drag to the right or down, and a crossing word may run anywhere.
        var isLesson = UserProfile.CurrentLevel == 1 && Lesson.Drag.IsDue;
        return new()
        {
            matrix = level.Size,
            Answers = twist == SubExtraMode.FindTheWord ? GetWords_findTheWord(level) : GetWords(level, mode, isFirst),
            totalWords = level.TotalWords,
            swap_Count = level.Swap,
            beforeAfter_Count = level.BeforeAfter,
            crossWords_Count = isLesson ? 0 : level.CrossWords,
            SpecialModeId = (int)(twist ?? 0),
            lst_directions = isLesson ? [Left_to_Right, Top_to_Bottom] : Level.Getdirections(level.Directions),
            timerSlot = level.TimerSlot,
            IsSaved = UserProfile.Instance.isResouceLevel && UserProfile.CurrentGameMode != GameMode.Multiplayer,
        };
    }

    static List<string> GetWords(Level level, ModesForLevel mode, bool isFirst)
    {
        var isEasy = mode is ModesForLevel.Easy or ModesForLevel.WithTimer;
        var whom = isFirst && isEasy ? WordsFor.Beginners
            : isFirst ? WordsFor.Anyone
            : WordsFor.Players;
        // Harder levels use rarer words, so that a theme still has new ones for whoever comes back to it.
        var commonShare = isEasy ? 75 : mode == ModesForLevel.Medium ? 60 : 45;
        return CSVManager.Instance.ClassicCategoryCSVDetails.Words.DrawLevel(level.WordsSlot, LongestWord(level), whom, Run.Current.Random, commonShare);
    }

    static List<string> GetWords_findTheWord(Level level) =>
        WordList.FillSlot(level.WordsSlot, LongestWord(level), CSVManager.Instance.GetWordsList_FindTheWord);

    static int LongestWord(Level level) => GamePlayLogic.Grid.LongestWord(int.Parse(level.Size[1]), int.Parse(level.Size[0]));
}
