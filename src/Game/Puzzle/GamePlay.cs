using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// The door to the puzzle screen. What other screens ask of it is handed on to whose business it is: <see cref="LevelSetup"/>,
/// <see cref="LevelEnd"/>, <see cref="GamePause"/> and so on.
/// </summary>
public sealed class GamePlay : GamePlayData
{
    public required PuzzleBoard Board { get; init; }
    public required LevelSetup Setup { get; init; }
    public required LevelEnd End { get; init; }
    public required LevelClock Clock { get; init; }
    public required LevelSpentTimeController SpentTime { get; init; }
    public required BoardLook Look { get; init; }

    /// <summary>The level adds to the gift that follows it.</summary>
    public bool isGotInGameGift { get => End.isGotInGameGift; set => End.isGotInGameGift = value; }

    /// <summary>Words still to find.</summary>
    public IReadOnlyList<string> targetWord => [.. Board.Grid.filledWords.Where(word => !word.isCompleted).Select(word => word.Text)];

    /// <summary>Takes up the classic level that was left in the middle, or begins the current one.</summary>
    public void GetClassicData(bool DoLoadResourceLevel)
    {
        if (DoLoadResourceLevel)
            Setup.Load();
        else
            Setup.Resume();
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
        Setup.Clear();
    }

    public void SkipForSpecialLevelButtonPressed() => Setup.SkipSpecial();

    public void SetNightModeUI() => Look.Apply();

    /// <summary>A rescue was paid for.</summary>
    public void AddTimeToContinueGame() => Clock.Give(RemoteConfig.instance.cwt_rescue_rewards_seconds, isAdded: false);

    /// <summary>The one before, if it is still closing, has nothing more to say.</summary>
    protected override void OnWake() => instance = this;

    protected override void OnEnable()
    {
        var profile = UserProfile.Instance;
        (profile.isGameplay, profile.isHomeScreenFromPaused) = (true, false);
        profile.Current_language = CSVManager.LanguageCode;
        Look.Apply();
        if (profile.isProgressSave)
            Setup.Load();
    }

    protected override void OnDisable()
    {
        if (instance != this)
            return;
        UserProfile.Instance.isGameplay = false;
        UserProfile.isHelpEnable = false;
        // Matches go easy only on those who have played nothing before.
        Run.Preferences.SetInt("Multiplayer_isPlayFirstTime", 1);
        if (!Run.IsEnding)
            UIAudioController.Instance.StartGameBGMusic();
    }
}
