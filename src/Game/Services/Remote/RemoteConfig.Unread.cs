/*
 * Adds more tunable defaults to the same RemoteConfig object that RemoteConfig.instance returns.
 * Remote values are matched by field name, so renaming a field here also changes the key it
 * answers to.
 */
namespace Gridlume;

// They can be set from afar like the others, but nothing reads them: to change one changes nothing.
public sealed partial class RemoteConfig
{
    public int ingamegift_barfillamount_extramode = 15;
    /// <summary>
    /// A count of 0 keeps the item in the list but grants none: here 25 coins and 1 magnifyer.
    /// </summary>
    public string ingamegift_barfill_reward = "coin-25,magnifyer-1,hint-0,eyepower-0";
    public string cwt_episode_gift_reward = "coin-50,magnifyer-1,hint-0,eyepower-0";
    public int gift_screen_watchvideo_rewards_coins = 25;
    public string rushmode_levelcomplete_reward = "5_7_12";
    /// <summary>
    /// Both pieces form one text, and the leading underscore of the second parts the stages: 5, 7
    /// and 12 coins.
    /// </summary>
    public string upword_withtimer_level_reward = "coin-5,magnifyer-0,hint-0,eyepower-0"
        + "_coin-7,magnifyer-0,hint-0,eyepower-0_coin-12,magnifyer-0,hint-0,eyepower-0";
    public string other_mode_screen_freq = "5_10_15";
    public string cwt_rescue_playon_coins = "50_50_100";
    public string rushmode_rescue_playon_coins = "50_50_50";
    public string upword_withtimer_rescue_reward_timer = "20_30_30";
    public int energy_refill_Value = 3;
    public int ads_paying_days_interval = 3;
    public int inapp_fail_video_coin = 10;
    public int daily_reward_enable_back_button_delay = 2;
    public int rateus_disable_session_after_like_google = 8;
    public int rateus_show_multiplayerwin_count = 25;
    public int abtest_rateus_flow = 1;
    public int abtest_layout_gameplay = 2;
}
