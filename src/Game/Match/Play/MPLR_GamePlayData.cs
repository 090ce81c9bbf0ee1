using AI2P;
using GamePlayLogic;
using Gridlume;
using Gridlume.Online;
using MULTI_PLAYER;

namespace MPLR_Integration;

/// <summary>
/// Runs a match on the puzzle screen. A word goes to the room at once and is shown at once; what comes back is written into the ledger,
/// whatever the screen is doing, and the board follows the ledger as soon as it can.
/// </summary>
public sealed class MPLR_GamePlayData : MPLR_GamePlayData_Vars, IUpdate
{
    const float WaitForDeal = 5, WaitForMaster = 2, BetweenMarks = .2f;

    Routine? dealing;
    double nextMarkAt;
    bool isFiringQuedEvents;

    static PhotonSubEventCode RoundFinished => GridNumber == 2 ? PhotonSubEventCode.Round2Finished : PhotonSubEventCode.Round1Finished;

    /// <summary>Draws the kind of match, and deals its grids.</summary>
    public void Create3GameGrids()
    {
        var kind = AnyOf(RemoteConfig.instance.MultiPlayer_firstMode_SecondMode_List);
        UserProfile.multiplayerSubmode = kind == 0 ? MultiPlayer_SubMode.Mode1 : MultiPlayer_SubMode.Mode2;
        Room.SetGameGridInRoom(PrepareGameData_MPLR.MakeGrids(UserProfile.multiplayerSubmode));
    }

    /// <summary>The puzzle screen has opened under the countdown, and waits for its first grid.</summary>
    public void LoadLevelMultiPlayer_Master(MatchMode board) => board.Start(BringFirstGrid(board));

    /// <summary>Lets the letters of a grid arrive on the board.</summary>
    public void LoadLevelMultiPlayer_Clients(MatchMode board, GamePlayDataCarrier carrier)
    {
        allReadyForGamePlay = false;
        UserProfile.category = CSVManager.Instance.Find(carrier.category)?.Name ?? "Animals";
        board.Show(carrier.ToGrid()!);
    }

    public void OnAIWordCompleteEvent(WORD word, AI2Player computer) =>
        Report(PhotonSubEventCode.AI_WordCompleteEvent, word, GamePlayer_Manager.GetPlayerById(computer._data.userId)!);

    public void SendRoundFinishEvent() => Start(FinishRound());

    /// <summary>The end of the round that the board shows has been announced.</summary>
    public bool HasPendingRoundEvent() => finishedRound >= GridNumber;

    /// <summary>Lets the board catch up with the ledger, or holds the finds back while its grid is changed.</summary>
    public void FireQuedEvents(bool start) => isFiringQuedEvents = start;

    public void ResetDataForRematch()
    {
        (shownFinds, finishedRound, allReadyForGamePlay) = (0, 0, false);
        WordCompleteEventdata.Clear();
    }

    public void Update()
    {
        // The end of a round is held back until the board has shown its last word.
        if (HasPendingRoundEvent() && GridTransition.isDoingTransition) GridTransition.OnPhotonEvent(RoundFinished);
        if (!IsGridInPlay || !isFiringQuedEvents) return;
        if (Ledger!.Finds.ElementAtOrDefault(shownFinds) is { } find && find.GridNumber == GridNumber) ShowFind(find);
        else if (GridNumber < Ledger.Grids.Count && Ledger.IsGridSolved(GridNumber)) GridTransition.StartGridTransition();
    }

    protected override void OnWake()
    {
        Room.OnRoomCreated += Create3GameGrids;
        Room.OnRoomJoinSuccess += () => dealing = Start(DealIfNobodyDoes());
        ConnectionManager.instance.OnDisconnect += () => dealing?.Stop();
        GamePlayData.On_Word_Complete += OnOwnWord;
    }

    protected override void OnState(States entered)
    {
        if (entered == States.IsPlaying) FireQuedEvents(true);
        if (entered == States.GamePlayCountDownStarted)
        {
            ResetDataForRematch();
            PrepareGameData_MPLR.SetData_1(0);
            GamePlayHelper.Show("GamePlay");
        }
    }

