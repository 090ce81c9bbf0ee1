namespace Gridlume;

/// <summary>One promoted game: a row of the downloaded list or of the built-in one.</summary>
public sealed record SpotAdDetails(
    string GameId, string GameName, string IconName, string BannerName, string IOSAppId, string WindowAppId, string PackageName)
{
    const int FewestFields = 11;

    /// <summary>Every row is compared with every other and brings two downloads, so a list from outside has its limits.</summary>
    const int MostRows = 200, LongestRow = 4096;

    /// <summary>On this game's own row: the ids of the games tab, joined by ";".</summary>
    public string GameDispalyPriorityParent { get; init; } = "";

    /// <summary>The same for the kids tab.</summary>
    public string GameDispalyPriorityChild { get; init; } = "";

    public string Plateform { get; init; } = "";
    public string GameType { get; init; } = "";

    /// <summary>The campaign that store links name.</summary>
    public string ReferalShuffix { get; init; } = "";

    /// <summary>Changes when the row's pictures do.</summary>
    public string? UpdateDateAndTime { get; init; }

    public bool IsThisGame => PackageName == ProductIds.Game;

    public bool IsForThisStore => Plateform.Contains("GOOGLE");

    /// <summary>The names become files of the cache, and come from outside.</summary>
    public bool HasPlainNames => CacheFolder.IsPlainName(IconName) && CacheFolder.IsPlainName(BannerName);

    /// <summary>The rows after the header. The built-in list lacks the two columns of priorities.</summary>
    public static IEnumerable<SpotAdDetails> Read(string list, bool hasPriorities) => list.Split('\n').Skip(1)
        .Where(line => line.Length <= LongestRow)
        .Select(line => line.TrimEnd('\r').Split(','))
        .Where(fields => fields.Length >= FewestFields)
        .Take(MostRows)
        .Select(fields => Of(fields, hasPriorities));

    static SpotAdDetails Of(string[] fields, bool hasPriorities)
    {
        // From the platform on, both lists have the same columns.
        var rest = fields[(hasPriorities ? 9 : 7)..];
        return new(fields[0].Trim(), fields[1], fields[2], fields[3], fields[4].Trim(), fields[5].Trim(), fields[6].Trim())
        {
            GameDispalyPriorityParent = hasPriorities ? fields[7] : "",
            GameDispalyPriorityChild = hasPriorities ? fields[8] : "",
            Plateform = rest[0].ToUpperInvariant(),
            GameType = rest[1].ToUpperInvariant(),
            ReferalShuffix = rest.ElementAtOrDefault(2)?.ToUpperInvariant() ?? "",
            UpdateDateAndTime = rest.ElementAtOrDefault(9) is var stamp && !string.IsNullOrWhiteSpace(stamp) ? stamp : null,
        };
    }
}
