using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// The door to the puzzle screen. What other screens ask of it is handed on to whose business it is: <see cref="LevelSetup"/>,
/// <see cref="LevelEnd"/>, <see cref="PuzzlePause"/> and so on.
/// </summary>
public sealed partial class GamePlay : GamePlayData
{
    public required PuzzleBoard Board { get; init; }
    public required WordLineCreater Lines { get; init; }
    public required FingerMoveDirection Drag { get; init; }
    public required WordFound Found { get; init; }
    public required LevelSetup Setup { get; init; }
    public required LevelEnd End { get; init; }
    public required LevelClock Clock { get; init; }
    public required LevelSpentTimeController SpentTime { get; init; }
    public required PuzzlePause Pause { get; init; }
    public required GamePlaySound Sound { get; init; }

    /// <summary>The rules of the level that is played.</summary>
    public PuzzleMode Mode => Setup.Mode;

    /// <summary>The level adds to the gift that follows it. Those that have given theirs don't.</summary>
    public bool isGotInGameGift { get; set; }

    /// <summary>Words still to find.</summary>
    public IReadOnlyList<string> targetWord => [.. Board.Grid.filledWords.Where(word => !word.isCompleted).Select(word => word.Text)];

    /// <summary>Takes up the classic level that was left in the middle, or begins the current one.</summary>
    public void GetClassicData(bool DoLoadResourceLevel)
    {
        if (!DoLoadResourceLevel && UntimedClassic.TakeUp() is { } left)
            Setup.Resume(left);
        else
            Setup.Load();
    }

    public void LevelLoad(int level)
    {
        UserProfile.CurrentLevel = level;
        Setup.Load();
    }

    /// <summary>The next level, from the screens that a level ends in.</summary>
    public void OnLevelCompleteButtonPressed() => End.GoOn();

    /// <summary>The same level from the start.</summary>
    public void OnLevelReplayfromLevelFailed() => Setup.Restart();

    public void OnRestartButtonPressed() => Setup.Restart();

    /// <summary>The player leaves for home: the level isn't kept.</summary>
    public void OnHomeButtonPressed()
    {
        UserDataManager.instance.SavedGame.removeCurrentXmlProgress();
        Setup.clearGridData();
        Mode.Leave();
    }

    /// <summary>The board's paper follows the night switch.</summary>
    public void SetNightModeUI() => Setup.Look.PaintBoard();

    /// <summary>And so does the sky.</summary>
    public void setDefaultNightModeUI() => Setup.Look.setGamePlayBg(Mode.Facts);

    /// <summary>The player has chosen something in the customisation shop.</summary>
    public void changeGamePlayItems()
    {
        Board.ChangeFont(UserProfile.Instance.letterStyle.Font);
        Lines.UpdateLineDataFromCustomiseData();
    }

    public void ClearLevelData() => Setup.clearGridData();

    /// <summary>Puts a board on the screen, with the words that are hidden in it.</summary>
    public void GenerateGrid(Grid grid) => Setup.GamePlayArrangement(grid);

    public void DisplayTargetWords() => Mode.Targets.Show(Board.Grid.filledWords);

    public void LetterSizeInGrid() => Board.LetterSizeInGrid();

    /// <summary>Takes a word as found, and shows that.</summary>
    public void TrueTargetword(WORD word, Finder by, CellRun? dragged = null) => Found.Take(word, by, dragged);

    /// <summary>The opponent has found it.</summary>
    public void OnCompleteAWord(WORD word) => Found.Take(word, Finder.Opponent);

    /// <summary>Ends the selection that is under way.</summary>
    public void FalseTargetword() => Drag.End();

    /// <summary>The time is up: what the player had in hand is put away.</summary>
    public void OnRescueForTimerModeCalled()
    {
        FalseTargetword();
        Mode.Node.GetBelow<BoardPanel>()?.Close();
    }

    public void PlayClip(Clip clip) => Sound.PlayAudioClip(clip);

    /// <summary>The cells of a word; none for one that isn't on the board.</summary>
    public IEnumerable<Cell> wordComplitIndex2D(string word) => Board.Grid.filledWords.Find(known => known.Text == word)?.Cells ?? [];

    /// <summary>The level is won.</summary>
    public void LevelResult()
    {
        StopGamePowerAnim(isBoth: true);
        End.Win();
    }

    public void OnGamePlayPauseButtonPressed()
    {
        DisableHelpWithOutTap();
        Pause.OnPressed();
    }

    /// <summary>Something more urgent than the pause is about to open.</summary>
    public void OnHelp_PauseClose()
    {
        if (StackManager.Instance.PeekScreenName() == "GamePauseScreen") this.GoBack();
    }

    /// <summary>The one before, if it is still closing, has nothing more to say.</summary>
    protected override void OnWake() => instance = this;

    protected override void OnEnable()
    {
        var profile = UserProfile.Instance;
        (profile.isGameplay, profile.isHomeScreenFromPaused) = (true, false);
        if (profile.isProgressSave)
            Setup.Load();
    }

    protected override void OnDisable()
    {
        if (instance != this)
            return;
        UserProfile.Instance.isGameplay = false;
        // Matches go easy only on those who have played nothing before.
        Run.Preferences.SetInt(MatchEntry.PlayedKey, 1);
        if (Run.IsEnding)
            return;
        UIAudioController.Instance.StartGameBGMusic();
        UserDataManager.instance.Upword_Achivement_Notification(UserDataManager.instance.achivemnt_index);
    }
}