    protected override void OnEvent(PhotonSubEventCode code, PhotonEventData record)
    {
        switch (code)
        {
            case PhotonSubEventCode.WordCompleteEvent: Enter(record, record.senderActor); break;
            case PhotonSubEventCode.AI_WordCompleteEvent when Client.IsOffline: Enter(record, GamePlayer.ComputerActor); break;
            case PhotonSubEventCode.Round1Finished: NoteFinished(round: 1); break;
            case PhotonSubEventCode.Round2Finished: NoteFinished(round: 2); break;
        }
    }

    static void Enter(PhotonEventData record, int finder)
    {
        if (record["wce0"] is WordCompleteEvent { word: { } word } report) Ledger?.Report(report.gridNumber, word, finder, record.sentTime);
    }

    void Report(PhotonSubEventCode code, WORD word, GamePlayer finder)
    {
        var report = new WordCompleteEvent
        {
            word = PlacedWord.Of(word),
            otherData = WordCompleteEventdata,
            playerId = finder.userId,
            score = finder.score,
            gridNumber = GridNumber,
        };
        MyPhotonEvents.SendToAll(code, addToCache: true, "wce", report);
    }

    void OnOwnWord(WORD word)
    {
        if (MatchMode.instance is null) return;
        var me = GamePlayer_Manager.LocalPlayer.AddScore(1);
        Report(PhotonSubEventCode.WordCompleteEvent, word, me);
        WordCompleteEventdata.Clear();
        Room.AddTracedWordToRoom(word);
        NPlayer.OnUserScoreUpdated(me.userId, me.score);
    }

    void NoteFinished(int round)
    {
        if (Ledger?.IsGridSolved(round) == true) finishedRound = Math.Max(finishedRound, round);
    }

    /// <summary>Words that came while the board couldn't show them follow one by one.</summary>
    void ShowFind(Find find)
    {
        if (find.Finder != Client.Me.Actor)
        {
            if (Now < nextMarkAt) return;
            nextMarkAt = Now + BetweenMarks;
            GamePlay_Part2.TrueTargetwordFormNetworkPlayer(find.Word);
        }
        shownFinds++;
    }

    /// <summary>Whoever made the room may be gone before the grids were out.</summary>
    IEnumerator<Wait> DealIfNobodyDoes()
    {
        yield return Within(WaitForDeal, Room.HasGameGridData);
        if (Room.HasGameGridData()) yield break;
        yield return Wait.Until(MasterController.instance.GetMasterControlls());
        if (!Room.HasGameGridData()) Create3GameGrids();
    }

    IEnumerator<Wait> BringFirstGrid(MatchMode board)
    {
        if (Ledger?.SubMode == MultiPlayer_SubMode.Mode2) GridTransition.Prepare(1);
        yield return Wait.Until(() => StatesManager.currentState == States.IsCountDownFinished && Room.HasGameGridData());
        Room.SetMultiplayersubmode();
        var carrier = Room.GetGameGridData()!;
        if (UserProfile.IsMultiplayerMode2) yield return Wait.Until(GridTransition.StartRound1());
        LoadLevelMultiPlayer_Clients(board, carrier);
        yield return Wait.Until(() => allReadyForGamePlay && Client.InRoom);
        GamePlayUI.Instance?.SetMutiPlayerTimer();
        StatesManager.currentState = States.IsPlaying;
        if (!Client.IsOffline) Analytics.LogMultiplayerActualPlayerConnectEvent();
    }

    /// <summary>The master says it at once, the other player only if the master doesn't.</summary>
    IEnumerator<Wait> FinishRound()
    {
        var code = RoundFinished;
        if (!Client.IsMaster) yield return Within(WaitForMaster, HasPendingRoundEvent);
        if (!HasPendingRoundEvent() && StatesManager.isPlaying) MyPhotonEvents.SendToAll(code, addToCache: true);
    }
}
