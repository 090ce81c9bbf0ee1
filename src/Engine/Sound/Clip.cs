namespace Gridlume.Engine;

/// <summary>
/// A sound that can be played any number of times at once. A file is decoded on a pool thread when the clip is first
/// heard; whoever plays it earlier hears it from its beginning a moment later.
/// </summary>
public sealed class Clip : IThreadPoolWorkItem
{
    public const int Rate = 48000;

    /// <summary>Longer clips than this are music: 11 MB a minute, so they are kept only while they play.</summary>
    const float KeptSeconds = 20;

    readonly Func<Stream>? open;
    readonly Lazy<int> frames;
    readonly WeakReference<Samples?> music = new(null);
    volatile Samples? samples;
    int decoding;

    /// <summary>A clip of finished samples: 48 kHz, left and right in turn.</summary>
    public Clip(string name, short[] samples)
    {
        Name = name;
        this.samples = new(samples) { Ready = samples.Length };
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

    /// <summary>The samples, for a voice to hold while it plays; null until they begin to come. Never waits.</summary>
    internal Samples? Take()
    {
        if (samples is { } kept)
        {
            if (open is not null && kept.All.Length > KeptSeconds * Rate * 2)
            {
                music.SetTarget(kept);
                samples = null;
            }
            return kept;
        }
        if (music.TryGetTarget(out var playing))
            return playing;
        Prepare();
        return null;
    }

    internal void Prepare()
    {
        if (samples is null && Interlocked.Exchange(ref decoding, 1) == 0)
            ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
    }

    void IThreadPoolWorkItem.Execute()
    {
        Samples? coming = null;
        try
        {
            coming = new(new short[OggOpus.CountFrames(open!) * 2]);
            samples = coming;
            OggOpus.Decode(open!, coming);
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            // A game without one of its sounds is still a game.
            Console.Error.WriteLine($"The sound {Name} can't be read: {e.Message}");
            samples = coming ??= new([]);
            coming.Ready = coming.All.Length;
        }
        Volatile.Write(ref decoding, 0);
    }
}

/// <summary>Samples that may still be coming: so many from the start are there.</summary>
sealed class Samples(short[] all)
{
    public readonly short[] All = all;
    public volatile int Ready;
}
