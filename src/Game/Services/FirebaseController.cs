namespace Gridlume;

/// <summary>What a crash report would tell of the moments before: named values and the last lines.</summary>
public static class FirebaseController
{
    const int KeptLines = 64;

    sealed class Notes
    {
        public readonly Dictionary<string, string> Keys = [];
        public readonly Queue<string> Lines = [];
    }

    static Notes State => Run.Current.State<Notes>();

    public static IReadOnlyDictionary<string, string> CustomKeys => State.Keys;

    public static IReadOnlyCollection<string> Logs => State.Lines;

    public static void LogCrashlyticsCustomKeys(string key, string value) => State.Keys[key] = value;

    public static void LogCrashlyticsLogs(string line)
    {
        State.Lines.Enqueue(line);
        if (State.Lines.Count > KeptLines) State.Lines.Dequeue();
    }
}
