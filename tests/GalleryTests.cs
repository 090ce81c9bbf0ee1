using System.Collections.Concurrent;
using Gridlume.Gallery;
using SkiaSharp;

namespace Gridlume.Tests;

public class GalleryTests
{
    /// <summary>Every screen and part can be opened alone and drawn: small, so that it takes no time.</summary>
    [Fact]
    public void Every_shot_can_be_taken()
    {
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(Shots.All, shot =>
        {
            try
            {
                using var session = new Session();
                shot.Value(session);
                session.Run.Stage.Resize(64, 114);
                using var surface = SKSurface.Create(new SKImageInfo(64, 114));
                // The second picture tells what the first one lacks.
                for (var frame = 0; frame < 2; frame++) session.Run.Stage.Draw(surface.Canvas, always: true);
            }
            catch (Exception fault)
            {
                faults.Add($"{shot.Key}: {fault.Message}");
            }
        });
        Assert.Empty(faults);
    }
}
