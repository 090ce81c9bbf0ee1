namespace Gridlume;

/// <summary>How hard a board is for the mode it is played in, by its size.</summary>
static class BoardDifficulty
{
    /// <param name="size">Columns and rows: "7X9".</param>
    /// <returns>None for a size that the current mode doesn't have.</returns>
    public static DifficultyType Of(string size)
    {
        string[] sizes = [.. PuzzleModes.Of(UserProfile.CurrentGameMode).BoardSizes()];
        var place = Array.FindIndex(sizes, known => known.Split(' ').Contains(size));
        return place < 0 ? DifficultyType.None : DifficultyType.Easy + place;
    }
}
