/*
 * Checks when the praise ribbon appears for words found in quick succession. The constructor opens
 * one level for each test, and the tests then mix finds, pauses and a wrong drag.
 */
using static Gridlume.PuzzlePlay;

namespace Gridlume.Tests;

public sealed class PraiseTests : IDisposable
{
    readonly Session session = new();

    public PraiseTests()
    {
        session.Wait(1);
        session.OpenLevel(GameMode.Classic_WithoutTimer, level: 12, difficulty: DifficultyType.Hard);
    }

    public void Dispose() => session.Dispose();

    [Fact]
    public void Two_words_in_quick_succession_are_praised_once_in_a_level()
    {
        session.FindWords(1);
        // Five seconds are too long for the next find to count as quick.
        session.Wait(5);
        session.FindWords(1);
        Assert.False(IsPraisedSoon());
        // Only the 3.6 seconds of IsPraisedSoon lie before this find, which is still quick enough.
        session.FindWords(1);
        Assert.True(IsPraisedSoon());
        session.FindWords(2);
        Assert.False(IsPraisedSoon());
    }

    [Fact]
    public void No_praise_follows_a_wrong_word_and_it_can_be_earned_again()
    {
        session.FindWords(2);
        // Two letters of an unfound word make a wrong selection, which cancels the praise just
        // earned.
        session.Drag([.. NextWord!.Cells.Take(2).Select(Middle)]);
        Assert.False(IsPraisedSoon());
        session.FindWords(2);
        Assert.True(IsPraisedSoon());
    }

    /// <summary>Waits until a ribbon would have come and gone.</summary>
    bool IsPraisedSoon()
    {
        // Looks halfway, then waits again so that the ribbon is gone before the next check.
        session.Wait(1.8);
        var isShown = session.TryGet("Satisfaction") is not null;
        session.Wait(1.8);
        return isShown;
    }
}
