namespace Gridlume.Online;

/// <summary>
/// By its number a player's wallet is known to be newer than another one. Each machine writes the number into a field of its own in the
/// profile's row, and the highest is that of the wallet.
/// </summary>
public static class WalletNumber
{
    /// <summary>What the fields begin with, before the machine's id.</summary>
    public const string Field = "WalletWrites_";

    /// <summary>The field that holds the number of the wallet that was there when this one was written, as far as its owner knew.</summary>
    public const string Known = "WalletKnown";

    /// <summary>The field that tells how many levels its owner has won.</summary>
    public const string Games = "TotalPlayedGames";

    /// <summary>None for a row that has no wallet, or one of an earlier version.</summary>
    public static int? Of(Row profile) => profile.Where(field => field.Key.StartsWith(Field)).Max(field => field.Value.Whole);

    /// <summary>Above all that are known.</summary>
    public static int After(int last) => int.CreateSaturating(last + 1L);

    /// <summary>
    /// The wallet that is there has won more levels, and who wrote the other one didn't know of it. At a draw the last one holds: the game that
    /// wrote it may be closed by now, and couldn't send it again. So does one of an earlier version, which doesn't tell what it knows.
    /// </summary>
    internal static bool IsLate(Row written, Row there) =>
        written.Find(Known)?.Whole < Of(there) && written.Find(Games)?.Whole < there.Find(Games)?.Whole;
}
