using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Gridlume.Online;

/// <summary>
/// What a person would enter into the cloud each week: a tournament, a sale, constants. All of it follows from the time and
/// from files, so no job has to run and all machines agree.
/// </summary>
/// <param name="overrides">A folder whose files stand in for those of content/operator. They are read anew at each request.</param>
public sealed class Operator(string? overrides = null)
{
    public const string SaleSheet = "GLM_DynamicSale_Details.csv";
    public const string SaleTitles = "DynamicSaleLocalization_Details.csv";

    const string TournamentFile = "tournament.json", ConstantsFile = "constants.json";

    /// <summary>A sale runs by each player's own clock, and the last time zone's Sunday ends this long after that of UTC.</summary>
    static readonly TimeSpan LastZone = TimeSpan.FromHours(12);

    readonly OperatorFiles files = new(overrides);

    /// <summary>All that a folder may hold in place of ours.</summary>
    public static IReadOnlyList<string> FileNames { get; } = [TournamentFile, ConstantsFile, OperatorFiles.Objects];

    /// <summary>There is always one: from Monday 00:00 UTC to the next.</summary>
    public Tournament TournamentAt(DateTime now)
    {
        var start = MondayOf(now);
        var rules = Settings(TournamentFile);
        return (rules.Find("SlotLimit")?.Whole, rules.Find("UserLimit")?.Whole, rules.Find("Reward")?.Text) is ( > 0 and var slot, { } players, { } reward)
            ? new(start, start.AddDays(7), slot, players, reward)
            : throw new IOException($"The operator's {TournamentFile} needs a SlotLimit above 0, a UserLimit and a Reward.");
    }

    public IEnumerable<Row> Constants() =>
        Settings(ConstantsFile).Select(constant => new Row { ["ConstantName"] = constant.Key, ["ConstantValue"] = constant.Value });

    /// <summary>Games fetch the sheets again when these change: each week, and whenever a sheet is edited.</summary>
    public IEnumerable<Row> SaleStamps(DateTime now)
    {
        var digest = SHA256.HashData([.. files.ReadObject(SaleSheet) ?? [], .. files.ReadObject(SaleTitles) ?? []]);
        var stamp = $"{CloudTime.Write(SaleStart(now))} {Convert.ToHexStringLower(digest, 0, 4)}";
        return
        [
            new() { ["ConstantName"] = "GLM_Google_DynamicSaleDataUpdate", ["Value"] = stamp },
            new() { ["ConstantName"] = "DynamicSaleLocalizationUpdate2", ["Value"] = stamp },
        ];
    }

    /// <summary>A file of the folder "objects", or null. In the sale sheet "{start}" and "{end}" become this or the coming weekend.</summary>
    public byte[]? Object(string name, DateTime now)
    {
        var bytes = files.ReadObject(name);
        if (bytes is null || name != SaleSheet)
            return bytes;

        var start = SaleStart(now);
        var sheet = Encoding.UTF8.GetString(bytes).Replace("{start}", SheetDate(start)).Replace("{end}", SheetDate(start.AddDays(2)));
        return Encoding.UTF8.GetBytes(sheet);
    }

    Row Settings(string file)
    {
        ReadOnlyMemory<byte> json = files.Read(file);
        if (json.Span.StartsWith(Encoding.UTF8.Preamble))
            json = json[Encoding.UTF8.Preamble.Length..];
        return CloudJson.ReadRow(json) ?? throw new IOException($"The operator's {file} is no flat JSON object.");
    }

    static DateTime SaleStart(DateTime now) => MondayOf(now - LastZone).AddDays(5);

    static DateTime MondayOf(DateTime time) => time.Date.AddDays(-((int)time.DayOfWeek + 6) % 7);

    static string SheetDate(DateTime time) => time.ToString("yyyy-MM-dd-HH-mm-ss", CultureInfo.InvariantCulture);
}
