using System.Text;

namespace Gridlume;

/// <summary>One of a sale's two sheets: its enciphered copy in the cache, and the stamps that say whether that is the published one.</summary>
/// <param name="Stamp">How the preferences of both stamps begin.</param>
/// <param name="Untold">The published stamp, until the cloud has told one.</param>
sealed record SaleSheet(string FileName, string Stamp, string Untold)
{
    const string NoCopy = "2024-03-21 05:29:46";

    public bool IsCurrent => Run.Current.Preferences.GetString($"{Stamp}Date", NoCopy).Trim() == Published.Trim();

    string Published => Run.Current.Preferences.GetString($"{Stamp}2", Untold);

    string Copy => $"DynamicSaledata/CSV/{FileName}";

    /// <summary>Those after the header. Nothing is quoted: every comma divides.</summary>
    public static IEnumerable<string[]> Rows(string sheet) => sheet.Split('\n').Skip(1).Select(line => line.TrimEnd('\r').Split(','));

    public void MarkCurrent() => Run.Current.Preferences.SetString($"{Stamp}Date", Published);

    public string? ReadCopy() => Run.Current.Cache.Read(Copy) is { } bytes ? DataEncryptor.Decrypt(Encoding.UTF8.GetString(bytes)) : null;

    public void WriteCopy(string text) => Run.Current.Cache.Write(Copy, Encoding.UTF8.GetBytes(DataEncryptor.Encrypt(text)));
}
