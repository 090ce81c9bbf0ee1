using System.Diagnostics;
using System.Numerics;
using Gridlume.Desktop;

namespace Gridlume.Bench;

/// <param name="Garbage">Bytes.</param>
readonly record struct TimedFrame(double Milliseconds, long Garbage);

/// <summary>A game in a real window, at its home screen, whose frames are timed.</summary>
sealed class TimedGame : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("gridlume-bench-").FullName;
    readonly Window window = new("Gridlume");

    public TimedGame()
    {
        Run = Launch.Start(new() { DataFolder = folder, Content = typeof(Launch).Assembly, Seed = 1 });
        Run.Preferences.SetInt("GDPRPopup", 1);
        Run.Preferences.SetInt("PersionalizeEnabled", 1);
        Run.SeeAllHelps();
        while (!LoadingScene.HasLeft) window.Turn(Run);
    }

    public Run Run { get; }

    /// <returns>Milliseconds of each frame.</returns>
    public List<double> Turn(double seconds, Func<bool>? until = null)
    {
        var times = new List<double>();
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < seconds && until?.Invoke() != true;) times.Add(Frame());
        return times;
    }

    public TimedFrame Measure()
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        var time = Frame();
        return new(time, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    public void Tap(Vector2 point)
    {
        Run.Touch(TouchKind.Down, point);
        Run.Touch(TouchKind.Up, point);
    }

    /// <summary>Taps, and reports how long it takes until a screen is there.</summary>
    public void Open(string what, Vector2 point, Func<bool> isThere)
    {
        Tap(point);
        var start = Stopwatch.GetTimestamp();
        var times = Turn(5, isThere);
        Report($"{what}: there after {Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms", times);
        Report("  then", Turn(1));
    }

    /// <summary>Flings what is in the middle down and up again, as fast as a thumb does.</summary>
    public void Scroll(string what)
    {
        const int frames = 900;
        var times = new List<double>();
        for (var i = 0; i < frames; i++)
        {
            if (i % 60 == 0) Run.Wheel(Run.Stage.Window.Width / 2f, Run.Stage.Window.Height / 2f, i / 60 % 8 < 4 ? -6 : 6);
            times.Add(Frame());
        }
        Report($"scrolling {what} at {Run.Stage.Window.Width} x {Run.Stage.Window.Height}", times);
        Turn(2);
    }

    /// <returns>What 95 of 100 frames stay under.</returns>
    public static double Report(string what, List<double> times)
    {
        times.Sort();
        Console.WriteLine($"{what}; frames {times[times.Count / 2]:0.0} ms usually, {times[times.Count * 95 / 100]:0.0} ms in 95 of 100, {times[^1]:0.0} ms at most");
        return times[times.Count * 95 / 100];
    }

    public void Dispose()
    {
        Run.Dispose();
        window.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    double Frame()
    {
        var start = Stopwatch.GetTimestamp();
        window.Turn(Run);
        var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        if (time < 16) Thread.Sleep((int)(16 - time));
        return time;
    }
}
