using System.Runtime.CompilerServices;

namespace Gridlume;

/// <summary>Every sound of the game by its name. tools/Sounds has the recipe of each and makes the files.</summary>
public static class Clips
{
    // Buttons and screens.
    public static Clip ButtonTapSound => Get();
    public static Clip Close_Button => Get();
    /// <summary>Tabs and switches.</summary>
    public static Clip Button_Swap => Get();
    /// <summary>A button of a screen that is opening pops up.</summary>
    public static Clip LevelIntroSound => Get();
    /// <summary>The "introSound" of screens that slide in.</summary>
    public static Clip Screen_Intro => Get();
    public static Clip Notification_Sound => Get();
    public static Clip popupOpenSound => Get();

    // Music: the menus, odd and even sessions in a level, and matches.
    public static Clip GameBGMusic => Get();
    public static Clip GamePlayBGMusic1 => Get();
    public static Clip GamePlayBGMusic2 => Get();
    public static Clip GamePlayBGMusicMultiplayer => Get();

    // Words.
    /// <summary>A rising scale for the letters of a selection, from 1 to 13.</summary>
    public static Clip Word_Select_Sound(int position) => Get($"Word_Select_Sound_{position}");
    public static Clip Correct_Word_game_play => Get();
    public static Clip Correct_Word_gameplay_Last_Word => Get();
    public static Clip Correct_Word_game_play_opponent => Get();
    /// <summary>The found word lights up in the list.</summary>
    public static Clip Correct_Word_onboard => Get();
    public static Clip Wrong_Word_Sound => Get();
    /// <summary>The daily puzzle shows its next word.</summary>
    public static Clip dailychallengewordSound => Get();
    /// <summary>Rush shows its next word.</summary>
    public static Clip RM_WordChange => Get();
    /// <summary>Rush offers more time for the last word.</summary>
    public static Clip RM_Timer => Get();
    public static Clip Satisfaction_Red_Ribbon_Appear => Get();
    /// <summary>The star effect in which a special level begins.</summary>
    public static Clip Star_Special_Level => Get();
    public static Clip level_complete_genius => Get();
    public static Clip You_Won_gameplay_multiplayer => Get();

    // Clocks.
    /// <summary>One second of ticking, to be looped.</summary>
    public static Clip Clock_Tick => Get();
    /// <summary>The time is up.</summary>
    public static Clip rescueSound => Get();
    public static Clip Rescue_Time_Add => Get();

    // Powers.
    public static Clip Magnify_Glass_Power => Get();
    public static Clip letter_Power => Get();
    public static Clip Night_mode_letter_Trail => Get();
    public static Clip Night_Mode_Letter_Display => Get();
    public static Clip Power_Help_Sound => Get();
    public static Clip powerAddSound => Get();
    public static Clip Eye_blink_sound => Get();
    public static Clip Eye_Power_Display => Get();

    // Coins, keys and gifts.
    public static Clip CoinCollectSound => Get();
    /// <summary>Coins that were bought or given in the shop.</summary>
    public static Clip CoinCollect => Get();
    public static Clip Coin_Purchased_Sound => Get();
    /// <summary>Coins fly into the pot of a match, or out of it.</summary>
    public static Clip Player_Coin_mix => Get();
    public static Clip KeyCollect => Get();
    /// <summary>A purchase has arrived.</summary>
    public static Clip IntroSound => Get();
    public static Clip badgesound => Get();
    public static Clip a_sale => Get();
    public static Clip GiftBounceSound => Get();
    public static Clip BoxOpenSound => Get();
    public static Clip Purchased_popup_Magic => Get();
    public static Clip cardFlipSound => Get();
    public static Clip doubleRewardSound => Get();
    public static Clip rewardAnimationSound => Get();
    public static Clip giftGreenSound => Get();
    public static Clip GiftBoxRewardSound => Get();
    public static Clip RewardSound => Get();

    // Progress.
    public static Clip Green_Check_mark => Get();
    public static Clip Star_Sound => Get();
    public static Clip categoryUnlockSound => Get();
    public static Clip modeUnLock => Get();
    public static Clip rankUpdate => Get();
    /// <summary>The own row climbs by one in the ranking.</summary>
    public static Clip RankChange => Get();
    public static Clip FirstRankSound => Get();
    public static Clip OtherRank => Get();
    public static Clip Ranking_Shown => Get();

    // The sound that belongs to each screen on which something ends.
    public static Clip LevelComplete_Result => Get();
    public static Clip SpecialLevelComplete_Result => Get();
    public static Clip CategoryComplete_Result => Get();
    public static Clip ModeComplete_Result => Get();
    public static Clip LevelFail_Result => Get();
    public static Clip LevelFailOfCWT_Result => Get();

    // Matches.
    /// <summary>Faces pass by during the search, to be looped.</summary>
    public static Clip find_opponent_Counter => Get();
    /// <summary>They slow down and stop at the opponent's.</summary>
    public static Clip find_opponent_Counter1 => Get();
    public static Clip find_opponent_Ding => Get();
    public static Clip Player_Stand => Get();
    public static Clip Versus => Get();
    /// <summary>A life is spent.</summary>
    public static Clip Energy_bar => Get();
    /// <summary>Each number of the countdown.</summary>
    public static Clip Select_Difficulty_Swap_Sound => Get();
    public static Clip Ready_Sound => Get();
    /// <summary>The next round's board comes in.</summary>
    public static Clip Pic_Change => Get();
    public static Clip Level_Complete_Multiplayer => Get();
    public static Clip Bar_Up => Get();
    public static Clip Bar_Down => Get();
    public static Clip Level_up_star_change => Get();
    public static Clip Level_Down_star_change => Get();

    // What players send each other.
    /// <summary>Comes with each of them.</summary>
    public static Clip Chat_sound => Get();
    public static Clip laughingClip => Get();
    public static Clip coolClip => Get();
    public static Clip angryClip => Get();
    public static Clip teasingClip => Get();
    public static Clip cryingClip => Get();
    public static Clip likeClip => Get();
    public static Clip loveKissingClip => Get();
    public static Clip victoryClip => Get();
    public static Clip richClip => Get();
    public static Clip bossClip => Get();
    public static Clip champagneBottleClip => Get();
    public static Clip cheersGlassClip => Get();

    // A test keeps files and names in step.
    static Clip Get([CallerMemberName] string name = "") => Run.Current.Resources.Sound(name)!;
}
