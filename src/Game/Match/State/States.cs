namespace MULTI_PLAYER;

/// <summary>Where a match stands. Rules compare the numbers, which rise as a match goes on; some name a step that nothing enters.</summary>
public enum States
{
    None = 0,
    state1 = 1,
    state2 = 2,
    OnHomeScreen = 9,
    OnEpisodeScreen = 10,

    // The search.
    OpponentSearchStarted = 12,
    OpponentFound = 13,
    Aborted_OnOpponentSearchScreen = 16,
    OnOpponentLeftMatch = 18,
    ActivateAI = 21,

    // The start.
    WaitingForOpponents = 48,
    PreGameStart = 49,
    WaitingForGameData = 50,
    ReadyToStartGame = 51,
    IsGameStarted = 52,
    GamePlayCountDownStarted = 53,
    IsReadyToPlay = 54,
    IsCountDownFinished = 55,
    IsPlaying = 56,

    // The end.
    OnComletedLastWord = 57,
    ResultsCalculated = 58,
    OnTimeUp = 59,
    PreGameOver = 60,
    GameCompleted = 63,
    GameOver = 66,
    OnPreWinnerScreen = 68,
    OnWinnerScreenShown = 69,
    ExitFromWinnerScreen = 71,

    // What may follow.
    RequestForRematch = 72,
    RematchAccepted = 75,
    PreparingForRematch = 78,
    OpponentScreenForRematch = 80,
    ExitFromRunningGame = 81,
    StartNewGameWithNewOpponent = 84,
    Ready_To_StartGamePlay = 87,
}
