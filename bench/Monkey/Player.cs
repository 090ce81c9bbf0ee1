/*
 * Runs one player's world and checks it while it runs. The constructor hooks Watch to the frames
 * of each launched game, so a broken rule surfaces as a Fault out of whatever call was playing
 * frames, such as Wait or WaitUntil. Install has to come first, as it starts the first game;
 * Reopen starts the later ones and compares what the player has before and after. Note keeps the
 * latest steps, which Story joins with the open screens for Monkey.Live to print.
 */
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

    readonly Queue<string> steps = [];
    readonly Sights sights;

    public Player(int seed, Sights sights)
    {
        (World, this.sights) = (new(seed, sights.Sightings), sights);
        Walker = new(World);
        // Each launch has a session of its own, so the hooks are set per launch. They have to be
        // in place before Install, or the first game would go unwatched.
        World.Launched += game =>
        {
            game.Framed += Watch;
            StackManager.OnScreenStatusChangedEvent += Count;
        };
    }

    public static string Top => Visitor.Top;

    public static string Screens => string.Join(" > ", StackManager.Instance.GameWindowStack.Select(screen => screen.Name));

    public World World { get; }

    public Walker Walker { get; }

    public Random Dice => World.Dice;

    public Session Game => World.Game;

    public Run Run => Game.Run;

    /// <summary>Those that a finger can reach.</summary>
    public IReadOnlyList<Button> Buttons => [.. Run.Root.GetAllBelow<Button>().Where(button => button.Interactable && Run.Stage.Hit(button.Node.Middle()) == button)];

    public string Story => $"{string.Join("\n", steps)}\nOpen: {Screens}\nOn screen: {string.Join(" | ", Game.Texts)}";

    /// <summary>
    /// The lives must stay last, because Possessions cuts off the last entry to leave them out.
    /// </summary>
    static int[] Balances =>
        [UserProfile.Instance.GetTotalCoin(), UserProfile.Instance.GetTotalKey(), .. Powers.Select(UserProfile.Instance.GetPowerCount), MatchPlay.Lives];

    /// <summary>Without the lives, which grow by themselves.</summary>
    static string Possessions => string.Join(", ", [.. Balances[..^1], UserProfile.Instance.UserProfileData_.TotalPlayedGames]);

    public bool OneIn(int times) => Dice.Next(times) == 0;

    public T AnyOf<T>(IReadOnlyList<T> choices) => choices[Dice.Next(choices.Count)];

    /// <summary>On any day of a year.</summary>
    public void Install()
    {
        if (!OneIn(3)) World.OpenServer();
        World.Start(Session.FirstDay.AddDays(Dice.NextDouble() * 365));
        World.Change("losses", "0.03");
        if (OneIn(2)) World.Change("storePage", "https://quillmoor.example");
        if (OneIn(3)) Run.SeeAllHelps();
    }

    public void Note(string step)
    {
        // Reads the clock of the running game, so it can't be used before Install has started one.
        steps.Enqueue($"{Run.Clock.RealTime:0.00} {Top}: {step}");
        if (steps.Count > StepsTold) steps.Dequeue();
    }

    public void Wait(double seconds) => WaitUntil(() => false, seconds);

    /// <returns>Whether it came true.</returns>
    public bool WaitUntil(Func<bool> condition, double atMost)
    {
        // Time is counted in frames and the condition is asked before each, so an atMost of 0
        // plays nothing and gives false without asking.
        for (var frame = 0; frame < atMost / Session.FrameTime; frame++)
        {
            if (condition()) return true;
            Game.Frame();
            // Pressing back can close the game. He then returns at once, and the remaining frames
            // are played in the new session.
            if (World.HasQuit) Reopen();
        }
        return false;
    }

    public void Change(string name, object value)
    {
        Note($"{name}={value}");
        World.Change(name, $"{value}");
    }

    public void Reopen()
    {
        var hours = AnyOf(Absences);
        Note($"closes, and comes back after {hours} h");
        // Both are read before the start, which replaces the game they come from. A difference is
        // accepted only if an erasure was already due or consent is missing afterwards.
        var (before, isWiped) = (Possessions, GDPRController.IsErasureDue);
        World.Start(World.Now.AddHours(hours));
        // An erasure can also have come due in the meantime.
        if (Possessions != before && !isWiped && GDPRController.HasConsent) throw new Fault($"A restart has changed what the player has:\n{before} to {Possessions}.");
    }

    public void Dispose() => World.Dispose();

    void Count(string screen, bool isOpened)
    {
        if (!isOpened) return;
        sights.Add("Screens", screen);
        if (screen != "GamePlay") return;
        sights.Add("Levels", $"{UserProfile.CurrentGameMode}");
        sights.Add("Languages", CSVManager.LanguageCode);
        if (UserProfile.CurrentGameMode == GameMode.Multiplayer) sights.Add("Opponents", GamePlayer_Manager.GetOpponent_Vs2Player.isAI ? "computer" : "person");
    }

    void Watch()
    {
        // Logged errors count from the first frame on. The checks below wait until the loading
        // scene leaves, as before that an empty stack of screens is no fault.
        if (World.TakeErrors() is [var error, ..]) throw new Fault(error);
        if (!LoadingScene.Leaves) return;
        if (Top == "") throw new Fault("No screen is left.");
        if (Balances.Min() < 0) throw new Fault($"A balance is below 0:\n{string.Join(", ", Balances)}");
        // Without a double, FirstOrDefault gives a default pair whose Key is null, so the pattern
        // doesn't match and nothing is thrown.
        if (StackManager.Instance.GameWindowStack.CountBy(screen => screen.Name).FirstOrDefault(screen => screen.Value > 1).Key is { } twice)
            throw new Fault($"{twice} is open twice.");
    }
}
