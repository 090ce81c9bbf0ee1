using Gridlume;

namespace MULTI_PLAYER;

/// <summary>
/// What a match costs and brings, each booked once and in the step that decides it: a life when the search starts, the bet when the
/// countdown does, and pot, life, record and tournament points when the result is fixed. The screens only show it.
/// </summary>
public sealed class MatchStakes : MatchService<MatchStakes>
{
    int? staked;
    bool isLifeStaked;

    public static int Bet => UserProfile.Instance.multiplayer_betCoinValue;

    public static bool CanPay => UserProfile.Instance.GetTotalCoin() >= Bet;

    /// <summary>The coins that the last match brought.</summary>
    public int Paid { get; private set; }

    public void TakeLife() => isLifeStaked = LifeController.instance.ReduceLife(1);

    /// <summary>There was no match, and the player isn't to blame.</summary>
    public void GiveBack()
    {
        Pay(staked ?? 0);
        if (isLifeStaked) LifeController.instance.OnLifeRefilled(1, true);
        Forget();
    }

    protected override void OnState(States entered)
    {
        switch (entered)
        {
            case States.GamePlayCountDownStarted when staked is null:
                TakeBet();
                break;
            case States.ResultsCalculated when staked is { } bet:
                Settle(bet, GamePlayer_Manager.I_mWinner);
                break;
            case States.OnHomeScreen:
                Forget();
                break;
        }
    }

    /// <summary>Since Play a sync may have brought a smaller wallet from the player's other machine.</summary>
    void TakeBet()
    {
        var bet = Math.Min(Bet, UserProfile.Instance.GetTotalCoin());
        staked = bet;
        UserProfile.Instance.UpdateTotalCoin(-bet, CoinType.spentCoins);
    }

    void Settle(int bet, int result)
    {
        Forget();
        Pay(Paid = result switch { 1 => 2 * bet, 0 => bet, _ => 0 });
        if (result == 1) LifeController.instance.OnLifeRefilled(1, true);
        UserProfile.Instance.UserProfileData_.setMultiplayerMatchResult(result);
        GamePlayer_Manager.GetOpponent_Vs2Player.ChangeRank(-result);

        var words = GamePlayer_Manager.LocalPlayer.score;
        TournamentController.Instance.ScoreUpdate(words);
        Run.Preferences.SetInt("ModeExplorerMultiplayer", 1);
        LevelFeats.ReportMatch(words, isWon: result == 1);
    }

    static void Pay(int coins)
    {
        if (coins > 0) UserProfile.Instance.UpdateTotalCoin(coins, CoinType.freeCoins);
    }

    void Forget() => (staked, isLifeStaked) = (null, false);
}
