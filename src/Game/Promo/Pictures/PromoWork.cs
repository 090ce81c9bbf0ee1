namespace Gridlume;

/// <summary>The disk and picture work of promotion: on the pool, one job after the other, so that a file is read only once it is written.</summary>
public sealed class PromoWork
{
    Task last = Task.CompletedTask;

    public static Task<T> Do<T>(Func<T> job)
    {
        var work = Run.Current.State<PromoWork>();
        var next = work.last.ContinueWith(_ => job(), TaskScheduler.Default);
        work.last = next;
        return next;
    }

    /// <summary>Until all jobs have ended, well or not.</summary>
    public void Await()
    {
        if (!last.IsCompleted) Task.WaitAny(last);
    }
}
