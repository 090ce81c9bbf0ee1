namespace Gridlume.Engine;

/// <summary>A sequence in time: a method that yields <see cref="Wait"/>s, run on a component.</summary>
public sealed class Routine : IFinish
{
    internal Routine(Component owner, IEnumerator<Wait> steps, Delegate? method) =>
        (Owner, Steps, Method) = (owner, steps, method);

    internal Component Owner { get; }
    internal IEnumerator<Wait> Steps { get; }
    internal Delegate? Method { get; }
    internal Wait Waits { get; set; }
    internal double Due { get; set; }
    internal int SteppedInFrame { get; set; }

    public bool IsFinished { get; private set; }

    /// <summary>Within one of its steps.</summary>
    internal bool IsStepping { get; set; }

    /// <summary>What it is <c>using</c> is given back. A routine may stop itself: the current step still runs to its next wait.</summary>
    public void Stop()
    {
        if (IsFinished) return;
        IsFinished = true;
        Owner.Run.Routines.Remove(this);
        if (!IsStepping) Steps.Dispose();
    }
}
