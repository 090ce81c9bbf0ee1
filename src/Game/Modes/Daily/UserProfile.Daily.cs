namespace Gridlume;

// What the daily puzzle's screens ask of the profile.
public sealed partial class UserProfile
{
    /// <summary>Seconds for each word; 0 in a difficulty that the daily puzzle doesn't have.</summary>
    public int GetDPTimerValueFromRemoteConfig(DifficultyType difficulty) =>
        DailySeconds(RemoteConfig.instance.dailypuzzle_gameplay_perword_timer, difficulty);

    /// <summary>Seconds that a video or coins add to them.</summary>
    public int GetDPTimerRewardValueFromRemoteConfig(DifficultyType difficulty) =>
        DailySeconds(RemoteConfig.instance.dailypuzzle_ingame_watchvideo_reward, difficulty);

    static int DailySeconds(string list, DifficultyType difficulty) => difficulty switch
    {
        DifficultyType.Easy => list.Item(0, 15),
        DifficultyType.Medium => list.Item(1, 20),
        DifficultyType.Hard => list.Item(2, 25),
        _ => 0,
    };
}
