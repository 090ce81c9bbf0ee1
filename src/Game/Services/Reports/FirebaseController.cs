namespace Gridlume;

/// <summary>
/// Analytics and crash reports. Both are silent until the player has agreed, and wait from then on until the service has started.
/// What a crash report tells of the moments before it (named values and the last lines) is held in memory.
/// </summary>
public sealed class FirebaseController : Component, IOutsideService
{
    const int KeptLines = 64;
    const float WarmUp = 2.5f;

    sealed class Notes
    {
        public readonly Dictionary<string, string> Keys = [];
        public readonly Queue<string> Lines = [];
        public readonly HeldReports Held = new();
        public readonly HashSet<LogEntry> Reported = [];
        public IReports? Reports;
        public Action? Initialized, RemoteValuesReady;
    }

    static Notes State => Run.Current.State<Notes>();

    /// <summary>None until something may be reported.</summary>
    public static IReports? Reports => State.Reports ?? (GDPRController.HasConsent ? State.Held : null);

    public static event Action? OnFirebaseInitializedEvent { add => State.Initialized += value; remove => State.Initialized -= value; }

    /// <summary>The remote values of this launch are in use: those that were fetched or, where none will be, the shipped ones.</summary>
    public static event Action? OnFirebaseRemoteConfigServiceReady { add => State.RemoteValuesReady += value; remove => State.RemoteValuesReady -= value; }

    public static IReadOnlyDictionary<string, string> CustomKeys => State.Keys;

    public static IReadOnlyCollection<string> Logs => State.Lines;

    /// <summary>From before the first scene, so that an error during the start is reported too.</summary>
    public static void WatchForCrashes() => Run.Current.Log.Written += ReportCrash;

    public static void SetRemoteConfigServiceReady() => State.RemoteValuesReady.Raise();

    public static void LogCrashlyticsCustomKeys(string key, string value)
    {
        if (key != "" && value != "") State.Keys[key] = value;
    }

    public static void LogCrashlyticsLogs(string line)
    {
        if (line == "") return;
        State.Lines.Enqueue(line);
        if (State.Lines.Count > KeptLines) State.Lines.Dequeue();
    }

    /// <summary>For the game's own steps, as against what the player does.</summary>
    public static void LogCrashlyticsLogsDebug(string line) => LogCrashlyticsLogs(line);

    public void InitializeFirebase() => After(WarmUp, () =>
    {
        State.Reports = new ReportFile(Run);
        State.Held.HandTo(State.Reports);
        State.Initialized.Raise();
    });

    float IOutsideService.StartsAfter => 0;

    void IOutsideService.StartService() => InitializeFirebase();

    /// <summary>An error in a step that runs every frame is told once.</summary>
    static void ReportCrash(LogEntry entry)
    {
        if (entry.Kind == LogKind.Exception && State.Reported.Add(entry)) Reports?.Crash(entry.Stack, CustomKeys, Logs);
    }
}
