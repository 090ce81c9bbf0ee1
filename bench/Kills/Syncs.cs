namespace Gridlume.Bench;

/// <summary>
/// A player wins and shops while his wallet goes to the cloud. After the kill either side may be ahead; the next sync must bring them
/// together, take nothing back, and mix no two wallets.
/// </summary>
sealed class Syncs : Dealing
{
    const int Prize = 5, Price = 2;

    protected override int Span => 400;

    static (int Games, int Hints, int Coins) Counts => (Wallet.TotalPlayedGames, Wallet.PowerHintCount, Wallet.TotalCoins);

    protected override Func<Session, string> Expect(Session before)
    {
        var had = Counts;
        return after =>
        {
            var (saved, wasConfirmed) = (Counts, !CloudWallet.HasUnconfirmedChanges);
            after.Sync();
            var has = Counts;
            var addsUp = has.Coins - had.Coins == Prize * (has.Games - had.Games) - Price * (has.Hints - had.Hints);
            if (!addsUp || has.Games < saved.Games || has.Hints < saved.Hints) throw new Fault($"games, hints and coins were {had}, were saved as {saved} and are {has}");
            if (CloudWallet.HasUnconfirmedChanges) throw new Fault("the cloud hasn't got the wallet");
            return has != saved ? "with the cloud ahead" : wasConfirmed ? "in step" : "with the device ahead";
        };
    }

    protected override void Prepare(Session session) => session.Sync();

    protected override void Deal(Session session)
    {
        var buys = Wallet.TotalCoins >= Price && Random.Shared.Next(2) == 0;
        UserProfile.Instance.UpdateTotalCoin(buys ? -Price : Prize, buys ? CoinType.spentCoins : CoinType.freeCoins);
        if (buys) UserProfile.Instance.UpdatePowerCount(GameDataType.CharRevealPower, 1);
        else Wallet.UpdateTotalPlayedGamesInDatabase(true);
        session.Pass(Random.Shared.NextDouble() * 2);
    }
}
