namespace Gridlume.Engine;

/// <summary>
/// One running game. All that it remembers hangs on this object, so any number can run side by side, one a thread at a time:
/// whoever calls into a game first makes it <see cref="Current"/>.
/// </summary>
public sealed class Run : IDisposable
{
    [ThreadStatic] static Run? current;

    readonly List<ILiving> doomed = [];
    readonly Dictionary<Type, object> states = [];
    readonly TouchRouter touch;
    readonly Queue<TouchEvent> touches = [];

    /// <summary>Keys and text in one order: who corrects a word by a keyboard on the screen sends both at once.</summary>
    readonly Queue<Action> typed = [];

    bool disposed, isInterrupted;

    public Run(RunOptions options)
    {
        current = this;
        Clock = new(options.Now);
        Platform = options.Platform;
        (Random, Ambience) = options.Seed is { } seed ? (new Random(seed), new Random(~seed)) : (new(), new());
        DataFolder = Path.GetFullPath(options.DataFolder);
        Cache = new(DataFolder);
        Log.Written += options.Logged;
        Files = new(options.DataFolder, Log);
        Preferences = new(Files);
        Resources = new(this, options.Content);
        Stage = new(this);
        Calls = new(this);
        Routines = new(this);
        Frames = new(this);
        Tweens = new(this);
        Scenes = new(this);
        touch = new(this);
        Root = new("Root") { SizeDelta = new(Stage.Width, Stage.Height) };
        Root.WakeAsRoot();
    }

    /// <summary>The game that this thread is in.</summary>
    public static Run Current => current ?? throw new InvalidOperationException("No game runs on this thread.");

    public Clock Clock { get; }
    public Log Log { get; } = new();
    public Platform Platform { get; }
    public Focus Focus { get; } = new();
    public string DataFolder { get; }
    public CacheFolder Cache { get; }
    public SaveFolder Files { get; }
    public Preferences Preferences { get; }
    public Resources Resources { get; }
    public Scenes Scenes { get; }
    public Stage Stage { get; }
    public Tweens Tweens { get; }
    public Mixer Sound { get; } = new();

    /// <summary>All scene objects are below this one.</summary>
    public Node Root { get; }

    /// <summary>For the rules of the game.</summary>
    public Random Random { get; }

    /// <summary>For effects and ambience, which must not change what the rules draw.</summary>
    public Random Ambience { get; }

    public Pointer Pointer => touch.Pointer;

    /// <summary>The game was left or interrupted (true), or has the player again (false). Comes once for each.</summary>
    public event Action<bool>? Paused;

    /// <summary>The player left (true), or is back (false), whatever stands in front of the game.</summary>
    public event Action<bool>? Left;

    /// <summary>A key went down, after the pointer's events and before the frame's other work.</summary>
    public event Action<Key>? KeyPressed;

    /// <summary>Text was typed for the field that has the focus.</summary>
    public event Action<string>? TextTyped;

    /// <summary>The player is away from the window, or something stands in front of the game, or both.</summary>
    public bool IsPaused { get; private set; }

    public bool IsAway { get; private set; }

    /// <summary>Frames go on while the player is away.</summary>
    public bool RunsWhileAway { get; set; }

    /// <summary>The host calls <see cref="Rest"/> in place of <see cref="Frame"/>.</summary>
    public bool IsResting => IsAway && !RunsWhileAway;

    /// <summary>The program is ending: what is disabled now may save, but open nothing.</summary>
    public bool IsEnding { get; private set; }

    internal Calls Calls { get; }
    internal Routines Routines { get; }
    internal Frames Frames { get; }
    internal Dictionary<Type, Component> Singletons { get; } = [];

    /// <summary>What a class remembers for the whole run: its "static" members live in such a state.</summary>
    public T State<T>() where T : class, new()
    {
        if (!states.TryGetValue(typeof(T), out var state)) states[typeof(T)] = state = new T();
        return (T)state;
    }

    /// <summary>For a thread that plays several games in turn.</summary>
    public void MakeCurrent() => current = this;

    public void Touch(TouchKind kind, float pixelX, float pixelY) => touches.Enqueue(new(kind, Stage.FromPixel(pixelX, pixelY)));

