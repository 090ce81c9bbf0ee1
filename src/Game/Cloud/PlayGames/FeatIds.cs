namespace Gridlume;

/// <summary>What each play-games achievement asks for, by its number in the stored progress and in the texts ("txtFeat1").</summary>
public static class FeatIds
{
    public const int LevelWon = 1;
    public const int WordsFound = 2;
    public const int DifficultyFinished = 3;
    public const int LevelsWonWithoutPower = 4;
    public const int GiftsOpened = 5;
    public const int LooksBought = 6;
    public const int EveryModeTried = 7;
    public const int DailyRewardsPicked = 8;
    public const int ManyWordsFound = 9;
    public const int ManyThemesBegun = 10;
    public const int RisingWordsFound = 11;
    public const int CasualLevelsWon = 12;
    public const int DailyPuzzlesSolved = 13;
    public const int ManyDaysSolved = 14;
    public const int MatchWon = 15;
    public const int ManyMatchesWon = 16;
    public const int TopThreeReached = 17;
    public const int ThemesFinished = 18;
    public const int ExtraAndRushLevelsWon = 19;
    public const int RushWordsFound = 20;
}
