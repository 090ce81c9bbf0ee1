using System.Globalization;

namespace Gridlume;

/// <summary>When a sale runs, by this machine's own clock and time zone.</summary>
public sealed record WindowSaleHandler(RunnungSale saleName, DateTime startDateSale, DateTime endDateSale)
{
    public static DateTime Now => Run.Current.Clock.Now.DateTime;

    public bool IsOver => Now >= endDateSale;

    public bool Holds => startDateSale <= Now && !IsOver;

    /// <summary>With a date that can't be read, it is over.</summary>
    public static WindowSaleHandler Read(string name, string start, string end) =>
        (ReadDate(start), ReadDate(end)) is ({ } from, { } until) ? new(KindOf(name), from, until) : new(KindOf(name), default, default);

    static DateTime? ReadDate(string text) =>
        DateTime.TryParseExact(text, "yyyy-M-d-H-m-s", CultureInfo.InvariantCulture, DateTimeStyles.AllowWhiteSpaces, out var date) ? date : null;

    static RunnungSale KindOf(string name) => Array.Find(
        Enum.GetValues<RunnungSale>(), kind => $"{kind}" == name && kind is not (RunnungSale.Spring or RunnungSale.Ultimate or RunnungSale.eventoffer));
}
