/*
 * Tests when the Stage draws a frame and what ends up on the canvas, and with it the sharing of
 * work and the storing of finished pictures. Stage.Draw returns whether it drew, and DrawsNext
 * runs one frame before asking it. The small Graphic and Picture classes note what they are given,
 * paint simple shapes or fail on purpose. Pixels are read around (320, 568), the middle of a 640
 * by 1136 window, where nodes without a position land.
 */
using SkiaSharp;

namespace Gridlume.Tests;

public class DrawingTests
{
    /// <summary>Whether the next frame is drawn.</summary>
    static bool DrawsNext(Session session, SKSurface surface)
    {
        session.Frame();
        return session.Run.Stage.Draw(surface.Canvas);
    }

    [Fact]
    public void Only_what_can_be_seen_has_the_next_frame_drawn()
    {
        using var session = new Session(start: options => new Run(options));
        var root = session.Run.Root;
        var screen = root.Add("screen");
        var image = screen.Add("picture").Add(new Image());
        using var surface = SKSurface.Create(new SKImageInfo(64, 64));
        bool Draws() => DrawsNext(session, surface);

        // Draws until nothing is left to do, so that each answer below is due to the change just
        // before it.
        while (Draws()) { }
        image.Opacity = .5f;
        Assert.True(Draws());
        Assert.False(Draws());

        screen.Opacity = 0;
        Assert.True(Draws());
        image.Opacity = .7f;
        image.Node.X = 9;
        // Both changes lie under a screen with opacity 0, so no frame is due for them.
        Assert.False(Draws());

        screen.Opacity = 1;
        Assert.True(Draws());
    }

    /// <summary>
    /// Claims the whole window without painting anything, so what stands behind it counts as
    /// hidden.
    /// </summary>
    sealed class Wall : Graphic
    {
        public override bool Covers => true;
        public override void Draw(Painter painter) => painter.Reaches(painter.Window);
    }

    [Fact]
    public void What_was_switched_off_behind_a_popup_is_seen_to_change_after_it()
    {
        using var session = new Session(start: options => new Run(options));
        var badge = session.Run.Root.Add("badge");
        var image = badge.Add("picture").Add(new Image());
        var popup = session.Run.Root.Add("popup").Add(new Wall()).Node;
        using var surface = SKSurface.Create(new SKImageInfo(64, 64));
        bool Draws() => DrawsNext(session, surface);

        Draws();
        image.Opacity = .5f;
        Assert.False(Draws());
        badge.Active = false;
        Draws();
        popup.Active = false;
        Draws();
        badge.Active = true;
        Draws();
        // The picture last changed while covered, and its parent was off when the popup went. This
        // change is noticed only if the stage has taken the picture up again since the badge came
        // back.
        image.Opacity = .7f;
        Assert.True(Draws());
    }

    /// <summary>
    /// Notes each drawing, so the length of Seen also tells when none took place.
    /// </summary>
    sealed class Eye : Graphic
    {
        public List<(float Width, float Scale)> Seen { get; } = [];

        public override void Draw(Painter painter) => Seen.Add((painter.Window.Width, painter.Scale));
    }

    [Fact]
    public void New_pictures_come_once_a_resized_window_stands_still()
    {
        using var session = new Session(start: options => new Run(options));
        var eye = session.Run.Root.Add("eye").Add(new Eye());
        using var surface = SKSurface.Create(new SKImageInfo(64, 64));
        // 960 by 1704 is 640 by 1136 times 1.5, so the window is 640 units wide again. The first
        // drawing at that size still has scale 1, and the repeated size adds no entry.
        foreach (var (width, height) in new[] { (640, 1136), (800, 1136), (960, 1704), (960, 1704) })
        {
            session.Run.Stage.Resize(width, height);
            session.Frame();
            session.Run.Stage.Draw(surface.Canvas);
        }
        // After .3 seconds at one size the scale becomes 1.5, and the second Draw finds nothing
        // new to do.
        session.Wait(.3);
        session.Run.Stage.Draw(surface.Canvas);
        session.Run.Stage.Draw(surface.Canvas);
        Assert.Equal([(640, 1), (800, 1), (640, 1), (640, 1.5f)], eye.Seen);
    }

