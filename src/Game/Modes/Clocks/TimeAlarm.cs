using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The last seconds of a level or a match: the sky reddens, and the clock ticks. A clock tells it in every frame how things stand.</summary>
public sealed class TimeAlarm : Component
{
    public required Node RedSky { get; init; }
    public required AudioSource Ticking { get; init; }

    /// <param name="ticks">False while the clock stands.</param>
    public void playEndTimerModSound(bool ticks)
    {
        RedSky.Active = true;
        if (ticks && AudioManager.isSoundEnable) PlayTikSound();
        else StopTikSound();
    }

    public void Disable_red_HightLight()
    {
        RedSky.Active = false;
        StopTikSound();
    }

    void PlayTikSound()
    {
        if (!Ticking.IsPlaying) AudioManager.audio_play(Ticking);
    }

    void StopTikSound() => Ticking.Stop();
}
