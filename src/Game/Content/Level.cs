using GamePlayLogic;

namespace Gridlume;

/// <summary>Which list of a level table a level comes from. The names stand in the tables.</summary>
public enum ModesForLevel
{
    Easy,
    Medium,
    Hard,
    Extreme,
    WithTimer,

    /// <summary>Find the word.</summary>
    EXTM2,
}

/// <summary>The twists of extra modes and special levels.</summary>
public enum SubExtraMode
{
    /// <summary>Some letters of the board are small.</summary>
    UpperLower,

    /// <summary>The listed words lack letters.</summary>
    FillInTheBlanks,

    /// <summary>The listed words show for two seconds, then only their lengths.</summary>
    FindTheWord,
}

/// <summary>A level as its makers describe it: the board is made anew each time it is played.</summary>
public class Level
{
    /// <summary>Level number, or the number of a template.</summary>
    public int Id { get; set; }

    /// <summary>Columns and rows: "5x7".</summary>
    public string MatrixSize { get; set; } = "";

    public int TotalWords { get; set; }

    /// <summary>How many words of 2, 3, ... 10 letters: "0,0,3,1" are three of four letters and one of five.</summary>
    public string WordsSlot { get; set; } = "";

    /// <summary>Decoys with two letters swapped.</summary>
    public int Swap { get; set; }

    /// <summary>Decoys that lack their beginning or end.</summary>
    public int BeforeAfter { get; set; }

    public int CrossWords { get; set; }

    /// <summary>Numbers of <see cref="WordDirection"/>, separated by commas.</summary>
    public string Directions { get; set; } = "";

    /// <summary>1 to 3: how much time a timed level gives.</summary>
    public int TimerSlot { get; set; } = 1;

    /// <summary>Columns and rows, as texts.</summary>
    public List<string> Size => [.. MatrixSize.Split(MatrixSize.Contains('x') ? 'x' : 'X')];

    public bool IsPlayable => Id > 0 && ReadSlot(WordsSlot).Any(count => count > 0) && Getdirections(Directions).Count > 0
        && Size is [var columns, var rows] && IsSide(columns) && IsSide(rows);

    public static List<WordDirection> Getdirections(string text)
    {
        List<WordDirection> directions = [];
        foreach (var part in text.Split(','))
        {
            if (int.TryParse(part, out var number) && number is >= 0 and < 8 && !directions.Contains((WordDirection)number))
                directions.Add((WordDirection)number);
        }
        return directions;
    }

    /// <returns>How many words of each length the level has: the index is the length.</returns>
    public static int[] ReadSlot(string text)
    {
        var counts = new int[WordList.Longest + 1];
        foreach (var part in text.Split(',').Take(WordList.Longest - 1).Index())
            counts[part.Index + WordList.Shortest] = int.TryParse(part.Item, out var count) ? Math.Max(0, count) : 0;
        return counts;
    }

    static bool IsSide(string text) => int.TryParse(text, out var cells) && cells is >= 3 and <= 20;
}

/// <summary>A level with one of the three twists.</summary>
public sealed class SpecialLevel : Level
{
    /// <summary>Number of a <see cref="SubExtraMode"/>.</summary>
    public int ExtraModeId { get; set; }
}
