namespace MPLR_Integration;

/// <summary>The targets of one grid that have got a decoy, while that grid is laid out.</summary>
sealed class DifficultyHelper
{
    /// <summary>Theirs has two inner letters swapped.</summary>
    public List<string> swappedWords_Main { get; } = [];

    /// <summary>Theirs lacks letters at one end.</summary>
    public List<string> beforeAfterWords_Main { get; } = [];
}
