using Gridlume.Online;
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>One of the player's machines, with the game open, left or closed.</summary>
sealed class Machine(string name, Story story) : IDisposable
{
    /// <summary>What the players who have gone on under another code here had. They expect it when they are back.</summary>
    readonly Dictionary<PlayerCode, Balance> left = [];

    TemporaryFolder folder = new();
    Session? game;
    SlowCloud? way;
    string address = "";

    /// <summary>Started without a server.</summary>
    bool isAlone;

    /// <summary>What the player is doing. Whatever else adds to the wallet is a prize.</summary>
    string? deed;

    /// <summary>The player is at the screens where a code is typed.</summary>
    bool isAtCodes;

    /// <summary>Another code holds, and the game still has the wallet of the one before.</summary>
    bool awaitsWallet;

    public bool IsOpen => game is not null;

    public bool IsAwake => game is { Run.IsAway: false };

    public bool KnowsServer => !isAlone && address == story.Server.Address;

    /// <summary>Who plays here.</summary>
    public PlayerCode? Player { get; private set; }

    public Balance? Wallet { get; private set; }

    /// <summary>How many tournaments have paid here.</summary>
    public int Prizes { get; private set; }

    /// <summary>The game has found the typed code, and asks whether it is meant.</summary>
    public bool IsAsked => Question is not null && CanPress;

    public bool CanPress
    {
        get
        {
            game!.Run.MakeCurrent();
            return InputController.CanInput;
        }
    }

    static Balance Now => Balance.Of(UserDataManager.instance.Wallet);

    PlayerCodeQuestion? Question => game!.Run.Root.GetBelow<PlayerCodeQuestion>();

    public void Start(bool alone = false)
    {
        story.Note($"{name} starts{(alone ? " alone" : "")}");
        isAlone = alone;
        game = new(folder.Path, Session.AtHome, story.Now, story.Dice.Next());
        Settings.Set("server", alone ? "" : address);
        way = new(story, address);
        if (!alone) CloudLink.Current.Use(way);
        StoredTournament.IsInvited = true;
        game.AllowTournaments();
        if (Wallet is null) story.Ledger.Begin(Now);
        else if (Wallet != Now) story.Fail($"the {name} has forgotten: {Wallet} became {Now}");
        (Wallet, Player) = (Now, AWSManager.Instance.Code);
        UserProfile.OnWalletSaved += NoteDeed;
        DataBaseManager.OnMerged += NoteMerge;
    }

    /// <summary>For the next start.</summary>
    public void LearnAddress()
    {
        if (address != story.Server.Address) story.Note($"{name} learns the server's address");
        address = story.Server.Address;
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
        Await();
        var disk = new TemporaryFolder(folder.Path);
        var saved = (Wallet, Prizes, awaitsWallet);
        for (var frames = story.Dice.Next(4); frames > 0; frames--) story.Frame();
        way!.Cut();
        End();
        (Wallet, Prizes, awaitsWallet) = saved;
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
        Await();
        game.Run.Frame(seconds);
        if (AWSManager.Instance.Code != Player) ChangePlayer();
        // Whatever home greets the player with stands in the way of a tournament's result.
        while (!isAtCodes && StackManager.Instance.GameWindowStack.Count > 1) StackManager.Instance.PopScreen()!.Destroy();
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

    public void Type(PlayerCode code)
    {
        isAtCodes = true;
        Do("types a code", () =>
        {
            var screen = StackManager.Instance.SpawnUIScreen("PlayerCode")!.Get<PlayerCodeScreen>()!;
            screen.Typed.Value = code.Grouped;
            screen.OnSignInButtonPressed();
        });
    }

    public void Agree() => Do("presses \"Sign in\"", () => Question!.OnAgree());

    public void LeaveCodes() => isAtCodes = false;

    /// <summary>The server has lost rows, and owes nothing to those who aren't here.</summary>
    public void ForgetLeft() => left.Clear();

    public void Dispose()
    {
        way?.Cut();
        if (IsOpen) End();
        folder.Dispose();
    }

    public override string ToString() => name;

    /// <summary>Simulated time must not outrun what other threads do, or a story would be another one each time.</summary>
    void Await()
    {
        game!.Run.Stage.Images.Preparing.Wait();
        game.Run.State<CacheWork>().Await();
        CloudLink.Current.Idle.Wait();
    }

    void Pause(bool away, string what)
    {
        story.Note($"{name} is {what}");
        game!.Run.Pause(away);
    }

    void End()
    {
        (var ending, game, isAtCodes) = (game!, null, false);
        ending.Run.MakeCurrent();
        ending.Dispose();
    }

    /// <summary>Another code holds from this frame on. Its wallet is here already, or comes with the next sync.</summary>
    void ChangePlayer()
    {
        left[Player!] = Wallet!.Value;
        Player = AWSManager.Instance.Code;
        awaitsWallet = Wallet == Now;
        story.Note($"{name} goes on as another player");
        if (!awaitsWallet) TakeWallet();
    }

    /// <summary>Of the wallet that was here nothing is lost: it is the other player's.</summary>
    void TakeWallet()
    {
        (awaitsWallet, Wallet) = (false, Now);
        story.Note($"{name} has that player's {Now}");
        if (left.Remove(Player!, out var own) && own != Now) story.Replace(own, Now);
    }

    void NoteDeed()
    {
        if (Wallet is not { } before || before == Now) return;
        if (awaitsWallet) story.Fail($"the {name} {deed ?? "gets a prize"}, which goes into the wallet of the player before");
        var isInformed = DataBaseManager.Instance.IsInStep;
        if (deed is null)
        {
            story.Note($"{name} gets a prize: {Now}");
            // Coins and powers come one after the other.
            if (Now.Coins != before.Coins && !isAlone) Prizes++;
            if (!isInformed) story.Fail("a prize went into a wallet that may be old");
        }
        story.Ledger.Enter($"{name} {deed ?? "gets a prize"}", story.Now, isInformed && !isAlone && !way!.IsInterrupted, before, Now);
        Wallet = Now;
    }

    void NoteMerge()
    {
        // A new player's wallet is looked at when the frame is over.
        if (Wallet is not { } before || before == Now || AWSManager.Instance.Code != Player) return;
        if (awaitsWallet)
        {
            TakeWallet();
            return;
        }
        story.Note($"{name} takes {Now}, had {before}");
        Wallet = Now;
        story.Replace(before, Now);
    }
}
