using Gridlume.Online;

namespace Gridlume;

/// <summary>
/// What this device knows of the copy of its wallet in the cloud. Each wallet has a number: who changes one sends it with a higher number
/// than all that he knows of. So an older wallet is told from a newer one, also when the cloud has lost its rows or is another one. Each
/// machine writes the number into a field of its own, by which it knows whether the wallet has arrived when the answer hasn't.
/// </summary>
public static class CloudWallet
{
    const string MachineKey = "CloudMachine";
    const string Confirmed = "CloudConfirmedWallet", Sent = "CloudSentWallet", Writes = "CloudWalletWrites", BegunKey = "CloudBegunWallet";

    /// <summary>So many starts are remembered, the first ones, and the last.</summary>
    const int MaxStarts = 20;

    /// <summary>The wallet has changed since the cloud last confirmed it.</summary>
    public static bool HasUnconfirmedChanges => ProfileRow.Summary != Stored.GetString(ConfirmedKey);

    /// <summary>There are changes that aren't on their way either.</summary>
    public static bool HasUnsentChanges => HasUnconfirmedChanges && ProfileRow.Summary != Stored.GetString(SentKey);

    /// <summary>The number of the wallet that was confirmed or sent last, as the field of the row that holds it.</summary>
    public static AttributeField Number => new(Field, Stored.GetInt(NumberKey));

    static Preferences Stored => Run.Current.Preferences;

    /// <summary>The wallets with which the game has started since a server last answered, this start's at the end.</summary>
    static string[] Begun => Stored.GetString(BegunKey).Split('\n', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>The wallet as the cloud is last known to have had it from, or given it to, this device.</summary>
    static string ConfirmedKey => Here(Confirmed);

    /// <summary>The wallet in the last write, until the answer has come.</summary>
    static string SentKey => Here(Sent);

    static string NumberKey => Here(Writes);

    static string Field
    {
        get
        {
            if (!Stored.Has(MachineKey)) Stored.SetString(MachineKey, $"{Guid.NewGuid():N}"[..12]);
            return WalletNumber.Field + Stored.GetString(MachineKey);
        }
    }

    /// <summary>Comes before the player can change the wallet.</summary>
    public static void Begin()
    {
        var wallet = ProfileRow.Summary;
        Stored.SetString(BegunKey, string.Join('\n', [.. Begun.Except([wallet]).Take(MaxStarts), wallet]));
    }

    /// <summary>The cloud has lost the wallet that this device knows of, and has an older one.</summary>
    public static bool IsAheadOf(CloudRow row) => Stored.GetInt(NumberKey) > NumberOf(row);

    /// <summary>Goes on with the row's wallet, whatever its number.</summary>
    public static void Take(CloudRow row)
    {
        ProfileRow.TakeWallet(row);
        Confirm(row);
    }

    /// <summary>
    /// Notes that the cloud has the wallet of this device, if this row of it does. An older row may hold the same one by chance, as after a bet
    /// that came back. That doesn't count, since the row still has to get the number.
    /// </summary>
    public static bool TryConfirm(CloudRow row)
    {
        if (ProfileRow.SummaryOf(row) != ProfileRow.Summary || IsAheadOf(row)) return false;
        Confirm(row);
        return true;
    }

    /// <summary>The cloud has this wallet, and no later one that this machine has sent.</summary>
    public static void Confirm(string wallet)
    {
        Stored.SetString(ConfirmedKey, wallet);
        Stored.Delete(SentKey);
    }

    /// <summary>Settles what became of a write whose answer was lost.</summary>
    public static void Settle(CloudRow row)
    {
        var (known, arrived, there) = (Stored.GetInt(NumberKey, int.MaxValue), row.Number(Field) ?? 0, ProfileRow.SummaryOf(row));
        if (arrived == known && Stored.Has(SentKey)) Confirm(Stored.GetString(SentKey));
        // The files don't know of that write: the game was killed before they were saved, or was played in a copy of its folder. If the cloud
        // has a wallet with which the game has started here, all that has changed since then is news to it. Else the copy has gone on, and only
        // what has changed since the last start is news.
        else if (arrived > known && Begun is [.., var latest] begun) Confirm(begun.Contains(there) ? there : latest);
        if (!AWSManager.IsLocal) Stored.Delete(BegunKey);
    }

    /// <summary>To be called for each write that changes the wallet in the cloud.</summary>
    /// <param name="known">The row as it was read. Empty if there was none, or if nothing was read before this write.</param>
    /// <returns>The wallet's number and that of the one before it, which go into the row with it.</returns>
    public static AttributeField[] NextWrite(CloudRow known)
    {
        var wallet = ProfileRow.Summary;
        var hasNumber = wallet == Stored.GetString(ConfirmedKey, Stored.GetString(SentKey));
        // One that the cloud has lost goes up under its old number: another machine may have a later one.
        if (!hasNumber || !IsAheadOf(known)) Stored.SetInt(NumberKey, WalletNumber.After(Math.Max(Stored.GetInt(NumberKey), NumberOf(known))));
        if (HasUnconfirmedChanges)
        {
            // Until it is settled, the cloud may have either wallet: being back at the confirmed one proves nothing.
            Stored.Delete(ConfirmedKey);
            Stored.SetString(SentKey, wallet);
        }
        return [Number, new(WalletNumber.Known, NumberOf(known))];
    }

    /// <summary>An earlier version kept what it knew of the cloud on this device in the place of a server's.</summary>
    public static void ForgetServer()
    {
        foreach (var key in (string[])[Confirmed, Sent, Writes]) Stored.Delete(key);
    }

    static void Confirm(CloudRow row)
    {
        // The next wallet needs a higher number.
        Stored.SetInt(NumberKey, NumberOf(row));
        Confirm(ProfileRow.Summary);
    }

    static int NumberOf(CloudRow row) => WalletNumber.Of(row) ?? 0;

    /// <summary>What is done without a server is news to one, so the cloud of this device is kept apart.</summary>
    static string Here(string key) => AWSManager.IsLocal ? key + "Alone" : key;
}
