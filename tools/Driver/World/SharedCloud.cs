using System.Text.Json.Nodes;
using Gridlume.Online;

namespace Gridlume;

/// <summary>A server's cloud without the server: several sessions share it, and it can be made to fail.</summary>
public sealed class SharedCloud : IDisposable
{
    const string Rows = "Server.db", BackUp = "BackUp";

    readonly TemporaryFolder folder = new();
    readonly SqliteDatabase database;
    readonly JsonObject constants = [];

    public SharedCloud()
    {
        database = new(folder.File(Rows));
        Rules = new(database, new(folder.Path));
    }

    public Cloud Rules { get; }

    /// <summary>How far the server's clock is ahead of the players'.</summary>
    public TimeSpan Ahead { get; set; }

    /// <summary>Stands between a request and the cloud: it may refuse it, or carry it out and lose or change the answer.</summary>
    public Func<Request, Func<Answer>, Answer> Meddle { get; set; } = (_, answer) => answer();

    /// <summary>All that has been asked.</summary>
    public List<Request> Requests { get; } = [];

    /// <summary>Starts a game at home that plays on this server.</summary>
    public Run Start(RunOptions options)
    {
        var run = Session.AtHome(options);
        Connect();
        return run;
    }

    /// <summary>Makes this the server of the game that has just started.</summary>
    public void Connect()
    {
        Settings.Set("server", "https://localhost:7420");
        CloudLink.Current.Use(new Link(this, Run.Current.Clock));
    }

    /// <summary>The operator sets something for all players. What he has set stands in place of all the built-in constants.</summary>
    public void SetConstant(string name, string value)
    {
        constants[name] = value;
        File.WriteAllText(folder.File("constants.json"), constants.ToJsonString());
    }

    /// <summary>Asks as somebody outside of the game would.</summary>
    public Answer Ask(Request request, DateTimeOffset now) => Rules.Handle(CloudJson.Write(request), now.UtcDateTime + Ahead).Result;

    /// <summary>The operator makes a copy of all rows.</summary>
    public void Copy()
    {
        database.PutAside(folder.File(BackUp)).Wait();
        File.Copy(Path.Combine(folder.File(BackUp), Rows), folder.File(Rows));
    }

    /// <summary>All rows are lost. The server goes on without any, or with those of the last copy.</summary>
    public void Lose(bool hasCopy)
    {
        database.Delete().Wait();
        if (hasCopy) File.Copy(Path.Combine(folder.File(BackUp), Rows), folder.File(Rows));
    }

    /// <summary>Somebody else joins the running tournament, and scores.</summary>
    public void AddRival(string name, int score, int avatar = 2)
    {
        var (code, now) = (PlayerCode.New(), Run.Current.Clock.Now);
        var tournament = new Operator().TournamentAt(now.UtcDateTime + Ahead).Id;
        Ask(new(code, Op.Put, Tables.Slots, tournament, new() { ["UserName"] = name, ["AvtarId"] = avatar }), now);
        Ask(new(code, Op.Set, Tables.Slots, tournament, new() { ["Score"] = score }), now);
    }

    public void Dispose()
    {
        Meddle = (_, _) => Outcome.Failed;
        database.Dispose();
        folder.Dispose();
    }

    sealed class Link(SharedCloud server, Clock clock) : ICloud
    {
        public Task Idle => Task.CompletedTask;

        public Task<Answer> Send(Request request)
        {
            server.Requests.Add(request);
            return Task.FromResult(server.Meddle(request, () => server.Ask(request, clock.Now)));
        }

        public void Dispose() { }
    }
}
