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
    readonly WeakReference<short[]?> music = new(null);
    volatile short[]? samples;
    int decoding;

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

    public string Name { get; }

    /// <summary>In seconds. Known without decoding.</summary>
    public float Length => (float)Frames / Rate;

    internal int Frames => frames.Value;

    /// <summary>Starts decoding now, so that the first play is not late.</summary>
    public void Prepare()
    {
        if (samples is null && !music.TryGetTarget(out _) && Interlocked.Exchange(ref decoding, 1) == 0)
            ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
    }

    /// <summary>The samples, for a voice to hold while it plays; null until they are decoded. Never waits.</summary>
    internal short[]? Take()
    {
        if (samples is { } ready)
        {
            if (open is not null && ready.Length > KeptSeconds * Rate * 2)
            {
                music.SetTarget(ready);
                samples = null;
            }
            return ready;
        }
        if (music.TryGetTarget(out var playing))
            return playing;
        Prepare();
        return null;
    }

    void IThreadPoolWorkItem.Execute()
    {
        try
        {
            samples = OggOpus.Decode(open!);
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            // A game without one of its sounds is still a game.
            Console.Error.WriteLine($"The sound {Name} can't be read: {e.Message}");
            samples = [];
        }
        Volatile.Write(ref decoding, 0);
    }
}
