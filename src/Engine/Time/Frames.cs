namespace Gridlume.Engine;

/// <summary>The running components that have a first frame before them or act in every frame.</summary>
sealed class Frames(Run run)
{
    readonly List<Component> beginning = [];
    readonly List<Component> updating = [];
    readonly List<Component> turn = [];

    public void Add(Component component)
    {
        if (!component.HasStarted) beginning.Add(component);
        if (component is IUpdate) updating.Add(component);
    }

    public void Remove(Component component)
    {
        beginning.Remove(component);
        updating.Remove(component);
    }

    /// <summary>The start steps. What they open begins in the next frame.</summary>
    public void Begin()
    {
        if (beginning.Count == 0) return;
        turn.AddRange(beginning);
        beginning.Clear();
        foreach (var component in turn) component.BeginFrames();
        turn.Clear();
    }

    public void Update()
    {
        turn.AddRange(updating);
        foreach (var component in turn)
            if (component is { IsRunning: true, HasStarted: true }) run.Guard((IUpdate)component, static c => c.Update());
        turn.Clear();
    }
}
