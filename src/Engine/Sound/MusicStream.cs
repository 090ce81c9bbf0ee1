namespace Gridlume.Engine;

/// <summary>
/// Music takes 11 MB a minute, so only its next seconds are decoded, by a pool thread, into a ring. It serves one voice, goes on where
/// that has left off, and begins again at its end.
/// </summary>
sealed class MusicStream(Clip clip) : ISamples, IThreadPoolWorkItem
{
    const int Second = 2 * Clip.Rate;

    /// <summary>Decoding is a hundred times faster than playing, but may be held up.</summary>
    const int Ahead = 3 * Second;

    const int RingLength = Ahead + Second;

    readonly IEnumerator<ArraySegment<short>> blocks = Repeat(clip).GetEnumerator();

    /// <summary>Made with the first block: where nobody listens, there is none.</summary>
    short[] ring = [];

    long decoded, played;
    int isDecoding;

    public ReadOnlySpan<short> From(int position)
    {
        var ready = (int)(Volatile.Read(ref decoded) - played);
        if (ready < Ahead && Interlocked.Exchange(ref isDecoding, 1) == 0) ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
        var start = (int)(played % RingLength);
        return ready == 0 ? [] : ring.AsSpan(start, Math.Min(ready, RingLength - start));
    }

    public void Pass(int count) => Volatile.Write(ref played, played + count);

    public void Execute()
    {
        if (ring is []) ring = new short[RingLength];
        var end = decoded;
        // Half a second stays free, which is more than any block.
        while (end - Volatile.Read(ref played) < RingLength - Second / 2 && blocks.MoveNext())
        {
            foreach (var sample in blocks.Current) ring[end++ % RingLength] = sample;
        }
        Volatile.Write(ref decoded, end);
        Volatile.Write(ref isDecoding, 0);
    }

    static IEnumerable<ArraySegment<short>> Repeat(Clip clip) => Enumerable.Repeat(clip, int.MaxValue).SelectMany(again => again.Decode());
}
