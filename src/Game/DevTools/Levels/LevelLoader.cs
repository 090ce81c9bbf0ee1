/*
 * Lays out a panel with a theme picker, a folder picker and two download buttons, and runs the
 * download that is pressed. The pickers only set the two fields, which the routines read once
 * started. Both routines wait for the server, hand the answer to TestLevels or TimerDownload to
 * check and keep, and write the outcome to the one status label.
 */
namespace Gridlume;

/// <summary>Fetches a theme's levels, or the timers, from a tester's folder on the test server.</summary>
public sealed class LevelLoader : Component
{
    string download_category = "Animals";
    string download_user = Users.FirstOrDefault() ?? "";

    public required Label txt_downloadata { get; init; }

    /// <summary>The files' names, without their ending.</summary>
    static IReadOnlyList<string> category_item1 => [.. TestServer.Themes, "Level-Casual"];

    static IReadOnlyList<string> Users => TestServer.Folders;

    public static Node Layout()
    {
        // The handlers capture this variable before it is set, because the loader needs the status
        // label, which is made last. They read it only when called, so it must be assigned before
        // any of them runs.
        LevelLoader loader = null!;
        var root = new Node("LevelLoader");
        var sheet = root.AddToolPanel("txtTesterLoader", 612, () => loader.OnCloseButtonPressed()).Sheet;
        sheet.AddPicker("select_category", 60, "txtTesterTheme", category_item1, index => loader.selected_server_category(index));
        sheet.AddPicker("select_user", 180, "txtTesterFolder", Users, index => loader.selected_server_user(index));
        sheet.AddButton("btnDownload", 32, 312, 480, 80, Tone.Gold, "txtTesterDownload", 30, () => loader.OnLevelDownLoadButtonPressed());
        sheet.AddButton("btnTimers", 32, 408, 480, 80, Tone.Dusk, "txtTesterTimers", 30, () => loader.OnTimerUpdateButtonPressed());
        loader = root.Add(new LevelLoader { txt_downloadata = sheet.AddStatus("txt_downloadata", 500, 88) });
        return root;
    }

    /// <summary>
    /// The index counts in the list the picker was given: the themes in order, then Level-Casual at
    /// the index equal to their number.
    /// </summary>
    public void selected_server_category(int index) => download_category = category_item1[index];

    public void selected_server_user(int index) => download_user = Users[index];

    public void OnLevelDownLoadButtonPressed() => StartWithFolder(level_download);

    public void OnTimerUpdateButtonPressed() => StartWithFolder(OnTimerPressed);

    public void OnCloseButtonPressed() => Node.Dismiss(.3f);

    void StartWithFolder(Func<IEnumerator<Wait>> download)
    {
        // Without a folder there is nothing to ask for, so no routine starts and the tester is
        // pointed to the settings.
        if (download_user == "") txt_downloadata.Value = $"There are no testerFolders in {Settings.FileName}.";
        else Start(download);
    }

    IEnumerator<Wait> level_download()
    {
        var category = download_category;
        var asking = TestServer.Get(download_user, $"{category}.xml");
        yield return Wait.Until(asking);
        // FileOf turns Animals into Levels/Animals.xml, the same path that TestLevels reads when a
        // theme's level is played.
        var fault = TestLevels.Store(TestLevels.FileOf(category), asking.Result);
        if (fault is not null) Run.Log.Warning($"{category}.xml: {fault}");
        txt_downloadata.Value = fault is null ? category : $"{category}: {fault}";
    }

    IEnumerator<Wait> OnTimerPressed()
    {
        // Remembered before the answer comes, so the folder is kept even if the download fails.
        TimerDownload.LastFolder = download_user;
        // Creating it already sends the request; Apply must wait until it is answered.
        var download = new TimerDownload(download_user);
        yield return download.Answered;
        txt_downloadata.Value = $"{TimerDownload.FileName}: {download.Apply() ?? "Done"}";
    }
}
