/*
 * Adapts LevelMap to the rush levels and, whenever the map is enabled, notes in the preferences
 * that the mode has been visited.
 */
namespace Gridlume;

/// <summary>The map of the rush levels.</summary>
public sealed class EpisodeScreenRush : LevelMap
{
    public static EpisodeScreenRush? Instance => Open<EpisodeScreenRush>();

    protected override GameMode Mode => GameMode.RushMode;

    protected override int Total => UserProfile.TotalRushLevels;

    protected override string UnlockedKey => RushMode.Unlocked;

    public static Node Layout() => new EpisodeScreenRush().Layout("txtRush");

    /// <summary>
    /// The flag is dropped: HasSpecial stays false here, so the road never makes a special slot.
    /// </summary>
    protected override void Play(int level, bool isSpecial) => UserProfile.Instance.LoadRushModeLevel(level, isFromLevelComplete: false);

    protected override void OnEnable()
    {
        Stored.SetInt(RushMode.Played, 1);
        base.OnEnable();
    }
}
