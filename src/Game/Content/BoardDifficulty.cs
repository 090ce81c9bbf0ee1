namespace Gridlume;

/// <summary>How hard a board is for the mode it is played in, by its size.</summary>
static class BoardDifficulty
{
    /// <param name="size">Columns and rows: "7X9".</param>
    /// <returns>None for a size that the current mode doesn't have.</returns>
    public static DifficultyType Of(string size)
    {
        string[] sizes = (UserProfile.CurrentGameMode, UserProfile.CurrentSpecialMode) switch
        {
            (GameMode.Classic_WithoutTimer, _) => ["5X7", "7X9", "9X11", "11X13"],
            (GameMode.Casual, _) => ["5X5 5X7", "6X6 6X8", "7X7 7X9", "8X8 9X9"],
            (GameMode.ExtraMode, "FillInTheBlanks") => ["6X6", "7X7", "8X8"],
            (GameMode.ExtraMode, "FindTheWord") => ["5X5", "6X6", "7X7"],
            (GameMode.ExtraMode, "UpperLower") => ["7X7", "8X8", "9X9"],
            (GameMode.UpWord_Timer or GameMode.UpWord_NoTimer, _) => ["5X7", "7X9", "9X11"],
            (GameMode.RushMode, _) => ["5X5", "6X6", "7X7", "8X8"],
            _ => [],
        };
        var place = Array.FindIndex(sizes, known => known.Split(' ').Contains(size));
        return place < 0 ? DifficultyType.None : DifficultyType.Easy + place;
    }
}
