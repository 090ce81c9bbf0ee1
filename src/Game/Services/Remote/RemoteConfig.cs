namespace Gridlume;

/// <summary>
/// Prices, rewards, times and all else that tunes the game. A value here holds only where content/remote-values.json has no other: change
/// it there. The file that the setting "remoteValues" names counts over both, and so tunes the game without a new release. Both files call
/// the values like the fields, but for three (<see cref="RemoteConfigUpdater"/>).
/// Texts hold lists in a few fixed forms: "30,35,40" are seconds to choose from, "10_15_20" is one value for each difficulty or stage,
/// "coin-25,hint-1" is a reward, and "coin-5_coin-7" one reward for each stage.
/// </summary>
public sealed partial class RemoteConfig
{
    public static RemoteConfig instance => Run.Current.State<RemoteConfig>();

    // In-game gift bar, gift offer and level timer slots
    public int ingamegift_watchvideo_btnshow_time = 10;
    // The next two are only what "Next gift" says: each level adds 5.
    public string ingamegift_barfillamount_classic_casual = "10_15_20_30";
    public string ingamegift_barfillamount_upwordnotimer = "10_15_25";
    public string ingamegift_timer_slot_1 = "30,35,40";
    public string ingamegift_timer_slot_2 = "40,45,50";
    public string ingamegift_timer_slot_3 = "60,65,70";
    public string ingamegift_timer_slot_4 = "70,75,80";
    public string em_ingamegift_timer_slot_fill = "45,55,65";
    public string em_ingamegift_timer_slot_find = "50,60,70";
    public string em_ingamegift_timer_slot_upperlower = "60,70,80";
    public string classic_withtimer_slot_1 = "60,60,60";
    public string classic_withtimer_slot_2 = "60,65,70";
    public string classic_withtimer_slot_3 = "80,85,90";
    public string classic_withtimer_slot_1_Localize = "50,50,50";
    public string classic_withtimer_slot_2_Localize = "60,60,60";
    public string classic_withtimer_slot_3_Localize = "90,90,90";
    public string rush_timer_slot_1 = "15";
    public string rush_timer_slot_2 = "20";
    public string rush_timer_slot_3 = "25";
    public int ingamegift_watchvideo_rewarded_time = 30;
    public string ingamegift_rescue_coin_value = "5_5_7_10";
    public string ingame_gift_coin_value = "12_15_18_21";

    // Level, category and mode rewards
    public int completescreen_watchvideo_rewards_coins = 25;
    public string cwt_category_complete_reward = "coin-150,magnifyer-1,hint-1,eyepower-0";
    public string cwot_easy_complete_reward = "coin-25,magnifyer-0,hint-1,eyepower-0";
    public string cwot_medium_complete_reward = "coin-40,magnifyer-0,hint-1,eyepower-0";
    public string cwot_hard_complete_reward = "coin-50,magnifyer-1,hint-0,eyepower-0";
    public string cwot_extreme_complete_reward = "coin-75,magnifyer-1,hint-1,eyepower-0";
    public int casual_levelcomplete_reward = 5;
    public string cwt_special_level_reward = "coin-25,magnifyer-0,hint-0,eyepower-0"
        + "_coin-50,magnifyer-0,hint-0,eyepower-0_coin-75,magnifyer-0,hint-0,eyepower-0";
    public string cwot_special_level_reward = "coin-15,magnifyer-0,hint-0,eyepower-0_coin-20,magnifyer-0,hint-0,eyepower-0"
        + "_coin-25,magnifyer-0,hint-0,eyepower-0_coin-35,magnifyer-0,hint-0,eyepower-0";
    public string casual_special_level_reward = "coin-15,magnifyer-0,hint-0,eyepower-0";
    public int classic_lc_key_reward = 1;
    public int gameupdate_coin = 10;
    public int welcomback_coin = 10;
    public int fb_login_reward = 100;
    public string lc_othermode_button_probabilty = "25_25_25_25";

