using GamePlayLogic;
using SkiaSharp;

namespace Gridlume;

/// <summary>Shows the words to find: in rows, one at a time, or passing by.</summary>
public interface ITargets
{
    void Show(IReadOnlyList<WORD> words);

    /// <summary>Brings the words in, together with the letters of the board.</summary>
    void Enter(float delay);

    void Strike(WORD word, SKColor color, float seconds);

    /// <summary>The entry of a word, while it has one.</summary>
    TargetLabel? LabelOf(WORD word);

    /// <summary>That of these words which the player reads first.</summary>
    WORD? FirstOf(IReadOnlyList<WORD> words) => words is [var first, ..] ? first : null;

    void Clear();
}
