namespace Gridlume;

/// <summary>
/// The name under which support knows a player. It tells nothing of the cloud identity to whoever reads it over a shoulder.
/// </summary>
static class DisplayId
{
    const string TailKey = "EncryptedUIDExtra";

    /// <summary>What is moved, and by how many places.</summary>
    const string Signs = "abcdefghijklmnopqrstuvwxyz0123456789";
    const int Turn = 11;

    /// <param name="identity">Region, ":" and an id.</param>
    public static string Of(string identity)
    {
        if (identity.Split(':', 2) is not [var region, var id]) return identity;
        // The tail's length tells the region back.
        var plain = string.Concat(id.Replace(":", "").Reverse()) + "-" + Tail()[..(region == "us-west-2" ? 5 : 4)];
        return string.Concat(plain.Select(sign => Signs.IndexOf(sign) is >= 0 and var place ? Signs[(place + Turn) % Signs.Length] : sign));
    }

    /// <summary>Drawn once for each player.</summary>
    static string Tail()
    {
        var run = Run.Current;
        if (run.Preferences.GetString(TailKey, "NA") is not "NA" and var stored) return stored;
        var tail = string.Concat(Enumerable.Range(0, 5).Select(_ => Signs[run.Random.Next(Signs.Length)]));
        run.Preferences.SetString(TailKey, tail);
        return tail;
    }
}
