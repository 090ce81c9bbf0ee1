/*
 * Handles the presses on the testers' controls at home. ShowTesterControls has to run first,
 * because the handlers reach their labels and the panel through the testers field. The settings go
 * straight into UserProfile and are then shown, while the download runs as a routine that fetches
 * one level after another.
 */
using Quillmoor.Controllers;

namespace Gridlume;

// What only testers find at home.
public sealed partial class MainScreen
{
    const int DownloadedLevels = 20, MostSkippedRows = 4;

    static readonly string[] Upwordgrid_size = ["5X7", "7X9", "9X11"];

    TesterControls testers = null!;
    string download_category = "Animals";
    /// <summary>
    /// Both hold the value that the next press will apply, not the one in use, and start at 0
    /// whatever the profile holds.
    /// </summary>
    int up_count, upword_skiprow;

    public void ShowTesterControls()
    {
        testers = AddTesterControls();
        // Right in front of this screen, and behind a popup that is there already.
        Node.Parent!.Add(CreatorUI.Layout()).Index = Node.Index + 1;
        After(.5f, () => testers.DD_Btn.Active = UserProfile.Instance.DD_Instance.IsDDForTest);
    }

    public void OnDDButtonPressed() => this.Press(OnDD);

    public void OnDD() => this.Open("DD_Variable");

    public void btn_downloadscreen()
    {
        testers.obj_download_screen.Active = true;
        testers.obj_download_screen.ToFront();
        testers.obj_download_screen.DoSpawnAnimation(0);
    }

    public void btn_close_downloadscreen() => testers.obj_download_screen.Active = false;

    /// <summary>The name becomes a folder's, so it is always one of the game's own.</summary>
    public void selected_server_category(int index) => download_category = TestServer.Themes.ElementAtOrDefault(index) ?? download_category;

    public void btn_Download()
    {
        // Ends a download still under way, so that a second press begins again at level 1 instead
        // of running two at once.
        Stop(level_download);
        Start(level_download);
    }

    public void btn_upwordgridsize()
    {
        // Applies first and advances afterwards: presses give 5X7, 7X9, 9X11, then 5X7 again.
        testers.upword_btn_gridname.Value = UserProfile.Instance.temp_upwordGrid = Upwordgrid_size[up_count];
        up_count = (up_count + 1) % Upwordgrid_size.Length;
    }

    public void btn_upword_speed_incress() => ChangeSpeed(.1f);

    public void btn_upword_Speed_decress() => ChangeSpeed(-.1f);

    public void btn_upwordskip_Row()
    {
        UserProfile.Instance.upword_rowskip_count = upword_skiprow;
        testers.txt_skiprow.Value = $"{upword_skiprow}";
        // The remainder by 5 keeps the count within 0 to 4, so the press after 4 stores 0.
        upword_skiprow = (upword_skiprow + 1) % (MostSkippedRows + 1);
    }

    public void OnOlderSelectorPressed() => this.Press(() =>
    {
        btn_close_downloadscreen();
        UserProfile.mode = DifficultyType.Easy;
        StackManager.Instance.DespawnLastScreenAndSpawningNewScreen("ClassicEpisode", .5f);
    });

    void ChangeSpeed(float step)
    {
        var profile = UserProfile.Instance;
        // Rounding to one decimal keeps float errors from piling up over many steps of a tenth.
        profile.upword_speed = MathF.Round(profile.upword_speed + step, 1);
        testers.Speed.Value = $"{profile.upword_speed:0.0}";
    }

    IEnumerator<Wait> level_download()
    {
        // The category is copied, so a new choice in the picker does not change the folder halfway
        // through.
        var (category, status, failed) = (download_category, testers.txt_downloadata, 0);
        for (var level = 1; level <= DownloadedLevels; level++)
        {
            var file = $"{category}/Level-{level}.xml";
            var asking = TestServer.Get(file);
            yield return Wait.Until(asking);
            // Store returns null on success. A fault is counted and logged, and the loop goes on
            // with the next level.
            if (TestLevels.Store(file, asking.Result) is { } fault)
            {
                failed++;
                Run.Log.Warning($"ERROR {file}: {fault}");
            }
            else
            {
                status.Value = $"Level-{level}";
            }
        }
        // With three faults in Animals this reads "Animals: 3 of 20 levels failed".
        status.Value = failed == 0 ? $"{category} category Downloaded Successfully" : $"{category}: {failed} of {DownloadedLevels} levels failed";
    }
}
