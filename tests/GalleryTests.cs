using Gridlume.Gallery;
using SkiaSharp;

namespace Gridlume.Tests;

public class GalleryTests
{
    public static TheoryData<string> Names => [.. Shots.All.Keys];

    /// <summary>Every screen and part can be opened alone and drawn, small so that it takes no time.</summary>
    [Theory, MemberData(nameof(Names))]
    public void Each_shot_can_be_taken(string name)
    {
        using var session = new Session();
        Shots.All[name](session);
        session.Run.Stage.Resize(64, 114);
        using var surface = SKSurface.Create(new SKImageInfo(64, 114));
        // The second picture tells what the first one lacks.
        for (var frame = 0; frame < 2; frame++) session.Run.Stage.Draw(surface.Canvas, always: true);
    }
}
