global using CloudRow = Gridlume.Online.Row;
using Gridlume.Online;
using Quillmoor.Controllers;

namespace Gridlume.Tests;

/// <summary>A server, and machines that play on it one after the other. Each is known by a name, and keeps its data folder.</summary>
public abstract class CloudStory : IDisposable
{
    /// <summary>Noon on the first day of a tournament.</summary>
    protected static readonly DateTimeOffset Monday = Session.FirstDay;

    readonly TemporaryFolder folders = new();
    Session? playing;

    protected SharedCloud Server { get; } = new();

    protected Session Game => playing ?? On("home");

    protected static UserProfileData Wallet => UserDataManager.instance.Wallet;

    protected static Preferences Stored => Run.Current.Preferences;

    protected static string Top => StackManager.Instance.PeekScreenName();

    protected string FolderOf(string machine) => folders.File(machine);

    /// <summary>Closes the game that runs, and launches it on a machine.</summary>
    protected Session On(string machine, DateTimeOffset? now = null, Func<RunOptions, Run>? start = null)
    {
        Quit();
        return playing = new(FolderOf(machine), start ?? Server.Start, now ?? Monday, seed: machine.Length);
    }

    /// <summary>For a machine that knows the server by another address.</summary>
    protected Func<RunOptions, Run> At(string address) => options =>
    {
        var run = Server.Start(options);
        Settings.Set("server", address);
        return run;
    };

    /// <summary>For a machine that is told to do without the server.</summary>
    protected static Run Alone(RunOptions options)
    {
        Settings.Write(options.DataFolder, "server", "");
        return Session.AtHome(options);
    }

    /// <summary>The server loses all that it has of the player.</summary>
    protected void LoseRows()
    {
        Ask(Op.Set, Tables.Erasures, values: new() { ["Delete_Time"] = CloudTime.Write(Monday.UtcDateTime) });
        Assert.Equal(1, EraseDue(Monday.UtcDateTime.AddYears(1)).Result);
    }

    /// <summary>What a server does each hour.</summary>
    protected Task<int> EraseDue(DateTime now) => Server.Rules.EraseDue(now);

    /// <summary>A second machine of the player who is playing now.</summary>
    protected void SignInOn(string machine)
    {
        var (code, profile) = (AWSManager.Instance.Code, RowOf(Tables.Profile));
        On(machine).Sync();
        DataBaseManager.Instance.SignIn(code, profile);
        Game.Sync();
    }

    protected void Quit()
    {
        (var ending, playing) = (playing, null);
        ending?.Dispose();
    }

    /// <summary>Ends the game of a machine without its last steps.</summary>
    protected void Kill(string machine)
    {
        Game.Run.Files.Flush();
        var disk = new TemporaryFolder(FolderOf(machine)).Path;
        Quit();
        Directory.Delete(FolderOf(machine), recursive: true);
        Directory.Move(disk, FolderOf(machine));
    }

    protected void Press(string button, double wait = 1)
    {
        Game.WaitFor("open gate", () => InputController.CanInput);
        Game.Tap(button);
        Game.Wait(wait);
    }

    protected void Open(string screen)
    {
        StackManager.Instance.SpawnUIScreen(screen);
        Game.Wait(1);
    }

    protected CloudRow? RowOf(string table, string key = "") => Ask(Op.Read, table, key).Rows.SingleOrDefault();

    protected Answer Ask(Op op, string table, string key = "", CloudRow? values = null) =>
        Server.Ask(new(AWSManager.Instance.Code, op, table, key, values), Game.Run.Clock.Now);

    protected IEnumerable<Request> Sent(Op op, string table) => Server.Requests.Where(request => request.Op == op && request.Table == table);

    protected void Refuse(Func<Request, bool> which) => Server.Meddle = (request, answer) => which(request) ? Outcome.Failed : answer();

    protected void Recover() => Refuse(_ => false);

    public void Dispose()
    {
        try
        {
            Quit();
        }
        finally
        {
            Server.Dispose();
            folders.Dispose();
        }
        GC.SuppressFinalize(this);
    }
}
