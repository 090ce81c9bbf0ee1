using GamePlayLogic;
using Gridlume;
using Gridlume.Online;
using MPLR_Integration;

namespace MULTI_PLAYER;

/// <summary>Who is in the room, and what lies in it: the grids and times of the match, of which the first write counts.</summary>
public sealed class RoomManager : RoomManager_Vars
{
    /// <summary>From dealing the grids to the end of the countdown, at the most.</summary>
    const double UntilStart = 20;

    /// <summary>No honest game gets from meeting its opponent to play any sooner: with no countdown left, and with a whole one.</summary>
    const double ShortestLeadIn = 4, LeadInWithCountDown = 9;

    /// <summary>Seconds that the room gets to say whom it has seated in the last moment.</summary>
    const double LastCall = 2;

    /// <summary>A rematch that was dealt while this player's screen still showed the match before.</summary>
    MatchLedger? nextLedger;

    /// <summary>The room's time when the two met, or agreed on a rematch. None while they look at a result.</summary>
    double? agreedAt;

    Routine? waiting;

    /// <summary>From then on this search waits for nobody, in whatever room it has arrived.</summary>
    double? endOfSearch;

    bool hasRoomAnswered;

    public event Action? OnRoomCreated;

    public event Action? OnRoomJoinSuccess;

    public event Action? OnOfflineRoomJoinSuccess;

    /// <summary>Nobody has come.</summary>
    public event Action? OnSearchTimeout;

    /// <summary>The other player is gone, for good or not.</summary>
    public event Action? OnOtherPlayerLeftRoom;

    /// <summary>What was dealt can't be played.</summary>
    public event Action? OnBadGrids;

    /// <summary>Deals a match, in one write.</summary>
    public void SetGameGridInRoom(IReadOnlyList<GamePlayDataCarrier> grids)
    {
        Dictionary<string, object> deal = new()
        {
            [multiplayerSubmodeKey] = (byte)UserProfile.multiplayerSubmode,
            [gameStartTimeKey] = Client.Time + UntilStart,
            [gameDurationKey] = (double)TestSettings.instance.gameTime,
            [dataResetKey] = (byte)0,
        };
        foreach (var (key, grid) in GridKeys.Zip(grids)) deal[key] = grid;
        Client.Write(deal);
    }

    public void AddGamePlayStartTime(double time) => Client.Write(new() { [gamePlayStartTimeKey] = time });

    public void SetMultiplayersubmode()
    {
        if (Ledger is not null) UserProfile.multiplayerSubmode = Ledger.SubMode;
    }

    public void AddTracedWordToRoom(WORD word)
    {
        string[] words = [.. (Ledger?.Finds ?? []).Select(find => find.Word.Text).Append(word.Text).Distinct()];
        Client.Write(new() { [completedWordsKey] = words, [completedWordCountKey] = words.Length });
    }

    /// <summary>Puts a finished match away, so that its grids and times are never taken for those of the next.</summary>
    public void ClearRoomData()
    {
        currentGridNumber = 1;
        if (!IsMatchOver) return;
        (Ledger, nextLedger) = (nextLedger, null);
        if (Ledger is null) Client.Write(new() { [dataResetKey] = (byte)1, [completedWordsKey] = Array.Empty<string>(), [gamePlayStartTimeKey] = 0.0 });
    }

    protected override void OnWake()
    {
        Client.Joined += OnJoined;
        Client.OnRejoined += LeaveForgottenRoom;
        Client.OnMasterChange += () => hasRoomAnswered = true;
        Client.OnOtherPlayerJoinRoom += Seat;
        Client.Dropped += _ => OnOtherPlayerLeftRoom.Raise();
        Client.Left += _ => OnOtherPlayerLeftRoom.Raise();
        Client.Written += OnWritten;
        ConnectionManager.instance.OnDisconnect += Forget;
    }

    protected override void OnState(States entered)
    {
        if (entered is States.OpponentSearchStarted or States.OnWinnerScreenShown) ClearRoomData();
        if (entered == States.OpponentSearchStarted) endOfSearch = null;
        if (entered == States.OnWinnerScreenShown) agreedAt = null;
        if (entered == States.OpponentScreenForRematch) agreedAt = Client.Stamp;
    }

