using Gridlume.Online;

namespace Gridlume;

/// <summary>The way to the cloud, on this device or on the server of the settings. Requests work beside the game; their answers wait for a frame.</summary>
public sealed class CloudLink
{
    readonly Queue<(Op Op, Task<Answer> Answer, CloudCall Call)> underWay = [];
    ICloud? cloud;
    bool hasWarned;

    public static CloudLink Current => Run.Current.State<CloudLink>();

    /// <summary>As the settings have it; empty for the cloud on this device.</summary>
    public static string Server => Settings.Get("server");

    /// <summary>None without a server, and for a setting that makes no sense.</summary>
    public ServerAddress? Address => field ??= ServerAddress.Read(Server);

    /// <summary>As players know the server, for a text about it.</summary>
    public static string HostName => Current.Address?.Host ?? "?";

    /// <summary>Ends when all that was sent has its answer.</summary>
    public Task Idle => cloud?.Idle ?? Task.CompletedTask;

    /// <summary>Removes the cloud of this device. For the start of a game, before anything has opened it.</summary>
    public static void EraseLocal()
    {
        using var local = new LocalCloud(Run.Current.DataFolder, () => default);
        if (!local.Erase().Result.IsOk) Run.Current.Log.Warning($"{LocalCloud.FileName} can't be removed.");
    }

    /// <summary>Takes this cloud in place of the one that the settings name.</summary>
    public void Use(ICloud other)
    {
        cloud?.Dispose();
        cloud = other;
    }

    public CloudCall Send(Request request, CloudCall call)
    {
        cloud ??= Open();
        underWay.Enqueue((request.Op, cloud?.Send(request) ?? Task.FromResult<Answer>(Outcome.Failed), call));
        return call;
    }

    public void HandOutAnswers(bool onlyOfWrites = false)
    {
        while (underWay.TryPeek(out var next) && next.Answer.IsCompleted)
        {
            underWay.Dequeue();
            WarnOfCertificate();
            if (onlyOfWrites && next.Op is not (Op.Put or Op.Set or Op.Add)) continue;
            next.Call.End(next.Answer.IsCompletedSuccessfully ? next.Answer.Result : Outcome.Failed);
        }
    }

    /// <summary>The last writes get a moment to arrive, and the game still hears that they did.</summary>
    public void Close()
    {
        cloud?.Dispose();
        HandOutAnswers(onlyOfWrites: true);
    }

    /// <summary>It would else look just like a server that is off.</summary>
    void WarnOfCertificate()
    {
        if (hasWarned || Address is not { IsMistrusted: true }) return;
        hasWarned = true;
        Run.Current.Log.Warning("The server's certificate isn't valid for this address. Ask for the full address.");
    }

    /// <summary>None for an address that makes no sense: who asked for a server doesn't quietly get this device instead.</summary>
    ICloud? Open()
    {
        var run = Run.Current;
        if (Server == "") return new LocalCloud(run.DataFolder, () => run.Clock.Now.UtcDateTime);
        if (Address is { } address) return new ServerCloud(address);
        run.Log.Warning("The setting \"server\" is no https address.");
        return null;
    }
}
