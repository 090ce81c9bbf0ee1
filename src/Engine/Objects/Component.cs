namespace Gridlume.Engine;

/// <summary>What a node does. See <see cref="Node"/> for the order in which the callbacks come.</summary>
public abstract class Component : ILiving
{
    Node? node;
    bool enabled = true, woken;

    public Node Node => node ?? throw new InvalidOperationException($"{GetType().Name} is on no node yet.");

    /// <summary>None before it is added to one.</summary>
    private protected Node? Owner => node;

    public Run Run => Node.Run;

    public bool IsAlive { get; private set; } = true;

    internal bool IsDoomed { get; private set; }

    internal bool HasStarted { get; private set; }

    /// <summary>Woken, enabled, and on a running node.</summary>
    public bool IsRunning { get; private set; }

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            Refresh();
            node?.Changed();
        }
    }

    /// <summary>Once, before anything else. A derived class that has its own replaces this one unless it calls it.</summary>
    protected virtual void OnWake() { }

    /// <summary>Each time it begins to run. Subscribe to events here.</summary>
    protected virtual void OnEnable() { }

    /// <summary>Once, before the first frame, after the opener has set all fields.</summary>
    protected virtual void OnStart() { }

    /// <summary>Each time it ceases to run, also before it is destroyed and when the program ends.</summary>
    protected virtual void OnDisable() { }

    protected virtual void OnDestroy() { }

    /// <summary>Removes this component alone, at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDoomed) return;
        IsDoomed = true;
        Run.Doom(this);
    }

    // Delayed calls belong to the component they call. They go on while it is inactive and end with it.

    /// <summary>Calls a method of this component after some game time, in the next frame at the earliest.</summary>
    public void After(float seconds, Action method) => Run.Calls.Add(new(this, method, seconds));

    /// <summary>Calls a method again and again.</summary>
    public void Every(float seconds, Action method, float first = 0) => Run.Calls.Add(new(this, method, first) { Interval = seconds });

    public bool IsPending(Action method) => Run.Calls.IsPending(this, method);

    /// <summary>Cancels all pending calls of that method.</summary>
    public void Cancel(Action method) => Run.Calls.Cancel(this, method);

    public void CancelAll() => Run.Calls.Cancel(this, null);

    // Routines run their first step at once and end when their node is deactivated or destroyed.

    public Routine Start(IEnumerator<Wait> steps) => Run.Routines.Start(this, steps, null);

    /// <summary>Starts a routine that <see cref="Stop(Func{IEnumerator{Wait}})"/> can find by its method.</summary>
    public Routine Start(Func<IEnumerator<Wait>> method) => Run.Routines.Start(this, method(), method);

    /// <summary>Stops all running routines of that method.</summary>
    public void Stop(Func<IEnumerator<Wait>> method) => Run.Routines.Stop(this, method);

    public override string ToString() => $"{node?.Name} ({GetType().FullName})";

    internal void AttachTo(Node owner)
    {
        if (node is not null) throw new InvalidOperationException($"{this} can't be on two nodes.");
        node = owner;
    }

    internal void Wake()
    {
        if (woken || IsDoomed) return;
        woken = true;
        Run.Guard(this, static c => c.OnWake());
    }

    /// <summary>Brings "runs" in line with the switches. Safe to call at any time, also from within callbacks.</summary>
    internal void Refresh()
    {
        var runs = enabled && woken && node is { IsRunning: true } && IsAlive;
        if (runs != IsRunning) Switch(runs);
        // A routine goes on while its component is switched off, not while its node is.
        if (node is { IsRunning: false }) Run.Routines.Stop(this, null);
    }

    internal void BeginFrames()
    {
        if (HasStarted || !IsRunning) return;
        HasStarted = true;
        Run.Guard(this, static c => c.OnStart());
    }

    internal void End()
    {
        if (!IsAlive) return;
        IsDoomed = true;
        enabled = false;
        Refresh();
        IsAlive = false;
        Run.Calls.Cancel(this, null);
        Run.Routines.Stop(this, null);
        if (woken) Run.Guard(this, static c => c.OnDestroy());
    }

    void Switch(bool on)
    {
        IsRunning = on;
        if (on)
        {
            Run.Frames.Add(this);
            Run.Guard(this, static c => c.OnEnable());
        }
        else
        {
            Run.Frames.Remove(this);
            Run.Guard(this, static c => c.OnDisable());
        }
    }
}

/// <summary>A component that acts in every frame while it runs.</summary>
public interface IUpdate
{
    void Update();
}
