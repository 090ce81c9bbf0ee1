using System.Collections.Concurrent;
using Gridlume.Gallery;
using SkiaSharp;

namespace Gridlume.Tests;

public class GalleryTests
{
    /// <summary>Every registered screen is in a shot, and is drawn: small, so that it takes no time. Its labels fit in every language.</summary>
    [Fact]
    public void Every_shot_can_be_taken()
    {
        var faults = new ConcurrentBag<string>();
        var sightings = new Sightings();
        Parallel.ForEach(Shots.All, shot =>
        {
            try
            {
                using var session = new Session(start: options => Session.AtHome(sightings.Prepare(options)));
                shot.Value(session);
                session.Run.Stage.Resize(64, 114);
                using var surface = SKSurface.Create(new SKImageInfo(64, 114));
                // The second picture tells what the first one lacks.
                for (var frame = 0; frame < 2; frame++) session.Run.Stage.Draw(surface.Canvas, always: true);
                foreach (var fault in BadLabels(session)) faults.Add($"{shot.Key}: {fault}");
            }
            catch (Exception fault)
            {
                faults.Add($"{shot.Key}: {fault.Message}");
            }
        });
        foreach (var path in sightings.Unseen) faults.Add($"No shot shows {path}.");
        Assert.True(faults.IsEmpty, string.Join('\n', faults.Order()));
    }

    static IEnumerable<string> BadLabels(Session session)
    {
        foreach (var locale in LocaleData.LocaleManagerData)
        {
            LocaleManager.Instance.ChangeLocale(locale);
            session.Frame();
            foreach (var label in session.Labels)
            {
                if (label.Overflows) yield return $"\"{label.Value}\" doesn't fit";
                if (label.Value.Contains("###") || label.Value.Contains("@@@")) yield return $"\"{label.Value}\" isn't filled in";
            }
        }
    }
}
