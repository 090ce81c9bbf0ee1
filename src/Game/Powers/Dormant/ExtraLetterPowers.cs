using GamePlayLogic;

namespace Gridlume;

/// <summary>Two helps that work on the letters of no word. No button offers them at present.</summary>
public sealed class ExtraLetterPowers(PuzzleBoard board) : Component
{
    /// <summary>Without the round ones, which are easily taken for each other.</summary>
    const string Fillers = "ABCEFGHIJKLMNPRSTUVWXYZ";

    const float Blink = .3f;

    /// <summary>None in a level without a difficulty, where they stay out.</summary>
    static float? SecondsOut => UserProfile.mode switch
    {
        DifficultyType.Easy => 3,
        DifficultyType.Medium => 5,
        DifficultyType.Hard => 7,
        DifficultyType.Extreme => 10,
        _ => null,
    };

    IEnumerable<BoardLetter> Extra => board.Letters.Where(letter => !board.Grid.filledWords.Exists(word => word.Covers(letter.BlockData)));

    /// <summary>They go out for a while, the longer the harder the level is.</summary>
    public void OnExtraLetterDisableHintPressed()
    {
        foreach (var letter in Extra)
            letter.Opacity = 0;
        if (SecondsOut is { } seconds) After(seconds, ExtraLetterEnable);
    }

    /// <summary>The board blinks, and they are others.</summary>
    public void OnSuffleHintButtonPressed()
    {
        var check = new BoardCheck(board.Grid.GetTargetWords());
        foreach (var letter in Extra)
        {
            // Where every letter would spell something unwanted, the cell keeps its own.
            var before = board.Grid[letter.BlockData];
            if (check.SetRandomLetter(board.Grid, letter.BlockData, Fillers, Run.Random)) letter.Letter = board.Grid[letter.BlockData].letter;
            else board.Grid[letter.BlockData] = before;
        }
        foreach (var letter in board.Letters)
            letter.Opacity = 0;
        After(Blink, ExtraLetterEnable);
    }

    void ExtraLetterEnable()
    {
        foreach (var letter in board.Letters)
            letter.Opacity = 1;
    }
}
