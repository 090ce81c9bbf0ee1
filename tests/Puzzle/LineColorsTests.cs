/*
 * Checks the order in which line colours are dealt for a board. Shuffle starts a new deal without
 * the avoided colour, Next takes the following one, Reserve binds one to a word and Choose sets
 * which colours are allowed. The palette is addressed by position, so reordering it changes what
 * these tests mean.
 */
using GamePlayLogic;
using SkiaSharp;

namespace Gridlume.Tests;

public class LineColorsTests
{
    [Fact]
    public void Unlike_colours_come_first_and_an_avoided_one_never()
    {
        // Pink and rose are alike, and so are green and teal.
        var (pink, rose, green, teal, lime) = (Palette.FoundWords[0], Palette.FoundWords[5], Palette.FoundWords[2], Palette.FoundWords[6], Palette.FoundWords[7]);
        var colors = new LineColors(Palette.FoundWords, new Random(1));
        for (var board = 0; board < 50; board++)
        {
            colors.Shuffle(avoided: lime);
            var dealt = Enumerable.Range(0, 7).Select(_ => colors.Next()).ToList();
            Assert.Equal(Palette.FoundWords.Except([lime]).ToHashSet(), dealt.ToHashSet());
            // Two like colours may both be dealt, but not within the first four.
            Assert.False(dealt[..4].Contains(pink) && dealt[..4].Contains(rose));
            Assert.False(dealt[..4].Contains(green) && dealt[..4].Contains(teal));
        }
    }

    [Fact]
    public void A_choice_that_changes_no_colour_lets_the_dealing_go_on()
    {
        var (rose, teal, lime) = (Palette.FoundWords[5], Palette.FoundWords[6], Palette.FoundWords[7]);
        var colors = new LineColors(Palette.FoundWords, new Random(1));
        colors.Shuffle(avoided: lime);
        var hinted = new WORD("OWL", default, WordDirection.Left_to_Right);
        List<SKColor> dealt = [colors.Next(), colors.Reserve(hinted)];
        // Choosing the same colours must not restart the deal: the two already taken and the next
        // five are seven different ones.
        colors.Choose([.. Palette.FoundWords]);
        for (var i = 0; i < 5; i++) dealt.Add(colors.Next());
        Assert.Equal(7, dealt.Distinct().Count());

        colors.Choose([rose, teal, lime]);
        // The reserved word keeps its colour even if the new choice no longer has it.
        Assert.Equal(dealt[1], colors.For(hinted));
        // Lime was chosen but stays avoided from the last Shuffle, which leaves two.
        Assert.Equal(new HashSet<SKColor> { rose, teal }, new HashSet<SKColor> { colors.Next(), colors.Next() });
    }
}
