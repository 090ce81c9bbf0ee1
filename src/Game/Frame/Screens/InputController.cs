using Gridlume;

namespace Quillmoor.Controllers;

/// <summary>
/// The input gate: presses count only while it is open. It closes for a moment after each, and while a screen is being opened.
/// Also turns the back key into a back request.
/// </summary>
public sealed class InputController : Singleton<InputController>
{
    /// <summary>A request for exactly this closes the gate for <see cref="UsualTime"/>.</summary>
    public const float UsualDelay = .5001f;

    const float UsualTime = .7f;

    sealed class Gate
    {
        /// <summary>
        /// By unscaled time: it reopens while the game's time is stopped, but a long frame or an absence can't open it before what it
        /// was closed for has happened.
        /// </summary>
        public double ClosedUntil;

        /// <summary>What it was closed for has happened. It only keeps second taps from the buttons that have come to light.</summary>
        public bool LetsDragsThrough;
        public bool IsLoading;
        public readonly Holds Holds = new();
        public Action<bool>? BackPressed;
    }

    static Gate State => Run.Current.State<Gate>();

    /// <summary>A screen is being opened in this very call.</summary>
    public static bool isLoading { get => State.IsLoading; set => State.IsLoading = value; }

    public static bool CanInput => IsOpen && !IsBusy;

    /// <summary>A drag over letters may begin. It is no second tap.</summary>
    public static bool CanDrag => (IsOpen || State.LetsDragsThrough) && !IsBusy;

    /// <summary>
    /// A popup that nobody has asked for may open: it takes no button from under a finger, and swallows no press that has yet to act.
    /// </summary>
    public static bool MayInterrupt => CanInput && !Run.Current.Pointer.IsDown;

    /// <summary>Something is under way that keeps the gate closed for as long as it takes.</summary>
    public static bool IsHeld => State.Holds.IsHeld;

    /// <summary>Raised by the back key with "false": don't ignore a closed gate.</summary>
    public static event Action<bool>? OnBackButtonPressedEvent
    {
        add => State.BackPressed += value;
        remove => State.BackPressed -= value;
    }

    /// <summary>Screens on which the back key does nothing.</summary>
    public List<string> ScreenName { get; } = ["P_facebookSync"];

    static bool IsOpen => Run.Current.Clock.UnscaledTime >= State.ClosedUntil;

    static bool IsBusy => State.IsLoading || IsHeld || GameUIController.Instance.IsLoading;

    /// <summary>Keeps the gate closed until the hold ends. Nobody else can open it meanwhile, not by <see cref="EnableInput"/> either.</summary>
    public static Hold Hold(ILiving owner) => State.Holds.Take(owner);

    /// <summary>Closes the gate until something opens it.</summary>
    public void DisableInput() => CloseUntil(double.PositiveInfinity);

    public void EnableInput() => State.ClosedUntil = 0;

    /// <summary>Closes the gate for some seconds. The last call wins, whether it asks for more time or less.</summary>
    public void DisableInputForDelay(float delay) => CloseUntil(Run.Clock.UnscaledTime + (delay == UsualDelay ? UsualTime : delay));

    /// <summary>Only buttons wait: the player may drag over the board at once. Whoever closes the gate after that ends this.</summary>
    public void AllowDrags() => State.LetsDragsThrough = true;

    protected override void OnEnable() => Run.KeyPressed += OnKey;

    protected override void OnDisable() => Run.KeyPressed -= OnKey;

    static void CloseUntil(double time) => (State.ClosedUntil, State.LetsDragsThrough) = (time, false);

    void OnKey(Key key)
    {
        if (key != Key.Back || !CanInput || StackManager.Instance.PeekScreen() is not { } top) return;
        if (ScreenName.Contains(top.Name) || UserProfile.isHelpEnable || top.Name == "GDPRPopup") return;
        // 1: the home screen is just showing a newcomer around.
        if (top.Name == "MainScreen" && Run.Preferences.GetInt(MainScreenUiSetter.HintKey) != 1) StackManager.Instance.SpawnUIScreen("GameQuitScreen");
        else State.BackPressed.Raise(false);
    }
}
