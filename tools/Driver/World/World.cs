using System.Globalization;
using System.Text.Json;
using Gridlume.Online;
using MULTI_PLAYER;

namespace Gridlume;

/// <summary>
/// All that lies around one player's game, through all its launches: his folder, the date, the network, the ads and the store, what the
/// makers set from afar, and perhaps a server with somebody else on it. The same seed and the same changes give the same game.
/// </summary>
public sealed class World(int seed, Sightings sightings) : IRemoteValues, IDisposable
{
    readonly TemporaryFolder folder = new();
    readonly Dictionary<string, JsonElement> remote = [];
    readonly List<string> errors = [];
    Machine machine = null!;
    SharedCloud? server;
    BadLine? line, rivalsLine;
    Rival? rival;

    /// <summary>The share of the server's requests that get lost, and of its answers. The rival's line breaks the more often for it.</summary>
    double losses;

    bool isForTesters;

    /// <summary>The game has been started, and its first frame is still to come.</summary>
    public event Action<Session>? Launched;

    public Random Dice { get; } = new(seed);

    public Session Game { get; private set; } = null!;

    public DateTimeOffset Now => Game.Run.Clock.Now;

    /// <summary>The game has asked to be ended, or to be started anew.</summary>
    public bool HasQuit => machine.HasQuit;

    /// <summary>Closes the game if it runs, starts it at that time, and waits until it has loaded.</summary>
    public void Start(DateTimeOffset when)
    {
        Close();
        (machine, line, rivalsLine) = (new(), null, null);
        Game = new(folder.Path, Launch, when, Dice.Next());
        Game.Framed += GoOn;
        Launched?.Invoke(Game);
        Game.WaitFor("end of the loading", () => LoadingScene.Leaves);
        if (server is not null) OpenRooms();
        if (remote.Count > 0) FetchRemoteValues();
    }

    /// <summary>From the next launch on the game plays on a server.</summary>
    public void OpenServer() => server ??= new() { Meddle = Carry };

    /// <summary>Any other name than those below is a line of the game's settings.</summary>
    public void Change(string name, string value)
    {
        switch (name.Split('.'))
        {
            case ["offline"]:
                Settings.Set(name, value);
                FollowNetwork();
                break;
            case ["losses"]:
                losses = double.Parse(value, CultureInfo.InvariantCulture);
                break;
            case ["rooms"]:
                line?.Cut(value == "down" ? double.PositiveInfinity : 0);
                break;
            case ["ads"]:
                HouseAds.Instance.Fault = Enum.Parse<HouseAds.Trouble>(value);
                break;
            case ["store"]:
                TestStore.Instance.Behavior = Enum.Parse<StoreBehavior>(value);
                break;
            case ["tester"]:
                isForTesters = bool.Parse(value);
                break;
            case ["remote", var key]:
                remote[key] = JsonElement.Parse(int.TryParse(value, out _) ? value : $"\"{value}\"");
                FetchRemoteValues();
                break;
            case ["operator", var constant]:
                server?.SetConstant(constant, value);
                break;
            default:
                Settings.Set(name, value);
                break;
        }
    }

    /// <summary>On a server, somebody comes to search for a match, in place of the last one.</summary>
    public void MeetRival()
    {
        PartFromRival();
        if (rivalsLine is not null) rival = Aside(() => new Rival(rivalsLine, Dice.Next()));
    }

    public void PartFromRival()
    {
        if (rival is { } leaving) errors.AddRange(Aside(leaving.Close));
        rival = null;
    }

    /// <summary>Plays on the server on another machine, and gives that player's code.</summary>
    public string CodeOfOtherMachine() => Aside(() =>
    {
        using var other = new Session(start: server is null ? null : server.Start, now: Now);
        other.Sync();
        return AWSManager.Instance.Code.Grouped;
    });

    /// <summary>Starts the game once more while it runs, and leaves that window by its button.</summary>
    /// <returns>Whether it has ended.</returns>
    public bool OpenSecondWindow() => Aside(() =>
    {
        var window = new Machine();
        using var second = new Session(folder.Path, options => sightings.Start(options with { Platform = window }), Now);
        second.Wait(1);
        second.Tap("btnOk");
        return window.HasQuit;
    });

    /// <summary>What the games have logged so far; reading them forgives them.</summary>
    public IReadOnlyList<string> TakeErrors()
    {
        string[] taken = [.. errors, .. Game.TakeErrors()];
        errors.Clear();
        return taken;
    }

    public void Dispose()
    {
        Close();
        server?.Dispose();
        folder.Dispose();
    }

    Task<Dictionary<string, JsonElement>?> IRemoteValues.Fetch() => Task.FromResult<Dictionary<string, JsonElement>?>(remote);

    Run Launch(RunOptions options)
    {
        var run = sightings.Start(options with { Platform = machine, IsForTesters = isForTesters });
        server?.Connect();
        return run;
    }

    void Close()
    {
        if (Game is null) return;
        PartFromRival();
        Game.Close();
        errors.AddRange(Game.TakeErrors());
    }

    void OpenRooms()
    {
        var clock = Game.Run.Clock;
        var rooms = new LocalRooms(() => clock.RealTime);
        ConnectionManager.instance.Rooms = line = new(rooms, () => clock.RealTime);
        rivalsLine = new(rooms, () => clock.RealTime) { Delay = () => Dice.NextDouble() / 4 };
        FollowNetwork();
    }

    void FollowNetwork() => line?.Cut(Settings.IsOn("offline") ? double.PositiveInfinity : 0);

    void FetchRemoteValues()
    {
        RemoteConfigUpdater.Instance.Source = this;
        RemoteConfigUpdater.Instance.FetchDataAsync();
    }

    void GoOn()
    {
        line?.Carry();
        rivalsLine?.Carry();
        if (rival is null) return;
        if (Dice.NextDouble() < losses / 100) rivalsLine!.Cut(Dice.Next(Dice.Next(2) == 0 ? 10 : 100));
        errors.AddRange(Aside(rival.Frame));
    }

    Answer Carry(Request request, Func<Answer> answer)
    {
        if (Settings.IsOn("offline") || Dice.NextDouble() < losses) return Outcome.Failed;
        var given = answer();
        return Dice.NextDouble() < losses ? Outcome.Failed : given;
    }

    /// <summary>For what is done in another game. The player's is the current one again afterwards.</summary>
    T Aside<T>(Func<T> work)
    {
        try
        {
            return work();
        }
        finally
        {
            Game.Run.MakeCurrent();
        }
    }

    sealed class Machine : Platform
    {
        public bool HasQuit { get; private set; }

        public override void Quit() => HasQuit = true;
    }
}
