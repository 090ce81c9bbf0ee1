using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A small sheet over the foot of the puzzle screen. The board stays in view, so that the player sees what a choice does; its clocks stand.</summary>
public abstract class BoardPanel : Component
{
    const float Fading = .14f;

    GamePlay screen = null!;

    /// <summary>They lie under the sheet. Their badges would look out beside it, so they are hidden meanwhile.</summary>
    Node? powers;

    public event Action? Closed;

    public void OnCloseButtonPressed() => this.Press(Close, Tap.Close, delay: 0);

    public void Close()
    {
        if (!Node.Touchable) return;
        Node.Touchable = false;
        InputController.Instance.AllowDrags();
        Node.FadeTo(0, Fading).OnEnd(Node.Destroy);
        powers?.FadeTo(1, Fading);
        Closed.Raise();
    }

    /// <summary>Opens it in front of all else on the screen. It goes with the level.</summary>
    /// <param name="end">Of the sheet on the canvas.</param>
    /// <param name="furnish">Adds to the sheet.</param>
    protected void Open(PuzzleMode mode, string name, float end, float height, Action<Node> furnish, Action closePressed)
    {
        (screen, powers) = (mode.Screen, mode.Screen.Powers?.Node);
        var panel = new Node(name) { Layer = 1 }.Fill();
        panel.Add<TouchShield>().Touched += closePressed;
        var sheet = panel.AddSheet("Sheet", 24, end - mode.Slots.Foot.Y - height, 592, height).Node;
        sheet.Add<TouchShield>();
        furnish(sheet);
        sheet.AddClose("btnClose", closePressed);
        panel.Add(this);
        mode.Node.Add(panel);
        sheet.Appear();
        powers?.FadeTo(0, Fading);
    }

    protected override void OnEnable()
    {
        StackManager.OnScreenStatusChangedEvent += DisableOnPauseScreen;
        screen.TimerStartStop(isStart: false);
    }

    protected override void OnDisable()
    {
        StackManager.OnScreenStatusChangedEvent -= DisableOnPauseScreen;
        screen.TimerStartStop(isStart: true);
    }

    /// <summary>Only a help may lie over it.</summary>
    void DisableOnPauseScreen(string name, bool opened)
    {
        if (opened && !name.Contains("Help")) Close();
    }
}
