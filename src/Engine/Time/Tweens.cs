namespace Gridlume.Engine;

/// <summary>All running tweens.</summary>
public sealed class Tweens(Run run)
{
    readonly List<Tween> running = [];

    /// <summary>Ends all of a target, or of a node and its components, where they are.</summary>
    public void Kill(ILiving target)
    {
        foreach (var tween in running)
            if (tween.Target == target || (tween.Target as Component)?.Node == target) tween.Kill();
    }

    public void Kill(object id)
    {
        foreach (var tween in Named(id)) tween.Kill();
    }

    public void Pause(object id, bool pause = true)
    {
        foreach (var tween in Named(id)) tween.IsPaused = pause;
    }

    public IEnumerable<Tween> Named(object id) => running.Where(t => !t.IsFinished && Equals(t.Id, id));

    internal void Add(Tween tween) => running.Add(tween);

    internal void Step()
    {
        // Those added on the way begin in the next frame.
        for (int i = 0, count = running.Count; i < count; i++)
        {
            var tween = running[i];
            if (!tween.Target.IsAlive) tween.Kill();
            if (tween.IsFinished) continue;
            var seconds = run.Clock.Scale != 1 && RealTime.Rules(tween.Target) ? run.Clock.RealDelta : run.Clock.Delta;
            if (!run.Guard((tween, seconds), static step => step.tween.Advance(step.seconds))) tween.Kill();
        }
        running.RemoveAll(static t => t.IsFinished);
    }
}
