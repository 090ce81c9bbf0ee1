using Gridlume.Online;

namespace Gridlume.Bench;

/// <summary>
/// A player with two machines and one code. He plays on them in turns or as he pleases, and they are left, closed and killed. Requests and
/// answers may get lost. In the end both machines must have all that he has won, and one wallet that is as the game promises.
/// </summary>
sealed class Story : IDisposable
{
    const double FrameTime = .05;

    /// <summary>A game that its player has come to needs so long for its first look at the cloud, and so long until it joins a tournament.</summary>
    const double Arrival = 3, Joining = 35;

    /// <summary>A result that couldn't be collected is asked for again after so long.</summary>
    const double Collecting = 130;

    readonly SharedCloud cloud = new();
    readonly Machine desk, laptop;
    readonly List<string> notes = [];
    readonly HashSet<int> avatars = [], themes = [];
    readonly List<string> tournaments = [];
    readonly (double Requests, double Answers) losses;
    readonly bool takesTurns;
    PlayerCode code = null!;
    string? fault;
    int casual = 1;

    public Story(int seed)
    {
        Dice = new(seed);
        takesTurns = seed % 2 == 0;
        losses = (seed % 5) switch { 0 or 1 => (0, 0), 2 => (0, .2), _ => (.1, .1) };
        (desk, laptop) = (new("desk", this), new("laptop", this));
    }

    public Random Dice { get; }

    public Ledger Ledger { get; } = new();

    public DateTimeOffset Now { get; private set; } = Session.FirstDay;

    /// <summary>The shares of requests and of answers that get lost.</summary>
    public (double Requests, double Answers) Losses { get; private set; }

    /// <summary>How often a wallet had to give way to another one, as the game promises.</summary>
    public int Collisions { get; private set; }

    public IEnumerable<string> Notes => notes;

    Machine[] Both => [desk, laptop];

    Machine Any => Both[Dice.Next(2)];

    public void Note(string what) => notes.Add($"{Now:ddd HH:mm:ss.ff} {what}");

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

    public Answer Answer(Request request)
    {
        var answer = cloud.Ask(request, Now);
        if (request is { Table: Tables.Profile, Op: Op.Put or Op.Set } && request.Code == code) Ledger.Arrive(Balance.Of(Row(Tables.Profile)!), Now);
        return answer;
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
            Come(playing);
            for (var deeds = Dice.Next(4); deeds > 0; deeds--)
            {
                Act(playing);
                Pass(Dice.Next(3) == 0 ? Dice.Next(40) : Dice.NextDouble() * 2);
            }
            if (Dice.Next(3) == 0) Part(Any);
            if (Dice.Next(4) == 0) Rest(TimeSpan.FromHours(Dice.Next(1, 9)));
            if (Dice.Next(12) == 0) EndTournament();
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
        cloud.Dispose();
    }

    /// <summary>The second machine signs in with the first one's code.</summary>
    void Begin()
    {
        desk.Start();
        desk.Do("chooses a name", () => UserDataManager.instance.Wallet.setUserNickName("Robin"));
        desk.Do("has much to lose", () => UserProfile.Instance.UpdateTotalCoin(1_000_000, CoinType.purchasedCoins));
        desk.Do("shows its code", () => code = AWSManager.Instance.Code);
        Pass(Arrival);
        laptop.Start();
        Pass(Arrival);
        laptop.Do("takes the code", () => DataBaseManager.Instance.SignIn(code));
        Pass(Joining);
        Losses = losses;
    }

    void Come(Machine machine)
    {
        if (machine.IsAwake) return;
        if (machine.IsOpen) machine.Return();
        else machine.Start();
        // Who is quick changes the wallet before the game has looked at the cloud.
        if (takesTurns || Dice.Next(4) > 0) Pass(Arrival);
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
        machine.Start();
        Act(machine);
    }

    void Act(Machine machine)
    {
        if (!machine.IsAwake) return;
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

    void EndTournament()
    {
        tournaments.Add(new Operator().TournamentAt(Now.UtcDateTime).Id);
        Rest(TimeSpan.FromDays(7));
    }

    /// <summary>Nobody is at either machine.</summary>
    void Rest(TimeSpan time)
    {
        foreach (var machine in Both.Where(machine => machine.IsAwake)) machine.Leave();
        Pass(15);
        Note($"{time.TotalHours} hours pass");
        Now += time;
        foreach (var machine in Both) machine.Frame(time.TotalSeconds);
    }

    void Pass(double seconds)
    {
        for (; seconds > 0; seconds -= FrameTime) Frame();
    }

    /// <summary>With a good line both machines collect what is due to them, and sync once more.</summary>
    void End()
    {
        Losses = (0, 0);
        Note("the line is good again");
        foreach (var machine in Both) Come(machine);
        Pass(tournaments.Count > 0 ? Collecting : Joining);
        foreach (var machine in (Machine[])[desk, laptop, desk])
        {
            machine.Leave();
            machine.Return();
            Pass(Arrival);
        }
        if (desk.Wallet != laptop.Wallet) throw new Fault($"the wallets stay apart: {desk.Wallet} and {laptop.Wallet}");
        var (claims, prizes) = (tournaments.Distinct().Count(id => Row(Tables.Slots, id)?.Number("IsClaim") == 1), desk.Prizes + laptop.Prizes);
        if (claims != prizes) throw new Fault($"{prizes} prizes for {claims} tournaments");
        foreach (var machine in Both) machine.Do("shows what it has", () => LookFor(machine));
    }

    void LookFor(Machine machine)
    {
        if (ModeLevel.Casual.Value < casual) throw new Fault($"the {machine} lacks level {casual}");
        foreach (var theme in themes.Where(theme => !CategoryLocks.IsOpenForGood(theme))) throw new Fault($"the {machine} lacks theme {theme}");
        foreach (var avatar in avatars.Where(avatar => !UserDataManager.instance.Wallet.EnableAvatar.Contains($"{avatar}")))
            throw new Fault($"the {machine} lacks avatar {avatar}");
    }

    CloudRow? Row(string table, string key = "") => cloud.Ask(new(code, Op.Read, table, key), Now).Rows.SingleOrDefault();
}
