using Gridlume.Online;

namespace Gridlume;

/// <summary>What the game remembers of its tournament from one launch to the next.</summary>
public static class StoredTournament
{
    internal const string BeginToldKey = "LeaderboardStartNotification";

    const string IdKey = "Tournament_Id", StartKey = "Tournament_StartTime", EndKey = "Tournament_EndTime", RewardKey = "Reward", LimitKey = "SloatUserLimit";
    const string RunningKey = "IsTournamentRunning", ResultKey = "IsRewardAvailabe", InvitedKey = "CompeteWithOther", BadgeKey = "IsTournamentBadge";
    const string ScoreKey = "TournamentScore", OldScoreKey = "TournamentScoreOld", SlotKey = "SlotNo";
    const string OldRankKey = "LeaderboardOldRank", SeenRankKey = "EndlessOldRank";
    const string ClaimKey = "TournamentClaim";

    static readonly IReadOnlyList<string> Keys =
    [
        IdKey, StartKey, EndKey, RunningKey, ScoreKey, OldScoreKey, BeginToldKey, InvitedKey, ResultKey, BadgeKey,
        SeenRankKey, OldRankKey, LimitKey, RewardKey, SlotKey, ClaimKey,
    ];

    public static string Id => Stored.GetString(IdKey, "0");

    public static DateTime? End => CloudTime.Read(Stored.GetString(EndKey));

    public static string Reward => Stored.GetString(RewardKey, TournamentRewardDetail.Usual);

    /// <summary>The player is in a tournament that has time left.</summary>
    public static bool IsRunning { get => Flag(RunningKey); set => Flag(RunningKey, value); }

    /// <summary>From joining until the result has been collected.</summary>
    public static bool IsResultDue { get => Flag(ResultKey); set => Flag(ResultKey, value); }

    public static bool IsInvited { get => Flag(InvitedKey); set => Flag(InvitedKey, value); }

    /// <summary>The player hasn't looked at this board yet.</summary>
    public static bool IsNew { get => Flag(BadgeKey); set => Flag(BadgeKey, value); }

    public static int Score
    {
        get => Stored.GetInt(ScoreKey);
        set
        {
            if (value == Score) return;
            Stored.SetInt(OldScoreKey, Score);
            Stored.SetInt(ScoreKey, value);
        }
    }

    /// <summary>The rank before the last points were added.</summary>
    public static int OldRank { get => Stored.GetInt(OldRankKey, 1); set => Stored.SetInt(OldRankKey, value); }

    /// <summary>This machine is asking for the result, or has asked and hasn't heard back.</summary>
    public static bool HasClaimed => Stored.Has(ClaimKey);

    static Preferences Stored => Run.Current.Preferences;

    public static void Choose(Tournamentdata tournament)
    {
        Stored.SetString(IdKey, tournament.TournamentId);
        Stored.SetString(StartKey, tournament.StartTime);
        Stored.SetString(EndKey, tournament.EndTime);
        Stored.SetString(RewardKey, tournament.Reward);
        Stored.SetInt(LimitKey, tournament.SlotLimit);
    }

    public static void Enter(TournamentSlotData slot)
    {
        Stored.SetString(EndKey, CloudTime.Write(slot.EndTime));
        Stored.SetInt(SlotKey, slot.SlotNo);
        Score = Math.Max(Score, slot.Score);
    }

    /// <summary>Notes the rank that the board shows now, and answers the one that it showed the last time.</summary>
    public static int SeeRank(int rank)
    {
        var before = Math.Max(1, Stored.GetInt(SeenRankKey, rank));
        Stored.SetInt(SeenRankKey, rank);
        return before;
    }

    /// <summary>By this the cloud knows a claim that is repeated because its answer was lost.</summary>
    public static string ClaimId()
    {
        if (!HasClaimed) Stored.SetString(ClaimKey, $"{Guid.NewGuid()}");
        return Stored.GetString(ClaimKey);
    }

    /// <param name="account">Who has played on which server.</param>
    public static void Leave(string account)
    {
        foreach (var key in Keys) Stored.Move(key, $"{key} {account}");
    }

    public static void ReturnTo(string account)
    {
        foreach (var key in Keys) Stored.Move($"{key} {account}", key);
    }

    public static void Forget()
    {
        foreach (var key in Keys) Stored.Delete(key);
    }

    static bool Flag(string key) => Stored.GetInt(key) != 0;

    static void Flag(string key, bool value) => Stored.SetInt(key, value ? 1 : 0);
}
