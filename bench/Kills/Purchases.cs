using System.Collections.Concurrent;
using System.Diagnostics;
using Gridlume.Engine;
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>
/// Whether what is paid is delivered, once: a player buys without end from a store that does all it can do, and the game is killed.
/// The player notes each payment in the preferences, in the frame in which the store takes it, so that note is as durable as the
/// payment. After the next start the wallet must hold what the catalogue promises for those, and nothing else.
/// </summary>
static class Purchases
{
    const string Payments = "PaymentsOfTheBench";

    public static int Check(int kills)
    {
        var (failures, payments) = (new ConcurrentBag<string>(), new ConcurrentBag<int>());
        Parallel.For(0, 4, part =>
        {
            var folder = Directory.CreateTempSubdirectory("gridlume-bench-").FullName;
            var (start, _) = Look(folder);
            var paid = Array.Empty<Grant>();
            for (var kill = part; kill < kills; kill += 4)
            {
                PlayAndKill(folder, kill);
                (var wallet, paid) = Look(folder);
                var expected = paid.Aggregate(start, (sum, one) => new(sum.Coins + one.Coins, sum.Hints + one.Hints, sum.Magnifiers + one.Magnifiers, sum.Eyes + one.Eyes));
                if (wallet != expected) failures.Add($"kill {kill}: {Describe(wallet)} instead of {Describe(expected)}");
            }
            payments.Add(paid.Length);
            Directory.Delete(folder, recursive: true);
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
            var product = catalogue[random.Next(random.Next(2) == 0 ? 9 : catalogue.Length)].sku;
            var behavior = TestStore.Instance.Behavior = random.GetItems(Enum.GetValues<StoreBehavior>(), 1)[0];
            InAppDataManager.instance.PurchaseProduct(product);
            Pass(.3);
            // There is no sheet for what the player owns already.
            if (session.TryGet("btnStoreBuy")?.Get<Button>() is { } buy)
            {
                buy.Press();
                if (behavior is not (StoreBehavior.Cancel or StoreBehavior.Fail))
                    session.Run.Preferences.SetString(Payments, $"{session.Run.Preferences.GetString(Payments)} {product}");
            }
            Pass(1.3);
            while (StackManager.Instance.GameWindowStack.Count > 1) StackManager.Instance.DeSpawnUIScreen();
            if (round == 0) Console.WriteLine("buying");
        }

        void Pass(double seconds)
        {
            for (var frame = 0; frame < seconds / Session.FrameTime; frame++)
            {
                session.Frame();
                Thread.Sleep(1);
            }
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
