using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>What follows a won level.</summary>
static class NextLevel
{
    /// <summary>Another level of the same kind. If there is none, the player chooses what to play.</summary>
    public static bool Exists => GamePlayData.instance?.Mode.HasNext ?? false;

    /// <summary>Starts it on the puzzle screen, which is seen once the screen in front of it has closed.</summary>
    public static void Start()
    {
        GamePlayData.instance?.OnLevelCompleteButtonPressed();
        UserProfile.Instance.isOpenNextlevel = true;
        UIAudioController.Instance.DisableBGSoundForUI();
    }

    /// <summary>Closes the offer of a locked theme over a won level. The back request that is under way then closes that level's screen.</summary>
    public static void LeaveUnlockOffer(bool isUnlocked)
    {
        if (isUnlocked && Exists) Start();
        StackManager.Instance.DeSpawnUIScreen();
    }
}
