namespace Gridlume;

/// <summary>Where analytics and crash reports go. Called only after the player has agreed to it.</summary>
public interface IReports
{
    void Event(string name, IReadOnlyList<(string Name, string Value)> parameters);
    void Property(string name, string value);

    /// <summary>An error that the game survived, and what led to it.</summary>
    void Crash(string error, IReadOnlyDictionary<string, string> keys, IReadOnlyCollection<string> lines);
}
