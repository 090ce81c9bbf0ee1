using System.Diagnostics;
using System.Runtime.CompilerServices;
using Gridlume.Desktop;
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>
/// Takes the tour in a real window, and reports the longest frame of each change of screen, the memory that all of it has needed, and
/// what home costs while it stands still. Each frame of a change is drawn and timed by the clock, but few of those between. Frames
/// follow each other without a pause, except while pool threads make pictures: these get the time that a real frame leaves them.
/// </summary>
sealed class TourFrames(Window window)
{
    const double WantedMilliseconds = 17, WantedShareOfCore = .03, WantedMegabytes = 220;

    /// <summary>Frames until a screen has come, once its pictures are there.</summary>
    const int ChangeLasts = 16;

    /// <summary>Of each screen the first ones, which are its slowest.</summary>
    const int TimedVisits = 2;

    /// <summary>Between changes, one of so many frames is drawn.</summary>
    const int Stride = 90;

    /// <param name="Longest">Milliseconds that the player waits.</param>
    sealed record Change(string Screen, double Longest = 0);

    readonly List<Change> changes = [];
    readonly float[] sound = new float[2];
    int framesSinceChange;
    bool isTimed;

    public static int Time()
    {
        // Under the runtime the game is first compiled, by a tour without a window.
        var isNative = !RuntimeFeature.IsDynamicCodeSupported;
        if (!isNative) Walk(new Tour());

        List<Change> changes;
        using (var window = new Window("Gridlume"))
        {
            var frames = new TourFrames(window);
            Walk(new Tour(frames.Host));
            changes = frames.changes;
        }
        var megabytes = Process.GetCurrentProcess().PeakWorkingSet64 / 1e6;
        var longest = Report(changes);
        Console.WriteLine(isNative
            ? $"peak memory: {megabytes:0} MB (wanted: under {WantedMegabytes})"
            : "peak memory: only the published bench can tell, as this one holds the runtime and a tour before");
        var share = ShareOfCoreAtHome();
        Console.WriteLine($"home standing still: {share:0.0 %} of a core (wanted: under {WantedShareOfCore:0 %})");
        return new[] { longest < WantedMilliseconds, !isNative || megabytes < WantedMegabytes, share < WantedShareOfCore }.Count(isMet => !isMet);
    }

    static void Walk(Tour tour)
    {
        using (tour)
        {
            tour.WalkByPresses();
            tour.OpenTheRestByName();
            foreach (var fault in tour.Faults) Console.WriteLine($"The tour lost its way: {fault}");
        }
    }

    /// <returns>What 95 of 100 changes stay under.</returns>
    static double Report(List<Change> changes)
    {
        var times = changes.Select(change => change.Longest).Order().ToList();
        var most = times[times.Count * 95 / 100];
        var worst = changes.OrderByDescending(change => change.Longest).DistinctBy(change => change.Screen).Take(8).Select(change => $"{change.Screen} {change.Longest:0}");
        Console.WriteLine($"longest frame, of {times.Count} changes of screen: {times[times.Count / 2]:0.0} ms usually, {most:0.0} ms in 95 of 100 (wanted: under {WantedMilliseconds})");
        Console.WriteLine($"  worst: {string.Join(", ", worst)}");
        return most;
    }

    static double ShareOfCoreAtHome()
    {
        const double seconds = 4;
        using var game = new TimedGame();
        game.Turn(seconds);
        var before = Environment.CpuUsage.TotalTime;
        game.Turn(seconds);
        return (Environment.CpuUsage.TotalTime - before).TotalSeconds / seconds;
    }

    void Host(Session game)
    {
        window.HandleEvents(game.Run);
        game.AwaitsPictures = false;
        game.Host = frame => Turn(game.Run, frame);
    }

    void Turn(Run run, Action frame)
    {
        var start = Stopwatch.GetTimestamp();
        var before = LoadingScene.HasLeft ? Visitor.Top : null;
        frame();
        if (before is not null && Visitor.Top != before) BeginChange(Visitor.Top);
        isTimed &= framesSinceChange < ChangeLasts;
        // A press finds its screen drawn, as a player's does.
        if (isTimed || before is null || run.Pointer.IsDown || framesSinceChange % Stride == ChangeLasts) window.Show(run);
        var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        if (isTimed && time > changes[^1].Longest) changes[^1] = changes[^1] with { Longest = time };

        // As an audio device would, so that what is heard takes its memory.
        run.Sound.Mix(sound);

        var pictures = run.Stage.Images.Preparing;
        var isWaiting = !pictures.IsCompleted || before is not null && GameUIController.Instance.IsLoading;
        framesSinceChange = isTimed && isWaiting ? 0 : framesSinceChange + 1;
        pictures.Wait((int)Math.Max(Session.FrameTime * 1000 - time, 0));
    }

    void BeginChange(string screen)
    {
        (framesSinceChange, isTimed) = (0, changes.Count(change => change.Screen == screen) < TimedVisits);
        if (isTimed) changes.Add(new(screen));
    }
}