    [Fact]
    public void What_fills_the_window_is_stretched_while_that_changes_its_shape()
    {
        using var session = new Session(start: options => new Run(options));
        var stage = session.Run.Stage;
        var screen = session.Run.Root.Add("screen");
        screen.Add(new Backdrop(SkyColor.Dusk));
        screen.Add(new RedEdge());
        using var surface = SKSurface.Create(new SKImageInfo(80, 114));
        // Drawing once at 64 by 114 leaves pictures that can be stretched to 80 by 114, so Prepare
        // hands back the finished task itself.
        stage.Resize(64, 114);
        stage.Draw(surface.Canvas);
        stage.Resize(80, 114);
        // Nothing is left to be made.
        Assert.Same(Task.CompletedTask, stage.Prepare(screen));
    }

    [Fact]
    public void Drawn_in_bands_a_screen_in_motion_looks_as_it_does_in_one_piece()
    {
        using var session = new Session();
        session.Wait(2);
        session.Run.Stage.Resize(640, 1136);
        var home = MainScreen.instance!.Node;
        (home.Opacity, home.Rotation, home.Scale) = (.7f, 5, new(.9f));
        var info = new SKImageInfo(640, 1136);
        using var surface = SKSurface.Create(info);
        session.Run.Stage.Draw(surface.Canvas, always: true);
        // A canvas without a surface can't be shared.
        using var whole = new SKBitmap(info);
        using var canvas = new SKCanvas(whole);
        session.Run.Stage.Draw(canvas, always: true);

        using var banded = surface.PeekPixels();
        // Compares byte by byte: each image has 640 * 1136 * 4 = 2,908,160 of them, and up to 200
        // may differ by more than 8, in either direction.
        var differing = banded.GetPixelSpan().ToArray().Zip(whole.Bytes).Count(pair => Math.Abs(pair.First - pair.Second) > 8);
        Assert.InRange(differing, 0, 200);
        // Two empty images would agree as well, so the middle must not be black.
        Assert.NotEqual(SKColors.Black, banded.GetPixelColor(320, 568));
    }

    [Fact]
    public void Shared_work_does_each_piece_once_and_tells_its_caller_of_one_that_fails()
    {
        var done = new int[500];
        // Throws wants this very type, so the failure must arrive as it is and not inside an
        // AggregateException. The other 499 pieces are still done.
        Assert.Throws<InvalidOperationException>(() => SharedWork.Do(done.Length, piece =>
        {
            Interlocked.Increment(ref done[piece]);
            if (piece == 250) throw new InvalidOperationException();
        }));
        Assert.All(done, times => Assert.Equal(1, times));
    }

    [Fact]
    public void Pictures_go_when_room_is_short_the_longest_unused_first_and_at_last_in_any_case()
    {
        using var bakery = new Bakery(new Log());
        // There is room for five of them.
        var pictures = Enumerable.Range(0, 6).Select(i => new Scrap(1200, 1200 - i, SKColors.Red)).ToList();
        for (var i = 0; i < pictures.Count; i++)
        {
            bakery.Sweep(10 * i);
            // Picture 0 is asked for in each round, so at the end picture 1, last used at 10, is
            // the longest unused and goes first.
            bakery.Get(pictures[0]);
            bakery.Get(pictures[i]);
            bakery.BakeMissing();
        }
        bakery.Sweep(60);
        Assert.Equal([false, true, false, false, false, false], pictures.Select(IsGone));
        // IsGone has just asked for the pictures at 60. Being left alone until 400 is enough for
        // them to go, even with room to spare.
        bakery.Sweep(400);
        Assert.All(pictures, picture => Assert.True(IsGone(picture)));

        bool IsGone(Picture picture) => bakery.Get(picture) is null;
    }

    sealed class Mirror : Graphic, ILooksBehind
    {
        public SKColor? Seen { get; private set; }
        /// <summary>
        /// Looks once; after that Seen keeps its first colour.
        /// </summary>
        public bool WantsToLook => Seen is null;

        public void Look(SKSurface behind)
        {
            using var pixels = behind.PeekPixels();
            Seen = pixels.GetPixelColor(320, 568);
        }

