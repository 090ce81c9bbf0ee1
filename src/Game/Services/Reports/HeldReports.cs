namespace Gridlume;

/// <summary>Keeps what is reported while the service is still starting, and hands it on in its order.</summary>
sealed class HeldReports : IReports
{
    /// <summary>Should the service never start, or every frame fail.</summary>
    const int Most = 200;

    readonly List<Action<IReports>> held = [];

    public void Event(string name, IReadOnlyList<(string Name, string Value)> parameters) => Hold(reports => reports.Event(name, parameters));

    public void Property(string name, string value) => Hold(reports => reports.Property(name, value));

    public void Crash(string error, IReadOnlyDictionary<string, string> keys, IReadOnlyCollection<string> lines)
    {
        var (keysThen, linesThen) = (keys.ToDictionary(), lines.ToArray());
        Hold(reports => reports.Crash(error, keysThen, linesThen));
    }

    public void HandTo(IReports reports)
    {
        held.ForEach(report => report(reports));
        held.Clear();
    }

    void Hold(Action<IReports> report)
    {
        if (held.Count < Most) held.Add(report);
    }
}
