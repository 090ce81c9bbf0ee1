using System.Reflection;

namespace Gridlume.Engine;

/// <summary>What a run is started with.</summary>
public sealed record RunOptions
{
    /// <summary>Holds all that the player has; nothing outside of it is written.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The date and time at which the run's clock begins.</summary>
    public DateTimeOffset Now { get; init; } = DateTimeOffset.Now;

    /// <summary>Makes the rules' random choices repeatable.</summary>
    public int? Seed { get; init; }

    public Platform Platform { get; init; } = new();

    /// <summary>The game offers the tools of those who test it.</summary>
    public bool IsForTesters { get; init; }

    /// <summary>Hears the log from its first line, also what is written while the run is made.</summary>
    public Action<LogEntry>? Logged { get; init; }

    /// <summary>Where the built-in files are.</summary>
    public Assembly? Content { get; init; }
}
