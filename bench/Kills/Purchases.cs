using System.Collections.Concurrent;
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>
/// Whether what is paid is delivered, once: a player buys without end from a store that does all it can do, and the game is killed.
/// The player notes each payment in the preferences, in the frame in which the store takes it, so that note is as durable as the
/// payment. After the next start the wallet must hold what the catalogue promises for those, and nothing else.
/// </summary>
static class Purchases
{
    const int Players = 4;
    const string Payments = "PaymentsOfTheBench";

    /// <summary>The first products of the catalogue, which are bought more often than all the offers after them.</summary>
    const int Usual = 9;

    public static int Check(int kills)
    {
        var (failures, payments) = (new ConcurrentBag<string>(), new ConcurrentBag<int>());
        Parallel.For(0, Players, player =>
        {
            using var folder = new TemporaryFolder();
            var (start, _) = Look(folder.Path);
            var paid = Array.Empty<Grant>();
            for (var kill = player; kill < kills; kill += Players)
            {
                PlayAndKill(folder.Path, kill);
                (var wallet, paid) = Look(folder.Path);
                var expected = paid.Aggregate(start, (sum, one) => new(sum.Coins + one.Coins, sum.Hints + one.Hints, sum.Magnifiers + one.Magnifiers, sum.Eyes + one.Eyes));
                if (wallet != expected) failures.Add($"kill {kill}: {Describe(wallet)} instead of {Describe(expected)}");
            }
            payments.Add(paid.Length);
        });
        Console.WriteLine($"{kills} kills, {payments.Sum()} payments: the wallet was wrong after {failures.Count}.");
        foreach (var failure in failures) Console.WriteLine("FAILED " + failure);
        return failures.IsEmpty && payments.Sum() > 0 ? 0 : 1;
    }

    /// <summary>Buys until it is killed, about ten times as fast as the clock.</summary>
    public static int Play(string folder, int seed)
    {
        using var session = new Session(folder);
        var random = new Random(seed);
        var catalogue = InAppDataManager.instance.InAppDataaaa.Where(entry => entry.inappdescription != "Reward").ToArray();
        for (var round = 0; ; round++)
        {
            var product = catalogue[random.Next(random.Next(2) == 0 ? Usual : catalogue.Length)].sku;
            var behavior = TestStore.Instance.Behavior = random.GetItems(Enum.GetValues<StoreBehavior>(), 1)[0];
            InAppDataManager.instance.PurchaseProduct(product);
            session.Pass(.3);
            // There is no sheet for what the player owns already.
            if (session.TryGet("btnStoreBuy")?.Get<Button>() is { } buy)
            {
                buy.Press();
                if (behavior is not (StoreBehavior.Cancel or StoreBehavior.Fail))
                    session.Run.Preferences.SetString(Payments, $"{session.Run.Preferences.GetString(Payments)} {product}");
            }
            session.Pass(1.3);
            while (StackManager.Instance.GameWindowStack.Count > 1) StackManager.Instance.DeSpawnUIScreen();
            if (round == 0) Console.WriteLine("buying");
        }
    }

    static void PlayAndKill(string folder, int seed)
    {
        using var game = ChildProcess.Start("purchases-play", folder, $"{seed}");
        _ = game.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The game ended before it had bought anything.");
        Thread.Sleep(new Random(seed).Next(2000));
        game.Kill();
        game.WaitForExit();
    }

    /// <summary>Starts the game as the player would next time.</summary>
    static (Grant Wallet, Grant[] Paid) Look(string folder)
    {
        using var session = new Session(folder);
        var (store, player) = (InAppDataManager.instance, UserProfile.Instance);
        store.InitPurchase();
        session.Wait(2);
        var paid = session.Run.Preferences.GetString(Payments).Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(store.GetSkuDataForKey);
        var wallet = new Grant(
            player.GetTotalCoin(), player.GetPowerCount(GameDataType.CharRevealPower), player.GetPowerCount(GameDataType.WordRevealPower), player.GetPowerCount(GameDataType.EyePower));
        return (wallet, [.. paid.Select(entry => entry!.Rewards with { Coins = entry.Coins })]);
    }

    static string Describe(Grant wallet) => $"{wallet.Coins} coins and {wallet.Hints}, {wallet.Magnifiers}, {wallet.Eyes} powers";
}
