namespace Gridlume.Engine;

/// <summary>Plays sounds for its node: one clip of its own, and any number of others layered over it.</summary>
public sealed class AudioSource : Component
{
    readonly List<Voice> layered = [];
    Voice? own;
    float volume = 1;
    bool muted;

    public Clip? Clip { get; set; }

    public bool Loops { get; set; }

    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            if (own is not null) own.Volume = Loudness;
        }
    }

    public bool Muted
    {
        get => muted;
        set
        {
            muted = value;
            Volume = volume;
        }
    }

    public bool IsPlaying => own is { IsPlaying: true, Paused: false };

    float Loudness => muted ? 0 : volume;

    /// <summary>Plays its own clip from the start.</summary>
    public void Play(float delay = 0)
    {
        own?.Stop();
        own = Clip is null ? null : Run.Sound.Play(Clip, Loudness, Loops, delay);
    }

    public void Pause(bool pause = true)
    {
        if (own is not null) own.Paused = pause;
    }

    public void Stop()
    {
        own?.Stop();
        own = null;
    }

    /// <summary>Plays a clip once over whatever sounds already.</summary>
    public void PlayOnce(Clip? clip, float share = 1, float delay = 0)
    {
        if (clip is null || muted) return;
        layered.RemoveAll(static v => !v.IsPlaying);
        layered.Add(Run.Sound.Play(clip, volume * share, false, delay));
    }

    public Tween VolumeTo(float to, float seconds, Ease ease = default) =>
        new(this, seconds, ease, () => { var from = Volume; return t => Volume = from + (to - from) * t; });

    protected override void OnDestroy()
    {
        // What was played once rings out by itself.
        Stop();
    }
}
