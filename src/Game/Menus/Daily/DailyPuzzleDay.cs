using System.Globalization;

namespace Gridlume;

/// <summary>
/// The day of the daily puzzle: 24 hours from the moment at which the player met it. When they are over, what was played of it goes
/// and another theme is chosen; the next day begins when the player next asks for it.
/// </summary>
public static class DailyPuzzleDay
{
    internal const string LastHourToldKey = "Remaining1hour_Dp";
    internal const string AnnouncedKey = "NewDailyPuzlePopUp";
    internal const string ProgressKey = "DailyPuzzleLastPlayedMode";

    const string Start = "Dailypuzzle_Timer", Seen = "DpImgNotification", ThemeKey = "DailyPuzzleCategory";
    const string FirstTheme = "Animals";
    const string Form = "yyyy-MM-dd HH':'mm':'ss";

    /// <summary>How earlier versions wrote the start, by the language of the device. The first that fits counts.</summary>
    static readonly string[] OlderForms =
    [
        "d-M-yyyy HH:mm:ss", "dd-MM-yyyy HH:mm:ss", "M/d/yyyy h:mm:ss tt", "yyyy-MM-ddTHH:mm:ss",
        "yyyy-MM-dd HH:mm:ss", "d/M/yyyy H:mm:ss", "dd/MM/yyyy HH:mm:ss", "yyyy/MM/dd HH:mm:ss",
    ];

    static readonly TimeSpan Length = TimeSpan.FromHours(24);

    /// <summary>In the order in which they are played.</summary>
    public static readonly IReadOnlyList<DifficultyType> Difficulties = [DifficultyType.Easy, DifficultyType.Medium, DifficultyType.Hard];

    static Preferences Stored => Run.Current.Preferences;

    /// <summary>The player has not looked at today's puzzle.</summary>
    public static bool IsNew { get => Stored.GetInt(Seen) == 0; set => Stored.SetInt(Seen, value ? 0 : 1); }

    /// <summary>All three puzzles of the day are solved.</summary>
    public static bool IsComplete => Reached is null;

    /// <summary>The difficulty to play next; none when all are solved.</summary>
    public static DifficultyType? Reached => Stored.GetString(ProgressKey) switch
    {
        "Complete" => null,
        "Hard" => DifficultyType.Hard,
        "Medium" => DifficultyType.Medium,
        _ => DifficultyType.Easy,
    };

    /// <summary>The language may have changed since it was chosen, to one that doesn't have it.</summary>
    public static string Theme => Stored.GetString(ThemeKey) is var theme && CSVManager.Instance.IsPlayable(theme) ? theme : FirstTheme;

    /// <summary>All of it between two days.</summary>
    public static TimeSpan TimeLeft => Begun() + Length - TrustedClock.UtcNow ?? Length;

    /// <summary>The preference that is 1 while a difficulty has been paid for today.</summary>
    public static string PaidKey(DifficultyType difficulty) => $"DP{difficulty}UnlockedWithCoins";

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

    /// <summary>The same for a player who is looking at the puzzle: the next day begins at once.</summary>
    public static bool TurnOver()
    {
        if (!Check()) return false;
        Begin();
        return true;
    }

    /// <summary>The player needs neither the mark on the home screen nor a popup to learn of today's puzzle.</summary>
    public static void MarkAsSeen()
    {
        IsNew = false;
        Stored.SetInt(AnnouncedKey, 1);
    }

    /// <summary>Stores the day's start in today's form.</summary>
    public static void RewriteStart()
    {
        if (Begun() is { } start) WriteStart(start);
        else if (Stored.Has(Start)) Run.Current.Log.Warning("Dailypuzzle_Timer Could not parse the date.");
    }

    static void WriteStart(DateTimeOffset start) => Stored.SetString(Start, start.ToString(Form, CultureInfo.InvariantCulture));

    static void Begin()
    {
        WriteStart(TrustedClock.UtcNow);
        Stored.SetInt(AnnouncedKey, 0);
        IsNew = true;
    }

    static void End()
    {
        UserDataManager.instance.SavedGame.RemoveDaily();
        UserProfile.Instance.ResetDailyPuzzleUnlockedWithCoins();
        foreach (var key in new[] { ProgressKey, Start, AnnouncedKey }) Stored.Delete(key);
        Stored.SetInt(LastHourToldKey, 0);
        // The next day begins later, but its puzzle can be played from now on.
        IsNew = true;
        var (lists, before) = (CSVManager.Instance, Stored.GetString(ThemeKey));
        var usable = lists.AllFilesData.Where(theme => theme.IsUsedForExtraMode && theme.Name != before);
        string[] themes = [.. usable.Select(theme => theme.Name).Where(lists.IsPlayable)];
        if (themes.Length > 0) Stored.SetString(ThemeKey, themes[Run.Current.Random.Next(themes.Length)]);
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
