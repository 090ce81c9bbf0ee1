namespace Gridlume;

/// <summary>
/// What this device knows of the copy of its wallet in the cloud. Each machine numbers its writes in a field of its own, so it can read
/// off the row whether the last one has arrived, whatever became of the answer and whoever has written since.
/// </summary>
public static class CloudWallet
{
    /// <summary>The wallet as the cloud is last known to have had it from, or given it to, this device.</summary>
    const string ConfirmedKey = "CloudConfirmedWallet";

    /// <summary>The wallet in the last write, until the answer has come.</summary>
    const string SentKey = "CloudSentWallet";

    const string WritesKey = "CloudWalletWrites", MachineKey = "CloudMachine";

    sealed class Beginning
    {
        /// <summary>As the files had it. None once the cloud has been read.</summary>
        public string? Wallet;
    }

    /// <summary>The wallet has changed since the cloud last confirmed it.</summary>
    public static bool HasUnconfirmedChanges => ProfileRow.Summary != Stored.GetString(ConfirmedKey);

    static Preferences Stored => Run.Current.Preferences;

    static Beginning Begun => Run.Current.State<Beginning>();

    /// <summary>The field of the player's row that holds the number of this machine's last write.</summary>
    static string Field
    {
        get
        {
            if (!Stored.Has(MachineKey)) Stored.SetString(MachineKey, $"{Guid.NewGuid():N}"[..12]);
            return $"WalletWrites_{Stored.GetString(MachineKey)}";
        }
    }

    /// <summary>The number of this machine's last write.</summary>
    public static int LastWrite => Stored.GetInt(WritesKey);

    /// <summary>Comes before the player can change the wallet.</summary>
    public static void Begin() => Begun.Wallet = ProfileRow.Summary;

    /// <summary>The cloud has this wallet, and no later one that this machine has sent.</summary>
    public static void Confirm(string wallet)
    {
        Stored.SetString(ConfirmedKey, wallet);
        Stored.Delete(SentKey);
    }

    /// <summary>Another code or server: what was written there proves nothing here.</summary>
    public static void Forget()
    {
        foreach (var key in (string[])[ConfirmedKey, SentKey, WritesKey]) Stored.Delete(key);
    }

    /// <summary>Settles what became of a write whose answer was lost.</summary>
    public static void Settle(CloudRow row)
    {
        var (known, arrived) = (Stored.GetInt(WritesKey, int.MaxValue), row.Number(Field) ?? 0);
        if (arrived == known && Stored.Has(SentKey)) Confirm(Stored.GetString(SentKey));
        // The game was killed before its files had heard of that write, and it held all that they held.
        else if (arrived > known && Begun.Wallet is { } wallet) Confirm(wallet);
        Begun.Wallet = null;
        Stored.SetInt(WritesKey, known == int.MaxValue ? arrived : Math.Max(known, arrived));
    }

    /// <summary>To be called for each write that changes the wallet in the cloud.</summary>
    /// <returns>The write's number, which goes into the row with it.</returns>
    public static AttributeField NextWrite()
    {
        // Until it is settled, the cloud may have either wallet: being back at the confirmed one proves nothing.
        Stored.Delete(ConfirmedKey);
        Stored.SetString(SentKey, ProfileRow.Summary);
        Stored.Increment(WritesKey);
        return new(Field, LastWrite);
    }
}
