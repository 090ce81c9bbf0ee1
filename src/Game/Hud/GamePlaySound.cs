using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The sounds of the puzzle screen.</summary>
public sealed class GamePlaySound : Component
{
    /// <summary>As many steps as the scale has; the longest line of any board has no more letters.</summary>
    const int Steps = 13;

    public static GamePlaySound? instance => GamePlayData.instance?.Node.Get<GamePlaySound>();

    public required AudioSource Source { get; init; }

    public void PlayAudioClip(Clip clip, float delay = 0) => AudioManager.PlayOneShotAudio(Source, clip, delay);

    /// <summary>A selection grew or shrank: each letter sounds on its own step of the scale, on the way back too.</summary>
    public void PlayWordDragSound(int before, int after)
    {
        for (var step = before + 1; step <= after; step++)
            PlayAudioClip(Clips.Word_Select_Sound(Math.Min(step, Steps)));
        for (var step = before; step > after; step--)
            PlayAudioClip(Clips.Word_Select_Sound(Math.Min(step, Steps)));
    }

    protected override void OnWake()
    {
        for (var step = 1; step <= Steps; step++)
            Run.Sound.Prepare(Clips.Word_Select_Sound(step));
    }
}
