using System.Collections.Concurrent;
using System.Diagnostics;

namespace Gridlume.Bench;

/// <summary>How long things took, noted from any thread.</summary>
sealed class Delays
{
    readonly ConcurrentQueue<double> milliseconds = [];

    public int Count => milliseconds.Count;

    public void NoteSince(long timestamp) => milliseconds.Enqueue(Stopwatch.GetElapsedTime(timestamp).TotalMilliseconds);

    /// <summary>The milliseconds that so many of 100 stayed under.</summary>
    public double Percentile(int of100) => milliseconds.Order().ElementAtOrDefault(Count * of100 / 100);

    public override string ToString() => $"p50 {Percentile(50):F1} ms, p99 {Percentile(99):F1} ms";
}
