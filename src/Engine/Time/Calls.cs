namespace Gridlume.Engine;

/// <summary>A method that is to be called later, once or again and again.</summary>
sealed class Call(ILiving owner, Action method, float delay)
{
    public ILiving Owner => owner;
    public Action Method => method;
    public double Due { get; set; } = delay;
    public float? Interval { get; init; }
    public int AddedInFrame { get; set; }
}

/// <summary>All delayed calls, in game time. Earlier ones come first; of the same moment, those asked for first.</summary>
sealed class Calls(Run run)
{
    readonly List<Call> calls = [];

    public void Add(Call call)
    {
        call.Due += run.Clock.Time;
        call.AddedInFrame = run.Clock.Frame;
        Insert(call);
    }

    public bool IsPending(ILiving owner, Action method)
    {
        foreach (var call in calls)
            if (call.Owner == owner && call.Method == method) return true;
        return false;
    }

    public void Cancel(ILiving owner, Action? method)
    {
        for (var i = calls.Count - 1; i >= 0; i--)
        {
            var call = calls[i];
            if (call.Owner == owner && (method is null || call.Method == method)) calls.RemoveAt(i);
        }
    }

    public void Step()
    {
        // Calls may add and cancel others, so the list is read anew after each.
        while (Next() is { } call)
        {
            calls.Remove(call);
            if (!call.Owner.IsAlive) continue;
            if (call.Interval is { } interval)
            {
                call.Due = Math.Max(call.Due + interval, run.Clock.Time - interval);
                call.AddedInFrame = run.Clock.Frame;
                Insert(call);
            }
            run.Guard(call.Method);
        }
    }

    Call? Next()
    {
        foreach (var call in calls)
        {
            if (call.Due > run.Clock.Time) return null;
            if (call.AddedInFrame < run.Clock.Frame) return call;
        }
        return null;
    }

    void Insert(Call call)
    {
        var i = calls.Count;
        while (i > 0 && calls[i - 1].Due > call.Due) i--;
        calls.Insert(i, call);
    }
}
