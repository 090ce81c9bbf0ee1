using Gridlume.Online;

namespace Gridlume;

// The player's points and rank.
public sealed partial class TournamentController
{
    const int LowestRank = 100, HighestScore = 1_000_000;

    /// <summary>
    /// Points for the next tournament. It can't be joined before the last one's result has been collected, and is found only some seconds
    /// after that. None while the player waits for no tournament.
    /// </summary>
    int? early;

    /// <summary>The player's total.</summary>
    public int ModeScore => StoredTournament.Score;

    /// <summary>What the last level or match has added.</summary>
    public int LastPoints { get; private set; }

    /// <summary>What the first places of this tournament win.</summary>
    public TournamentRewardDetail Rewards => TournamentRewardDetail.RewardListFill(StoredTournament.Reward);

    static string DisplayName
    {
        get
        {
            UserProfile.Instance.GetDisplayName(out var name);
            return name;
        }
    }

    static bool HasNickname => UserProfile.Instance.UserProfileData_.UserNickName is not ("" or UserProfileData.Unset);

    /// <summary>How the others see the player.</summary>
    static AttributeField[] Looks => [new("AvtarId", UserProfile.Instance.playerAvatar), new("UserName", DisplayName)];

    /// <summary>
    /// Adds the words of a won level or a match. They count from the launch on, also while the board isn't there yet; the cloud then
    /// hears of them with the first fetch.
    /// </summary>
    public void ScoreUpdate(int Score)
    {
        StoredTournament.OldRank = GetOurRank();
        var counts = StoredTournament.IsRunning && Now < StoredTournament.End;
        LastPoints = counts ? Math.Max(0, Score) : 0;
        if (!counts)
        {
            if (StoredTournament.IsResultDue) early ??= 0;
            early += Math.Max(0, Score);
            return;
        }
        StoredTournament.Score = Math.Min(ModeScore + LastPoints, HighestScore);
        if (IsOpen) ShowAndSendOwnRow();
    }

    /// <summary>The daily puzzle gathers its points over the day. They are handed over once.</summary>
    public void HandOverDailyScore()
    {
        ScoreUpdate(Run.Preferences.GetInt(dailypuzzle_gameplay.ScoreKey));
        Run.Preferences.SetInt(dailypuzzle_gameplay.ScoreKey, 0);
    }

    /// <summary>1 without a board.</summary>
    public int GetOurRank() => Math.Min(LowestRank, 1 + LeaderboardList.Count(row => !row.IsOwn && row.Score > ModeScore));

    /// <summary>The others see a new name or avatar without waiting for the next points.</summary>
    void UpdateLooks()
    {
        if (IsOpen) ReconcileOwnRow();
    }

    /// <summary>The higher total holds: another machine may have added to it, or this one while the cloud was away.</summary>
    void ReconcileOwnRow()
    {
        if (LeaderboardList.Find(row => row.IsOwn) is not { } own) return;
        StoredTournament.Score = Math.Max(ModeScore, own.Score);
        if (own.Score < ModeScore || own.UserName != DisplayName || own.AvtarId != UserProfile.Instance.playerAvatar) ShowAndSendOwnRow();
    }

    void ShowAndSendOwnRow()
    {
        if (LeaderboardList.FindIndex(row => row.IsOwn) is >= 0 and var own)
            LeaderboardList[own] = new(Cloud.UniqueId, DisplayName, ModeScore, UserProfile.Instance.playerAvatar);
        if (!IsTournamentComplete)
            Cloud.UpdateDataInAWS(Tables.Slots, SlotKey(StoredTournament.Id), [new("Score", ModeScore), .. Looks], UpdateExpressionType.SET);
    }
}
