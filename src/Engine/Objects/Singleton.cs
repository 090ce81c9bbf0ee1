namespace Gridlume.Engine;

/// <summary>
/// Base of the long-lived managers: at most one lives at a time. It is found, or made on a node of its own, when first asked for.
/// A derived class with its own <see cref="Component.OnWake"/> gives up registration, the removal of doubles and the node's name.
/// </summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    public static T Instance
    {
        get
        {
            var run = Run.Current;
            if (Registered is { } known) return known;
            // May find one that has not woken yet.
            var found = run.Root.GetBelow<T>() ?? run.Root.Add(new Node()).Add<T>();
            run.Singletons[typeof(T)] = found;
            return found;
        }
    }

    static T? Registered => (Run.Current.Singletons.GetValueOrDefault(typeof(T)) as T).Live();

    protected override void OnWake()
    {
        if (Registered is null) Run.Singletons[typeof(T)] = this;
        else if (Registered != this) Node.Destroy();
        Node.Name = GetComponentName();
    }

    public string GetComponentName() => GetType().FullName!;
}
