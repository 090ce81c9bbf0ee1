namespace Gridlume;

// What the daily puzzle's screens ask of the profile.
public sealed partial class UserProfile
{
    /// <summary>Seconds for each word; 0 in a difficulty that the daily puzzle doesn't have.</summary>
    public int GetDPTimerValueFromRemoteConfig(DifficultyType difficulty) => DailyItem(RemoteConfig.instance.dailypuzzle_gameplay_perword_timer, difficulty);

    /// <summary>Seconds that a video or coins add to them.</summary>
    public int GetDPTimerRewardValueFromRemoteConfig(DifficultyType difficulty) => DailyItem(RemoteConfig.instance.dailypuzzle_ingame_watchvideo_reward, difficulty);

    static int DailyItem(string list, DifficultyType difficulty) => difficulty - DifficultyType.Easy is >= 0 and < 3 and var place ? list.Item(place, 15 + 5 * place) : 0;
}
