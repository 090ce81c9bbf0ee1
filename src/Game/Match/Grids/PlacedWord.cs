using GamePlayLogic;
using Gridlume;

namespace MPLR_Integration;

/// <summary>A word of a grid as it goes over the wire.</summary>
public sealed record PlacedWord(string Text, int Row, int Column, WordDirection Direction)
{
    public static PlacedWord Of(WORD word) => new(word.Text, word.First.Row, word.First.Column, word.Direction);

    public WORD ToWord() => new(Text, new(Row, Column), Direction);
}
