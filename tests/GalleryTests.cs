/*
 * Takes every shot of the gallery to prove that each screen can be built and drawn, and that its
 * labels fit in each language. Every shot gets a session of its own, so they can run in parallel,
 * and faults are collected to be reported together. A second test looks at pixels, for light cut
 * off where the canvas meets a wider window.
 */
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
                // One broken shot becomes a line in the report, and the others still run.
                faults.Add($"{shot.Key}: {fault.Message}");
            }
        });
        // Only meaningful after the loop, when all shots have added to the sightings.
        foreach (var path in sightings.Unseen) faults.Add($"No shot shows {path}.");
        Assert.True(faults.IsEmpty, string.Join('\n', faults.Order()));
    }

    /// <summary>Lists clip what scrolls away, but not the light of what stands at their sides.</summary>
    [Theory]
    [InlineData("customise")]
    [InlineData("leaderboard-climb")]
    public void In_a_wide_window_no_light_ends_along_the_canvas_s_edge(string shot)
    {
        const int edge = 180;
        using var session = new Session();
        session.Run.Stage.Resize(640 + 2 * edge, 1136);
        Shots.All[shot](session);
        using var window = new SKBitmap(new SKImageInfo(640 + 2 * edge, 1136));
        using var canvas = new SKCanvas(window);
        session.Run.Stage.Draw(canvas, always: true);
        // Step(edge, y) compares the canvas's first column with the one outside it. A jump above 8
        // there, with less than 3 just outside, means light stops at the edge. Up to 5 of the 1136
        // rows may show it.
        Assert.InRange(Enumerable.Range(0, window.Height).Count(y => Step(edge, y) > 8 && Step(edge - 1, y) < 3), 0, 5);

        int Step(int x, int y) => Math.Abs(window.GetPixel(x, y).Red - window.GetPixel(x - 1, y).Red);
    }

    static IEnumerable<string> BadLabels(Session session)
    {
        foreach (var locale in LocaleData.LocaleManagerData)
        {
            LocaleManager.Instance.ChangeLocale(locale);
            // Labels are measured after a frame in the new language. The loop leaves the last
            // language set, so it runs after the drawing.
            session.Frame();
            foreach (var label in session.Labels)
            {
                if (label.Overflows) yield return $"\"{label.Value}\" doesn't fit";
                if (label.Value.Contains("###") || label.Value.Contains("@@@")) yield return $"\"{label.Value}\" isn't filled in";
            }
        }
    }
}