    void OnJoined(bool isCreated)
    {
        agreedAt = Client.SeatedAt;
        if (isCreated)
        {
            Client.Write(roomPropsToCreatWith.AssignProperties());
            OnRoomCreated.Raise();
        }
        OpponentResponseHandler.Create();
        GamePlayer_Manager.OnPlayerJoinedRoom(Client.Me, isMine: true);
        NPlayerManager.instance.Create(Client.Me);
        OnRoomJoinSuccess.Raise();
        if (Client.Other is { } other) Seat(other);
        else if (Client.IsOffline) OnOfflineRoomJoinSuccess.Raise();
        else waiting = Start(WaitForOtherPlayers(isForgotten: false));
    }

    void Seat(RoomMember other)
    {
        waiting?.Stop();
        agreedAt = Client.SeatedAt;
        if (Client.IsMaster) Client.Close();
        NPlayerManager.instance.Create(other);
        GamePlayer_Manager.OnPlayerJoinedRoom(other, isMine: false);
    }

    /// <summary>
    /// Nobody is seated beside a player who is away. Who came meanwhile waits in another room, and whoever comes next is sent there.
    /// </summary>
    void LeaveForgottenRoom()
    {
        if (waiting is not { IsFinished: false }) return;
        waiting.Stop();
        waiting = Start(WaitForOtherPlayers(isForgotten: true));
    }

    IEnumerator<Wait> WaitForOtherPlayers(bool isForgotten)
    {
        var end = endOfSearch ??= Run.Clock.Time + (TestSettings.instance.playWithAI ? 0 : TestSettings.instance.opponentWaitTime);
        if (!isForgotten) yield return Wait.Until(() => Run.Clock.Time >= end);
        // Somebody may have been seated just now. The room tells that before it answers, and nobody is left alone in it.
        hasRoomAnswered = false;
        Client.Close();
        Client.SetMaster(Client.Me);
        yield return Within(Math.Max(0, end - Run.Clock.Time) + LastCall, () => hasRoomAnswered);
        // In another room this player is another member. Who he was here would pass for his opponent.
        GamePlayer_Manager.ClearData();
        if (!isForgotten || !hasRoomAnswered || ConnectionManager.instance.ConnectAndWait() is null) OnSearchTimeout.Raise();
    }

    void OnWritten(IReadOnlyDictionary<string, object> written)
    {
        if (written.GetValueOrDefault(dataResetKey) is (byte)0) TakeDeal(written);
        else if (written.GetValueOrDefault(gamePlayStartTimeKey) is double start) TakeStart(start);
    }

    /// <summary>Else a forger could begin alone, and have all words before the other player has seen a letter.</summary>
    void TakeStart(double start)
    {
        if (Ledger is null || agreedAt is not { } agreed) return;
        var earliest = Math.Clamp(Ledger.StartTime, agreed + ShortestLeadIn, agreed + LeadInWithCountDown);
        if (Math.Min(start, Client.Stamp) >= earliest) Ledger.Begin(start, Client.Stamp);
    }

    /// <summary>Both players may deal at once, and a forger at any time: only the first deal after the end of a match counts.</summary>
    void TakeDeal(IReadOnlyDictionary<string, object> deal)
    {
        if (IsMatchOver)
        {
            nextLedger ??= Read(deal);
        }
        else if (Ledger is null)
        {
            Ledger = Read(deal);
            if (Ledger is null) OnBadGrids.Raise();
        }
    }

    static MatchLedger? Read(IReadOnlyDictionary<string, object> deal)
    {
        var count = deal.GetValueOrDefault(multiplayerSubmodeKey) switch
        {
            (byte)MultiPlayer_SubMode.Mode1 => 1,
            (byte)MultiPlayer_SubMode.Mode2 => GridKeys.Count,
            _ => 0,
        };
        return deal.GetValueOrDefault(gameStartTimeKey) is double start && deal.GetValueOrDefault(gameDurationKey) is double length
            ? MatchLedger.Open([.. GridKeys.Take(count).Select(key => deal.GetValueOrDefault(key) as GamePlayDataCarrier)], start, length, Client.Stamp)
            : null;
    }

    void Forget()
    {
        waiting?.Stop();
        (Ledger, nextLedger, currentGridNumber) = (null, null, 1);
    }
}
