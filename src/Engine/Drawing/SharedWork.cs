using System.Runtime.ExceptionServices;

namespace Gridlume.Engine;

/// <summary>
/// Work that a frame waits for, done by the game's thread and whichever pool threads come in time. <see cref="Parallel"/> would wait
/// for its helpers even when all is done, and those may stand in line behind the pictures of a whole screen.
/// </summary>
public sealed class SharedWork : IThreadPoolWorkItem
{
    readonly int count;
    readonly Action<int> doPiece;
    readonly CountdownEvent unfinished;
    int taken;
    ExceptionDispatchInfo? failure;

    SharedWork(int count, Action<int> doPiece) => (this.count, this.doPiece, unfinished) = (count, doPiece, new(count));

    /// <summary>Does the pieces from 0 to below the count, in any order, and returns when all are done.</summary>
    public static void Do(int count, Action<int> doPiece)
    {
        var work = new SharedWork(count, doPiece);
        for (var cores = 1; cores < Math.Min(count, Environment.ProcessorCount); cores++) ThreadPool.UnsafeQueueUserWorkItem(work, preferLocal: false);
        work.Execute();
        work.unfinished.Wait();
        work.failure?.Throw();
    }

    public void Execute()
    {
        for (var piece = Take(); piece < count; piece = Take())
        {
            try
            {
                doPiece(piece);
            }
            catch (Exception error)
            {
                failure = ExceptionDispatchInfo.Capture(error);
            }
            unfinished.Signal();
        }
    }

    int Take() => Interlocked.Increment(ref taken) - 1;
}
