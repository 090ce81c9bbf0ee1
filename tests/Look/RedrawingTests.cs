using SkiaSharp;

namespace Gridlume.Tests;

public class RedrawingTests
{
    /// <summary>The edges of curves may differ a little when only a part of them is drawn: a few pixels, by a shade.</summary>
    const int Shade = 24, Few = 100;

    /// <summary>Each frame draws only what has changed. Whatever happens, that must look as if all had been drawn.</summary>
    [Fact]
    public void What_changes_is_drawn_again_and_the_rest_is_still_right()
    {
        var info = new SKImageInfo(320, 568, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var kept = SKSurface.Create(info);
        using var whole = SKSurface.Create(info);
        using var session = new Session();
        session.Run.Stage.Resize(info.Width, info.Height);

        Watch("home", 1.5);
        session.Tap("btnClassic");
        Watch("chooser", 2);
        session.Drag([new(0, -300), new(0, 300)]);
        Watch("chooser scrolled", .8);
        session.Back();
        Watch("home again", 1.5);
        session.OpenLevel(GameMode.Classic_WithTimer);
        Watch("level", .5);
        session.DragWord(0);
        Watch("word found", 1);
        var word = PuzzlePlay.Grid.filledWords[1];
        session.Touch(TouchKind.Down, PuzzlePlay.Middle(word.First));
        foreach (var cell in word.Cells)
        {
            session.Touch(TouchKind.Move, PuzzlePlay.Middle(cell));
            Watch($"drag over {cell}", .05);
        }
        session.Touch(TouchKind.Up, PuzzlePlay.Middle(word.Last));
        Watch("second word", .4);
        session.Tap("PauseButton");
        Watch("pause", 1);
        session.Back();
        Watch("level again", .5);
        session.FindWords();
        Watch("level complete", 4);

        void Watch(string what, double seconds)
        {
            for (var i = 0; i < seconds * 60; i++)
            {
                session.Frame();
                session.Run.Stage.Draw(kept.Canvas);
                if (i % 10 == 9) Compare(what, i);
            }
        }

        void Compare(string what, int frame)
        {
            session.Run.Stage.Draw(whole.Canvas, always: true);
            using var shown = kept.PeekPixels();
            using var right = whole.PeekPixels();
            var a = shown.GetPixelSpan<byte>();
            var b = right.GetPixelSpan<byte>();
            var old = new List<int>();
            for (var i = 0; i < a.Length; i++)
                if (Math.Abs(a[i] - b[i]) > Shade) old.Add(i / 4);
            if (old.Count > Few) Assert.Fail($"{what}, frame {frame}: {old.Count} values are old, the first at {old[0] % info.Width}, {old[0] / info.Width}.");
        }
    }

    [Fact]
    public void What_lies_behind_a_popup_follows_the_night()
    {
        using var session = new Session();
        session.Run.Stage.Resize(160, 284);
        session.Wait(1);
        session.OpenLevel(GameMode.Classic_WithoutTimer);
        session.Back();
        var byDay = PaperBehind();
        session.Tap("tNightMode");
        Assert.True(PaperBehind() < byDay * .8);

        // Of the board, above the pause's sheet.
        int PaperBehind()
        {
            session.Wait(1);
            using var picture = session.Run.Stage.Capture();
            using var pixels = SKBitmap.FromImage(picture);
            return pixels.GetPixel(40, 56).Red;
        }
    }
}
