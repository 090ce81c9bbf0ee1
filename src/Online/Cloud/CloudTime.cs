/*
 * Fixes one culture-independent text form for times, whole seconds only, so a fraction is lost on
 * writing.
 */
using System.Globalization;

namespace Gridlume.Online;

/// <summary>A moment as rows hold it: UTC, with 24 hours.</summary>
public static class CloudTime
{
    const string Format = "yyyy-MM-dd HH':'mm':'ss";
    const DateTimeStyles AsUtc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal;

    /// <summary>
    /// Nothing is converted here, so the caller must pass UTC.
    /// </summary>
    public static string Write(DateTime time) => time.ToString(Format, CultureInfo.InvariantCulture);

    /// <summary>
    /// Null and text of another shape give null.
    /// </summary>
    public static DateTime? Read(string? text) =>
        DateTime.TryParseExact(text, Format, CultureInfo.InvariantCulture, AsUtc, out var time) ? time : null;
}