    /// <summary>The wheel, or two fingers on a touchpad, over a pixel of the window.</summary>
    /// <param name="steps">Away from the user.</param>
    /// <param name="sideways">To the left.</param>
    public void Wheel(float pixelX, float pixelY, float steps, float sideways = 0)
    {
        // A window without the focus gets the wheel too. The steps would add up, and fling the list when the player is back.
        if (!IsResting) touch.Wheel(Stage.FromPixel(pixelX, pixelY), steps, sideways);
    }

    public void Press(Key key) => typed.Enqueue(() => KeyPressed.Raise(key));

    public void Type(string text) => typed.Enqueue(() => TextTyped.Raise(text));

    /// <summary>The player leaves the window, or is back.</summary>
    public void Pause(bool paused)
    {
        if (IsAway == paused) return;
        current = this;
        IsAway = paused;
        RefreshPause();
        Left.Raise(paused);
        Files.Commit();
    }

    /// <summary>The other reason for a pause: something of the program's own stands in front of the game. It needs frames, so they go on.</summary>
    public void Interrupt(bool interrupted)
    {
        isInterrupted = interrupted;
        RefreshPause();
    }

    /// <summary>In place of a frame while the game rests: only real time goes on, so that it is right when the player returns.</summary>
    public void Rest(double seconds) => Clock.Pass(seconds);

    /// <summary>
    /// Keeps the game's date with the machine's. The host's stopwatch stands still while the machine sleeps, so a leap forward is one
    /// pause, the time of the leap, and one resume. Answers whether there was such a leap.
    /// </summary>
    public bool FollowDate(DateTimeOffset now)
    {
        const double leap = 5;
        var gap = (now - Clock.Now).TotalSeconds;
        if (gap > leap)
        {
            var wasAway = IsAway;
            Pause(true);
            Rest(gap);
            Clock.SetDate(now);
            Pause(wasAway);
        }
        else if (gap < -leap || now.Offset != Clock.Now.Offset)
        {
            Clock.SetDate(now);
        }
        return gap > leap;
    }

    /// <summary>One frame, start to end. What a callback asks for happens in it if its turn is still to come, except for delayed calls.</summary>
    public void Frame(double seconds)
    {
        current = this;
        Clock.Step(seconds);
        while (touches.TryDequeue(out var event_)) touch.Handle(event_);
        while (typed.TryDequeue(out var raise)) raise();
        Frames.Begin();
        Frames.Update();
        Calls.Step();
        Routines.Step(endOfFrame: false);
        Tweens.Step();
        if (Stage.NeedsLayout) Stage.Arrange(Root);
        Guard(touch, static t => t.Hover());
        Routines.Step(endOfFrame: true);
        EndDoomed();
        Files.Commit();
    }

    /// <summary>Ends the game: everything is disabled and destroyed, then all files are on disk.</summary>
    public void Dispose()
    {
        if (disposed) return;
        (current, disposed, IsEnding) = (this, true, true);
        Doom(Root);
        EndDoomed();
        Files.Commit();
        Files.Dispose();
        Stage.Dispose();
        current = null;
    }

    internal void Doom(ILiving thing) => doomed.Add(thing);

    // An error in one callback is logged and stops neither the frame nor the other callbacks.

    internal bool Guard(Action callback) => Guard(callback, static c => c());

    internal bool Guard<T>(T state, Action<T> callback)
    {
        try
        {
            callback(state);
            return true;
        }
        catch (Exception error)
        {
            Log.Exception(error);
            return false;
        }
    }

    void RefreshPause()
    {
        if (IsPaused == (IsAway || isInterrupted)) return;
        IsPaused = !IsPaused;
        Paused.Raise(IsPaused);
    }

    void EndDoomed()
    {
        // Ending may destroy more.
        for (var i = 0; i < doomed.Count; i++)
        {
            switch (doomed[i])
            {
                case Node node: node.End(); break;
                case Component component:
                    component.End();
                    component.Node.Remove(component);
                    break;
            }
        }
        doomed.Clear();
    }
}
