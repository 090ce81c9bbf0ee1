/*
 * Plays the loop on the component's own Source, so that stopping this Source ends it; the ding
 * goes through the shared controller without that Source.
 */
using Gridlume;
using Quillmoor.Controllers;

namespace PlayerSearch;

/// <summary>The sounds of the rolling faces.</summary>
public sealed class animatorSounds : Component
{
    public required AudioSource Source { get; init; }

    public void Loop(Clip clip) => UIAudioController.Instance.PlayMusicClip(Source, clip);

    public void onStopThisAudioSource() => Source.Stop();

    public void onFind_opponent_Ding() => UIAudioController.Instance.OnPlayAudioOneShot(Clips.find_opponent_Ding, 0);
}
