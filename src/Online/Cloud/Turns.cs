namespace Gridlume.Online;

/// <summary>Runs jobs on the pool, one at a time, in the order in which they were given.</summary>
sealed class Turns
{
    readonly Lock gate = new();

    public Task Last { get; private set; } = Task.CompletedTask;

    public Task<T> Take<T>(Func<Task<T>> job)
    {
        lock (gate)
        {
            var turn = Last.ContinueWith(_ => job(), TaskScheduler.Default).Unwrap();
            Last = turn;
            return turn;
        }
    }
}
