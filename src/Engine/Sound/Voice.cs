namespace Gridlume.Engine;

/// <summary>
/// One playing of a clip. The game's thread sets what it should do, the audio thread does it; changes glide, so nothing clicks.
/// </summary>
public sealed class Voice
{
    const float GlideStep = 1 / (0.005f * Clip.Rate);

    /// <summary>Slower: music that is turned off at once, as an ad does it, sounds broken.</summary>
    const float VolumeStep = 1 / (0.2f * Clip.Rate);

    readonly ISamples samples;
    readonly int frames;
    readonly bool loop;
    volatile float volume;
    volatile float fall = GlideStep;
    volatile bool stopped;
    volatile bool ended;

    // Of the thread that mixes:
    int delay;
    int position;
    float level;

    internal Voice(Clip clip, float volume, bool loop, float delay)
    {
        (samples, frames) = (clip.Open(), clip.Frames);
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

    /// <param name="seconds">In which it would die away from a volume of 1. From a lower one it is gone sooner.</param>
    public void Stop(float seconds)
    {
        fall = 1 / (seconds * Clip.Rate);
        Stop();
    }

    /// <summary>The level of the next frame on the way to the target.</summary>
    internal static float Glide(float level, float target, float step = GlideStep) =>
        level < target ? Math.Min(target, level + step) : Math.Max(target, level - step);

    /// <summary>Adds the voice to the buffer. False when it is over.</summary>
    internal bool Mix(Span<float> stereo)
    {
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
            if (position == 2 * frames)
            {
                if (!loop || frames == 0)
                {
                    ended = true;
                    return false;
                }
                position = 0;
            }
            var ready = samples.From(position);
            var length = Math.Min(Math.Min(stereo.Length, ready.Length), 2 * frames - position);
            if (length == 0)
                return !halted;
            length = level == target ? Add(stereo[..length], ready) : Glide(stereo[..length], ready, target, halted ? fall : VolumeStep);
            samples.Pass(length);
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
    int Glide(Span<float> stereo, ReadOnlySpan<short> source, float target, float step)
    {
        var i = 0;
        for (; i < stereo.Length && level != target; i += 2)
        {
            level = Glide(level, target, step);
            stereo[i] += source[i] * level / 32768;
            stereo[i + 1] += source[i + 1] * level / 32768;
        }
        return i;
    }

    /// <summary>Lets time pass unheard. False when the voice is over.</summary>
    internal bool Advance(int passed)
    {
        if (stopped)
            return false;
        var heard = Math.Max(0, passed - delay);
        delay -= passed - heard;
        var next = position / 2 + (long)heard;
        if (next >= frames && (!loop || frames == 0))
        {
            ended = true;
            return false;
        }
        position = (int)(next % frames) * 2;
        return true;
    }
}
