/*
 * Adapts LevelMap to the timed rising rows; the base class builds the road, checks which level may
 * be opened and calls Play.
 */
namespace Gridlume;

/// <summary>The map of the rising rows with a timer.</summary>
public sealed class EpisodeScreenUpWord_Timer : LevelMap
{
    public static EpisodeScreenUpWord_Timer? Instance => Open<EpisodeScreenUpWord_Timer>();

    protected override GameMode Mode => GameMode.UpWord_Timer;

    protected override int Total => UserProfile.TotalUpWardTimerLevels;

    protected override string UnlockedKey => TimedRising.Unlocked;

    /// <summary>
    /// OnStart then skips the daily puzzle call that other maps make after .3 seconds.
    /// </summary>
    protected override bool RemindsOfDailyPuzzle => false;

    public static Node Layout() => new EpisodeScreenUpWord_Timer().Layout("txtRisingRows");

    protected override void Play(int level, bool isSpecial) => UserProfile.Instance.LoadUpWord_TimerLevel(level, isFromLevelComplete: false);
}
