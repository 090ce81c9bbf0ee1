using System.Text;
using System.Text.RegularExpressions;
using System.Text.Unicode;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>An error and the state of the game around it. It names neither the machine nor whoever uses it.</summary>
public static class ErrorRow
{
    const int DataId = 3, LongestText = 8 * 1024;

    public static AttributeField RegisterDate => new("RegisterDate", $"{IpAddressManager.Instance.newServerTime:yyyy-MM-dd HH':'mm':'ss.fff}");

    static Preferences Stored => Run.Current.Preferences;

    public static List<AttributeField> Of(LogEntry error, int number)
    {
        var (profile, device, tournament) = (UserProfile.Instance, Run.Current.Platform.Device, TournamentController.Instance);
        return
        [
            .. AWSManager.Instance.OwnKey,
            new("QueryId", number),
            RegisterDate,
            new("Platform", UserProfile.PlatForm),
            new("Version", Launch.Version),
            new("LogString", Anonymous(error.Message)),
            new("StackTrace", Anonymous(error.Stack)),
            new("ScreenName", StackManager.Instance.PeekScreenName()),
            new("Data_Id", DataId),
            new("WordCollectEventRank", tournament.IsOpen ? tournament.GetOurRank() : -1),
            new("UserType", profile.GetTotalInApps() >= 1 ? "Paying" : "NonPaying"),
            new("CurrencyCode", IpAddressManager.Instance.GetCountryCodeOrCurrancyCode()),
            new("CurrentLanguage", LocaleManager.Instance.currentLocale.languageLocale),
            new("CurrentSession", Career.Sessions),
            new("CurrentSessionTime", SessionManager.Instance.GetCurrentSessionLengthString()),
            new("StartLevelinCurrentSession", Stored.GetInt(SessionManager.StartLevelKey)),
            new("Accessible", "false"),
            .. WhatIsPlayed().Where(field => field.fieldValue != ""),
            new("DeviceName", UserProfileData.Unset),
            new("OS", device.OperatingSystem),
            new("RAM", $"{device.MemoryMegabytes} MB"),
            new("GPU", $"{device.Graphics} ({device.GraphicsMegabytes} MB)"),
            new("DeviceModel", device.Model),
            new("DeviceType", device.Kind),
        ];
    }

    /// <summary>One line of bounded length, without the folders and names that tell who is playing.</summary>
    public static string Anonymous(string text)
    {
        var run = Run.Current;
        foreach (var folder in new[] { run.DataFolder, Environment.GetFolderPath(Environment.SpecialFolder.UserProfile) }.Where(folder => folder.Length > 1))
            text = text.Replace(folder, "~", StringComparison.OrdinalIgnoreCase);
        foreach (var name in new[] { Environment.UserName, Environment.MachineName, run.Platform.Device.Name }.Where(name => name != ""))
            text = Regex.Replace(text, $@"(?<!\w){Regex.Escape(name)}(?!\w)", "?");
        var line = text.Replace('\n', ' ').Replace('\r', ' ').Replace('\t', ' ');
        var cut = new byte[LongestText];
        // Stops before a letter that doesn't fit whole.
        Utf8.FromUtf16(line, cut, out _, out var length);
        return Encoding.UTF8.GetString(cut, 0, length);
    }

    static IEnumerable<AttributeField> WhatIsPlayed()
    {
        var (profile, mode) = (UserProfile.Instance, UserProfile.CurrentGameMode);
        var isExtra = mode is GameMode.ExtraMode or GameMode.RushMode;
        yield return new("CurrentGameMode", $"{mode}");
        yield return new("TotalCompletedLevels", $"{Career.LevelsWon}");
        yield return new("Category", UserProfile.category);
        if (mode.IsClassic) yield return new("Mode", $"{UserProfile.mode}");
        if (isExtra) yield return new("CurrentSpecialMode", UserProfile.CurrentSpecialMode);
        if (GamePlayData.instance is null) yield break;

        var extrasWon = Career.ExtraLevelsWon;
        var isPlaying = StackManager.Instance.PeekScreenName() == "GamePlay";
        yield return new("CurrentLevel", !isExtra ? UserProfile.CurrentLevel : isPlaying ? extrasWon + 1 : Math.Max(1, extrasWon));
        yield return new("CurrentGridSize", profile.CurrentGridSize);
        if (mode == GameMode.Multiplayer && UserProfile.multiplayerSubmode != MultiPlayer_SubMode.None)
            yield return new("MultiPlayerMode", $"{UserProfile.multiplayerSubmode}");
    }
}
