namespace Gridlume.Engine;

/// <summary>Named motions of a node: a trigger starts the recipe of its name. Switched off, it ignores triggers.</summary>
public sealed class Animator(IReadOnlyDictionary<string, Action<Node>> states) : Component
{
    /// <summary>The last one started.</summary>
    public string State { get; private set; } = "";

    public void Play(string state)
    {
        if (!Enabled || !states.TryGetValue(state, out var start)) return;
        State = state;
        Run.Tweens.Kill(Node);
        start(Node);
    }
}
