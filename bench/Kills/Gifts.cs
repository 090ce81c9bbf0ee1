/*
 * Claims the day's card and then gifts until the process is killed, and checks that the wallet
 * grew by just what the claim counters say. Expect keeps the counts from before and returns a
 * judge that reads them again, takes off the contents of the gifts claimed since, and matches the
 * rest against one card. Prepare opens the reward screen first, so that Deal can find the card
 * there.
 */
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>The day's card, then one huge gift after the other. What counts as claimed is in the wallet, and nothing else is.</summary>
sealed class Gifts : Dealing
{
    protected override int Span => 400;

    static (int Cards, int Gifts, int Coins, int Hints, int Magnifiers) Counts =>
        (Stored.GetInt("CollectedDRCnt"), Stored.GetInt("ClaimedHugeGift"), Wallet.TotalCoins, Wallet.PowerHintCount, Wallet.PowerMagnifyCount);

    protected override Func<Session, string> Expect(Session before)
    {
        var had = Counts;
        return _ =>
        {
            var has = Counts;
            // With 3 gifts before and 5 now, this adds up gifts 3 and 4. A reward type that none
            // of them holds sums to 0.
            var contents = Enumerable.Range(had.Gifts, has.Gifts - had.Gifts).SelectMany(ContentOf).ToLookup(reward => reward.RewardType, reward => reward.Value);
            var onCard = (
                has.Coins - had.Coins - contents[GameDataType.Coin].Sum(),
                has.Hints - had.Hints - contents[GameDataType.CharRevealPower].Sum(),
                has.Magnifiers - had.Magnifiers - contents[GameDataType.WordRevealPower].Sum());
            // Without a new card nothing may be left over. One card leaves 5 to 14 coins or a
            // single power, never both.
            return (has.Cards - had.Cards, onCard) switch
            {
                (0, (0, 0, 0)) => "before the card",
                (1, ( >= 5 and < 15, 0, 0) or (0, 1, 0) or (0, 0, 1)) => has.Gifts > had.Gifts ? "among the gifts" : "after the card",
                _ => throw new Fault($"cards, gifts, coins, hints and magnifiers were {had} and are {has}"),
            };
        };
    }

    protected override void Prepare(Session session)
    {
        StackManager.Instance.SpawnUIScreen("P_DailyReward");
        session.Wait(1);
    }

    protected override void Deal(Session session)
    {
        session.Pass(.5);
        if (session.TryGet("card-1") is { } card) session.Tap(card);
        else StackManager.Instance.SpawnUIScreen("HugeGiftRewardsScreen");
        session.Pass(1.5);
        StackManager.Instance.DeSpawnUIScreen();
    }

    static List<RewardData> ContentOf(int gift) => RewardData.ReadList(gift == 0 ? RemoteConfig.instance.huge_gift_reward1 : RemoteConfig.instance.huge_gift_reward2);
}
