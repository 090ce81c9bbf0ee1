using Gridlume.Online;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Why there is no board to show, other than that no tournament runs.</summary>
public enum TournamentTrouble { None, Unreachable, Busy, Full }

/// <summary>
/// The player's way through a tournament: finding one, joining a slot, keeping its board fresh, and collecting the result. This
/// half talks to the cloud; the others hold the score and the screens.
/// </summary>
public sealed partial class TournamentController : Singleton<TournamentController>
{
    const float FirstPoll = 10, SecondPoll = 20, LaterPolls = 90, Refresh = 120, OfflineRefresh = 60;

    /// <summary>How far a clock may be wrong. A tournament that begins later than that was joined while the date was.</summary>
    static readonly TimeSpan Leeway = TimeSpan.FromDays(1);

    sealed class Listeners
    {
        public Action? Started, Closed;
    }

    /// <summary>The one exchange with the cloud that is under way. Stopping it drops its answers.</summary>
    Routine? exchange;
    bool hasPolled;

    /// <summary>Raised whenever the board of a running tournament has been fetched.</summary>
    public static event Action? OnTournamentStart { add => Events.Started += value; remove => Events.Started -= value; }

    public static event Action? OnTournamentCloseEvent { add => Events.Closed += value; remove => Events.Closed -= value; }

    /// <summary>The player has joined, in this launch or an earlier one, and there was time left.</summary>
    public bool IsTournamentstart { get; private set; }

    public bool IsLeaderBoardFetch { get; private set; }

    public bool IsTournamentComplete { get; private set; }

    /// <summary>The board is the final one, by the cloud's own clock.</summary>
    public bool IsRankinglistFill { get; private set; }

    /// <summary>The player's slot, in no particular order.</summary>
    public List<LeaderboardData> LeaderboardList { get; private set; } = [];

    public TournamentTrouble Trouble { get; private set; }

    /// <summary>There is a board, and points still count.</summary>
    public bool IsOpen => IsTournamentstart && IsLeaderBoardFetch && !IsTournamentComplete && Timer.TournamentRemainingTime > 0;

    public bool IsBusy => exchange is { IsFinished: false };

    static Listeners Events => Run.Current.State<Listeners>();

    static AWSManager Cloud => AWSManager.Instance;

    static TournamentTimerController Timer => TournamentTimerController.Instance;

    static DateTime Now => IpAddressManager.Instance.newServerTime;

    static bool IsOnline => UserProfile.Instance.isInternetAvailable();

    /// <summary>The makers may switch tournaments off. One that the player has joined still runs to its end.</summary>
    public static bool IsOffered => IsJoined || RemoteConfig.instance.LeaderboardEnabled != 0;

    static bool IsJoined => StoredTournament.IsRunning || StoredTournament.IsResultDue;

    public void StartCheckForTournament()
    {
        StopCheckForTournament();
        After(FirstPoll, checkForTournament);
    }

    public void StopCheckForTournament() => Cancel(checkForTournament);

    /// <summary>Looks for a tournament now, unless there is a board already.</summary>
    public void mainCall()
    {
        if (IsLeaderBoardFetch || IsBusy) return;
        if (IsTournamentComplete) getLeaderBoardList();
        else if (IsOffered) CheckTournament();
        else (Trouble, early) = (TournamentTrouble.None, null);
    }

    public void getLeaderBoardList()
    {
        // A claim is never interrupted: its answer carries the reward.
        if (!IsRankinglistFill) Exchange(FetchBoard());
    }

    /// <summary>The time is up. The final board follows, and with it the result.</summary>
    public void TournamentClose()
    {
        if (IsTournamentComplete) return;
        (IsTournamentComplete, StoredTournament.IsRunning) = (true, false);
        Events.Closed.Raise();
        getLeaderBoardList();
    }

    /// <summary>Forgets the tournament and all that is under way for it, and looks out for the next one.</summary>
    public void ResetTournamentdata()
    {
        exchange?.Stop();
        Cancel(LeaderboardReferese);
        Timer.StopTimer();
        StoredTournament.Forget();
        var wasOpen = IsTournamentstart && !IsTournamentComplete;
        IsTournamentstart = IsLeaderBoardFetch = IsTournamentComplete = IsRankinglistFill = false;
        (LeaderboardList, Trouble) = ([], TournamentTrouble.None);
        early ??= 0;
        if (wasOpen) Events.Closed.Raise();
        StartCheckForTournament();
    }

    protected override void OnEnable()
    {
        AWSManager.OnAWSUniqueIdFatched += OnAWSUniqueIdFatched;
        AWSManager.OnPlayerChanged += OnPlayerChanged;
        StackManager.GameWindowStackChangedEvent += OnStackChanged;
        SessionManager.OnSessionChangedEvent += OnSessionChanged;
        UserProfile.OnWalletSaved += UpdateLooks;
        SS_Customise.OnAvatarChanged += UpdateLooks;
    }

    protected override void OnDisable()
    {
        AWSManager.OnAWSUniqueIdFatched -= OnAWSUniqueIdFatched;
        AWSManager.OnPlayerChanged -= OnPlayerChanged;
        StackManager.GameWindowStackChangedEvent -= OnStackChanged;
        SessionManager.OnSessionChangedEvent -= OnSessionChanged;
        UserProfile.OnWalletSaved -= UpdateLooks;
        SS_Customise.OnAvatarChanged -= UpdateLooks;
    }

    void OnAWSUniqueIdFatched(bool success)
    {
        if (success && !IsLeaderBoardFetch) StartCheckForTournament();
    }

    void OnPlayerChanged()
    {
        early = null;
        ResetTournamentdata();
    }

