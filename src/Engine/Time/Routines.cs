/*
 * Start runs a routine at once up to its first wait; Step later resumes those whose wait is over.
 * Resume is the one place that advances a routine, and it stores the next wait and its due time.
 * Endings go through Routine.Stop, which calls back into Remove.
 */
namespace Gridlume.Engine;

/// <summary>All running routines, resumed in the order in which they were started.</summary>
sealed class Routines(Run run)
{
    readonly List<Routine> running = [];
    readonly List<Routine> turn = [];

    public Routine Start(Component owner, IEnumerator<Wait> steps, Delegate? method)
    {
        var routine = new Routine(owner, steps, method);
        if (!owner.Node.IsRunning)
        {
            run.Log.Warning($"No routine can start on {owner}: it is inactive.");
            routine.Stop();
            return routine;
        }
        // Added before its first step, so that a routine that ends within that step is found and
        // removed.
        running.Add(routine);
        Resume(routine);
        return routine;
    }

    public void Stop(Component owner, Delegate? method)
    {
        // Stopping disposes the steps, whose finally blocks may stop further routines; the list
        // can then shrink by more than one, hence the second check of i.
        for (var i = running.Count - 1; i >= 0; i--)
            if (i < running.Count && running[i].Owner == owner && (method is null || running[i].Method == method)) running[i].Stop();
    }

    public void Remove(Routine routine) => running.Remove(routine);

    public void Step(bool endOfFrame)
    {
        // Steps may start or stop routines, so a copy is walked; those stopped meanwhile are
        // skipped as finished.
        turn.AddRange(running);
        foreach (var routine in turn)
            if (!routine.IsFinished && IsDue(routine, endOfFrame)) Resume(routine);
        turn.Clear();
    }

    bool IsDue(Routine routine, bool endOfFrame)
    {
        var wait = routine.Waits;
        if (endOfFrame) return wait.What == Wait.Kind.EndOfFrame;
        // Keeps a routine started earlier in this frame from taking a second step in it.
        if (routine.SteppedInFrame == run.Clock.Frame) return false;
        return wait.What switch
        {
            Wait.Kind.Frame => true,
            Wait.Kind.Seconds => run.Clock.Time >= routine.Due,
            Wait.Kind.Condition => Holds(routine, (Func<bool>)wait.For!),
            Wait.Kind.Finish => ((IFinish)wait.For!).IsFinished,
            _ => false,
        };
    }

    /// <summary>A condition that fails ends its routine, as an error in a step does.</summary>
    bool Holds(Routine routine, Func<bool> condition)
    {
        try
        {
            return condition();
        }
        catch (Exception error)
        {
            run.Log.Exception(error);
            routine.Stop();
            return false;
        }
    }

    void Resume(Routine routine)
    {
        routine.SteppedInFrame = run.Clock.Frame;
        routine.IsStepping = true;
        var goesOn = false;
        try
        {
            goesOn = routine.Steps.MoveNext();
        }
        catch (Exception error)
        {
            run.Log.Exception(error);
        }
        routine.IsStepping = false;
        // An enumerator can't be disposed while it runs, so a Stop from within the step leaves
        // that to this line.
        if (routine.IsFinished) routine.Steps.Dispose();
        if (!goesOn)
        {
            routine.Stop();
            return;
        }
        routine.Waits = routine.Steps.Current;
        // Counted from this resumption, so lateness adds up: Seconds(.5) due at 2.5 but resumed at
        // 2.52 puts the next at 3.02.
        routine.Due = run.Clock.Time + routine.Waits.Time;
    }
}
