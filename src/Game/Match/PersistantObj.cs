using System.Text;
using MULTI_PLAYER;

namespace Gridlume;

/// <summary>Sets the match up, once for the whole game. In a development build it also keeps the log since the last result in a file.</summary>
public sealed class PersistantObj : Component
{
    const string LogFile = "glm_LogFile.txt";

    readonly StringBuilder logstring = new();

    public static PersistantObj? instance => Run.Current.Root.Find(nameof(PersistantObj))?.Get<PersistantObj>();

    public static void ClearLogData() => instance?.logstring.Clear();

    protected override void OnWake()
    {
        MPlayerManager.Init();
        StatesManager.Init();
    }

    protected override void OnEnable() => Run.Log.Written += Collect;

    protected override void OnDisable() => Run.Log.Written -= Collect;

    void Collect(LogEntry entry)
    {
        if (!TestSettings.instance.IsDevelopmentBuild) return;
        logstring.Append($"{entry.Message}\n{entry.Stack}\n\n\n\n");
        Run.Files.Write(LogFile, Encoding.UTF8.GetBytes(logstring.ToString()));
    }
}