    /// <summary>The refresh has rested with the game. Points added to a total that the other machine has passed meanwhile would be lost.</summary>
    void OnSessionChanged(SessionInfo session)
    {
        if (IsOpen && !IsBusy) getLeaderBoardList();
    }

    void checkForTournament()
    {
        After(hasPolled ? LaterPolls : SecondPoll, checkForTournament);
        hasPolled = true;
        mainCall();
    }

    void LeaderboardReferese()
    {
        RefreshLater();
        if (IsRankinglistFill) RewardPopupCalling();
        else if (!IsBusy) getLeaderBoardList();
    }

    void RefreshLater(float atMost = Refresh)
    {
        Cancel(LeaderboardReferese);
        After(Math.Min(atMost, IsOnline ? Refresh : OfflineRefresh), LeaderboardReferese);
    }

    void Exchange(IEnumerator<Wait> steps)
    {
        exchange?.Stop();
        Trouble = TournamentTrouble.None;
        exchange = Start(steps);
    }

    void CheckTournament() => Exchange(IsJoined ? checkEntryInSlotTable() : LoadTournamentData());

    /// <summary>Joins the first tournament that is open.</summary>
    IEnumerator<Wait> LoadTournamentData()
    {
        var scan = Cloud.ScanDataFromAWS(Tables.Tournaments);
        yield return scan.Answered;
        if (HasFailed(scan)) yield break;
        if (FillTournamentdata(scan.Rows) is not { } tournament)
        {
            early = null;
            yield break;
        }

        var join = InsertSlotDetails(tournament);
        yield return join.Answered;
        if (HasFailed(join))
        {
            if (join.Outcome == Outcome.Full) (Trouble, early) = (TournamentTrouble.Full, null);
            yield break;
        }
        if (join.Row?.Number("IsClaim") > 0) yield break;
        StoredTournament.Choose(tournament);
        StoredTournament.IsNew = true;
        Enter(join.Row);
        StoredTournament.Score += early ?? 0;
        early = null;
    }

    static Tournamentdata? FillTournamentdata(IEnumerable<CloudRow> rows) =>
        rows.Select(Tournamentdata.From).FirstOrDefault(tournament => tournament.IsOpenAt(Now));

    /// <summary>The cloud picks the slot. For a player who is in the tournament already, it answers with the row as it is.</summary>
    static CloudCall InsertSlotDetails(Tournamentdata tournament) => Cloud.InsertDataInAWS(Tables.Slots,
    [
        .. SlotKey(tournament.TournamentId),
        new("EndTime", tournament.EndTime),
        new("StartTime", tournament.StartTime),
        new("Score", 0),
        .. Looks,
        new("IsClaim", 0),
    ]);

    IEnumerator<Wait> checkEntryInSlotTable()
    {
        var own = Cloud.QueryDataFromAWS(Tables.Slots, [new("Tournament_Id", StoredTournament.Id)]);
        yield return own.Answered;
        if (HasFailed(own)) yield break;
        // The operator has purged the tournament, or another machine has collected its result.
        if (own.Row is null || TournamentSlotData.From(own.Row) is { IsClaim: true } && !StoredTournament.HasClaimed) BeginAnew();
        else Enter(own.Row);
    }

    void Enter(CloudRow? row)
    {
        if (row is null || TournamentSlotData.From(row) is not { } slot)
        {
            Trouble = TournamentTrouble.Unreachable;
            return;
        }
        if (slot.StartTime > Now + Leeway)
        {
            BeginAnew();
            return;
        }
        StoredTournament.Enter(slot);
        StoredTournament.IsResultDue = true;
        if (slot.IsClaim || slot.EndTime <= Now)
        {
            TournamentClose();
            return;
        }
        (IsTournamentstart, StoredTournament.IsRunning) = (true, true);
        UserProfile.Instance.OnLeaderboardStartNotification();
        Timer.StartTimer(slot.EndTime);
        getLeaderBoardList();
    }

    void BeginAnew()
    {
        ResetTournamentdata();
        mainCall();
    }

    IEnumerator<Wait> FetchBoard()
    {
        RefreshLater();
        // Asked first, so that a board that comes after the end is known to be the last.
        var clock = IsTournamentComplete ? Cloud.GetServerTime() : null;
        var board = Cloud.QuerySlot(StoredTournament.Id);
        yield return board.Answered;
        if (HasFailed(board)) yield break;
        if (board.Rows.Count == 0)
        {
            // The operator has purged the tournament.
            ResetTournamentdata();
            yield break;
        }

        FillLeaderboardData(board.Rows);
        StopCheckForTournament();
        if (!IsTournamentComplete) Events.Started.Raise();
        else if (clock?.Time >= StoredTournament.End) OnTournamentComplete();
        // This device's clock is ahead. The next look is due when the cloud's has caught up.
        else if (StoredTournament.End - clock?.Time is { } rest) RefreshLater((float)rest.TotalSeconds + 1);
    }

    void FillLeaderboardData(IEnumerable<CloudRow> rows)
    {
        LeaderboardList = [.. rows.Select(LeaderboardData.From).DistinctBy(row => row.UniqueId)];
        IsLeaderBoardFetch = true;
        ReconcileOwnRow();
    }

    bool HasFailed(CloudCall call)
    {
        if (!call.Succeeded) Trouble = call.Outcome == Outcome.Busy ? TournamentTrouble.Busy : TournamentTrouble.Unreachable;
        return !call.Succeeded;
    }

    static AttributeField[] SlotKey(string tournamentId) => [new("Unique_Id", Cloud.UniqueId), new("Tournament_Id", tournamentId)];
}
