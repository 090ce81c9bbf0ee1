using Gridlume;

namespace MULTI_PLAYER;

/// <summary>
/// What a match costs and brings, each booked once and in the step that decides it: a life when the search starts, the bet when the
/// countdown does, and pot, life and record when the result is fixed. The screens only show it.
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
                staked = Bet;
                UserProfile.Instance.UpdateTotalCoin(-Bet, CoinType.spentCoins);
                break;
            case States.ResultsCalculated when staked is { } bet:
                Settle(bet, GamePlayer_Manager.I_mWinner);
                break;
            case States.OnHomeScreen:
                Forget();
                break;
        }
    }

    void Settle(int bet, int result)
    {
        Forget();
        Pay(Paid = result switch { 1 => 2 * bet, 0 => bet, _ => 0 });
        if (result == 1) LifeController.instance.OnLifeRefilled(1, true);
        UserProfile.Instance.UserProfileData_.setMultiplayerMatchResult(result);
    }

    static void Pay(int coins)
    {
        if (coins > 0) UserProfile.Instance.UpdateTotalCoin(coins, CoinType.freeCoins);
    }

    void Forget() => (staked, isLifeStaked) = (null, false);
}
