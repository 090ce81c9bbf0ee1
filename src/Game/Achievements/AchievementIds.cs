namespace Gridlume;

/// <summary>What each achievement counts, by the number under which it stands in the player's file.</summary>
public static class AchievementIds
{
    public const int WordsFound = 1;
    public const int TimedThemesFinished = 2;
    public const int UntimedThemesFinished = 3;
    public const int CasualLevelsWon = 4;
    public const int SpecialLevelsWon = 5;
    public const int ExtraAndRushLevelsWon = 6;
    public const int HardDailyPuzzlesSolved = 7;
    public const int GiftsOpened = 8;
    public const int RushLevelsWon = 9;
    public const int RushWordsFound = 10;
    public const int RisingLevelsWon = 11;
    public const int RisingWordsFound = 14;
}
