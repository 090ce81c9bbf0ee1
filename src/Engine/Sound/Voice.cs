namespace Gridlume.Engine;

/// <summary>
/// One playing of a clip. The game's thread sets what it should do, the audio thread does it; changes glide over a few
/// milliseconds, so nothing clicks.
/// </summary>
public sealed class Voice
{
    const float GlideStep = 1 / (0.005f * Clip.Rate);

    /// <summary>So much must be decoded before the voice begins. Decoding is a hundred times faster than playing, but may be held up.</summary>
    const int Ahead = Clip.Rate * 2;

    readonly Clip clip;
    readonly bool loop;
    volatile float volume;
    volatile bool stopped;
    volatile bool ended;

    // Of the thread that mixes:
    Samples? source;
    int delay;
    int position;
    float level;

    internal Voice(Clip clip, float volume, bool loop, float delay)
    {
        this.clip = clip;
        this.volume = level = volume;
        this.loop = loop;
        this.delay = (int)(delay * Clip.Rate);
    }

    public float Volume
    {
        get => volume;
        set => volume = value;
    }

    /// <summary>From the call that started it until it has ended or is stopped.</summary>
    public bool IsPlaying => !stopped && !ended;

    public void Stop() => stopped = true;

    /// <summary>Adds the voice to the buffer. False when it is over.</summary>
    internal bool Mix(Span<float> stereo)
    {
        source ??= clip.Take();
        if (source is null || position == 0 && source.Ready < Math.Min(Ahead, source.All.Length))
            return !stopped;
        var samples = source.All;

        while (stereo.Length > 0)
        {
            var halted = stopped;
            var target = halted ? 0 : volume;
            if (position == 0)
                level = target; // the attack is the clip's own
            if (halted && level == 0)
                return false;
            if (delay > 0)
            {
                var wait = Math.Min(delay, stereo.Length / 2);
                delay -= wait;
                stereo = stereo[(wait * 2)..];
                continue;
            }
            if (position == samples.Length)
            {
                if (!loop || samples.Length == 0)
                {
                    ended = true;
                    return false;
                }
                position = 0;
            }
            var length = Math.Min(stereo.Length, source.Ready - position);
            if (length == 0)
                return true;
            length = level == target
                ? Add(stereo[..length], samples.AsSpan(position, length))
                : Glide(stereo[..length], samples.AsSpan(position, length), target);
            position += length;
            stereo = stereo[length..];
        }
        return true;
    }

    int Add(Span<float> stereo, ReadOnlySpan<short> source)
    {
        var scale = level / 32768;
        for (var i = 0; i < stereo.Length; i++)
            stereo[i] += source[i] * scale;
        return stereo.Length;
    }

    /// <summary>Adds until the level has come to the target; says how much.</summary>
    int Glide(Span<float> stereo, ReadOnlySpan<short> source, float target)
    {
        var i = 0;
        for (; i < stereo.Length && level != target; i += 2)
        {
            level = level < target ? Math.Min(target, level + GlideStep) : Math.Max(target, level - GlideStep);
            stereo[i] += source[i] * level / 32768;
            stereo[i + 1] += source[i + 1] * level / 32768;
        }
        return i;
    }

    /// <summary>Lets time pass unheard. False when the voice is over.</summary>
    internal bool Advance(int frames)
    {
        if (stopped)
            return false;
        var heard = Math.Max(0, frames - delay);
        delay -= frames - heard;
        var next = position / 2 + (long)heard;
        if (next >= clip.Frames && (!loop || clip.Frames == 0))
        {
            ended = true;
            return false;
        }
        position = (int)(next % clip.Frames) * 2;
        return true;
    }
}
