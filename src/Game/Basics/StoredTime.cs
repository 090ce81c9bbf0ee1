using System.Globalization;

namespace Gridlume;

/// <summary>Dates as saved games hold them: month/day/year and a 12-hour clock, whatever the machine's language.</summary>
public static class StoredTime
{
    const string Form = "M/d/yyyy h:mm:ss tt";

    public static string Write(DateTimeOffset time) => time.ToString(Form, CultureInfo.InvariantCulture);

    /// <summary>The universal time that a text holds, or none.</summary>
    public static DateTimeOffset? ReadUtc(string text) =>
        DateTimeOffset.TryParseExact(text, Form, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var time) ? time : null;
}
