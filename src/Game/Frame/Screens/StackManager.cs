using Gridlume;

namespace Quillmoor.Controllers;

/// <summary>A screen that stays in the scene and is shown and hidden instead of made and destroyed.</summary>
public sealed record PrespawedScreen(Node screenObject)
{
    public string? screenName => screenObject.Live()?.Name;
}

/// <summary>
/// The open screens, the front one on top. Opens screens by name, closes the top one, decides which are seen and touched, and
/// tells the game of every change. Where a back request or a closed screen leads is in the other half of this class.
/// </summary>
public sealed partial class StackManager : Singleton<StackManager>
{
    /// <summary>Popups that leave the screen below them visible.</summary>
    static readonly string[] SeeThrough =
        [
            "ContinueClassicScreen", "NeedExtraTime", "GiftBoxInfo", "GiftBoxInfo_UP", "PersonalizeOfferTemsPolicyConfirmation",
            "opponentFindScreen", "P_Customise",
        ];

    sealed class Listeners
    {
        public Action? PreBack, PostBack;
        public Action<string, bool>? Status;
        public Action<Node?, Node?>? Stack;
    }

    readonly List<Node> stack = [];
    Node? episodeScreen;

    static Listeners Events => Run.Current.State<Listeners>();

    /// <summary>Runs at the start of every back request.</summary>
    public static Action? OnPreBackButton { get => Events.PreBack; set => Events.PreBack = value; }

    /// <summary>Runs at the end of every back request.</summary>
    public static Action? OnPostBackButtonCallBack { get => Events.PostBack; set => Events.PostBack = value; }

    /// <summary>A screen has opened (true; it isn't on the stack yet) or closed (false).</summary>
    public static event Action<string, bool>? OnScreenStatusChangedEvent
    {
        add => Events.Status += value;
        remove => Events.Status -= value;
    }

    /// <summary>A screen was pushed (first argument) or popped (second).</summary>
    public static event Action<Node?, Node?>? GameWindowStackChangedEvent
    {
        add => Events.Stack += value;
        remove => Events.Stack -= value;
    }

    public List<PrespawedScreen> prespawedScreens { get; } = [];

    /// <summary>Set by a sale that opens the shop, read and cleared by the shop.</summary>
    public bool isOpenFromSaleScreen { get; set; }

    /// <summary>From the bottom to the top.</summary>
    public IReadOnlyList<Node> GameWindowStack => stack;

    /// <summary>Opens a screen. Its components wake in this call; it is on the stack when the call returns.</summary>
    public Node? SpawnUIScreen(string name)
    {
        InputController.isLoading = true;
        try
        {
            return Open(name);
        }
        finally
        {
            InputController.isLoading = false;
        }
    }

    /// <summary>Closes the top screen; it is off the stack at once and gone after its animation.</summary>
    public void DeSpawnUIScreen(float delay = 0)
    {
        InputController.Instance.AllowDrags();
        if (PopScreen() is { } screen)
        {
            if (screen.Name == "EpisodeScreen" || GetPrespawnedScreenData(screen) is not null) screen.Active = false;
            else FadeAway(screen, delay);
            Events.Status.Raise(screen.Name, false);
        }
        ManageUIInput(false);
    }

    public Node? PeekScreen() => stack.LastOrDefault(s => s.IsAlive);

    public string PeekScreenName() => PeekScreen()?.Name ?? "";

    /// <summary>The component of that kind on the frontmost screen that has one, whatever lies over it.</summary>
    public T? Find<T>() where T : Component => stack.Select(screen => screen.Live()?.Get<T>()).LastOrDefault(found => found is not null);

    public void PushScreen(Node screen)
    {
        if (!stack.Contains(screen))
        {
            stack.Add(screen);
            Events.Stack.Raise(screen, null);
        }
        ManageUIInput(true);
    }

    public Node? PopScreen()
    {
        stack.RemoveAll(s => !s.IsAlive);
        if (stack.Count == 0) return null;
        var screen = stack[^1];
        stack.RemoveAt(stack.Count - 1);
        Events.Stack.Raise(null, screen);
        return screen;
    }

    /// <summary>Takes a screen out of the stack wherever it stands, without a word. What is in front then is seen and touched.</summary>
    internal void Remove(Node screen)
    {
        stack.Remove(screen);
        ShowStack(null, null);
        ManageUIInput(false);
    }

    /// <summary>Registers the home screen, which is part of the scene.</summary>
    public void PushMainScreen(Node screen)
    {
        PushScreen(screen);
        Announce("MainScreen", screen.Name);
        AddToPrespawnedScreenData(screen);
    }

    public void AddToPrespawnedScreenData(Node screen)
    {
        if (GetPrespawnedScreenData(screen) is null) prespawedScreens.Add(new(screen));
    }

    public PrespawedScreen? GetPrespawnedScreenData(Node screen) => prespawedScreens.Find(p => p.screenObject == screen);

    /// <summary>Tells of a screen that is shown by other means.</summary>
    public void InvokeScreenStatusEvent(string name, bool opened)
    {
        if (opened) Announce(name, name);
        else Events.Status.Raise(name, false);
    }

