using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>A player at home, who can close the game and start it again.</summary>
public abstract class ShopTest : IDisposable
{
    readonly TemporaryFolder folder = new();

    protected ShopTest() => Game = Begin(null, null);

    protected Session Game { get; private set; }

    protected static string Top => StackManager.Instance.PeekScreenName();

    protected static UserProfile Player => UserProfile.Instance;

    protected static Preferences Stored => Run.Current.Preferences;

    protected static Grant Wallet => new(
        Player.GetTotalCoin(),
        Player.GetPowerCount(GameDataType.CharRevealPower),
        Player.GetPowerCount(GameDataType.WordRevealPower),
        Player.GetPowerCount(GameDataType.EyePower));

    public virtual void Dispose()
    {
        Game.Dispose();
        folder.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static Grant GainedSince(Grant before) =>
        new(Wallet.Coins - before.Coins, Wallet.Hints - before.Hints, Wallet.Magnifiers - before.Magnifiers, Wallet.Eyes - before.Eyes);

    protected static void SetCoins(int coins) => Player.UpdateTotalCoin(coins - Player.GetTotalCoin(), CoinType.freeCoins);

    protected void Restart(DateTimeOffset? now = null, Func<RunOptions, Run>? start = null)
    {
        Game.Dispose();
        Game = Begin(now, start);
        InAppDataManager.instance.InitPurchase();
        Game.Wait(3);
    }

    protected Node Open(string screen)
    {
        var opened = StackManager.Instance.SpawnUIScreen(screen)!;
        Game.Wait(1);
        return opened;
    }

    /// <summary>Presses a button as soon as that counts, and lets it act.</summary>
    /// <param name="part">Of the button, if only that one is meant.</param>
    protected void Press(string button, string? part = null)
    {
        Game.WaitFor("open gate", () => InputController.CanInput);
        Game.Tap(part is null ? Game.Get(button) : Game.Get(button).Find(part)!);
        Game.Wait(1.2);
    }

    Session Begin(DateTimeOffset? now, Func<RunOptions, Run>? start)
    {
        var session = new Session(folder.Path, start, now);
        session.Wait(1);
        return session;
    }
}
