using System.Xml.Linq;
using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Sets up the level that the player chose: laid out anew, ready-made, or as it was left.</summary>
public sealed class LevelSetup : Component
{
    const string SavedGrid = "LastGameProgress.xml";

    /// <summary>How often other words are drawn when none fits on the board.</summary>
    const int Draws = 5;

    public required PuzzleBoard Board { get; init; }
    public required WordLineCreater Lines { get; init; }
    public required TargetList List { get; init; }
    public required WordCounter Counter { get; init; }
    public required CategoryBanner Banner { get; init; }
    public required LevelEntrance Entrance { get; init; }
    public required Praise Praise { get; init; }
    public required LevelSpentTimeController SpentTime { get; init; }
    public required PuzzlePause Pause { get; init; }

    /// <summary>The level is kept while it is played, so that it can be taken up again.</summary>
    public bool IsSaved { get; private set; }

    static SavedGame SavedGame => UserDataManager.instance.SavedGame;

    /// <summary>Loads the profile's current level. Whatever was left in the middle is given up for it.</summary>
    public void Load()
    {
        var profile = UserProfile.Instance;
        profile.IsCurrentSpecialLevel = profile.isSpecialLevel && SpecialLevels.Exist;
        profile.isSpecialLevel = false;
        SavedGame.removeCurrentXmlProgress();

        var grid = ReadyMade();
        profile.isResourceLevel = grid != null;
        if (grid == null && (grid = LayOut()) == null)
        {
            Run.Log.Error($"No board can be made of the words for level {UserProfile.CurrentLevel} of {UserProfile.category}.");
            StackManager.Instance.DeSpawnUIScreen();
            return;
        }
        IsSaved = UserProfile.CurrentGameMode == GameMode.Classic_WithoutTimer
            && !profile.isResourceLevel && !profile.IsCurrentSpecialLevel && GamePlayData.thisLevelData!.IsSaved;
        if (IsSaved)
        {
            SavedGame.ClassicProgressAddInXml(StoredBoard.Store(grid));
            XMLParser.SaveXML(grid.GridToXml(), SavedGrid, doEncrypt: true);
        }
        Show(grid, isResumed: false);
    }

    /// <summary>Takes up the classic level that was left in the middle. A damaged one is given up and begins anew.</summary>
    public void Resume()
    {
        if (SavedGame.Classic is not { } stored)
        {
            Load();
            return;
        }
        (UserProfile.CurrentGameMode, UserProfile.mode, UserProfile.category) = (stored.OtherMode, stored.Mode, stored.Category);
        (UserProfile.CurrentLevel, UserProfile.slotno) = (stored.Levelno, stored.SlotNo);
        if ((StoredBoard.Restore(stored) ?? StoredBoard.Restore(stored, XMLParser.Read(SavedGrid, isEncrypted: true, Grid.LoadLastGameProgress))) is not { } grid)
        {
            Load();
            return;
        }
        UserProfile.Instance.IsCurrentSpecialLevel = UserProfile.Instance.isResourceLevel = false;
        IsSaved = true;
        Show(grid, isResumed: true);
    }

    /// <summary>The same level from the start, on another board.</summary>
    public void Restart()
    {
        UserProfile.Instance.isSpecialLevel = UserProfile.Instance.IsCurrentSpecialLevel;
        Load();
    }

    /// <summary>Plays the ordinary level in place of the special one.</summary>
    public void SkipSpecial()
    {
        UserProfile.Instance.isSpecialLevel = false;
        Load();
    }

    public void Clear()
    {
        Board.Clear();
        Lines.Clear();
        List.Clear();
    }

    void Show(Grid grid, bool isResumed)
    {
        Clear();
        Board.Show(grid);
        var written = CSVManager.Instance.ClassicCategoryCSVDetails.Words.All.ToLookup(WordList.Letters);
        List.Show(grid.filledWords.ConvertAll(word => word.Text), word => written[word].FirstOrDefault(word).ToUpperInvariant());
        foreach (var word in grid.filledWords.Where(word => word.isCompleted))
        {
            var color = Lines.Colors.Next();
            Lines.CreateLineBetween_2Cells(new(word.First, word.Direction, word.Text.Length - 1), color, glows: false);
            List[word.Text]!.Strike(color, 0);
        }

        var found = grid.filledWords.Count(word => word.isCompleted);
        Banner.Show();
        Counter.Show(found, grid.filledWords.Count);
        var profile = UserProfile.Instance;
        (profile.CompleteLevelSpelCnt, profile.TotalLevelSpelCnt) = (found, grid.filledWords.Count);
        (profile.TournamentScore, profile.powerUsedCount, profile.RescueCount, profile.isAdSeenOnRescue) = (0, 0, 0, false);
        profile.CurrentGridSize = $"{grid.cols}X{grid.rows}";
        profile.isLevelComplete = false;
        profile.isProgressSave = true;
        Praise.Begin();
        Pause.Begin();
        SpentTime.Begin(isResumed);
        DynamicDifficulty.Begin();
        Entrance.Play(isResumed);
        LevelEvents.SendStart();
    }

    Grid? LayOut()
    {
        for (var i = 0; i < Draws; i++)
        {
            var level = UserProfile.Instance.IsCurrentSpecialLevel
                ? LevelReader.GetLevelData_Special(SpecialLevels.Number)
                : LevelReader.GetLevelData(UserProfile.CurrentLevel);
            GamePlayData.thisLevelData = level;
            var grid = Grid.PrepareGrid(new(int.Parse(level.matrix[1]), int.Parse(level.matrix[0]), [.. level.Answers.Select(WordList.Letters)])
            {
                Directions = level.lst_directions,
                CrossWords = level.crossWords_Count,
                SwappedDecoys = level.swap_Count,
                ShortDecoys = level.beforeAfter_Count,
                Camouflage = level.Camouflage,
                HasOwnLetters = UserProfile.language != Language.EN,
            }, Run.Random);
            if (grid != null)
                return grid;
        }
        return null;
    }

    /// <summary>The first levels of some themes have a board of their own.</summary>
    Grid? ReadyMade()
    {
        if (UserProfile.CurrentGameMode != GameMode.Classic_WithoutTimer || UserProfile.mode != DifficultyType.Easy || UserProfile.Instance.IsCurrentSpecialLevel)
            return null;
        var folder = UserProfile.language == Language.EN ? "Levels" : $"{UserProfile.language}-Levels";
        var path = $"Xmls/{folder}/{UserProfile.category}/{UserProfile.CurrentLevel}";
        return Run.Resources.Has(path)
            && StoredPuzzle.Read(XDocument.Parse(Run.Resources.Text(path)!).Root?.Element(StoredPuzzle.ElementName)) is { } stored
            ? StoredBoard.Restore(stored)
            : null;
    }
}
