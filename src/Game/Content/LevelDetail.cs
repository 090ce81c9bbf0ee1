using GamePlayLogic;

namespace Gridlume;

/// <summary>What a level asks of the board that is made for it.</summary>
public sealed class LevelDetail
{
    /// <summary>Columns and rows, as texts.</summary>
    public List<string> matrix = [];

    public List<string> Answers = [];
    public int totalWords;

    /// <summary>Decoys with two letters swapped.</summary>
    public int swap_Count;

    /// <summary>Decoys that lack their beginning or end.</summary>
    public int beforeAfter_Count;

    public int crossWords_Count;

    /// <summary>The twist of a special level: 0 upper and lower case, 1 fill the blanks, 2 find the word.</summary>
    public int SpecialModeId;

    public List<WordDirection> lst_directions = [];

    /// <summary>1 to 3: how much time a timed level gives.</summary>
    public int timerSlot = 1;

    /// <summary>The game in progress is kept while it is played. Not so in a match, nor for a level that a developer tries.</summary>
    public bool IsSaved = true;

    /// <summary>The same as the generator takes it. Both players of a match get English letters.</summary>
    public GridRequest Request => new(Rows: int.Parse(matrix[1]), Columns: int.Parse(matrix[0]), [.. Answers.Select(WordList.Letters)])
    {
        Directions = lst_directions,
        CrossWords = crossWords_Count,
        SwappedDecoys = swap_Count,
        ShortDecoys = beforeAfter_Count,
        HasOwnLetters = CSVManager.LanguageCode != "EN" && UserProfile.CurrentGameMode != GameMode.Multiplayer,
    };
}