    /// <summary>Only the top screen is touched, and what lies below a tip that lets touches through.</summary>
    public void ManageUIInput(bool isSpawning)
    {
        var top = PeekScreen();
        if (!isSpawning)
        {
            if (top is not null) top.Touchable = true;
            return;
        }
        if (top?.Get<PassingTip>() is not null) return;
        foreach (var screen in stack)
            if (screen.IsAlive && screen != top && screen.Name != "RemoveAds") screen.Touchable = false;
    }

    public IEnumerator<Wait> callManageInputWithDelay(bool isSpawning)
    {
        yield return Wait.Seconds(.3f);
        ManageUIInput(isSpawning);
    }

    /// <summary>Covers the canvas, and closes the input gate, until the screen that is being opened is ready.</summary>
    public void StartLoadingScreen(float delay) => GameUIController.Instance.LoadingScreen.Show(delay);

    public void StartNoramlLoadingScreen(float delay) => GameUIController.Instance.NormalLoadingScreen.Show(delay);

    /// <summary>Says that the window is too small. The notice lies over all screens without being one: whoever shows it takes it away.</summary>
    public Node LoadResolutionPauseScreen() => GameUIController.Instance.MainCanvas.Add(Load("ResolutionAlert")!);

    /// <summary>Opens a screen that is built by its caller, without an entrance.</summary>
    public void InstantiateScreenObject(Node screen, Node? parent = null)
    {
        InputController.isLoading = true;
        try
        {
            (parent ?? GameUIController.Instance.MainCanvas).Add(screen.Fill());
            Events.Status.Raise(screen.Name, true);
            PushScreen(screen);
        }
        finally
        {
            InputController.isLoading = false;
        }
    }

    protected override void OnEnable()
    {
        InputController.OnBackButtonPressedEvent += OnBackButtonPressed;
        OnScreenStatusChangedEvent += OnScreenStatusChanged;
        GameWindowStackChangedEvent += ShowStack;
    }

    protected override void OnDisable()
    {
        InputController.OnBackButtonPressedEvent -= OnBackButtonPressed;
        OnScreenStatusChangedEvent -= OnScreenStatusChanged;
        GameWindowStackChangedEvent -= ShowStack;
    }

    /// <summary>Its buttons are dead from now on: a press on one would act on the screen that is in front by then.</summary>
    static void FadeAway(Node screen, float delay)
    {
        screen.Touchable = false;
        screen.DoDeSpawnAnimation(Math.Max(delay, 0));
    }

    Node? Open(string name)
    {
        if (IsChooser(name)) StartLoadingScreen(2);
        var screen = prespawedScreens.Find(p => p.screenName == name)?.screenObject;
        if (screen is not null)
        {
            // Home lies below the daily puzzle all the while, and shows what has changed only when it comes anew.
            screen.Active = false;
            screen.Active = true;
        }
        else if (name == "EpisodeScreen" && episodeScreen.Live() is { } episode)
        {
            // Made once, then only shown and hidden. The opener gets none, and nobody is told.
            episode.Active = true;
            PushScreen(episode);
            return null;
        }
        else
        {
            screen = Load(name);
            if (screen is null) return null;
            GameUIController.Instance.MainCanvas.Add(screen);
            screen.DoSpawnAnimation(0);
            if (name == "EpisodeScreen") episodeScreen = screen;
        }
        Announce(name, name);
        PushScreen(screen);
        return screen;
    }

    /// <summary>Whether there is a screen of that name.</summary>
    public bool Has(string name) => prespawedScreens.Exists(p => p.screenName == name) || Run.Resources.Has(PathOf(name));

    /// <summary>Makes the pictures of a screen that will open in a moment, so that it comes without a hitch.</summary>
    public void Prepare(string name)
    {
        if (Has(name) && Run.Resources.Tree(PathOf(name)) is { } screen) Run.Stage.Prepare(screen);
    }

    static string PathOf(string name) =>
        name == "GamePlay" ? "GamePlay/GamePlay_Regular" : name.Contains("GamePlay") ? "GamePlay/" + name : "UIScreen/" + name;

    /// <summary>A new copy of a screen, asleep, with the name and place that its components may count on.</summary>
    Node? Load(string name)
    {
        if (Run.Resources.Tree(PathOf(name)) is not { } screen) return null;
        screen.Name = name == "EpisodeScreen_Alt" ? "EpisodeScreen" : name;
        return screen.Fill();
    }

    static void Announce(string name, string crashKey)
    {
        FirebaseController.LogCrashlyticsCustomKeys("CurrentScreen", crashKey);
        Events.Status.Raise(name, true);
    }

    /// <summary>Shows the screens that can be seen: the top one and, below a see-through popup, the next.</summary>
    void ShowStack(Node? pushed, Node? popped)
    {
        var isSeen = true;
        foreach (var screen in stack.Where(s => s.IsAlive).Reverse())
        {
            if (isSeen || screen.Name != "opponentFindScreen") screen.Opacity = isSeen ? 1 : 0;
            isSeen &= IsSeeThrough(screen);
        }
    }

    /// <summary>A popup with blurred surroundings takes its picture of them itself.</summary>
    static bool IsSeeThrough(Node screen) =>
        SeeThrough.Contains(screen.Name) || screen.Name.Contains("Help") || screen.GetBelow<Surroundings>() is not null;
}
