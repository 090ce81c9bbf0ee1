namespace Gridlume;

/// <summary>Copies the game's log into two files of the data folder, messages and stacks. Each run has a pair of its own.</summary>
public sealed class DeviceLogger : Component
{
    const string LastNumberKey = "LogFileCount_";

    int fileCounter, count;
    bool isReporting;

    /// <summary>Set by the thread that writes.</summary>
    volatile Exception? failure;
    string? reported;

    public int lastNumer => Run.Preferences.GetInt(LastNumberKey);

    public void OnLog(LogEntry entry)
    {
        if (isReporting) return;
        var head = $"{count++}\n{(entry.Kind <= LogKind.Info ? "Log" : entry.Kind)}\n";
        Append($"dlog_{fileCounter}.txt", head + entry.Message);
        Append($"dtrace_{fileCounter}.txt", head + entry.Stack);
        ReportFailure();
    }

    protected override void OnWake()
    {
        fileCounter = lastNumer + 1;
        Run.Preferences.SetInt(LastNumberKey, fileCounter);
        // Never given back: the log goes on when this component has gone with the first scene, up to the game's last line.
        Run.Log.Written += OnLog;
    }

    void Append(string file, string record) => Run.Files.Append(file, record + " \n\n", error => failure = error);

    /// <summary>Once for each kind of trouble. The report is a message too, and must not be written in its turn.</summary>
    void ReportFailure()
    {
        if (failure is not { } error || error.Message == reported) return;
        (reported, isReporting) = (error.Message, true);
        Run.Log.Exception(error);
        isReporting = false;
    }
}
