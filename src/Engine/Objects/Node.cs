using System.Numerics;

namespace Gridlume.Engine;

/// <summary>
/// A scene object: a named rectangle with components and children. Children are drawn in their order, the last in front.
/// A tree is built loose, asleep, and wakes as a whole when it is added to a parent that is awake.
/// </summary>
/// <remarks>
/// Order of a component's callbacks: woken (once) and enabled, both inside the call that adds or activates it; started, once,
/// before its first frame and so after the opener has set its fields; every frame; disabled; destroyed.
/// In a tree that wakes, all components are woken before the first is enabled.
/// </remarks>
public sealed partial class Node : ILiving
{
    readonly List<Node> children = [];
    readonly List<Component> components = [];
    bool active = true;

    public Node(string name = "")
    {
        Run = Run.Current;
        Name = name;
    }

    public Run Run { get; }

    /// <summary>Names are data: screens, cells and tiles are found by them.</summary>
    public string Name { get; set; }

    public Node? Parent { get; private set; }

    public IReadOnlyList<Node> Children => children;

    public bool IsAlive { get; private set; } = true;

    /// <summary>Destroyed in this frame; look-ups pass it over already.</summary>
    internal bool IsDoomed { get; private set; }

    /// <summary>Awake, with all its parents active.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>The node's own switch. It runs when all its parents are active too.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            Refresh();
            Changed();
        }
    }

    public int Index
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null) return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Changed();
        }
    }

    public void ToFront() => Index = int.MaxValue;

    public void ToBack() => Index = 0;

    /// <summary>Adds a child in front of the others and hands it back.</summary>
    public Node Add(Node child)
    {
        child.MoveTo(this);
        return child;
    }

    /// <summary>Adds a new child that <paramref name="build"/> furnishes before it wakes.</summary>
    public Node Add(string name, Action<Node>? build = null)
    {
        var child = new Node(name);
        build?.Invoke(child);
        return Add(child);
    }

    /// <summary>Moves the node, with its local values or, if asked for, so that it stays where it is seen.</summary>
    public void MoveTo(Node? parent, bool keepPlace = false)
    {
        var place = keepPlace ? WorldPosition : default;
        Parent?.children.Remove(this);
        Parent = parent;
        parent?.children.Add(this);
        Refresh();
        if (keepPlace) WorldPosition = place;
        Changed();
    }

    /// <summary>Adds a component; on a running node it wakes inside this call.</summary>
    public T Add<T>(T component) where T : Component
    {
        components.Add(component);
        component.AttachTo(this);
        if (IsRunning)
        {
            component.Wake();
            component.Refresh();
        }
        Changed();
        return component;
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>The first component of a class, a base class or an interface.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
            if (component is T found && !component.IsDoomed) return found;
        return null;
    }

    /// <summary>All of a class, a base class or an interface, in the order in which they were added.</summary>
    public IEnumerable<T> GetAll<T>() where T : class => components.Where(c => !c.IsDoomed).OfType<T>();

    /// <summary>The first one here or below, on inactive nodes too if asked for.</summary>
    public T? GetBelow<T>(bool inactiveToo = false) where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in children)
            if ((child.Active || inactiveToo) && child.GetBelow<T>(inactiveToo) is { } found) return found;
        return null;
    }

    public IEnumerable<T> GetAllBelow<T>(bool inactiveToo = false) where T : class =>
        GetAll<T>().Concat(children.Where(c => c.Active || inactiveToo).SelectMany(c => c.GetAllBelow<T>(inactiveToo)));

    /// <summary>The nearest one here or above.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var node = this; node is not null; node = node.Parent)
            if (node.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>A child by name or by a path such as "inside/icon", active or not.</summary>
    public Node? Find(string path)
    {
        var node = this;
        foreach (var name in path.Split('/')) node = node?.children.Find(c => c.Name == name);
        return node;
    }

    /// <summary>The first active node of that name, anywhere below.</summary>
    public Node? FindBelow(string name)
    {
        foreach (var child in children)
        {
            if (!child.Active) continue;
            if (child.Name == name) return child;
            if (child.FindBelow(name) is { } found) return found;
        }
        return null;
    }

    /// <summary>Takes the node out of its parent now; it is disabled and destroyed at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDoomed) return;
        IsDoomed = true;
        Parent?.children.Remove(this);
        Run.Doom(this);
        Changed();
    }

    public void Destroy(float afterSeconds) => Run.Calls.Add(new(this, Destroy, afterSeconds));

    public override string ToString() => Name;

    internal List<Node> ChildList => children;
    internal List<Component> Components => components;

    /// <summary>The root of the scene is awake by itself.</summary>
    internal void WakeAsRoot() => SwitchOn();

    internal void End()
    {
        SwitchOff();
        EndBelow();
    }

    internal void Remove(Component component) => components.Remove(component);

    /// <summary>This node has changed. If it can be seen, the next frame is drawn.</summary>
    public void Changed() => Run.Stage.Changed(this, Parent is null || Parent.IsShown);

    /// <summary>The pixels of the window that it and all below it last reached, and a few more.</summary>
    internal SkiaSharp.SKRectI Reach { get; set; }

    /// <summary>It has changed since the last picture.</summary>
    internal bool IsMarked { get; set; }

    /// <summary>In the last picture something that fills the window stood in front of it.</summary>
    internal bool IsCovered { get; set; }

    /// <summary>Neither switched off, invisible nor covered, here or above.</summary>
    internal bool IsShown
    {
        get
        {
            for (var node = this; node is not null; node = node.Parent)
                if (!node.active || node.opacity <= 0 || node.IsCovered) return false;
            return true;
        }
    }

    // Whatever is told of its end may take others away or elsewhere, so these walk over copies.

    void EndBelow()
    {
        IsAlive = false;
        IsDoomed = true;
        foreach (var child in children.ToArray())
            if (child.Parent == this) child.EndBelow();
        foreach (var component in components.ToArray()) component.End();
    }

    void Refresh()
    {
        var runs = active && Parent is { IsRunning: true } && !IsDoomed;
        if (runs == IsRunning) return;
        if (runs) SwitchOn();
        else SwitchOff();
    }

    void SwitchOn()
    {
        var woken = new List<Node>();
        Mark(this);
        foreach (var node in woken)
            for (var i = 0; i < node.components.Count; i++) node.components[i].Wake();
        foreach (var node in woken)
            for (var i = 0; i < node.components.Count; i++) node.components[i].Refresh();

        void Mark(Node node)
        {
            node.IsRunning = true;
            woken.Add(node);
            foreach (var child in node.children)
                if (child.active && !child.IsRunning) Mark(child);
        }
    }

    void SwitchOff()
    {
        if (!IsRunning) return;
        IsRunning = false;
        foreach (var component in components.ToArray()) component.Refresh();
        foreach (var child in children.ToArray()) child.Refresh();
    }
}
