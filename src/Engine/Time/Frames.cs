namespace Gridlume.Engine;

/// <summary>The running components that have a first frame before them or act in every frame.</summary>
sealed class Frames(Run run)
{
    readonly List<Component> beginning = [];
    readonly List<IUpdate> updating = [];
    readonly List<ILateUpdate> updatingLate = [];
    readonly List<object> turn = [];

    public void Add(Component component, bool begins)
    {
        if (begins) beginning.Add(component);
        if (component is IUpdate update) updating.Add(update);
        if (component is ILateUpdate late) updatingLate.Add(late);
    }

    public void Remove(Component component)
    {
        beginning.Remove(component);
        if (component is IUpdate update) updating.Remove(update);
        if (component is ILateUpdate late) updatingLate.Remove(late);
    }

    /// <summary>The start steps. What they open begins in the next frame.</summary>
    public void Begin()
    {
        if (beginning.Count == 0) return;
        turn.AddRange(beginning);
        beginning.Clear();
        foreach (var component in turn) ((Component)component).BeginFrames();
        turn.Clear();
    }

    public void Update()
    {
        turn.AddRange(updating);
        foreach (var component in turn)
            if (((Component)component).IsRunning) run.Guard((IUpdate)component, static c => c.Update());
        turn.Clear();
    }

    public void UpdateLate()
    {
        turn.AddRange(updatingLate);
        foreach (var component in turn)
            if (((Component)component).IsRunning) run.Guard((ILateUpdate)component, static c => c.LateUpdate());
        turn.Clear();
    }
}
