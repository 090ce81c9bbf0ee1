using System.Collections.Concurrent;

namespace Gridlume.Bench;

/// <summary>Something that changes the wallet in several steps. A player does it over and over until the game is killed, and then looks whether it adds up.</summary>
abstract class Dealing
{
    const int Players = 4;

    public static IReadOnlyList<Dealing> All { get; } = [new Gifts(), new Bets(), new Syncs()];

    string Name => GetType().Name.ToLowerInvariant();

    /// <summary>The kill comes within so many frames after the player is ready, however busy the machine is.</summary>
    protected abstract int Span { get; }

    protected static UserProfileData Wallet => UserProfile.Instance.UserProfileData_;

    protected static Preferences Stored => Run.Current.Preferences;

    /// <summary>The killed game's side.</summary>
    public static int Play(string name, string folder)
    {
        using var session = Start(folder);
        var dealing = All.Single(dealing => dealing.Name == name);
        dealing.Prepare(session);
        session.Run.Root.Add("Pulse").Add<Pulse>();
        while (true) dealing.Deal(session);
    }

    public void Check(int kills, ConcurrentBag<string> failures)
    {
        var outcomes = new ConcurrentBag<string>();
        Parallel.For(0, Players, player =>
        {
            using var folder = new TemporaryFolder();
            for (var kill = player; kill < kills; kill += Players)
            {
                Func<Session, string> judge;
                using (var before = Start(folder.Path)) judge = Expect(before);
                PlayAndKill(folder.Path, kill);
                try
                {
                    using var after = Start(folder.Path);
                    outcomes.Add(judge(after));
                }
                catch (Fault fault)
                {
                    failures.Add($"{Name}, kill {kill}: {fault.Message}");
                }
            }
        });
        Console.WriteLine($"{kills} kills during {Name}: {string.Join(", ", outcomes.CountBy(outcome => outcome).Select(outcome => $"{outcome.Value} {outcome.Key}"))}.");
    }

    /// <summary>Sets the stage and looks at what the player has before.</summary>
    /// <returns>What judges the start after the kill: it says where the kill fell, or throws a <see cref="Fault"/>.</returns>
    protected abstract Func<Session, string> Expect(Session before);

    protected virtual void Prepare(Session session) => session.Wait(1);

    protected abstract void Deal(Session session);

    static Session Start(string folder) => new(folder, seed: Random.Shared.Next());

    void PlayAndKill(string folder, int seed)
    {
        using var game = ChildProcess.Start("dealings-play", Name, folder);
        for (var frames = new Random(seed).Next(Span); frames >= 0; frames--)
            _ = game.StandardOutput.ReadLine() ?? throw new InvalidOperationException($"The game ended by itself during {Name}.");
        game.Kill();
        game.WaitForExit();
    }

    /// <summary>Tells the killer of each frame.</summary>
    sealed class Pulse : Component, IUpdate
    {
        public void Update() => Console.WriteLine();
    }
}
