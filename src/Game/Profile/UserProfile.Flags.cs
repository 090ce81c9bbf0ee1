namespace Gridlume;

/// <summary>What screens leave for each other. None of it outlives the run.</summary>
public sealed partial class UserProfile
{
    // The level to be played.
    /// <summary>The puzzle screen sets the level up by itself. False for one that is taken up again: whoever opens the screen does it.</summary>
    public bool isProgressSave = true;
    /// <summary>Takes the level from the level tables.</summary>
    public bool isResouceLevel = true;
    /// <summary>The board is ready-made. Not to be confused with <see cref="isResouceLevel"/>.</summary>
    public bool isResourceLevel;
    /// <summary>The next level to be set up is a bonus level.</summary>
    public bool isSpecialLevel;
    /// <summary>Nothing in the game reads it.</summary>
    public bool WasPreviousCasualLevelSpecial;
    /// <summary>The level that is played is a bonus level.</summary>
    public bool IsCurrentSpecialLevel;
    /// <summary>It had been won before. That it has just been won is <see cref="isLevelComplete"/>.</summary>
    public bool isLevelCompleted;
    public bool isLevelReplay;
    public bool isOpenNextlevel;
    public string CurrentGridSize = "";
    /// <summary>Columns and rows of the rising board.</summary>
    public string temp_upwordGrid = "5X7";
    public int upword_wot_grid_id;
    /// <summary>Testers can set these two, but no mode reads them.</summary>
    public int upword_rowskip_count;
    public float upword_speed;
    /// <summary>Seconds for each word of a rush level.</summary>
    public float rushModeGrid_Timer;

    // The level that is played.
    public bool isGameplay;
    public int TotalLevelSpelCnt;
    public int CompleteLevelSpelCnt;
    /// <summary>What the level's end brings the tournament: a point for each word found.</summary>
    public int TournamentScore;
    public int powerUsedCount;

    // How the level ended.
    public bool isLevelComplete;
    public bool isModeComplete;
    public bool isCategoryComplete;
    public bool isLevelCompleteOfDailyPuzzle;
    /// <summary>Won levels: timed classic, untimed classic, casual, extra modes. Nothing in the game reads them.</summary>
    public readonly List<int> PlayedLevelsList = [0, 0, 0, 0];

    // Rescues.
    /// <summary>How often more time was offered in this level.</summary>
    public int RescueCount;
    public bool DoShow_NeedExtraTimePopup = true;
    public bool DoShow_NeedExtraTimePopup_Upword = true;
    public int Counter_NeedExtraTimePoup;
    public int Counter_NeedExtraTimePoup_Upword;

    // The way between screens.
    /// <summary>Where the open coin shop was opened from.</summary>
    public Origin origin = Origin.none;
    public bool isHomeScreenFromPaused;
    public bool isOtherModeButtonPressed;
    public bool isOpenClassicNoTimerEpisode;
    public bool hasShownPopUpInLC;
    public bool FromEpisode_remainingDp;
    public bool isHelpLineAndFontClicked;
    /// <summary>Nothing in the game reads it.</summary>
    public bool isNativePopupOpens;
    public string CurrentSelected_OurGame = "";

    // Once in a session.
    public bool DoShowOtherModesBanner = true;

    // Videos and gifts.
    public bool isFromWatchVideo;
    public bool isAdSeenOnRescue;
    public bool isAdSeenOnLevelFail;
    public int Counter_VideoWatchCount;
    public int watchMorePopupCnt;
    public int RewardedAdsSeenInSession;
    public int TotalUnlockedCategoriesThroughVideo;
    public int PowerComboUsedCount = 1;
    public bool IsHugeGiftTimerCompleted;
    public bool IsRewardedAdsRewardsClaimedInSession;

    /// <summary>What the player has ticked in the line picker.</summary>
    public readonly List<LinePattern> LineMaterial = [];

    // Matches.
    public bool AIEmojiDiplayFlag = true;
}
