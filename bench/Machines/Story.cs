using Gridlume.Online;

namespace Gridlume.Bench;

/// <summary>
/// A player with two machines and one code. He plays on them in turns or as he pleases, and they are left, closed and killed. Requests and
/// answers may get lost, his friend's server goes away and comes back, and his brother plays on the laptop under a code of his own. In the
/// end both machines must have all that the player has won, and one wallet that is as the game promises.
/// </summary>
sealed class Story : IDisposable
{
    const double FrameTime = .05;

    /// <summary>A game that its player has come to needs so long for its first look at the cloud, and so long until it joins a tournament.</summary>
    const double Arrival = 3, Joining = 35;

    /// <summary>Who types a code waits no longer for the game's question.</summary>
    const double Answering = 25;

    /// <summary>A result that couldn't be collected is asked for again after so long.</summary>
    const double Collecting = 130;

    readonly Machine desk, laptop;
    readonly List<string> notes = [];
    readonly HashSet<int> avatars = [], themes = [];
    readonly HashSet<string> tournaments = [], met = [];
    readonly (double Requests, double Answers) losses;
    readonly bool takesTurns;
    bool isServerRestless;
    PlayerCode code = null!, brother = null!;
    string? fault;
    int casual = 1;

    public Story(int seed)
    {
        Dice = new(seed);
        takesTurns = seed % 2 == 0;
        losses = (seed % 5) switch { 0 or 1 => (0, 0), 2 => (0, .2), _ => (.1, .1) };
        isServerRestless = seed % 3 > 0;
        Server = new(this);
        (desk, laptop) = (new("desk", this), new("laptop", this));
    }

    public Random Dice { get; }

    public Ledger Ledger { get; } = new();

    public FriendsServer Server { get; }

    public DateTimeOffset Now { get; private set; } = Session.FirstDay;

    /// <summary>The shares of requests and of answers that get lost.</summary>
    public (double Requests, double Answers) Losses { get; private set; }

    /// <summary>How often a wallet had to give way to another one, as the game promises.</summary>
    public int Collisions { get; private set; }

    public IEnumerable<string> Notes => notes;

    /// <summary>The rare things that have happened here.</summary>
    public IEnumerable<string> Met => met;

    Machine[] Both => [desk, laptop];

    Machine Any => Both[Dice.Next(2)];

    /// <summary>The one of this week.</summary>
    string Tournament => new Operator().TournamentAt(Now.UtcDateTime).Id;

    public void Note(string what) => notes.Add($"{Now:ddd HH:mm:ss.ff} {what}");

    public void Meet(string what)
    {
        Note(what);
        met.Add(what);
    }

    /// <summary>For what happens within a game, which would survive an error.</summary>
    public void Fail(string reason) => fault ??= reason;

    /// <summary>A machine has taken another wallet.</summary>
    public void Replace(Balance old, Balance taken)
    {
        try
        {
            if (Ledger.Replace(old, taken)) Collisions++;
        }
        catch (Fault wrong)
        {
            Fail(wrong.Message);
        }
    }

    /// <summary>The server has lost rows.</summary>
    public void ForgetArrivals()
    {
        Ledger.Forget(((PlayerCode[])[code, brother]).Select(Server.WalletOf).OfType<Balance>());
        foreach (var machine in Both) machine.ForgetLeft();
    }

    public void Play()
    {
        Begin();
        var playing = desk;
        for (var scenes = Dice.Next(5, 16); scenes > 0; scenes--)
        {
            if (Dice.Next(3) == 0)
            {
                if (takesTurns) Part(playing);
                playing = Any;
            }
            if (isServerRestless && Dice.Next(3) == 0) MoveServer();
            Come(playing);
            if (playing == laptop && Dice.Next(6) == 0) SignIn(laptop.Player == code ? brother : code);
            for (var deeds = Dice.Next(4); deeds > 0; deeds--)
            {
                Act(playing);
                Pass(Dice.Next(3) == 0 ? Dice.Next(40) : Dice.NextDouble() * 2);
            }
            if (Dice.Next(3) == 0) Part(Any);
            if (Dice.Next(4) == 0) Rest(TimeSpan.FromHours(Dice.Next(1, 9)));
            if (Dice.Next(12) == 0) Rest(TimeSpan.FromDays(7));
        }
        End();
    }

    public void Frame()
    {
        Now = Now.AddSeconds(FrameTime);
        foreach (var machine in Both) machine.Frame(FrameTime);
        if (fault is not null) throw new Fault(fault);
    }

