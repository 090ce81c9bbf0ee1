namespace Gridlume;

/// <summary>A log beside the player's saves. Nothing leaves the machine.</summary>
public sealed class ReportFile(Run run) : IReports
{
    public const string FileName = "Reports.log";

    public void Event(string name, IReadOnlyList<(string Name, string Value)> parameters) =>
        Write("event", name + string.Concat(parameters.Select(p => $" {p.Name}={p.Value}")));

    public void Property(string name, string value) => Write("player", $"{name}={value}");

    public void Crash(string error, IReadOnlyDictionary<string, string> keys, IReadOnlyCollection<string> lines)
    {
        Write("error", error);
        foreach (var (key, value) in keys) Write("  key", $"{key}={value}");
        foreach (var line in lines) Write("  before", line);
    }

    void Write(string kind, string text) =>
        run.Files.Append(FileName, $"{run.Clock.Now:yyyy-MM-dd HH:mm:ss} {kind} {text.ReplaceLineEndings(" | ")}\n");
}