    // Rescue, extra time and timed boards
    public int cwt_rescue_rewards_seconds = 30;
    public int cwt_rescue_count2_reward_coins_onwatchvideo = 25;
    public string cwt_needextratime_count = "30_2";
    public int needextratime_level_to_start = 5;
    public int needextratime_coin_value = 35;
    public int level_fail_video_timer = 30;
    public int rushmode_ingame_enable_watchvideo_button = 5;
    public string rushmode_ingamewatchvideo_reward_sec = "10_15_15";
    public string rushmode_ingamecoin_value = "5_5_5";
    public string upword_withtimer_timer_value = "60_90_140";
    public string upword_gameboard_scroll_speed = "2.9_3.6_3.6";

    // Daily puzzle
    public string dailypuzzle_gameplay_perword_timer = "15_20_25";
    public int dailypuzzle_ingame_enable_watchvideo_button = 5;
    public string dailypuzzle_ingame_watchvideo_reward = "10_15_15";
    public string dailypuzzle_spent_coin_value = "10_25_45";
    public string dailypuzzle_gameplay_perword_reward = "1_1_1";
    public int dp_ingamecoin_value = 5;

    // Powers and hints
    public int eyepower_coinvalue = 100;
    public int quickhint_enable = 0;
    public int tappower_hour = 1;
    public int tappower_free = 1;
    public int power_combo_per_session = 5;
    public int power_combo_available = 1;
    public int power_combo_timer = 30;
    public int power_combo_magnify_count = 3;
    public int power_combo_cap_level = 4;
    public int ideal_hint_anim_uptolevel = 5;
    public float ideal_hint_anim_start_time = 7;
    public int watch_more_videos_powers_count_session = 1;

    // Categories. A price of 0 sells none.
    public int category_unlock_required_keys = 100;
    public int category_unlock_required_coins = 250;
    public int category_unlock24hour_required_coins = 100;
    public int category_unlock_with_video_hours = 24;
    public int default_unlocked_categories = 3;
    public string categories_disabled = "28,29";
    public string categories_enabled_country_specific = "";

    // Lives
    public int Energy_maxLivesCount = 5;
    public int Energy_refillDurationSeconds = 1800;
    public int energy_refill_coin = 100;

    // Adverts, video offers and gifts
    public int banner_ads_cap_level = 21;
    public int inter_ads_cap_level = 16;
    public int ab_ads_inter_cap_sec = 180;
    public int ads_frequency_attempt = 2;
    public string ads_remove_popup_freq = "1_1";
    public int WatchVideoPerSession = 25;
    public int WatchVideoPerSession_Paying = 25;
    public int AllVideoBtnOnOff = 1;
    public int remove_ads_CoinValue = 50;
    public int openads_enable = 0;
    public string openads_frequency = "3,5,2";
    public float openads_extraloading_time = 0;
    public int free_gift_multi_watchvideo_video_count = 5;
    public int show_free_gift_multi_watchvideo_lifetime = 5;
    public string free_gift_multi_watchvideo_reward = "coin-200,magnifyer-1";
    public string huge_gift_reward1 = "coin-500,magnifyer-3,pattern-1";
    public string huge_gift_reward2 = "coin-500,magnifyer-5,pattern-1";
    public int show_huge_gift_reward_lifetime = 2;

    // Rate-us and store review
    public string app_lauch_rateus_freq = "3,8";
    public string app_lauch_fb_freq = "5,10";
    public int rateus_disable_session_after_dislike = 8;
    public int rateus_disable_session_after_asklater = 4;
    public int rateus_disable_forever_after_dislike = 2;
    public int rateus_disable_forever_after_asklater = 2;
    public int rateus_disable_forever_after_notnow = 2;
    public int rateus_show_giftreward_count = 5;
    public int rateus_show_achievement_collect_count = 10;
    public int rateus_show_dailyreward_collect_count = 3;
    public int rateus_popup_eneble = 1;
    public int abtest_rateus_good_bad = 0;
    public int nativereview_google_enabled = 1;
    public int nativereview_google_sessioncount = 25;
    public int first_review_lv_no = 7;
    public int second_review_session_count = 5;
    public int second_review_lv_no = 30;
    public int lv_to_stop_ads_before_review = 4;
    public string before_first_review_ads_lvls = "3,5";
    public string first_review_reward = "Coin_20";
    public string second_review_reward = "Coin_20,Hint_1";