    public void Dispose()
    {
        foreach (var machine in Both) machine.Dispose();
        Server.Dispose();
    }

    /// <summary>The second machine, on which the brother has begun, signs in with the first one's code.</summary>
    void Begin()
    {
        foreach (var machine in Both) machine.LearnAddress();
        desk.Start();
        desk.Do("chooses a name", () => UserDataManager.instance.Wallet.setUserNickName("Robin"));
        desk.Do("has much to lose", () => UserProfile.Instance.UpdateTotalCoin(1_000_000, CoinType.purchasedCoins));
        desk.Do("shows its code", () => code = AWSManager.Instance.Code);
        Pass(Arrival);
        laptop.Start();
        Pass(Arrival);
        brother = laptop.Player!;
        laptop.Do("buys coins for the brother", () => UserProfile.Instance.UpdateTotalCoin(Dice.Next(1, 100_000), CoinType.purchasedCoins));
        Pass(Arrival);
        SignIn(code);
        Pass(Joining);
        Losses = losses;
    }

    /// <summary>Somebody types a code on the laptop. It may not be taken, for want of an answer.</summary>
    void SignIn(PlayerCode typed)
    {
        if (!laptop.IsAwake) return;
        PassUntil(() => laptop.CanPress);
        laptop.Type(typed);
        PassUntil(() => laptop.IsAsked);
        if (laptop.IsAsked)
        {
            if (isServerRestless && !Server.IsOff && Dice.Next(3) == 0)
            {
                Server.GoAway();
                Meet("during a sign-in");
            }
            laptop.Agree();
            Pass(.5);
        }
        laptop.LeaveCodes();
    }

    /// <summary>The server goes away, maybe for days, or comes back.</summary>
    void MoveServer()
    {
        if (Server.IsOff)
        {
            Server.Return();
            return;
        }
        if (Dice.Next(2) == 0) Server.Copy();
        if (Dice.Next(2) == 0)
        {
            LookAfterwards();
            return;
        }
        Server.GoAway();
        if (Dice.Next(2) == 0) Rest(TimeSpan.FromDays(Dice.Next(1, 4)));
    }

    /// <summary>Nobody plays while the server is away. The machine that has missed the last deeds may be the first to look at what is left.</summary>
    void LookAfterwards()
    {
        Rest(TimeSpan.FromHours(1));
        Server.GoAway();
        Server.Return();
        foreach (var machine in Dice.Next(2) == 0 ? Both : [laptop, desk])
        {
            Come(machine);
            Pass(Arrival);
        }
    }

    void Come(Machine machine)
    {
        if (machine.IsAwake) return;
        if (machine.IsOpen) machine.Return();
        else Start(machine);
        // Who is quick changes the wallet before the game has looked at the cloud.
        if (takesTurns || Dice.Next(4) > 0) Pass(Arrival);
    }

    /// <summary>Whoever hears of the server's new address starts the game with it. The other machine may hear of it later.</summary>
    void Start(Machine machine)
    {
        if (!Server.IsOff && Dice.Next(3) > 0) machine.LearnAddress();
        var alone = isServerRestless && Dice.Next(8) == 0;
        machine.Start(alone);
        if (alone) Meet("played alone");
        else if (!machine.KnowsServer) Meet("played with an old address");
    }

    void Part(Machine machine)
    {
        if (!machine.IsOpen) return;
        if (Dice.Next(3) == 0) Kill(machine);
        else if (machine.IsAwake && Dice.Next(3) > 0) machine.Leave();
        else machine.Close();
        Pass(Dice.NextDouble() * 3);
    }

    /// <summary>At the worst moment: what he has just done is on its way to the cloud. He may go on at once.</summary>
    void Kill(Machine machine)
    {
        Act(machine);
        Pass(.8 + Dice.NextDouble() * .4);
        machine.Kill();
        if (Dice.Next(2) == 0) return;
        Start(machine);
        Act(machine);
    }

