namespace Gridlume;

/// <summary>The stamp that a game's row had when its picture came onto this device.</summary>
public sealed record SpotAdUpdateTime(string GameId, string UpdateDateAndTime)
{
    public static IEnumerable<SpotAdUpdateTime> Read(string text) =>
        text.Split(',').Select(entry => entry.Split(';')).Where(parts => parts.Length >= 2).Select(parts => new SpotAdUpdateTime(parts[0], parts[1]));

    public static string Write(IEnumerable<SpotAdUpdateTime> stamps) => string.Concat(stamps.Select(stamp => $"{stamp.GameId};{stamp.UpdateDateAndTime},"));
}
