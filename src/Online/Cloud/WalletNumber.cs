namespace Gridlume.Online;

/// <summary>
/// By its number a player's wallet is known to be newer than another one. Each machine writes the number into a field of its own in the
/// profile's row, and the highest is that of the wallet.
/// </summary>
public static class WalletNumber
{
    /// <summary>What the fields begin with, before the machine's id.</summary>
    public const string Field = "WalletWrites_";

    /// <summary>None for a row that has no wallet, or one of an earlier version.</summary>
    public static int? Of(Row profile) => profile.Where(field => field.Key.StartsWith(Field)).Max(field => field.Value.Whole);

    /// <summary>Above all that are known.</summary>
    public static int After(int last) => int.CreateSaturating(last + 1L);

    /// <summary>
    /// Who wrote this wallet didn't know of the one that is there. A row that somebody has given the highest number of all takes any wallet,
    /// or it would be locked for good.
    /// </summary>
    internal static bool IsLate(Row written, Row there) => Of(there) is < int.MaxValue and var last && Of(written) <= last;
}
