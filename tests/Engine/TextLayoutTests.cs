/*
 * Checks how a text is split into styled pieces, wrapped and shrunk, by drawing it and reading
 * back the pieces. Draw puts a Pieces text into a node of the wanted size and draws the stage
 * once; Pieces notes what it is asked to picture. Every test case gets its own Session, since
 * xUnit makes a new instance for each.
 */
using SkiaSharp;

namespace Gridlume.Tests;

public sealed class TextLayoutTests : IDisposable
{
    readonly Session session = new(start: options => new Run(options));

    public void Dispose() => session.Dispose();

    /// <summary>A text that tells in which pieces it is drawn.</summary>
    sealed class Pieces(string text) : Text(text)
    {
        public List<(string Text, Font Font, float Size, SKColor Color)> Drawn { get; } = [];

        /// <summary>
        /// Notes the piece and then hands it on, so the layout gets a real picture and goes on as
        /// for a plain text.
        /// </summary>
        protected override Picture Picture(string text, Font font, float size, SKColor color)
        {
            Drawn.Add((text, font, size, color));
            return base.Picture(text, font, size, color);
        }
    }

    List<(string Text, Font Font, float Size, SKColor Color)> Draw(string text, float width, float height, bool wraps = false)
    {
        var pieces = new Pieces(text) { Font = Fonts.Reading, BoldFont = Fonts.Bold, Size = 20, MinSize = 10, Wraps = wraps };
        session.Run.Root.Add("text").Sized(width, height).Add(pieces);
        using var surface = SKSurface.Create(new SKImageInfo(64, 114));
        session.Run.Stage.Draw(surface.Canvas, always: true);
        return pieces.Drawn;
    }

    [Fact]
    public void Parts_of_a_text_have_their_own_style()
    {
        // The inner size ends before the colour, so "of" has both. The blank before <b> gives no
        // piece, the unopened </i> vanishes, and <3>, being no tag, stays as text.
        var drawn = Draw("Level <color=#FFE28A>12 <size=30>of</size></color> <b>20</b></i> <3>", 600, 40);
        Assert.Equal(
            [
                ("Level ", Fonts.Reading, 20, SKColors.White), ("12 ", Fonts.Reading, 20, 0xFFFFE28A), ("of", Fonts.Reading, 30, 0xFFFFE28A),
                ("20", Fonts.Bold, 20, SKColors.White), (" <3>", Fonts.Reading, 20, SKColors.White),
            ], drawn);
    }

    /// <summary>
    /// Without tags a piece is a line, so '|' marks the breaks. Sizes are cut to whole numbers. A
    /// line may end early after a sentence ("Take your time."), but not after one as short as
    /// "Go!".
    /// </summary>
    [Theory]
    [InlineData("Find every word", 600, 30, false, "Find every word", 20)]
    [InlineData("Find every word", 100, 30, false, "Find every word", 13)]
    [InlineData("Find every word", 100, 60, true, "Find every|word", 20)]
    [InlineData("Find every word on the board", 100, 60, true, "Find every|word on|the board", 15)]
    [InlineData("Take your time. The timer waits for you.", 300, 60, true, "Take your time.|The timer waits for you.", 20)]
    [InlineData("Go! The timer won't wait for you at all.", 300, 60, true, "Go! The timer won't|wait for you at all.", 20)]
    [InlineData("Find\nevery word", 600, 60, true, "Find|every word", 20)]
    [InlineData("Picture: /media/pictures/May.jpg", 160, 90, true, "Picture: /media/|pictures/May.jpg", 20)]
    [InlineData("12/20", 45, 60, true, "12/20", 16)]
    public void A_text_wraps_and_shrinks_until_it_fits(string text, float width, float height, bool wraps, string lines, int size)
    {
        var drawn = Draw(text, width, height, wraps);
        Assert.Equal((lines, size), (string.Join('|', drawn.Select(piece => piece.Text)), (int)drawn[0].Size));
    }
}
