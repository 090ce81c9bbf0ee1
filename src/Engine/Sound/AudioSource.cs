namespace Gridlume.Engine;

/// <summary>Plays sounds for its node: one clip of its own, and any number of others layered over it.</summary>
public sealed class AudioSource : Component
{
    Voice? own;
    float volume = 1;

    public Clip? Clip { get; set; }

    public bool Loops { get; set; }

    /// <summary>Its place in the mix: what a volume of 1 comes to.</summary>
    public float Gain { get; init; } = 1;

    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            if (own is not null) own.Volume = value * Gain;
        }
    }

    public bool IsPlaying => own is { IsPlaying: true };

    /// <summary>Plays its own clip from the start.</summary>
    /// <param name="standIn">Is heard instead, while <see cref="Clip"/> stays what it is.</param>
    public void Play(Clip? standIn = null)
    {
        own?.Stop();
        own = (standIn ?? Clip) is { } heard ? Run.Sound.Play(heard, volume * Gain, Loops) : null;
    }

    public void Stop()
    {
        own?.Stop();
        own = null;
    }

    /// <summary>Its clip dies away in so many seconds, also below the next one.</summary>
    public void Stop(float seconds)
    {
        own?.Stop(seconds / Gain);
        own = null;
    }

    /// <summary>Plays a clip once over whatever sounds already. It rings out by itself, whatever becomes of this source.</summary>
    public void PlayOnce(Clip? clip, float delay = 0)
    {
        if (clip is not null) Run.Sound.Play(clip, volume * Gain, delay: delay);
    }

    public Tween VolumeTo(float to, float seconds, Ease ease = default) =>
        new(this, seconds, ease, () => { var from = Volume; return t => Volume = from + (to - from) * t; });

    protected override void OnDestroy() => Stop();
}
