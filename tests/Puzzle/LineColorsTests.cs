namespace Gridlume.Tests.Puzzle;

public class LineColorsTests
{
    [Fact]
    public void Unlike_colours_come_first_and_an_avoided_one_never()
    {
        var (pink, rose, green, teal, lime) = (Palette.FoundWords[0], Palette.FoundWords[5], Palette.FoundWords[2], Palette.FoundWords[6], Palette.FoundWords[7]);
        var colors = new LineColors(Palette.FoundWords, new Random(1));
        for (var board = 0; board < 50; board++)
        {
            colors.Shuffle(avoided: lime);
            var dealt = Enumerable.Range(0, 7).Select(_ => colors.Next()).ToList();
            Assert.Equal(Palette.FoundWords.Except([lime]).ToHashSet(), dealt.ToHashSet());
            Assert.False(dealt[..4].Contains(pink) && dealt[..4].Contains(rose));
            Assert.False(dealt[..4].Contains(green) && dealt[..4].Contains(teal));
        }
    }
}
