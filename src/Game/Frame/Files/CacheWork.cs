namespace Gridlume;

/// <summary>The slow work on downloads and their pictures: on the pool, one job after the other, so that a file is read only once it is written.</summary>
public sealed class CacheWork
{
    Task last = Task.CompletedTask;

    public static Task<T> Do<T>(Func<T> job)
    {
        var work = Run.Current.State<CacheWork>();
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
