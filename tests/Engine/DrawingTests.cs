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
}
