namespace Gridlume;

/// <summary>
/// In place of a game that would save nothing: another window has the player's folder, or a file in it can't be read. Playing on
/// would only lose what is played.
/// </summary>
public sealed class SaveStop : Component
{
    public const string Scene = "SaveStop";

    /// <summary>A second window has nothing more to say, and goes by itself.</summary>
    const float Reading = 8;

    static bool IsSecondWindow => Run.Current.Files.Problem == SaveProblem.UsedElsewhere;

    public static Node Layout()
    {
        var (scene, run) = (new Node(Scene).Fill(), Run.Current);
        scene.Add<SaveStop>();
        scene.Add("Sky").Add(new Backdrop(SkyColor.Dusk) { Town = 988, Lamps = [(320, 250, 377, .5f)] });
        scene.AddPicture("Logo", 320, 228, new Logo(92));
        var sheet = scene.AddSheet("Sheet", 48, 440, Popup.Width, IsSecondWindow ? 304 : 388).Node;
        sheet.AddTitle(IsSecondWindow ? "txtAlreadyOpen" : "txtSaveUnreadable");
        sheet.AddText("Text", 40, 60, 464, 104, Label.Reading($"txtNotSaved_{run.Files.Problem}", Palette.Ink, 25));
        if (IsSecondWindow)
        {
            sheet.AddButton("btnOk", 132, 180, 280, 84, Tone.Gold, "txtOk", 36, run.Platform.Quit);
            return scene;
        }
        sheet.AddText("File", 40, 168, 464, 76, Label.Reading(Path.Combine(run.DataFolder, run.Files.UnreadableFile ?? ""), Palette.QuietOnPaper, 18));
        sheet.AddButton("btnLeave", 32, 256, 200, 92, Tone.Dusk, "txtLeave", 30, run.Platform.Quit);
        sheet.AddButton("btnAgain", 248, 256, 264, 92, Tone.Gold, "txtReadAgain", 30, run.Platform.Restart);
        return scene;
    }

    protected override void OnStart()
    {
        if (IsSecondWindow) After(Reading, Run.Platform.Quit);
    }

    protected override void OnEnable() => Run.KeyPressed += OnKey;

    protected override void OnDisable() => Run.KeyPressed -= OnKey;

    void OnKey(Key key)
    {
        if (key == Key.Back) Run.Platform.Quit();
    }
}