    // Two-player matches
    public bool _is_multiplayer_enabled = true;
    public int multiplayer_betCoinValue = 50;
    public float multiplayer_totalTimeForGamePlayPart1 = 180;
    public int multiplayer_EasyAI_MinTime = -6;
    public int multiplayer_EasyAI_MaxTime = 6;
    public int multiplayer_MediumAI_MinTime = -8;
    public int multiplayer_MediumAI_MaxTime = 4;
    public int multiplayer_HardAI_MinTime = -10;
    public int multiplayer_HardAI_MaxTime = 2;
    public int multiplayer_ExtremeAI_MinTime = -12;
    public int multiplayer_ExtremeAI_MaxTime = -2;
    public int multiplayer_lose_X_number_of_games_to_Easy = -2;
    public int multiplayer_won_X_number_of_games_to_High = 5;
    public int multiplayer_won_X_number_of_games_to_Hard = 3;
    public float multiplayer_opponentWaitTime = 20;
    public string multiplayer_Rank_Value_For_League = "0,3,8,13,20,30,40,50,65,80,100";
    public string MultiPlayer_firstMode_SecondMode = "0,1,0,1,0,1,0,1,0,1";
    public string MultiPlayer_AI_Emoji_Display = "1,1,0,1,1,1,0,1,1,1";
    public string MultiPlayer_AI_RematchFrequency = "0,1,0,1,1,1,0,1,0,1";

    // Dynamic difficulty
    public int dd_enable = 0;
    public int dd_start_minlevels = 2;
    public int dd_calculate_levels = 2;
    public int dd_intermediate_range = 30;
    public int dd_expert_range = 55;
    public int dd_word_easy_time = 12;
    public int dd_word_medium_time = 14;
    public int dd_word_hard_time = 15;
    public int dd_word_extreme_time = 16;
    public int dd_inc_sec_magnify = 7;
    public int dd_inc_sec_hint = 5;
    public int dd_inc_sec_combo = 10;
    public int dd_firstlaunch_grid_selection_classic_medium = 0;

    // Cross-promotion
    public string spotad_swipeanimation_speed = "6";
    public string spotad_housead_type_popup = "0";
    public int spotad_housead_type_gameplay = 1;
    public int spotad_housead_landscapebanner_change_speed = 10;

    // Experiments and switches
    public int abtest_layout_shop = 2;
    public string abtest_firstlaunch_difficulty_level = "Hard";
    public int ab_time_scale = 1;
    public int LeaderboardEnabled = 1;

    /// <summary>Sessions between two offers of an update.</summary>
    public const int eap_inappudpate_sessioncount = 5;

    // Texts from above as numbers.
    public List<int> multiplayer_Rank_Value_For_LeagueList => Numbers(multiplayer_Rank_Value_For_League);
    public List<int> MultiPlayer_firstMode_SecondMode_List => Numbers(MultiPlayer_firstMode_SecondMode);
    public List<int> MultiPlayer_AI_Emoji_Display_List => Numbers(MultiPlayer_AI_Emoji_Display);
    public List<int> MultiPlayer_AI_RematchFrequency_List => Numbers(MultiPlayer_AI_RematchFrequency);
    public List<int> before_first_review_ads_lvls_list => Numbers(before_first_review_ads_lvls);

    /// <summary>Development builds always offer matches.</summary>
    public bool is_multiplayer_enabled =>
#if DEBUG
        true;
#else
        _is_multiplayer_enabled;
#endif

    static List<int> Numbers(string text) => [.. text.Split(',').Select(int.Parse)];
}
