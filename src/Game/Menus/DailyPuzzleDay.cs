using System.Globalization;

namespace Gridlume;

/// <summary>
/// The day of the daily puzzle: 24 hours from the moment at which the player met it. When they are over, what was played of it goes
/// and another theme is chosen; the next day begins when the player next asks for it.
/// </summary>
public static class DailyPuzzleDay
{
    const string Start = "Dailypuzzle_Timer", Seen = "DpImgNotification", LastHourTold = "Remaining1hour_Dp", Theme = "DailyPuzzleCategory";
    const string Form = "yyyy-MM-dd HH':'mm':'ss";

    /// <summary>How earlier versions wrote the start, by the language of the device. The first that fits counts.</summary>
    static readonly string[] OlderForms =
    [
        "d-M-yyyy HH:mm:ss", "dd-MM-yyyy HH:mm:ss", "M/d/yyyy h:mm:ss tt", "yyyy-MM-ddTHH:mm:ss",
        "yyyy-MM-dd HH:mm:ss", "d/M/yyyy H:mm:ss", "dd/MM/yyyy HH:mm:ss", "yyyy/MM/dd HH:mm:ss",
    ];

    static readonly TimeSpan Length = TimeSpan.FromHours(24), LastHour = TimeSpan.FromHours(23);

    static Preferences Stored => Run.Current.Preferences;

    /// <summary>The player has not looked at today's puzzle.</summary>
    public static bool IsNew { get => Stored.GetInt(Seen) == 0; set => Stored.SetInt(Seen, value ? 0 : 1); }

    /// <summary>All three puzzles of the day are solved.</summary>
    public static bool IsComplete => Stored.GetString("DailyPuzzleLastPlayedMode", "Easy") == "Complete";

    /// <summary>Ends the day when its time has come. Answers whether one has just begun or ended.</summary>
    public static bool Check()
    {
        if (Begun() is not { } start)
        {
            Begin();
            return true;
        }
        if (TrustedClock.UtcNow - start <= Length) return false;
        End();
        return true;
    }

    /// <summary>Answers true once a day, when less than an hour of it is left.</summary>
    public static bool IsLastHourNews()
    {
        if (Stored.GetInt(LastHourTold) != 0 || Begun() is not { } start || TrustedClock.UtcNow - start < LastHour) return false;
        Stored.SetInt(LastHourTold, 1);
        return true;
    }

    static void Begin()
    {
        Stored.SetString(Start, TrustedClock.UtcNow.ToString(Form, CultureInfo.InvariantCulture));
        Stored.SetInt("NewDailyPuzlePopUp", 0);
        IsNew = true;
    }

    static void End()
    {
        UserDataManager.instance.SavedGame.RemoveDaily();
        foreach (var key in new[] { "DailyPuzzleLastPlayedMode", Start, "NewDailyPuzlePopUp", "DPEasyUnlockedWithCoins", "DPMediumUnlockedWithCoins", "DPHardUnlockedWithCoins" })
            Stored.Delete(key);
        Stored.SetInt(LastHourTold, 0);
        var before = Stored.GetString(Theme);
        string[] themes = [.. CSVManager.Instance.AllFilesData.Where(t => t.IsUsedForExtraMode && t.Name != before).Select(t => t.Name)];
        if (themes.Length > 0) Stored.SetString(Theme, themes[Run.Current.Random.Next(themes.Length)]);
    }

    /// <summary>None before the first day, between two days, and when the start can't be read: then the day begins anew.</summary>
    static DateTimeOffset? Begun()
    {
        var text = Stored.GetString(Start);
        foreach (var form in OlderForms.Prepend(Form))
            if (DateTimeOffset.TryParseExact(text, form, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var start)) return start;
        return null;
    }
}