    void Act(Machine machine)
    {
        if (!machine.IsAwake) return;
        if (Server.IsOff) Meet("played without the server");
        var number = Dice.Next(10, 40);
        switch (Dice.Next(6))
        {
            case 0 or 1:
                machine.Do("buys coins", () => UserProfile.Instance.UpdateTotalCoin(Dice.Next(1, 100_000), CoinType.purchasedCoins));
                break;
            case 2:
                machine.Do("spends coins", Spend);
                break;
            case 3:
                avatars.Add(number);
                machine.Do($"buys avatar {number}", () =>
                {
                    UserDataManager.instance.Wallet.AddToEnabledAvatars(number);
                    Spend();
                });
                break;
            case 4:
                themes.Add(number);
                machine.Do($"buys theme {number}", () =>
                {
                    CategoryLocks.Open(number);
                    Spend();
                });
                break;
            default:
                machine.Do("wins a level", WinLevel);
                break;
        }
    }

    void Spend() => UserProfile.Instance.UpdateTotalCoin(-Dice.Next(UserProfile.Instance.GetTotalCoin() / 2), CoinType.spentCoins);

    void WinLevel()
    {
        ModeLevel.Casual.Set(ModeLevel.Casual.Value + 1);
        casual = Math.Max(casual, ModeLevel.Casual.Value);
        UserProfile.Instance.UpdateTotalCoin(Dice.Next(1, 100), CoinType.freeCoins);
        UserDataManager.instance.Wallet.UpdateTotalPlayedGamesInDatabase(increase: true);
    }

    /// <summary>Nobody is at either machine.</summary>
    void Rest(TimeSpan time)
    {
        foreach (var machine in Both.Where(machine => machine.IsAwake)) machine.Leave();
        Pass(15);
        Note($"{time.TotalHours} hours pass");
        tournaments.Add(Tournament);
        Now += time;
        foreach (var machine in Both) machine.Frame(time.TotalSeconds);
    }

    void Pass(double seconds)
    {
        for (; seconds > 0; seconds -= FrameTime) Frame();
    }

    void PassUntil(Func<bool> condition)
    {
        for (var patience = Answering; patience > 0 && !condition(); patience -= FrameTime) Frame();
    }

    /// <summary>With a good line both machines collect what is due to them, and sync once more.</summary>
    void End()
    {
        (Losses, isServerRestless) = ((0, 0), false);
        Note("the line is good again");
        if (Server.IsOff) Server.Return();
        foreach (var machine in Both)
        {
            if (machine.IsOpen && !machine.KnowsServer) machine.Close();
            machine.LearnAddress();
            Come(machine);
        }
        Pass(Arrival);
        tournaments.Remove(Tournament);
        if (tournaments.Count > 0 && !Server.HasForgotten)
        {
            // What is due to the brother waits here for him.
            SignInAgain(brother);
            Pass(Collecting);
        }
        SignInAgain(code);
        Pass(tournaments.Count > 0 ? Collecting : Joining);
        foreach (var machine in (Machine[])[desk, laptop, desk])
        {
            machine.Leave();
            machine.Return();
            Pass(Arrival);
        }
        if (desk.Wallet != laptop.Wallet) throw new Fault($"the wallets stay apart: {desk.Wallet} and {laptop.Wallet}");
        if (!Server.HasForgotten) CountPrizes();
        foreach (var machine in Both) machine.Do("shows what it has", () => LookFor(machine));
    }

    /// <summary>A prize's popup may come in between.</summary>
    void SignInAgain(PlayerCode typed)
    {
        for (var tries = 3; tries > 0 && laptop.Player != typed; tries--) SignIn(typed);
        if (laptop.Player != typed) throw new Fault("the player can't sign in again");
    }

    void CountPrizes()
    {
        var (claims, prizes) = (tournaments.Sum(id => Claims(code, id) + Claims(brother, id)), desk.Prizes + laptop.Prizes);
        if (claims != prizes) throw new Fault($"{prizes} prizes for {claims} claims");
        foreach (var player in (PlayerCode[])[code, brother])
            if (tournaments.Any(id => Server.HasShownBoard(player, id) && Claims(player, id) == 0)) throw new Fault("a prize hasn't come");
    }

    int Claims(PlayerCode player, string tournament) => Server.Row(player, Tables.Slots, tournament)?.Number("IsClaim") ?? 0;

    void LookFor(Machine machine)
    {
        if (ModeLevel.Casual.Value < casual) throw new Fault($"the {machine} lacks level {casual}");
        foreach (var theme in themes.Where(theme => !CategoryLocks.IsOpenForGood(theme))) throw new Fault($"the {machine} lacks theme {theme}");
        foreach (var avatar in avatars.Where(avatar => !UserDataManager.instance.Wallet.EnableAvatar.Contains($"{avatar}")))
            throw new Fault($"the {machine} lacks avatar {avatar}");
    }
}
