using GamePlayLogic;
using Gridlume;

namespace MPLR_Integration;

/// <summary>A player has found a word. Only <see cref="word"/> and <see cref="gridNumber"/> are believed: the room knows who, and each side counts for itself.</summary>
public sealed class WordCompleteEvent
{
    public PlacedWord? word;
    public Dictionary<string, object> otherData = [];
    public string playerId = "";
    public int score;

    /// <summary>From 1.</summary>
    public int gridNumber = 1;
}

/// <summary>A word of a grid as it goes over the wire.</summary>
public sealed record PlacedWord(string Text, int Row, int Column, WordDirection Direction)
{
    public static PlacedWord Of(WORD word) => new(word.Text, word.First.Row, word.First.Column, word.Direction);

    public WORD ToWord() => new(Text, new(Row, Column), Direction);
}
