namespace Gridlume;

/// <summary>What a rewarded video is watched for. The screen that asks chooses it, and the result carries it back.</summary>
public enum AdPlacement
{
    FreeCoins = 1,
    Category,
    FreeKeys,
    Other,
    InGameGiftRescue,
    FreePower,
    DailyPuzzle,
    Eyepower,
    CharPower,
    Customise,
    RescueForInGameGift,
    RescueForCWT = RescueForInGameGift,
    RushMode,
    FreeHint,
    FreeMagnifier,
    Achievement,
    FreeTapPower,
    PowerCombo,
    InAppFailVideo,
    LevelFail,
    LifeRefill,
    GiftBarRewardPopup,
}
