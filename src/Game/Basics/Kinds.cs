namespace Gridlume;

// The choices by which a game is described. Their numbers and names stand in save files and go to the
// other player of a match, so neither changes.

public enum GameMode
{
    Classic_WithTimer,
    Classic_WithoutTimer,
    Casual,
    DailyPuzzle,
    ExtraMode,
    Multiplayer,
    UpWord_Timer,
    Other,
    RushMode,
    UpWord_NoTimer,
}

public enum DifficultyType
{
    WithTimer,
    Easy,
    Medium,
    Hard,
    Extreme,
    ZiZedu,
    downWord,
    None,
    Random,
}

/// <summary>Under which the level records lie. It is always EN, so that progress outlasts a change of the game's language.</summary>
public enum Language
{
    EN,
    ES,
}

public enum LevelType
{
    Normal,
    Special,
}

public enum MultiPlayer_SubMode
{
    None,
    Mode1,
    Mode2,
}

/// <summary>Where the coin shop was opened from, and so where closing it leads.</summary>
public enum Origin
{
    powerPurchase1,
    powerPurchase2,
    powerPurchase3,
    keyPurchase,
    customisePatternPurchase,
    customiseFontPurchase,
    customiseColorPurchase,
    customiseAvatarPurchase,
    profile,
    GamePlay,
    none,
}

/// <summary>What a player can own a number of.</summary>
public enum GameDataType
{
    Coin,
    Key,
    WordRevealPower,
    CharRevealPower,
    EyePower,
    TapRevealPower,
    Avatar,
    Pattern,
}

/// <summary>The book in which a change of the coins is entered.</summary>
public enum CoinType
{
    freeCoins,
    spentCoins,
    purchasedCoins,
    convertedFromKeys,
}

/// <summary>The book in which a change of the keys is entered.</summary>
public enum KeyType
{
    freeKeys,
    spentKeys,
    purchasedKeys,
}
