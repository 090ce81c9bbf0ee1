using Gridlume.Online;
using Quillmoor.Controllers;

namespace Gridlume;

// The invitation, the way to the board, and the result.
public sealed partial class TournamentController
{
    /// <summary>Home has this long to itself when it comes on top.</summary>
    const float UntilResult = .6f;

    /// <summary>The result that has been collected and waits for its popup.</summary>
    TournamentRankDetails? result;

    /// <summary>The result is being collected, or waits for its popup. The purse of another popup would show its prize too early.</summary>
    public bool IsResultComing => result is not null || IsRankinglistFill && IsBusy;

    static StackManager Stack => StackManager.Instance;

    /// <summary>No popup may cut into a press, a help or another screen's entrance, nor cover a rematch that has but seconds to be agreed on.</summary>
    static bool IsPlayerFree =>
        InputController.MayInterrupt
        && !UserProfile.isHelpEnable
        && EpisodeScreen.Instance is not { ShowsTour: true }
        && WinnerScreen.instance is not { IsAwaited: true };

    /// <summary>What a leaderboard button does. Who has no name yet chooses one first.</summary>
    public void CallLeaderBoard()
    {
        if (!IsOpen) mainCall();
        if (!AskForNickname(thenShowBoard: true)) Stack.SpawnUIScreen(IsOnline ? "LeaderBoard" : "NoInternetAvaliable");
    }

    /// <summary>Opens the profile for a player without a nickname, and answers whether it did.</summary>
    public static bool AskForNickname(bool thenShowBoard)
    {
        if (HasNickname) return false;
        Stack.SpawnUIScreen("ProfileScreen")!.Get<ProfileScreen>()!.IsfromLeasderBoard = thenShowBoard ? 2 : 1;
        return true;
    }

    /// <summary>Invites the player to the running tournament, as soon as its board is there.</summary>
    public void OpenCompeteWithOther()
    {
        Stop(Invite);
        if (StoredTournament.IsRunning && !StoredTournament.IsInvited) Start(Invite);
    }

    /// <summary>
    /// Collects the result of a tournament that is over, and shows it: on the home screen, or over a level's or a match's result. Who starts to
    /// play at once, and goes on by "Next", is never at home for long.
    /// </summary>
    public void RewardPopupCalling()
    {
        if (Stack.PeekScreenName() is not ("MainScreen" or "LevelComplete" or "WinnerScreen")) return;
        // Each refresh of the board comes here, too.
        Cancel(RewardPopupCalling);
        // A purse in view would show the prize before its popup.
        if (!IsPlayerFree) After(.1f, RewardPopupCalling);
        else if (result is not null) Stack.SpawnUIScreen(result.IsWon ? "Congratulation_Leaderboard" : "LeaderBoardTournamentOver");
        else if (IsRankinglistFill && !IsBusy) Exchange(ClaimRewardUpdate());
    }

    /// <summary>Hands the collected result to the popup that shows it.</summary>
    public TournamentRankDetails? TakeResult()
    {
        (var taken, result) = (result, null);
        return taken;
    }

    /// <summary>What that popup will get.</summary>
    public TournamentRankDetails? PeekResult() => result;

    void OnTournamentComplete()
    {
        IsRankinglistFill = true;
        After(0, RewardPopupCalling);
    }

    void OnStackChanged(Node? pushed, Node? popped)
    {
        Cancel(RewardPopupCalling);
        if (IsRankinglistFill || result is not null) After(UntilResult, RewardPopupCalling);
    }

    IEnumerator<Wait> Invite()
    {
        yield return Wait.Until(() => IsLeaderBoardFetch && IsPlayerFree || !StoredTournament.IsRunning);
        if (IsOpen && !StoredTournament.IsInvited && Stack.PeekScreenName() is "MainScreen" or "EpisodeScreen")
            Stack.SpawnUIScreen("LeaderBoardTournamentOver");
    }

    /// <summary>
    /// The cloud grants a claim to one machine only, so the reward is paid with its answer and not before. It goes into a wallet that holds
    /// what the other machine has bought.
    /// </summary>
    IEnumerator<Wait> ClaimRewardUpdate()
    {
        AttributeField[] values = [new("IsClaim", 1), new("ClaimId", StoredTournament.ClaimId())];
        yield return DataBaseManager.Instance.NextSync();
        if (!DataBaseManager.Instance.IsInStep) yield break;
        var claim = Cloud.UpdateDataInAWS(Tables.Slots, SlotKey(StoredTournament.Id), values, UpdateExpressionType.SET);
        yield return claim.Answered;
        if (claim.Succeeded && !DataBaseManager.Instance.IsInStep)
        {
            // The window was left meanwhile, perhaps for hours. The cloud grants the same claim again.
            After(0, RewardPopupCalling);
            yield break;
        }
        if (claim.Succeeded)
        {
            result = new(GetOurRank(), Rewards);
            result.Reward.Give();
            if (result.IsWon) GPGSHelper.Instance.UpdateAchievementsProgress(FeatIds.TopThreeReached, 1);
        }
        if (claim.Outcome is Outcome.Ok or Outcome.AlreadyClaimed or Outcome.Missing) ResetTournamentdata();
        if (claim.Succeeded) RewardPopupCalling();
    }
}