        public override void Draw(Painter painter) => painter.Reaches(painter.Window);
    }

    [Fact]
    public void Who_looks_behind_sees_nothing_of_what_stands_in_front()
    {
        using var session = new Session(start: options => new Run(options));
        var mirror = new Mirror();
        foreach (var graphic in new Graphic[] { new Image(new Scrap(20, 20, SKColors.Red)), mirror, new Image(new Scrap(20, 20, SKColors.Blue)) })
            session.Run.Root.Add("picture").Add(graphic);
        using var surface = SKSurface.Create(new SKImageInfo(640, 1136));
        // Nodes are drawn in the order they were added, so the mirror looks after red and before
        // blue.
        session.Run.Stage.Draw(surface.Canvas);
        using var pixels = surface.PeekPixels();
        Assert.True(mirror.Seen is { Red: > 200, Blue: < 100 });
        Assert.True(pixels.GetPixelColor(320, 568) is { Red: < 100, Blue: > 200 });
    }

    /// <param name="Shadow">How far it reaches beyond the bar.</param>
    sealed record Bar(int Shadow) : Picture
    {
        public override SKSize Size => new(33, 8);
        /// <summary>
        /// Tells how far the drawing goes beyond Size. With shadows of 0 to 3 the four bars fill
        /// 33, 35, 37 and 39 across.
        /// </summary>
        public override float Spill => Shadow;

        public override void Draw(SKCanvas canvas)
        {
            using var shadow = new SKPaint { Color = 0x40FFFFFF };
            using var bar = new SKPaint { Color = SKColors.White };
            canvas.DrawRect(SKRect.Create(-16.5f - Shadow, -4, 33 + 2 * Shadow, 8), shadow);
            canvas.DrawRect(SKRect.Create(-16.5f, -4, 33, 8), bar);
        }
    }

    sealed class Pile : Graphic
    {
        public override void Draw(Painter painter)
        {
            for (var i = 0; i < 4; i++) painter.Draw(new Bar(i), y: i * 10);
        }
    }

    [Fact]
    public void Pictures_of_one_width_lie_flush_at_half_a_pixel_too()
    {
        using var session = new Session(start: options => new Run(options));
        session.Run.Root.Add("pile").Add(new Pile());
        session.Frame();
        using var drawn = new SKBitmap(new SKImageInfo(640, 1136));
        using var canvas = new SKCanvas(drawn);
        session.Run.Stage.Draw(canvas, always: true);
        // Finds the first fully white pixel in each bar's row; the shadow is a quarter opaque and
        // too dark to count. A bar 33 wide around 320 begins at 303.5, and that half must be
        // rounded the same way whatever the shadow adds.
        var edges = Enumerable.Range(0, 4).Select(i => Enumerable.Range(0, 640).First(x => drawn.GetPixel(x, 568 + i * 10).Red == 255));
        Assert.Single(edges.Distinct());
    }

    sealed record Torn : Picture
    {
        public override SKSize Size => new(8, 8);
        public override void Draw(SKCanvas canvas) => throw new InvalidOperationException("a torn picture");
    }

    sealed class Broken : Graphic
    {
        public override void Draw(Painter painter) => throw new InvalidOperationException("a broken component");
    }

    [Fact]
    public void What_cant_be_drawn_leaves_a_gap_and_not_an_empty_window()
    {
        using var session = new Session(start: options => new Run(options));
        // The red scrap comes after the two that fail, so it shows only if drawing goes on past
        // them.
        foreach (var graphic in new Graphic[] { new Broken(), new Image(new Torn()), new Image(new Scrap(20, 20, SKColors.Red)) })
            session.Run.Root.Add("picture").Add(graphic);
        using var surface = SKSurface.Create(new SKImageInfo(640, 1136));
        for (var frame = 0; frame < 2; frame++) session.Run.Stage.Draw(surface.Canvas, always: true);
        using var pixels = surface.PeekPixels();
        Assert.True(pixels.GetPixelColor(320, 568).Red > 200);
        var errors = session.TakeErrors();
        Assert.Contains(errors, error => error.Contains("a torn picture"));
        Assert.Contains(errors, error => error.Contains("a broken component"));
    }
}
