namespace Gridlume;

/// <summary>The web server on which the makers put levels and timers for trying them out.</summary>
static class TestServer
{
    public static string remoteLocation => Settings.Get("testServer").TrimEnd('/') + "/Test-Levels/Gridlume/";

    /// <summary>Each tester has a folder there.</summary>
    public static IReadOnlyList<string> Folders =>
        Settings.Get("testerFolders").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Files and folders there go by the game's own names of its themes.</summary>
    public static IReadOnlyList<string> Themes => [.. CSVManager.Instance.AllFilesData.Select(theme => theme.Name)];

    public static Task<WebAnswer> Get(string path) => Settings.Get("testServer") == ""
        ? Task.FromResult(WebAnswer.Failure($"There is no testServer in {Settings.FileName}."))
        : new WebRequest(remoteLocation + path).Send();

    /// <summary>A file of a tester's folder. Its address has two slashes before the folder.</summary>
    public static Task<WebAnswer> Get(string folder, string file) => Get($"/{Uri.EscapeDataString(folder)}/{file}");
}
