using System.Reflection;

namespace Gridlume.Engine;

/// <summary>What a run is started with.</summary>
public sealed record RunOptions
{
    /// <summary>Holds all that the player has; nothing outside of it is written.</summary>
    public required string DataFolder { get; init; }

    /// <summary>The date and time at which the run's clock begins.</summary>
    public DateTimeOffset Now { get; init; } = DateTimeOffset.Now;

    /// <summary>Makes the rules' random choices repeatable.</summary>
    public int? Seed { get; init; }

    public Platform Platform { get; init; } = new();

    /// <summary>Where the built-in files are.</summary>
    public Assembly? Content { get; init; }
}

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
    readonly Queue<Key> keys = [];
    readonly Queue<string> typed = [];
    bool disposed;

    public Run(RunOptions options)
    {
        current = this;
        Clock = new(options.Now);
        Platform = options.Platform;
        Random = options.Seed is { } seed ? new(seed) : new();
        Files = new(options.DataFolder);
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
    public Random Ambience { get; } = new();

    public Pointer Pointer => touch.Pointer;

    /// <summary>The window was left (true) or came back (false). Comes once for each.</summary>
    public event Action<bool>? Paused;

    /// <summary>A key went down, after the pointer's events and before the frame's other work.</summary>
    public event Action<Key>? KeyPressed;

    /// <summary>Text was typed for the field that has the focus.</summary>
    public event Action<string>? TextTyped;

    public bool IsPaused { get; private set; }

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

    public void Touch(TouchKind kind, float pixelX, float pixelY) => touches.Enqueue(new(kind, Stage.FromPixel(pixelX, pixelY)));

    /// <summary>The wheel over a pixel of the window; steps away from the user are positive.</summary>
    public void Wheel(float pixelX, float pixelY, float steps) => touch.Wheel(Stage.FromPixel(pixelX, pixelY), steps);

    public void Press(Key key) => keys.Enqueue(key);

    public void Type(string text) => typed.Enqueue(text);

    public void Pause(bool paused)
    {
        if (IsPaused == paused) return;
        current = this;
        IsPaused = paused;
        Paused.Raise(paused);
        Files.Commit();
    }

    /// <summary>In place of a frame while the game is paused: only real time goes on, so that it is right when the player returns.</summary>
    public void Rest(double seconds) => Clock.Pass(seconds);

    /// <summary>One frame, start to end. What a callback asks for happens in the same frame if its turn is still to come.</summary>
    public void Frame(double seconds)
    {
        current = this;
        Clock.Step(seconds);
        while (touches.TryDequeue(out var event_)) touch.Handle(event_);
        while (typed.TryDequeue(out var text)) TextTyped.Raise(text);
        while (keys.TryDequeue(out var key)) KeyPressed.Raise(key);
        Frames.Begin();
        Frames.Update();
        Calls.Step();
        Routines.Step(endOfFrame: false);
        Tweens.Step();
        if (Stage.IsChanged) Stage.Arrange(Root);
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
