using SkiaSharp;

namespace Gridlume.Tests;

public class DrawingTests
{
    [Fact]
    public void Only_what_can_be_seen_has_the_next_frame_drawn()
    {
        using var session = new Session(start: options => new Run(options));
        var root = session.Run.Root;
        var screen = root.Add("screen");
        var image = screen.Add("picture").Add(new Image());
        using var surface = SKSurface.Create(new SKImageInfo(64, 64));
        bool Draws()
        {
            session.Frame();
            return session.Run.Stage.Draw(surface.Canvas);
        }

        while (Draws()) { }
        image.Opacity = .5f;
        Assert.True(Draws());
        Assert.False(Draws());

        screen.Opacity = 0;
        Assert.True(Draws());
        image.Opacity = .7f;
        image.Node.X = 9;
        Assert.False(Draws());

        screen.Opacity = 1;
        Assert.True(Draws());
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
