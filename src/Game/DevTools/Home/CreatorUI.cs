using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The testers' menu beside the home screen: levels, timers and sounds from the test server.</summary>
public sealed class CreatorUI : Component
{
    bool isDownPressed, timerPressed;

    /// <summary>Holds the tools' buttons.</summary>
    public required Node Menu { get; init; }
    public required Node DownArrow { get; init; }
    public required Node UPArrow { get; init; }

    /// <summary>What came of the timer button.</summary>
    public required Label TimerPressed { get; init; }

    public static Node Layout()
    {
        CreatorUI creator = null!;
        var root = new Node("CreatorUI").Fill();
        var main = root.AddButton("LevelManager", 24, 964, 288, 48, Tone.Blue, "txtTesterMenu", 21, () => creator.OnLevelMangerButtonPressed()).Node;
        var menu = root.AddSheet("Menu", 24, 604, 288, 350, 24, 6).Node;
        menu.Add<TouchShield>();
        AddEntry("LevelLoader", 0, "txtTesterLoader", () => creator.OnLevelLoaderButtonPressed());
        AddEntry("LevelPlayer", 1, "txtTesterPlayer", () => creator.OnLevelPlayerButtonPressed());
        AddEntry("SoundButton", 2, "txtTesterSounds", () => creator.onSoundReplaceButtonTap());
        AddEntry("TimerButton", 3, "txtTesterTimers", () => creator.OnTimerclicked());
        creator = root.Add(new CreatorUI
        {
            Menu = menu,
            DownArrow = main.AddSign("DownArrow", 266, 22, GlyphKind.Down, 20).Node,
            UPArrow = main.AddSign("UPArrow", 266, 22, GlyphKind.Up, 20).Node,
            TimerPressed = menu.AddText("TimerPressed", 16, 300, 256, 36, Label.Plain("", 21, Palette.QuietOnPaper, Fonts.Reading)),
        });
        return root;

        void AddEntry(string name, int row, string text, Action pressed) => menu.AddButton(name, 16, 16 + row * 72, 256, 62, Tone.Dusk, text, 21, pressed);
    }

    public void SetUI()
    {
        (Menu.Active, UPArrow.Active, DownArrow.Active) = (isDownPressed, isDownPressed, !isDownPressed);
        if (!isDownPressed) TimerPressed.Value = "";
    }

    public void OnLevelMangerButtonPressed()
    {
        isDownPressed = !isDownPressed;
        SetUI();
    }

    public void OnLevelLoaderButtonPressed() => CloseFor("LevelLoader");

    public void OnLevelPlayerButtonPressed() => CloseFor("LevelPlayer");

    public void onSoundReplaceButtonTap() => this.Press(() => LoadUIScreen("ReplaceSound"), delay: 0);

    /// <summary>Lays a tool's panel over the canvas. The screen stack knows nothing of it.</summary>
    public void LoadUIScreen(string screenName)
    {
        if (Run.Resources.Tree(screenName) is not { } panel) return;
        panel.Name = screenName;
        Node.Parent!.Add(panel.Fill()).DoSpawnAnimation(0);
    }

    /// <summary>Fetches the timers again, from the folder that the loader last took them from.</summary>
    public void OnTimerclicked()
    {
        if (timerPressed || TimerDownload.LastFolder == "") TimerPressed.Value = "no user";
        else Start(OnTimerPressed);
    }

    protected override void OnEnable()
    {
        StackManager.GameWindowStackChangedEvent += FollowHome;
        FollowHome(null, null);
        SetUI();
    }

    protected override void OnDisable()
    {
        StackManager.GameWindowStackChangedEvent -= FollowHome;
        TimerPressed.Value = "";
    }

    /// <summary>The stack hides and shields only its own screens.</summary>
    void FollowHome(Node? pushed, Node? popped)
    {
        var isAtHome = StackManager.Instance.PeekScreenName() == "MainScreen";
        (Node.Touchable, Node.Opacity) = (isAtHome, isAtHome ? 1 : 0);
    }

    void CloseFor(string tool)
    {
        isDownPressed = false;
        SetUI();
        LoadUIScreen(tool);
    }

    IEnumerator<Wait> OnTimerPressed()
    {
        timerPressed = true;
        try
        {
            var download = new TimerDownload(TimerDownload.LastFolder);
            yield return download.Answered;
            TimerPressed.Value = download.Apply() is null ? "Done" : "Error";
        }
        finally
        {
            timerPressed = false;
        }
    }
}
