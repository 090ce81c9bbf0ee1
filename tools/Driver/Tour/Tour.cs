using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// One player's way through the whole game: from a first launch, by presses alone, along the <see cref="Route"/>. Then the screens
/// that no press has led to are opened by name, and closed.
/// </summary>
/// <param name="launched">Is told of each start of the game, before its first frame.</param>
public sealed class Tour(Action<Session>? launched = null) : IDisposable
{
    const string Screens = "UIScreen/";

    readonly string folder = Directory.CreateTempSubdirectory("gridlume-").FullName;
    readonly List<string> faults = [];
    Visitor visitor = null!;

    public Session Game { get; private set; } = null!;

    public Sightings Sightings { get; } = new();

    /// <summary>Walks that didn't get where they should, and errors that the game has logged.</summary>
    public IReadOnlyList<string> Faults => faults;

    /// <summary>The screens that haven't been shown so far.</summary>
    public IEnumerable<string> Unseen => Sightings.Unseen.Where(path => path.StartsWith(Screens)).Select(path => path[Screens.Length..]);

    DateTimeOffset Now => Game.Run.Clock.Now;

    public void WalkByPresses()
    {
        Start(new(2026, 6, 1, 12, 0, 0, TimeSpan.Zero));
        foreach (var walk in Route.Walks) Walk(walk);
    }

    public void OpenTheRestByName()
    {
        foreach (var screen in Unseen.ToList()) Walk($"{Route.WayToPlaceOf(screen)} @{screen}");
    }

    public void Dispose()
    {
        Game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>After one that has failed the game starts anew, so that the others still tell something.</summary>
    void Walk(string walk)
    {
        try
        {
            foreach (var step in walk.Split(' ', StringSplitOptions.RemoveEmptyEntries)) Take(step);
            visitor.GoHome();
        }
        catch (Exception fault)
        {
            faults.Add($"{walk}\n    {fault.Message}");
            Settings.Set("offline", "false");
            Restart(Now);
        }
        faults.AddRange(Game.TakeErrors().Select(error => $"{walk}\n    {error}"));
    }

    void Take(string step)
    {
        switch (step[0], step[1..])
        {
            case ('>', var screen):
                visitor.Reach(screen);
                break;
            case ('@', var screen):
                Game.FrameWith(() => StackManager.Instance.SpawnUIScreen(screen));
                Game.Wait(.6);
                visitor.Close(screen);
                break;
            case ('+', var days):
                Restart(Now.AddDays(int.Parse(days)));
                break;
            case (':', var deed):
                Do(deed);
                break;
            case var _ when step.Split('=') is [var setting, var value]:
                Settings.Set(setting, value);
                break;
            default:
                visitor.Press(step);
                break;
        }
    }

    void Do(string deed)
    {
        switch (deed)
        {
            case "back": Game.Back(); break;
            case "home": visitor.GoHome(); break;
            case "word": visitor.Find(words: 1); break;
            case "win": visitor.Find(words: 100); break;
            case "lose": visitor.RunOutOfTime(); break;
            case "watch": Game.WatchVideo(); break;
            case "wait": Game.Wait(8); break;
            case "cancel": Game.CancelInStore(); break;
            case "pay": Game.PayInStore(); break;
            case "coins": UserProfile.Instance.UpdateTotalCoin(5000, CoinType.freeCoins); break;
            case "spend":
                UserProfile.Instance.SetPowerCount(GameDataType.WordRevealPower, 0);
                UserProfile.Instance.SetPowerCount(GameDataType.EyePower, 0);
                break;
            case "match":
                Game.WaitForMatchBoard();
                Game.FindInMatch();
                break;
            default: throw new ArgumentException($"A tour can't \"{deed}\".");
        }
    }

    void Restart(DateTimeOffset when)
    {
        faults.AddRange(Game.TakeErrors());
        Game.Dispose();
        Start(when);
    }

    void Start(DateTimeOffset when)
    {
        Game = new(folder, Launch, when);
        visitor = new(Game);
        launched?.Invoke(Game);
        Game.WaitFor("end of the loading", () => LoadingScene.HasLeft);
    }

    Run Launch(RunOptions options)
    {
        var run = Sightings.Prepare(options);
        run.Scenes.Load("LoadingScene");
        return run;
    }
}
