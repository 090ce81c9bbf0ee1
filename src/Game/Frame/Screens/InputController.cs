using Gridlume;

namespace Quillmoor.Controllers;

/// <summary>
/// The input gate: presses count only while it is open. It closes for a moment after each, and while a screen is being opened.
/// Also turns the back key into a back request.
/// </summary>
public sealed class InputController : Singleton<InputController>
{
    /// <summary>What most buttons ask for, and what they get.</summary>
    const float UsualDelay = .5001f, UsualTime = .7f;

    sealed class Gate
    {
        public bool IsOpen = true, IsLoading;
        public Action<bool>? BackPressed;
    }

    static Gate State => Run.Current.State<Gate>();

    /// <summary>A screen is being opened in this very call.</summary>
    public static bool isLoading { get => State.IsLoading; set => State.IsLoading = value; }

    public static bool CanInput => State is { IsOpen: true, IsLoading: false } && !GameUIController.Instance.IsLoading;

    /// <summary>Raised by the back key with "false": don't ignore a closed gate.</summary>
    public static event Action<bool>? OnBackButtonPressedEvent
    {
        add => State.BackPressed += value;
        remove => State.BackPressed -= value;
    }

    /// <summary>Screens on which the back key does nothing.</summary>
    public List<string> ScreenName { get; } = ["P_facebookSync"];

    /// <summary>Closes the gate until something opens it.</summary>
    public void DisableInput()
    {
        Stop(EnableInputAfterDelay);
        State.IsOpen = false;
    }

    public void EnableInput()
    {
        Stop(EnableInputAfterDelay);
        State.IsOpen = true;
    }

    /// <summary>Closes the gate for some seconds of real time. The last call wins, whether it asks for more time or less.</summary>
    public void DisableInputForDelay(float delay)
    {
        DisableInput();
        reopenAt = Run.Clock.RealTime + (delay == UsualDelay ? UsualTime : delay);
        Start(EnableInputAfterDelay);
    }

    double reopenAt;

    IEnumerator<Wait> EnableInputAfterDelay()
    {
        while (Run.Clock.RealTime < reopenAt) yield return Wait.Frame;
        State.IsOpen = true;
    }

    protected override void OnEnable() => Run.KeyPressed += OnKey;

    protected override void OnDisable() => Run.KeyPressed -= OnKey;

    void OnKey(Key key)
    {
        if (key != Key.Back || !CanInput || StackManager.Instance.PeekScreen() is not { } top) return;
        if (ScreenName.Contains(top.Name) || UserProfile.isHelpEnable || top.Name == "GDPRPopup") return;
        // 1: the home screen is just showing a newcomer around.
        if (top.Name == "MainScreen" && Run.Preferences.GetInt("HandHelp_MainScreen") != 1) StackManager.Instance.SpawnUIScreen("GameQuitScreen");
        else State.BackPressed.Raise(false);
    }
}
