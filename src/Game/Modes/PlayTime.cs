using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Whether the player is at the puzzle just now. All clocks of a level go by this.</summary>
public static class PlayTime
{
    public static bool Passes =>
        !Engine.Run.Current.IsPaused
        && !UserProfile.isHelpEnable
        && !UserProfile.Instance.isLevelComplete
        && StackManager.Instance.PeekScreenName() == "GamePlay";
}
