using System.Numerics;

namespace Gridlume.Engine;

/// <summary>
/// A change over game time, such as <c>node.ScaleTo(1, .3f, Ease.OutBack)</c>. It reads its starting value when it begins, after its
/// delay, and ends silently when its target is destroyed.
/// </summary>
public sealed class Tween : IFinish
{
    readonly Run run;
    readonly Func<Action<float>> begin;
    readonly Ease ease;
    Action<float>? step;
    Action? onStart, onEnd;
    float delay, passed;
    int turns = 1;
    bool thereAndBack;

    /// <param name="target">A node or component; the tween ends with it.</param>
    /// <param name="begin">Called when the change begins; answers what sets the value for a share of the way.</param>
    public Tween(ILiving target, float seconds, Ease ease, Func<Action<float>> begin)
    {
        (Target, Seconds, this.ease, this.begin) = (target, seconds, ease, begin);
        run = Run.Current;
        run.Tweens.Add(this);
    }

    public ILiving Target { get; }
    public float Seconds { get; }
    public object? Id { get; private set; }
    public bool IsFinished { get; private set; }
    public bool IsPaused { get; set; }

    /// <summary>How fast it runs; may change on the way.</summary>
    public float Speed { get; set; } = 1;

    public Tween After(float seconds) { delay = seconds; return this; }
    public Tween Named(object id) { Id = id; return this; }
    public Tween OnStart(Action action) { onStart += action; return this; }
    public Tween OnEnd(Action action) { onEnd += action; return this; }

    /// <summary>Runs several times (for ever without a number), by default there and back in turn.</summary>
    public Tween Loop(int times = int.MaxValue, bool back = true)
    {
        (turns, thereAndBack) = (times, back);
        return this;
    }

    /// <summary>Ends it where it is; what was to happen at its end doesn't.</summary>
    public void Kill() => IsFinished = true;

    /// <summary>Ends it now, at its last value.</summary>
    public void Complete()
    {
        if (IsFinished) return;
        step ??= begin();
        step(thereAndBack && turns % 2 == 0 ? 0 : 1);
        IsFinished = true;
        onEnd?.Invoke();
    }

    internal void Advance(float seconds)
    {
        if (IsPaused) return;
        seconds *= Speed;
        if (delay > 0)
        {
            delay -= seconds;
            if (delay > 0) return;
            seconds = -delay;
        }
        if (step is null)
        {
            onStart?.Invoke();
            if (IsFinished) return;
            step = begin();
        }
        passed += seconds;
        var turn = Seconds <= 0 ? turns : (int)Math.Min(passed / Seconds, turns);
        if (turn >= turns)
        {
            Complete();
            return;
        }
        var share = passed / Seconds - turn;
        step(ease.At(thereAndBack && turn % 2 == 1 ? 1 - share : share));
    }
}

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

/// <summary>What can be changed over time.</summary>
public static class Motion
{
    public static Tween MoveTo(this Node node, Vector2 position, float seconds, Ease ease = default) =>
        new(node, seconds, ease, () => { var from = node.Position; return t => node.Position = Vector2.Lerp(from, position, t); });

    public static Tween MoveX(this Node node, float x, float seconds, Ease ease = default) =>
        new(node, seconds, ease, () => { var from = node.X; return t => node.X = from + (x - from) * t; });

    public static Tween MoveY(this Node node, float y, float seconds, Ease ease = default) =>
        new(node, seconds, ease, () => { var from = node.Y; return t => node.Y = from + (y - from) * t; });

    /// <summary>To a point of world space, by the node's pivot.</summary>
    public static Tween MoveToWorld(this Node node, Vector2 position, float seconds, Ease ease = default) =>
        new(node, seconds, ease, () => { var from = node.WorldPosition; return t => node.WorldPosition = Vector2.Lerp(from, position, t); });

    public static Tween ScaleTo(this Node node, float scale, float seconds, Ease ease = default) =>
        node.ScaleTo(new Vector2(scale), seconds, ease);

    public static Tween ScaleTo(this Node node, Vector2 scale, float seconds, Ease ease = default) =>
        new(node, seconds, ease, () => { var from = node.Scale; return t => node.Scale = Vector2.Lerp(from, scale, t); });

    public static Tween SizeTo(this Node node, Vector2 size, float seconds, Ease ease = default) =>
        new(node, seconds, ease, () => { var from = node.Size; return t => node.Size = Vector2.Lerp(from, size, t); });

    public static Tween TurnTo(this Node node, float degrees, float seconds, Ease ease = default) =>
        new(node, seconds, ease, () => { var from = node.Rotation; return t => node.Rotation = from + (degrees - from) * t; });

    public static Tween FadeTo(this Node node, float opacity, float seconds, Ease ease = default) =>
        new(node, seconds, ease, () => { var from = node.Opacity; return t => node.Opacity = from + (opacity - from) * t; });

    /// <summary>Any number, from one value to another.</summary>
    public static Tween Change(this ILiving target, float from, float to, float seconds, Action<float> set, Ease ease = default) =>
        new(target, seconds, ease, () => t => set(from + (to - from) * t));
}
