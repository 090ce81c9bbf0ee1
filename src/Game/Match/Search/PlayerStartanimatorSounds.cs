using Gridlume;
using Quillmoor.Controllers;

namespace PlayerSearch;

/// <summary>The sounds with which the two players face each other.</summary>
public static class PlayerStartanimatorSounds
{
    public static void onPlayer_Stand() => UIAudioController.Instance.OnPlayAudioOneShot(Clips.Player_Stand, 0);

    public static void onVS(float delay) => UIAudioController.Instance.OnPlayAudioOneShot(Clips.Versus, delay);
}
