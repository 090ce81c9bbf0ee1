using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Gridlume.Desktop;

namespace Gridlume.Bench;

/// <summary>
/// Takes the tour in a real window, and reports the longest frame of each change of screen, the memory that all of it has needed, and
/// what home costs while it stands still. Game time is simulated, so that it is over within a minute: each frame of a change is drawn
/// and timed, but few of those between, and none begins before the pool threads have made their pictures.
/// </summary>
sealed class TourFrames(Window window)
{
    const double WantedMilliseconds = 17, WantedShareOfCore = .03, WantedMegabytes = 220;

    /// <summary>Frames until a screen has come.</summary>
    const int ChangeLasts = 16;

    /// <summary>Of each screen the first ones, which are its slowest.</summary>
    const int TimedVisits = 2;

    /// <summary>Between changes, one of so many frames is drawn.</summary>
    const int Stride = 90;

    /// <param name="Longest">Milliseconds that the player waits.</param>
    /// <param name="Busiest">Milliseconds of the game's own thread, which tell more on a machine that has other work.</param>
    sealed record Change(string Screen, double Longest = 0, double Busiest = 0);

    readonly List<Change> changes = [];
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
        var longest = Report("longest frame", changes, change => change.Longest);
        if (OperatingSystem.IsLinux()) Report("by the thread's own time", changes, change => change.Busiest);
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
    static double Report(string what, List<Change> changes, Func<Change, double> time)
    {
        var times = changes.Select(time).Order().ToList();
        var most = times[times.Count * 95 / 100];
        var worst = changes.OrderByDescending(time).DistinctBy(change => change.Screen).Take(8).Select(change => $"{change.Screen} {time(change):0}");
        Console.WriteLine($"{what}, of {times.Count} changes of screen: {times[times.Count / 2]:0.0} ms usually, {most:0.0} ms in 95 of 100 (wanted: under {WantedMilliseconds})");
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

    static double ThreadMilliseconds()
    {
        const int threadClock = 3;
        return OperatingSystem.IsLinux() && clock_gettime(threadClock, out var time) == 0 ? time.Seconds * 1e3 + time.Nanoseconds / 1e6 : 0;
    }

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out TimeSpec time);

    readonly record struct TimeSpec(long Seconds, long Nanoseconds);

    void Host(Session game)
    {
        window.HandleEvents(game.Run);
        game.Host = frame => Draw(game.Run, frame);
    }

    void Draw(Run run, Action frame)
    {
        var (start, busyBefore) = (Stopwatch.GetTimestamp(), ThreadMilliseconds());
        var before = LoadingScene.HasLeft ? Visitor.Top : null;
        frame();
        if (before is not null && Visitor.Top != before)
        {
            (framesSinceChange, isTimed) = (0, changes.Count(change => change.Screen == Visitor.Top) < TimedVisits);
            if (isTimed) changes.Add(new(Visitor.Top));
        }
        isTimed &= framesSinceChange++ < ChangeLasts;
        if (isTimed || before is null || framesSinceChange % Stride == ChangeLasts) window.Show(run);
        if (!isTimed) return;
        var change = changes[^1];
        changes[^1] = change with
        {
            Longest = Math.Max(change.Longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds),
            Busiest = Math.Max(change.Busiest, ThreadMilliseconds() - busyBefore),
        };
    }
}
