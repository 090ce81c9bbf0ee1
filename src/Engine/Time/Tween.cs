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
    float delay;

    /// <summary>Since its beginning, which for a loop can be weeks ago. A float stands still after six days.</summary>
    double passed;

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
        var share = (float)(passed / Seconds - turn);
        step(ease.At(thereAndBack && turn % 2 == 1 ? 1 - share : share));
    }
}
