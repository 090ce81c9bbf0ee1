using MULTI_PLAYER;

namespace Gridlume.Bench;

/// <summary>
/// Matches against the computer. Each one that has begun has cost its bet, and each one that counts as won has paid the pot. The player
/// counts the beginnings in the preferences, in their own frame, so that count is as durable as the bet.
/// </summary>
sealed class Bets : Dealing
{
    const string Begun = "MatchesOfTheBench";

    protected override int Span => 1500;

    static (int Begun, int Won, int Tied, int Lost, int Coins) Counts =>
        (Stored.GetInt(Begun), Wallet.TotalMultiplayerWon, Wallet.TotalMultiplayerTied, Wallet.TotalMultiplayerLost, Wallet.TotalCoins);

    protected override Func<Session, string> Expect(Session before)
    {
        Wallet.ResetCoins(1000);
        var had = Counts;
        return after =>
        {
            after.Wait(3);
            var has = Counts;
            var (begun, won, tied, lost) = (has.Begun - had.Begun, has.Won - had.Won, has.Tied - had.Tied, has.Lost - had.Lost);
            return (begun - won - tied - lost, has.Coins - had.Coins - MatchStakes.Bet * (2 * won + tied - begun)) switch
            {
                (0, 0) => "between two matches",
                (1, 0) => "with the bet on the table",
                _ => throw new Fault($"matches begun, won, tied, lost and the coins were {had} and are {has}"),
            };
        };
    }

    protected override void Prepare(Session session)
    {
        StatesManager.OnStateChanged += (_, entered) =>
        {
            if (entered == States.GamePlayCountDownStarted) Stored.SetInt(Begun, Stored.GetInt(Begun) + 1);
        };
    }

    protected override void Deal(Session session)
    {
        LifeController.instance.RefillLifeOnInfiniteEnergy();
        session.StartMatch();
        session.Pass(1);
        session.FindInMatch();
        session.Pass(2);
        session.WaitForResult();
        session.GoBackTo("MainScreen");
    }
}
