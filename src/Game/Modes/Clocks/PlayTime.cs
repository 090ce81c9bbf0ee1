using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Whether the player is at the puzzle just now. All clocks of a level go by this.</summary>
public static class PlayTime
{
    sealed class State
    {
        public readonly Holds Holds = new();
    }

    static Holds Holds => Run.Current.State<State>().Holds;

    public static bool Passes =>
        !Run.Current.IsPaused
        && !Holds.IsHeld
        && !UserProfile.isHelpEnable
        && !UserProfile.Instance.isLevelComplete
        && StackManager.Instance.PeekScreenName() == "GamePlay";

    public static bool IsHeld => Holds.IsHeld;

    /// <summary>Waits for so much play time.</summary>
    public static Wait Seconds(float seconds) => Wait.Until(() => Passes && (seconds -= Run.Current.Clock.Delta) <= 0);

    /// <summary>Stops all clocks of the level until the hold ends.</summary>
    public static Hold Hold(ILiving owner) => Holds.Take(owner);
}
