using Quillmoor.Controllers;

namespace Gridlume;

public enum PopUpPriority { RunTime, High, Medium, Low }

/// <summary>A popup that waits for its turn.</summary>
/// <param name="MainObject">The screen that it belongs to: it opens only while that one is in front, and is forgotten with it.</param>
/// <param name="delay">Seconds between its turn and its opening.</param>
public sealed record SpawnScreenInfo(string screen, Node? MainObject, PopUpPriority priority, float delay = 0);

/// <summary>Shows popups that follow something, such as the end of a level, one after the other and the most important first.</summary>
public sealed class UIScreenManager : Singleton<UIScreenManager>, IUpdate
{
    /// <summary>Time for a popup to be gone before the next one comes.</summary>
    const float Pause = .15f;

    readonly Holds holds = new();
    Routine? turn;

    /// <summary>Whoever has a popup to show adds it here. One that is open already counts as the first.</summary>
    public List<SpawnScreenInfo> screensList { get; } = [];

    public bool IsHeld => holds.IsHeld;

    /// <summary>Lets all of them wait, while a screen has something to show first.</summary>
    public Hold Hold(ILiving owner) => holds.Take(owner);

    public void Update()
    {
        if (screensList.Count == 0 || IsHeld || turn is { IsFinished: false }) return;
        screensList.RemoveAll(static s => s.MainObject is { IsAlive: false });
        if (screensList.Exists(static waiting => StackManager.Instance.GameWindowStack.Any(screen => screen.Name == waiting.screen))) return;
        if (screensList.MinBy(static s => s.priority) is { } next && MayOpen(next)) turn = Start(Open(next));
    }

    protected override void OnEnable() => StackManager.OnScreenStatusChangedEvent += OnScreenStatusChanged;

    protected override void OnDisable() => StackManager.OnScreenStatusChangedEvent -= OnScreenStatusChanged;

    static bool MayOpen(SpawnScreenInfo next) => next.MainObject is null || next.MainObject == StackManager.Instance.PeekScreen();

    IEnumerator<Wait> Open(SpawnScreenInfo next)
    {
        InputController.Instance.DisableInputForDelay(1);
        yield return Wait.Seconds(Pause + next.delay);
        if (MayOpen(next) && StackManager.Instance.SpawnUIScreen(next.screen) is null) screensList.Remove(next);
    }

    void OnScreenStatusChanged(string name, bool opened)
    {
        if (!opened && screensList.Find(s => s.screen == name) is { } shown) screensList.Remove(shown);
    }
}
