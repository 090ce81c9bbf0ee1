using Gridlume.Online;
using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>One player's game through all its launches, watched while time passes. Some have a server, whose line is as bad as their network.</summary>
sealed class Player : IDisposable
{
    const int StepsTold = 30;

    static readonly GameDataType[] Powers = [GameDataType.WordRevealPower, GameDataType.CharRevealPower, GameDataType.EyePower, GameDataType.TapRevealPower];

    /// <summary>Hours between two launches: at once, when lives and gifts are back, the next day, after the tournament.</summary>
    static readonly double[] Absences = [0, 0, 0, 3, 25, 25, 70, 200];

    readonly TemporaryFolder folder = new();
    readonly Queue<string> steps = [];
    readonly Sights sights;
    readonly SharedCloud? server;
    Machine machine = null!;
    LocalRooms? rooms;
    BadLine? line;
    Rival? rival;

    public Player(int seed, Sights sights)
    {
        (Dice, this.sights) = (new(seed), sights);
        if (!OneIn(3)) server = new() { Meddle = Carry };
        Start(new DateTimeOffset(2026, 6, 1, 0, 0, 0, TimeSpan.Zero).AddDays(Dice.NextDouble() * 365));
        if (OneIn(3)) Run.SeeAllHelps();
        sights.Registered = [.. Run.Resources.Trees.Keys.Where(path => path.StartsWith("UIScreen/")).Select(path => Path.GetFileName(path))];
    }

    public static string Top => StackManager.Instance.PeekScreenName();

    public static string Screens => string.Join(" > ", StackManager.Instance.GameWindowStack.Select(screen => screen.Name));

    public Random Dice { get; }

    public Session Game { get; private set; } = null!;

    public Run Run => Game.Run;

    /// <summary>Those that a finger can reach.</summary>
    public IReadOnlyList<Button> Buttons => [.. Run.Root.GetAllBelow<Button>().Where(button => button.Interactable && Run.Stage.Hit(button.Node.Middle()) == button)];

    public string Story => $"{string.Join("\n", steps)}\nOpen: {Screens}\nOn screen: {string.Join(" | ", Game.Texts)}";

    static int[] Balances =>
        [UserProfile.Instance.GetTotalCoin(), UserProfile.Instance.GetTotalKey(), .. Powers.Select(UserProfile.Instance.GetPowerCount), MatchPlay.Lives];

    /// <summary>Without the lives, which grow by themselves.</summary>
    static string Possessions => string.Join(", ", [.. Balances[..^1], UserProfile.Instance.UserProfileData_.TotalPlayedGames]);

    public bool OneIn(int times) => Dice.Next(times) == 0;

    public T AnyOf<T>(IReadOnlyList<T> choices) => choices[Dice.Next(choices.Count)];

    public void Note(string step)
    {
        steps.Enqueue($"{Run.Clock.RealTime:0.00} {Top}: {step}");
        if (steps.Count > StepsTold) steps.Dequeue();
    }

    public void Wait(double seconds) => WaitUntil(() => false, seconds);

    /// <returns>Whether it came true.</returns>
    public bool WaitUntil(Func<bool> condition, double atMost)
    {
        for (var frame = 0; frame < atMost / Session.FrameTime; frame++)
        {
            if (condition()) return true;
            line?.Carry();
            if (rival?.Frame() is [var error, ..]) throw new Fault(error);
            Game.Frame();
            Watch();
            if (machine.HasQuit) Reopen();
        }
        return false;
    }

    public void SwitchNetwork(bool isOnline)
    {
        Note(isOnline ? "online" : "offline");
        Settings.Set("offline", $"{!isOnline}");
        line?.Cut(isOnline ? 0 : double.PositiveInfinity);
    }

    /// <summary>On a server, somebody comes to search for a match, in place of the last one.</summary>
    public void MeetRival()
    {
        if (rooms is null) return;
        Note("somebody else searches");
        var clock = Run.Clock;
        rival?.Dispose();
        rival = new(rooms, () => clock.RealTime, Dice.Next());
    }

    public void PartFromRival()
    {
        rival?.Dispose();
        rival = null;
    }

    public void Reopen()
    {
        var hours = AnyOf(Absences);
        Note($"closes, and comes back after {hours} h");
        var (before, isWiped) = (Possessions, GDPRController.IsErasureDue);
        var now = Run.Clock.Now.AddHours(hours);
        PartFromRival();
        Game.Dispose();
        Start(now);
        // An erasure can also have come due in the meantime.
        if (Possessions != before && !isWiped && GDPRController.HasConsent) throw new Fault($"A restart has changed what the player has:\n{before} to {Possessions}.");
    }

    public void Dispose()
    {
        PartFromRival();
        Game.Close();
        server?.Dispose();
        folder.Dispose();
    }

    void Start(DateTimeOffset now)
    {
        (machine, line) = (new(), null);
        Game = new(folder.Path, Launch, now, Dice.Next());
        StackManager.OnScreenStatusChangedEvent += Count;
        Game.WaitFor("main scene", () => LoadingScene.Leaves);
        if (server is null) return;
        var clock = Run.Clock;
        rooms = new(() => clock.RealTime);
        ConnectionManager.instance.Rooms = line = new(rooms, () => clock.RealTime);
    }

    Run Launch(RunOptions options)
    {
        var run = Gridlume.Launch.Start(options with { Platform = machine });
        server?.Connect();
        return run;
    }

    /// <summary>Now and then a request gets lost, or its answer does.</summary>
    Answer Carry(Request request, Func<Answer> answer)
    {
        if (Settings.IsOn("offline") || OneIn(30)) return Outcome.Failed;
        var given = answer();
        return OneIn(30) ? Outcome.Failed : given;
    }

    void Count(string screen, bool isOpened)
    {
        if (!isOpened) return;
        sights.Add(Sights.Screens, screen);
        if (screen != "GamePlay") return;
        sights.Add("Levels", $"{UserProfile.CurrentGameMode}");
        sights.Add("Languages", CSVManager.LanguageCode);
        if (UserProfile.CurrentGameMode == GameMode.Multiplayer) sights.Add("Opponents", GamePlayer_Manager.GetOpponent_Vs2Player.isAI ? "computer" : "person");
    }

    void Watch()
    {
        if (Game.TakeErrors() is [var error, ..]) throw new Fault(error);
        if (Top == "") throw new Fault("No screen is left.");
        if (Balances.Min() < 0) throw new Fault($"A balance is below 0:\n{string.Join(", ", Balances)}");
        if (StackManager.Instance.GameWindowStack.CountBy(screen => screen.Name).FirstOrDefault(screen => screen.Value > 1).Key is { } twice)
            throw new Fault($"{twice} is open twice.");
    }

    sealed class Machine : Platform
    {
        public bool HasQuit { get; private set; }

        public override void Quit() => HasQuit = true;
    }
}
