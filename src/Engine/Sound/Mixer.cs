using System.Collections.Concurrent;

namespace Gridlume.Engine;

/// <summary>
/// Sums what plays. One game thread starts and steers voices; one audio thread calls <see cref="Mix"/>. While
/// no device plays, the game calls <see cref="Advance"/> instead, and voices end when they would have.
/// </summary>
public sealed class Mixer
{
    /// <summary>Up to here the sum passes unchanged; what is louder bends towards 1 and never reaches it.</summary>
    const float Knee = 0.7f;

    readonly ConcurrentQueue<Voice> started = new();
    readonly ConcurrentQueue<Clip> expected = new();
    readonly List<Voice> live = new(256);
    double unheard;
    volatile float level = 1;

    /// <summary>All sound glides to silence, or back: a device that is paused or resumed in the middle of a wave clicks.</summary>
    public bool IsMuted { get; set; }

    /// <summary>Muted, and mixed to the end of the glide.</summary>
    public bool IsSilent => level == 0;

    /// <param name="delay">Seconds of silence before the clip.</param>
    public Voice Play(Clip clip, float volume = 1, bool loop = false, float delay = 0)
    {
        var voice = new Voice(clip, volume, loop, delay);
        started.Enqueue(voice);
        return voice;
    }

    /// <summary>Has the clip decoded now, so that its first play is not late. Costs nothing where nobody listens.</summary>
    public void Prepare(Clip clip) => expected.Enqueue(clip);

    /// <summary>Fills the buffer: 48 kHz, left and right in turn. Never waits and never allocates.</summary>
    public void Mix(Span<float> stereo)
    {
        stereo.Clear();
        while (expected.TryDequeue(out var clip))
            clip.Prepare();
        TakeStarted();
        for (var i = live.Count - 1; i >= 0; i--)
        {
            if (!live[i].Mix(stereo))
                live.RemoveAt(i);
        }

        foreach (ref var sample in stereo)
            sample = Limit(sample);
        Glide(stereo, IsMuted ? 0 : 1);
    }

    /// <summary>Lets time pass when nobody listens.</summary>
    public void Advance(double seconds)
    {
        // Clearing makes garbage, also where there is nothing to clear.
        if (!expected.IsEmpty) expected.Clear();
        TakeStarted();
        unheard += seconds * Clip.Rate;
        var frames = (int)unheard;
        unheard -= frames;
        for (var i = live.Count - 1; i >= 0; i--)
        {
            if (!live[i].Advance(frames))
                live.RemoveAt(i);
        }
    }

    void TakeStarted()
    {
        while (started.TryDequeue(out var voice))
            live.Add(voice);
    }

    void Glide(Span<float> stereo, float target)
    {
        if (level == 1 && target == 1) return;
        var now = level;
        for (var i = 0; i < stereo.Length; i += 2)
        {
            now = Voice.Glide(now, target);
            stereo[i] *= now;
            stereo[i + 1] *= now;
        }
        level = now;
    }

    static float Limit(float sample)
    {
        var over = Math.Abs(sample) - Knee;
        if (over <= 0)
            return sample;
        const float room = 1 - Knee;
        return MathF.CopySign(Knee + room * over / (room + over), sample);
    }
}
