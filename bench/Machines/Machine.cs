using Gridlume.Online;
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>One of the player's machines, with the game open, left or closed.</summary>
sealed class Machine(string name, Story story) : IDisposable
{
    TemporaryFolder folder = new();
    Session? game;
    SlowCloud? way;

    /// <summary>What the player is doing. Whatever else adds to the wallet is a prize.</summary>
    string? deed;

    public bool IsOpen => game is not null;

    public bool IsAwake => game is { Run.IsAway: false };

    public Balance? Wallet { get; private set; }

    /// <summary>How many tournaments have paid here.</summary>
    public int Prizes { get; private set; }

    static Balance Now => Balance.Of(UserDataManager.instance.Wallet);

    public void Start()
    {
        story.Note($"{name} starts");
        game = new(folder.Path, Session.AtHome, story.Now, story.Dice.Next());
        Settings.Set("server", "https://localhost:7420");
        CloudLink.Current.Use(way = new(story));
        StoredTournament.IsInvited = true;
        game.AllowTournaments();
        if (Wallet is null) story.Ledger.Begin(Now);
        else if (Wallet != Now) story.Fail($"the {name} has forgotten: {Wallet} became {Now}");
        Wallet = Now;
        UserProfile.OnWalletSaved += NoteDeed;
        DataBaseManager.OnMerged += NoteMerge;
    }

    public void Leave() => Pause(true, "left");

    public void Return() => Pause(false, "back");

    public void Close()
    {
        story.Note($"{name} is closed");
        End();
    }

    /// <summary>The disk may be a few frames behind what the cloud has heard.</summary>
    public void Kill()
    {
        story.Note($"{name} is killed");
        game!.Run.MakeCurrent();
        game.Run.Files.Flush();
        // Pictures that are just being downloaded.
        game.Run.State<CacheWork>().Await();
        var disk = new TemporaryFolder(folder.Path);
        var saved = (Wallet, Prizes);
        for (var frames = story.Dice.Next(4); frames > 0; frames--) story.Frame();
        way!.Cut();
        End();
        (Wallet, Prizes) = saved;
        folder.Dispose();
        folder = disk;
    }

    public void Frame(double seconds)
    {
        if (game is null) return;
        way!.Carry();
        if (!IsAwake)
        {
            game.Run.Rest(seconds);
            return;
        }
        game.Run.MakeCurrent();
        game.Run.Stage.Images.Preparing.Wait();
        game.Run.Frame(seconds);
        // Whatever home greets the player with stands in the way of a tournament's result.
        while (StackManager.Instance.GameWindowStack.Count > 1) StackManager.Instance.PopScreen()!.Destroy();
    }

    /// <summary>The player does something, in one frame.</summary>
    public void Do(string what, Action action)
    {
        story.Note($"{name} {what}");
        deed = what;
        game!.Run.MakeCurrent();
        action();
        deed = null;
    }

    public void Dispose()
    {
        way?.Cut();
        if (IsOpen) End();
        folder.Dispose();
    }

    public override string ToString() => name;

    void Pause(bool away, string what)
    {
        story.Note($"{name} is {what}");
        game!.Run.Pause(away);
    }

    void End()
    {
        (var ending, game) = (game!, null);
        ending.Run.MakeCurrent();
        ending.Dispose();
    }

    void NoteDeed()
    {
        if (Wallet is not { } before || before == Now) return;
        var isInformed = DataBaseManager.Instance.IsInStep;
        if (deed is null)
        {
            story.Note($"{name} gets a prize: {Now}");
            // Coins and powers come one after the other.
            if (Now.Coins != before.Coins) Prizes++;
            if (!isInformed) story.Fail("a prize went into a wallet that may be old");
        }
        story.Ledger.Enter($"{name} {deed ?? "gets a prize"}", story.Now, isInformed && !way!.IsInterrupted, before, Now);
        Wallet = Now;
    }

    void NoteMerge()
    {
        if (Wallet is not { } before || before == Now) return;
        story.Note($"{name} takes {Now}, had {before}");
        Wallet = Now;
        story.Replace(before, Now);
    }
}
