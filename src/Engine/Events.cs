namespace Gridlume.Engine;

/// <summary>
/// Events are raised over the listeners of that moment: they may come and go meanwhile. One that fails is logged and doesn't keep
/// the event from the others.
/// </summary>
public static class Events
{
    public static void Raise(this Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Run.Current.Guard(listener);
    }

    public static void Raise<T>(this Action<T>? listeners, T value)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Run.Current.Guard((listener, value), static l => l.listener(l.value));
    }

    public static void Raise<T1, T2>(this Action<T1, T2>? listeners, T1 first, T2 second)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Run.Current.Guard((listener, first, second), static l => l.listener(l.first, l.second));
    }

    public static void Raise<T1, T2, T3>(this Action<T1, T2, T3>? listeners, T1 first, T2 second, T3 third)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Run.Current.Guard(() => listener(first, second, third));
    }
}
