using Gridlume;
using MULTI_PLAYER;

namespace MPLR_Integration;

/// <summary>
/// Ends a match: when all words are found, the time is up, the opponent has left, or there is no match to be had. The players tell each
/// other that it is over, but each takes the result from their own ledger.
/// </summary>
public sealed class MatchVerdict : MatchService<MatchVerdict>
{
    const float LastLook = 1, LongestWaitForAnswer = 7, LongestWaitForGrids = 15, UntilResultScreen = 2.7f;

    Routine? judging;
    bool isTimeUp, hasOpponentLeft;

    /// <summary>How far the players have come in telling each other: all words, the table, done. Each counts only after the one before.</summary>
    PhotonSubEventCode told;

    /// <summary>The opponent has left a match that was still open, and the win is booked.</summary>
    public event Action? OnLeftAlone;

    /// <summary>The room never confirmed the end, so the result is this side's alone.</summary>
    public bool isShownForcefully { get; private set; }

    bool IsEndConfirmed => told != PhotonSubEventCode.None;

    protected override void OnWake()
    {
        MatchTimer.instance.OnMatchTimeUp += () => isTimeUp = true;
        ConnectionManager.instance.OnOtherPlayerExitFromGame += OnOpponentLeft;
        OpponentResponseHandler.instance.OnOpponentTimeOut += GamePlayer_Manager.OnOpponentTimeOut;
        Rejoinmanager.instance.OnPlayerTimeout += () => judging?.Stop();
        Rejoinmanager.instance.OnRoomLost += CallOff;
        RoomManager.instance.OnBadGrids += CallOff;
    }

    protected override void OnState(States entered)
    {
        if (entered is States.OnHomeScreen or States.OpponentSearchStarted or States.OnWinnerScreenShown)
        {
            judging?.Stop();
            (isTimeUp, hasOpponentLeft, told) = (false, false, PhotonSubEventCode.None);
        }
        if (entered == States.IsCountDownFinished) judging = Start(AwaitGrids());
        if (entered == States.IsPlaying) judging = Start(Judge(RoomManager.instance.Ledger!));
    }

    protected override void OnEvent(PhotonSubEventCode code, PhotonEventData record)
    {
        var counts = code switch
        {
            PhotonSubEventCode.AllWordsCompleteEvent => RoomManager.instance.IsMatchOver,
            PhotonSubEventCode.SortedScoreDataEvent or PhotonSubEventCode.ScoreSortingCompleted => IsEndConfirmed,
            _ => false,
        };
        if (counts && code > told) told = code;
    }

    /// <summary>Who leaves when the room's order has settled the match already keeps the result.</summary>
    void OnOpponentLeft()
    {
        GamePlayer_Manager.GetOpponent_Vs2Player.hasLeftGame = true;
        if (RoomManager.instance.IsMatchOver) return;
        hasOpponentLeft = true;
        RoomManager.instance.Ledger?.Close();
    }

    /// <summary>Ends a match that can't be played, and returns what it has cost. One that has its result only gets no rematch.</summary>
    void CallOff()
    {
        ConnectionManager.instance.Disconnect();
        if (StatesManager.HasResult) return;
        MatchStakes.instance.GiveBack();
        StatesManager.currentState = StatesManager.IsFinderScreen ? States.Aborted_OnOpponentSearchScreen : States.ExitFromRunningGame;
        Toast.Show(new Icon(IconKind.Duo, 74), "txtMatchCalledOff", "txtMatchCalledOffInfo");
    }

    /// <summary>A server that has lost them will never send them, and the board's input stays closed without them.</summary>
    IEnumerator<Wait> AwaitGrids()
    {
        yield return WhileSound(LongestWaitForGrids, RoomManager.instance.HasGameGridData);
        if (!RoomManager.instance.HasGameGridData()) CallOff();
    }

    IEnumerator<Wait> Judge(MatchLedger ledger)
    {
        yield return Wait.Until(() => hasOpponentLeft || IsEndConfirmed || isTimeUp || MPLR_GamePlayData.instance.IsAllShown);
        MP_TimerController.instance.StopTimer();
        yield return Within(LastLook, () => hasOpponentLeft || IsEndConfirmed);
        if (!hasOpponentLeft)
        {
            StatesManager.currentState = ledger.IsSolved ? States.OnComletedLastWord : States.OnTimeUp;
            MyPhotonEvents.SendToAll(PhotonSubEventCode.AllWordsCompleteEvent, addToCache: true);
            yield return WhileSound(LongestWaitForAnswer, () => hasOpponentLeft || IsEndConfirmed);
        }
        FixResult(ledger);
        if (hasOpponentLeft)
        {
            StatesManager.currentState = States.ResultsCalculated;
            OnLeftAlone.Raise();
            yield break;
        }
        SendTable();
        yield return Within(LongestWaitForAnswer, () => told >= PhotonSubEventCode.SortedScoreDataEvent || isShownForcefully);
        MyPhotonEvents.SendToAll(PhotonSubEventCode.ScoreSortingCompleted, addToCache: true);
        StatesManager.currentState = States.ResultsCalculated;
        MatchMode.instance?.Celebrate();
        yield return Wait.Seconds(UntilResultScreen);
        StatesManager.currentState = States.OnPreWinnerScreen;
    }

    /// <summary>
    /// Until something holds, but no longer than some seconds with a sound connection: a player who is cut off can't know what the room has.
    /// </summary>
    Wait WhileSound(float seconds, Func<bool> condition)
    {
        var waited = 0f;
        return Wait.Until(() =>
        {
            waited = Rejoinmanager.instance.Is_ConnectedAndOK ? waited + Run.Clock.Delta : 0;
            return condition() || waited >= seconds;
        });
    }

    void FixResult(MatchLedger ledger)
    {
        ledger.Close();
        isShownForcefully = !hasOpponentLeft && !IsEndConfirmed;
        UserProfile.Instance.OpponentLeftTheMatch = hasOpponentLeft;
        foreach (var player in GamePlayer_Manager.gamePlayers) GamePlayer_Manager.OnPlayerScoreUpdated(player.userId, ledger.ScoreOf(player.actorNum));
        GamePlayer_Manager.SortGamePlayers_ScoreBased();
    }

    static void SendTable()
    {
        var table = GamePlayer_Manager.sortedGamePlayers.ToDictionary(player => player.userId, player => (object)player.score);
        MyPhotonEvents.SendToAll(PhotonSubEventCode.SortedScoreDataEvent, addToCache: true, "ssde", table);
    }
}
