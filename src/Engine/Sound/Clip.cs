namespace Gridlume.Engine;

/// <summary>
/// A sound that can be played any number of times at once. A file is decoded on a pool thread when the clip is first
/// heard; whoever plays it earlier hears it from its beginning a moment later.
/// </summary>
public sealed class Clip : ISamples, IThreadPoolWorkItem
{
    public const int Rate = 48000;

    /// <summary>Longer clips than this are music, and aren't kept: see <see cref="MusicStream"/>.</summary>
    const float KeptSeconds = 20;

    static readonly short[] Silence = new short[1024];

    readonly Func<Stream>? open;
    readonly Lazy<int> frames;
    volatile short[]? samples;
    int isAskedFor;

    /// <summary>A clip of finished samples: 48 kHz, left and right in turn.</summary>
    public Clip(string name, short[] samples)
    {
        Name = name;
        this.samples = samples;
        frames = new(samples.Length / 2);
    }

    Clip(string name, Func<Stream> open)
    {
        Name = name;
        this.open = open;
        frames = new(() => OggOpus.CountFrames(open));
    }

    /// <summary>A clip in an Opus file. Nothing is read yet; the streams must be able to seek.</summary>
    public static Clip Read(string name, Func<Stream> open) => new(name, open);

    /// <summary>A clip from a WAV file that came from outside. Takes its time, so not in a frame.</summary>
    /// <exception cref="InvalidDataException">It holds no sound that can be read.</exception>
    public static Clip FromWave(string name, ReadOnlySpan<byte> file) => new(name, Wave.Read(file));

    public string Name { get; }

    /// <summary>In seconds. Known without decoding.</summary>
    public float Length => (float)Frames / Rate;

    internal int Frames => frames.Value;

    bool IsMusic => open is not null && Length > KeptSeconds;

    /// <summary>What one more voice plays from.</summary>
    internal ISamples Open() => IsMusic ? new MusicStream(this) : this;

    internal void Prepare()
    {
        if (samples is null && Interlocked.Exchange(ref isAskedFor, 1) == 0)
            ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
    }

    /// <summary>The file's samples, block by block. From a damaged place on they are silence: a game without one of its sounds is still a game.</summary>
    internal IEnumerable<ArraySegment<short>> Decode()
    {
        var left = 2 * Frames;
        using var blocks = OggOpus.Decode(open!).GetEnumerator();
        for (; HasNext(blocks); left -= blocks.Current.Count)
            yield return blocks.Current;
        for (; left > 0; left -= Silence.Length)
            yield return new(Silence, 0, Math.Min(left, Silence.Length));
    }

    ReadOnlySpan<short> ISamples.From(int position)
    {
        Prepare();
        return samples is { } all ? all.AsSpan(position) : [];
    }

    void ISamples.Pass(int count)
    {
    }

    void IThreadPoolWorkItem.Execute()
    {
        var (all, filled) = (new short[2 * Frames], 0);
        foreach (var block in Decode())
        {
            block.CopyTo(all, filled);
            filled += block.Count;
        }
        samples = all;
    }

    bool HasNext(IEnumerator<ArraySegment<short>> blocks)
    {
        try
        {
            return blocks.MoveNext();
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The sound {Name} can't be read: {e.Message}");
            return false;
        }
    }
}
