using Gridlume;
using PlayerSearch;

namespace MULTI_PLAYER;

/// <summary>Counts both players down to the same second of the room's clock, but never for longer than six.</summary>
public sealed class GamePlayCountDown : MatchService<GamePlayCountDown>
{
    public const int LongestCount = 6;

    const float UntilProposedStart = 90, Patience = 15, ReadyTime = 1.5f;

    /// <summary>What the master has announced. The times that come with the grids go before it.</summary>
    double? announcedStart;

    /// <summary>
    /// From when both players count, by the room's clock. They reckon it from the packet that brought them together, since the news may
    /// reach one of them later.
    /// </summary>
    double dueAt;

    Routine? counting;

    public event Action? OnCountDownCompleted;

    double? StartTime => RoomManager.instance.HasStartTime(out var start, out _) ? start : announcedStart;

    public void SendGameStartTime(bool checkForMaster)
    {
        if (announcedStart is not null || checkForMaster && !Client.IsMaster) return;
        var gameTime = (double)TestSettings.instance.gameTime;
        MyPhotonEvents.SendToAll(PhotonSubEventCode.GameStartTime, addToCache: true, "cdT", gameTime, Client.Time + UntilProposedStart);
    }

    /// <summary>Starts the countdown as soon as it can. What it answers ends when it has, or when it is given up.</summary>
    public Wait WaitForCounterToStart()
    {
        StartCounting();
        return Within(Patience, () => StatesManager.currentState == States.GamePlayCountDownStarted);
    }

    public void ResetData()
    {
        counting?.Stop();
        (counting, announcedStart) = (null, null);
    }

    protected override void OnWake()
    {
        RoomManager.instance.OnRoomJoinSuccess += () => SendGameStartTime(true);
        GamePlayer_Manager.OnAllPlayersFound += () => dueAt = (Client.Other?.LastHeard ?? 0) + opponentFindScreen.MeetingTime;
        ConnectionManager.instance.OnDisconnect += ResetData;
    }

    protected override void OnState(States entered)
    {
        if (entered is States.IsPlaying or States.OnWinnerScreenShown or States.OpponentScreenForRematch or States.OnHomeScreen) ResetData();
        if (entered == States.OpponentScreenForRematch) dueAt = Client.Stamp + opponentFindScreen.RematchTime;
    }

    protected override void OnEvent(PhotonSubEventCode code, PhotonEventData record)
    {
        if (code == PhotonSubEventCode.GameStartTime && record["cdT1"] is double start) announcedStart ??= start;
        if (code == PhotonSubEventCode.StartgPlayCountDown) StartCounting();
    }

    void StartCounting() => counting ??= Start(Count());

    IEnumerator<Wait> Count()
    {
        yield return Wait.Until(() => opponentFindScreen.isReadyForCountDown && StartTime is not null);
        // The computer waits for a player who was away.
        var begin = Client.IsOffline ? Client.Time : dueAt;
        var start = Math.Ceiling(Math.Min(StartTime!.Value, begin + LongestCount));
        // After a hitch in the search screen the clock may be a moment behind it.
        yield return Wait.Until(() => Left() <= LongestCount);
        StatesManager.currentState = States.GamePlayCountDownStarted;
        GamePlayCountDownPopUp.OnGameStartTimeReceived();
        while (Left() is > 0 and var left)
        {
            GamePlayCountDownPopUp.OnCounterUpdate((int)left);
            yield return Wait.Until(() => Left() < left);
        }
        GamePlayCountDownPopUp.OnCounterUpdate(0);
        yield return RealSeconds(ReadyTime);
        Analytics.LogModePlayedEvent($"{UserProfile.CurrentGameMode}");
        StatesManager.currentState = States.IsCountDownFinished;
        GamePlayCountDownPopUp.OnGamePlayCountDownCompleted();
        OnCountDownCompleted.Raise();
        Run.Preferences.Increment(LevelSlotsManager.NextMatchKey);

        double Left() => start - Math.Ceiling(Client.Time);
    }
}
